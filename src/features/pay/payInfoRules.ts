/*
 * Checks payment data for what the cashier needs, and builds the text that names an order in a
 * code. The checks run in stages and stop at the first stage that finds something, so the value
 * checks can rely on the required fields being present and truthy.
 */
import type { PayInfo, PayOrderType } from './payRecords';

const required = [
  'cashierName',
  'userOrderPin',
  'shopId',
  'orderNo',
  'orderAmount',
  'payAmount',
  'orderType',
] as const satisfies (keyof PayInfo)[];
const orderTypes: readonly PayOrderType[] = ['XSDD', 'RCDJ', 'FHDJ', 'YCDJ'];
const accountBizTypes: readonly string[] = ['C', 'P'];

function faultOf(payInfo: Partial<PayInfo>, key: (typeof required)[number]): string | undefined {
  // Absent and empty are told apart: `{}` gives this message, while `{ payAmount: 0 }` or a key
  // set to undefined gives the next.
  if (!Object.hasOwn(payInfo, key)) return `支付信息缺少${key}参数`;
  return payInfo[key] ? undefined : `支付信息${key}参数为空，或者为数字0`;
}

/** Why the cashier can't take this payment, for whoever reads the console. Empty when it can. */
export function payInfoFaults(payInfo: Partial<PayInfo> | null | undefined): string[] {
  if (!payInfo) return ['支付信息为空！！！'];
  const missing = required.map((key) => faultOf(payInfo, key)).filter((fault) => fault !== undefined);
  // The summary goes last, so two bad fields give three entries.
  if (missing.length) return [...missing, '参数数量少于必须数量'];
  const { orderType, discountAmount, accountBizType } = payInfo;
  if (!orderTypes.includes(orderType as PayOrderType))
    return [`支付信息orderType参数不合法，合法值：${orderTypes.join()}`];
  if (discountAmount !== undefined && typeof discountAmount !== 'number')
    return [`支付信息discountAmount:${discountAmount}参数类型错误`];
  // An absent or empty accountBizType passes, as it is optional.
  if (accountBizType && !accountBizTypes.includes(accountBizType))
    return [`参数accountBizType值不合法，合法值：${accountBizTypes.join()}`];
  return [];
}

type NamedOrder = Partial<Record<'shopId' | 'orderNo' | 'orderType' | 'userOrderPin', string | number>>;

/** What a code says that names an order to the store's cashier. */
export const orderNumberJson = ({ shopId, orderNo, orderType, userOrderPin }: NamedOrder): string =>
  encodeURI(JSON.stringify({ shopId: String(shopId), orderNo: String(orderNo), orderType, pin: String(userOrderPin) }));
