export { doVexaPayRefund, openVexaPaySet, startScanCodePay } from './cashierEffects';
export { responsePayResult } from './cashierResult';
export { commonPay } from './commonPay';
export { confirmTppPayWay, getPrePayOrder, queryPayStatus, vexaCashierQueryPayStatus } from './thirdPayEffects';
export { toPay } from './toPay';
