export { bind, bindPic, bindPicCommon } from '../photos/bindEffects';
export * from '../photos/checkedEffects';
export * from '../photos/slotEffects';
export * from '../photos/uploadEffects';
export { CancelBaoJiaOrder, cancelMasterOrder, DeleteBaoJiaOrder } from '../shared/model/cancelEffects';
export {
  getExtendeWarrantyOrderDetail,
  getMasterOrderDetail,
  getProvisionalOrderDetail,
  queryChildOrderInfo,
} from '../shared/model/detailEffects';
export { getMasterOrderList, getProvisionalOrderList, getStoreOrderList } from '../shared/model/listEffects';
export * from '../shared/model/receiptEffects';
export * from './deliveryEffects';
export * from './otherEffects';
