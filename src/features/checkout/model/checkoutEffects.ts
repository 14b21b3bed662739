export { checkThirdPay, submitThirdPay, submitTradeIn, submitVariousMatesDiscount } from './activityEffects';
export { changeAddress, saveReceiptByAddress } from './addressEffects';
export * from './benefitEffects';
export {
  getQueryDeliveryInfo,
  queryAllDeliveryInfo,
  selectKivFactoryDirectVo,
  selectKivLagerVo,
  selectLagerVo,
  selectSmallVoInfo,
  submitSendTime,
} from './deliveryEffects';
export { clearOrder, getOrderCheck, getToSaleOrderCheck } from './loadEffects';
export * from './orderEffects';
export { renewOrderCheck } from './renewEffects';
export * from './settlementEffects';
