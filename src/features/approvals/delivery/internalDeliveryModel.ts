import { defineModel, keeping, later } from '#/shell/store';
import type { FlowDetail } from '../flow/flowRecords';
import type { GoodsCategory, PlanLine, PoPlanDetail } from './deliveryRecords';

interface InternalDeliveryState {
  /** The group whose goods are chosen. */
  catoryItem: Partial<GoodsCategory>;
  /** What is chosen for the next order. */
  cart: readonly PlanLine[];
  /** The order that an approval is about, and its flow. */
  poPlanDetail: Partial<PoPlanDetail>;
  flowDetail: FlowDetail;
}
type State = InternalDeliveryState;

const state: State = { catoryItem: {}, cart: [], poPlanDetail: {}, flowDetail: {} };
const keep = keeping<State>();

/** Goods that a store orders from its warehouse. */
export const internalDelivery = defineModel({
  namespace: 'InternalDelivery',
  state,
  effects: later(() => import('./internalDeliveryEffects')),
  reducers: {
    /** What was chosen of another group goes. */
    setCatoryItem: (now: State, { catoryItem }: Pick<State, 'catoryItem'>): State => ({
      ...now,
      catoryItem,
      cart: catoryItem.id === now.catoryItem.id ? now.cart : [],
    }),
    setCart: keep('cart'),
    setPoPlanDetail: keep('poPlanDetail'),
    setFlowDetail: keep('flowDetail'),
  },
});

declare module '#/shell/store' {
  interface Models {
    InternalDelivery: typeof internalDelivery;
  }
}
