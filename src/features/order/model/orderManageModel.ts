import { ListLoadingStateEnum } from '#/shell/enums';
import { defineModel, later } from '#/shell/store';
import { initialState, type OrderManageState, type Questions } from './orderState';

type State = OrderManageState;

/** The action carries the value under the field's own name. */
const set =
  <K extends keyof State>(field: K) =>
  (state: State, action: Pick<State, K>): State => ({ ...state, [field]: action[field] });

/** An answer that is still on its way comes too late then. */
const setDetail =
  <K extends keyof State & keyof Questions>(field: K) =>
  (state: State, action: Pick<State, K>): State => ({
    ...state,
    [field]: action[field],
    asked: { ...state.asked, [field]: undefined },
  });

/** A page that is on its way to an emptied list comes too late. */
function forgetPage(state: State, list: Questions['page']['list']): State {
  if (state.asked.page?.list !== list) return state;
  const asked = { ...state.asked, page: undefined };
  return { ...state, asked, orderListLoadingState: ListLoadingStateEnum.end };
}

/** The store's orders: their lists, those that are open, and what is being done with one of them. */
export const orderManage = defineModel({
  namespace: 'OrderManage',
  state: initialState,
  effects: later(() => import('./orderManageEffects')),
  reducers: {
    setOrderTye: set('orderTye'),
    setOrderDefaultStatus: set('orderDefaultStatus'),
    setOrderListLoadingState: set('orderListLoadingState'),
    setMasPage: set('masPage'),
    setMasTotalPage: set('masTotalPage'),
    setMasterOrderList: set('masterOrderList'),
    setProPage: set('proPage'),
    setProTotalPage: set('proTotalPage'),
    setProvisionalOrderList: set('provisionalOrderList'),
    setStorePage: set('storePage'),
    setStoreTotalPage: set('storeTotalPage'),
    setStoreOrderList: set('storeOrderList'),
    clearMasData: (state: State): State => ({ ...forgetPage(state, 'master'), masterOrderList: [], masTotalPage: 0 }),
    clearProData: (state: State): State => ({
      ...forgetPage(state, 'provisional'),
      provisionalOrderList: [],
      proTotalPage: 0,
    }),
    saveCancelOrderObj: set('cancelOrderObj'),
    saveCancelOrderObj_BaoJia: set('cancelOrderObj_BaoJia'),
    saveDeleteOrderObj: set('deleteOrderObj'),
    setNeedRefreshBaoJiaList: set('needRefreshBaoJiaList'),
    setMasterOrderDetail: setDetail('masterOrderDetail'),
    setExtendeWarrantyOrderDetail: setDetail('extendeWarrantyOrderDetail'),
    setProvisionalOrderDetail: setDetail('provisionalOrderDetail'),
    setProShipmentInfoDTOList: set('proShipmentInfoDTOList'),
    setProProductArr: set('proProductArr'),
    setCheckedTabIndex: set('checkedTabIndex'),
    setCheckedMainSku: set('checkedMainSku'),
    setPrintReceiptInfo: set('printReceiptInfo'),
    setDeliveryInfo: setDetail('deliveryInfo'),
    setOrderTagList: set('orderTagList'),
    setBindParams: set('bindParams'),
    setCommonImagesInfo: set('commonImagesInfo'),
    setActivationImagesInfo: set('activationImagesInfo'),
    setAsked: (state: State, { asked }: Pick<State, 'asked'>): State => ({
      ...state,
      asked: { ...state.asked, ...asked },
    }),
  },
});

declare module '#/shell/store' {
  interface Models {
    OrderManage: typeof orderManage;
  }
}
