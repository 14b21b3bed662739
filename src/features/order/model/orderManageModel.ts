import { defineModel, keeping, later } from '#/shell/store';
import { orderReducers, settingDetail } from './orderReducers';
import { initialState, type OrderManageState } from './orderState';

type State = OrderManageState;
const keep = keeping<State>();
const setDetail = settingDetail<State>();

/** The store's orders: their lists, those that are open, and what is being done with one of them. */
export const orderManage = defineModel({
  namespace: 'OrderManage',
  // What staff are in the middle of. The lists are everybody's.
  ofSale: [
    'deleteOrderObj',
    'checkedTabIndex',
    'checkedMainSku',
    'bindParams',
    'commonImagesInfo',
    'activationImagesInfo',
  ],
  state: initialState,
  effects: later(() => import('./orderManageEffects')),
  reducers: {
    ...orderReducers<State>(),
    setStorePage: keep('storePage'),
    setStoreTotalPage: keep('storeTotalPage'),
    setStoreOrderList: keep('storeOrderList'),
    saveCancelOrderObj: keep('cancelOrderObj'),
    saveCancelOrderObj_BaoJia: keep('cancelOrderObj_BaoJia'),
    saveDeleteOrderObj: keep('deleteOrderObj'),
    setExtendeWarrantyOrderDetail: setDetail('extendeWarrantyOrderDetail'),
    setCheckedTabIndex: keep('checkedTabIndex'),
    setCheckedMainSku: keep('checkedMainSku'),
    setPrintReceiptInfo: keep('printReceiptInfo'),
    setDeliveryInfo: setDetail('deliveryInfo'),
    setOrderTagList: keep('orderTagList'),
    setBindParams: keep('bindParams'),
    setCommonImagesInfo: keep('commonImagesInfo'),
    setActivationImagesInfo: keep('activationImagesInfo'),
  },
});

declare module '#/shell/store' {
  interface Models {
    OrderManage: typeof orderManage;
  }
}
