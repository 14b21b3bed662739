import { cartIds, cartNumbers } from '#/features/cart/model/cartService';
import { request } from '#/net/request';
import type { CouponLists, DailyDepositLists, RebateCheck, TradeInInfo } from '../benefitRecords';
import type { DeliveryAnswer } from '../deliveryRecords';
import type {
  Agreement,
  ChangedSettlement,
  CreatedOrder,
  OrderRequest,
  Settlement,
  SubmittedOrder,
} from '../settlementRecords';

/** What settlements say in numbers, beside the cart that they come from. */
export const settlementNumbers = [
  ...cartNumbers,
  ...['giftType', 'qlsp', 'installRequired', 'supportReduce', 'serviceType', 'specialProcessTypes'],
  ...['shipmentType', 'shipmentTypeSet', 'shipmentSelect', 'calendarType', 'pieceType'],
  ...['discountType', 'taoGouDiscountType', 'isShopAvailable', 'performableTimeType', 'availableTradeInNum'],
  ...['preStoreCouponSelectedNum', 'manFanCouponSelectedNum', 'orderState'],
  // Speaks in texts.
  '!skuBasicSpecialMap',
];

const post =
  <T, P extends object = object>(functionId: string) =>
  (params: P) =>
    request<T>({ functionId, method: 'POST', numKeys: settlementNumbers, bigNumKeys: cartIds, params });

export const getOrderCheck = post<Settlement>('app.cart.settle.getOrderCheck');
export const changeAddress = post<ChangedSettlement>('app.cart.settle.changeAddress');
export const clearOrder = post<unknown>('app.cart.settle.clearOrder');

export const getCheckCoupon = post<CouponLists>('app.cart.settle.getCheckCoupon');
/** Saves the choice of coupons, or what the store takes off. */
export const getChangeCoupon = post<Settlement>('app.cart.settle.getChangeCoupon');
export const checkDailyDeposit = post<DailyDepositLists & { totalDailyDepositPrice?: string | number }>(
  'app.cart.settle.checkDailyDeposit',
);
export const saveDailyDeposit = post<Settlement>('app.cart.settle.saveDailyDeposit');
/** Whether a rebate for a package can be chosen. */
export const changeReCoupon = post<{ success?: boolean }>('app.cart.settle.changeReCoupon');
/** What a save of the chosen rebates would do. */
export const danFanCheck = post<RebateCheck>('app.cart.settle.danFanCheck');
export const saveReCoupon = post<Settlement>('app.cart.settle.saveReCoupon');

/** Texts for the user; only the first counts. */
export interface Tips {
  tipsMsg?: Readonly<Record<string, string>> | null;
}
export const submitVariousMatesDiscount = post<Tips>('app.cart.settle.submitVariousMatesDiscount');
export const submitTradeIn = post<Tips & { tradeInInfoVo?: TradeInInfo }>('app.cart.settle.submitTradeIn');

export const queryDeliveryInfo = post<DeliveryAnswer>('app.cart.settle.queryDeliveryInfo');
export const submitDeliveryInfoSubmit = post<{ settleVO?: Settlement }>('app.cart.settle.submitDeliveryInfo');

/** A company that is registered for value-added tax. */
export interface RegisteredCompany {
  company?: string;
  taxNo?: string;
  customerRegAddress?: string;
  customerRegPhone?: string;
  customerBankName?: string;
  customerBankAccount?: string;
}

export const getInvoiceQualification = post<RegisteredCompany>('app.invoice.getQualification');

export const getValidAgreementInfo = () =>
  request<Agreement>({ functionId: 'app.cart.settle.getValidAgreementInfo', method: 'GET' });

/** Makes an order of a settlement. It is not placed before it is submitted. */
export const submitOrder = post<CreatedOrder, OrderRequest>('app.cart.settle.submitOrder');
export const provisionalOrderSubmit = post<SubmittedOrder>('app.order.provisional.submit');
