export { bind, bindPic, bindPicCommon } from '../photos/bindEffects';
export * from '../photos/checkedEffects';
export * from '../photos/slotEffects';
export * from '../photos/uploadEffects';
export { CancelBaoJiaOrder, cancelMasterOrder, DeleteBaoJiaOrder } from './cancelEffects';
export * from './deliveryEffects';
export {
  getExtendeWarrantyOrderDetail,
  getMasterOrderDetail,
  getProvisionalOrderDetail,
  queryChildOrderInfo,
} from './detailEffects';
export { getMasterOrderList, getProvisionalOrderList, getStoreOrderList } from './listEffects';
export * from './otherEffects';
export * from './receiptEffects';
