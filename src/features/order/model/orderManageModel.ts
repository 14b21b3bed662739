import { defineModel, later } from '#/shell/store';
import { orderReducers, setting, settingDetail } from './orderReducers';
import { initialState, type OrderManageState } from './orderState';

type State = OrderManageState;
const set = setting<State>();
const setDetail = settingDetail<State>();

/** The store's orders: their lists, those that are open, and what is being done with one of them. */
export const orderManage = defineModel({
  namespace: 'OrderManage',
  state: initialState,
  effects: later(() => import('./orderManageEffects')),
  reducers: {
    ...orderReducers<State>(),
    setStorePage: set('storePage'),
    setStoreTotalPage: set('storeTotalPage'),
    setStoreOrderList: set('storeOrderList'),
    saveCancelOrderObj: set('cancelOrderObj'),
    saveCancelOrderObj_BaoJia: set('cancelOrderObj_BaoJia'),
    saveDeleteOrderObj: set('deleteOrderObj'),
    setExtendeWarrantyOrderDetail: setDetail('extendeWarrantyOrderDetail'),
    setCheckedTabIndex: set('checkedTabIndex'),
    setCheckedMainSku: set('checkedMainSku'),
    setPrintReceiptInfo: set('printReceiptInfo'),
    setDeliveryInfo: setDetail('deliveryInfo'),
    setOrderTagList: set('orderTagList'),
    setBindParams: set('bindParams'),
    setCommonImagesInfo: set('commonImagesInfo'),
    setActivationImagesInfo: set('activationImagesInfo'),
  },
});

declare module '#/shell/store' {
  interface Models {
    OrderManage: typeof orderManage;
  }
}
