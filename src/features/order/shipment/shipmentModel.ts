import { defineModel, keeping, later, mergeState } from '#/shell/store';
import type { PickupOrder, ShipmentRecord } from './shipmentRecords';

/** No order is on show. */
export const CLOSED = -2;

interface ShownOrder {
  orderInfo: PickupOrder;
  orderSkuTypeList: readonly number[];
  isAllTake: boolean;
  /** One of `ListLoadingStateEnum`, or `CLOSED`. */
  loadingState: number;
  /** Why there is nothing to show. */
  addressMsg: string;
  showAlertDialog: boolean;
  des: string;
  /** The question about an order that is under way; an answer to any other comes too late. */
  askedOrder: object | null;
}

interface ShipmentState extends ShownOrder {
  checkOutDetail: ShipmentRecord | null;
}
type State = ShipmentState;

const noOrder: ShownOrder = {
  orderInfo: {},
  orderSkuTypeList: [],
  isAllTake: false,
  loadingState: CLOSED,
  addressMsg: '',
  showAlertDialog: false,
  des: '',
  askedOrder: null,
};

const state: State = { ...noOrder, checkOutDetail: null };

const keep = keeping<State>();

/** Goods on their way over the counter, and those that have left. */
export const shipment = defineModel({
  namespace: 'Shipment',
  ofSale: true,
  state,
  effects: later(() => import('./shipmentEffects')),
  reducers: {
    updateState: mergeState<State>,
    setCheckOutDetail: keep('checkOutDetail'),
    setOrderInfo: keep('orderInfo'),
    /** What was said about one order is not for the next. */
    setLoadingState: (state: State, { loadingState }: Pick<State, 'loadingState'>): State => ({
      ...state,
      ...(loadingState === CLOSED && noOrder),
      loadingState,
    }),
    setShowAlertDialog: (
      state: State,
      { showAlertDialog, des = '' }: Pick<State, 'showAlertDialog'> & { des?: string },
    ): State => ({ ...state, showAlertDialog, des }),
  },
});

declare module '#/shell/store' {
  interface Models {
    Shipment: typeof shipment;
  }
}
