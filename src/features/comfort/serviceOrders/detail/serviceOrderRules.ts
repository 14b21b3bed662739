/*
 * Turns the codes in an order of services into what its detail page shows and does: words for the
 * state and the pay way, the invoice in the shape the shared panel takes, and the button at the
 * foot. Codes that the tables don't know give undefined instead of a text. `footOf` binds the
 * order it was given, so paying or refunding works with the values that were on show.
 */
import type { Invoice } from '#/features/order/detail/InvoicePanel';
import { toRefund } from '#/features/order/list/toRefund';
import { type MessageKey, t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';
import { dispatch } from '#/shell/store';
import { serviceOrderStatusEnum as STATE, servicePayWayEnum } from '../../enums';
import type { ServiceOrderDetail, ServiceOrderInvoice } from '../serviceOrderRecords';

const states: Partial<Record<number, MessageKey>> = {
  [STATE.PENDING_PAYMENT]: 'pendingPayment',
  [STATE.PENDING_FULFILLMENT]: 'pendingFulfilment',
  [STATE.PENDING_COMPLETION]: 'pendingCompletion',
  [STATE.COMPLETED]: 'completed',
  [STATE.CANCELLED]: 'canceled',
};
export function stateText(state?: number): string | undefined {
  // A missing state is looked up as NaN, a key the table lacks, and so ends as undefined like an
  // unknown number.
  const key = states[state ?? Number.NaN];
  return key && t(key);
}

const ways: Readonly<Record<string, MessageKey>> = {
  [servicePayWayEnum.QRCodePay]: 'scanToPay',
  [servicePayWayEnum.BankTransferPay]: 'corporateTransfer',
  [servicePayWayEnum.CashierPay]: 'cashierPayment',
};
export function payWayText({ paymentList }: ServiceOrderDetail): string | undefined {
  // The first payment stands for the whole list; with no payments the lookup finds nothing.
  const key = ways[paymentList?.[0]?.payWay ?? ''];
  return key && t(key);
}

const FOR_TAX = 2;

/** The invoice as the panel of all orders shows it. */
export function invoiceOfServices(invoice?: ServiceOrderInvoice | null): Invoice {
  const { invoiceType, electronTitleName, electronTaxpayerCode } = invoice ?? {};
  // Type 2 counts as a company even without a taxpayer code, and another type does so as soon as
  // it has one. Type 2 gives `type` 1 and `companyName`; type 1 with a code gives 0 and
  // `companyName`; type 1 without a code gives 0 and `personalName`; no invoice gives -1.
  const isForCompany = invoiceType === FOR_TAX || Boolean(electronTaxpayerCode);
  return {
    type: invoice ? Number(invoiceType === FOR_TAX) : -1,
    isForCompany,
    [isForCompany ? 'companyName' : 'personalName']: electronTitleName,
    taxpayerCode: electronTaxpayerCode,
    phone: invoice?.electronPhone,
    email: invoice?.electronEmail,
    content: invoice?.electronContent,
  };
}

/** To whom an electronic invoice is made out. */
export function invoiceTitle({ invoiceType, electronTaxpayerCode }: ServiceOrderInvoice): string {
  if (invoiceType === FOR_TAX) return '';
  return t(electronTaxpayerCode ? 'company' : 'individual');
}

/**
 * Typed as unknown so that `includes` takes an `orderState` that may be undefined.
 */
const refundable: readonly unknown[] = [STATE.COMPLETED, STATE.PENDING_COMPLETION, STATE.PENDING_FULFILLMENT];

function pay({ orderId, paymentList, waitPayAmount, customerPin }: ServiceOrderDetail) {
  return dispatch({
    type: 'SmartComfortServiceOrder/toServiceGoodsOrderPay',
    params: { orderNum: orderId },
    paymentList,
    serviceGoodsAmount: waitPayAmount,
    isBankTransferView: true,
    customerPin,
  });
}

/**
 * Renames the fields of each line for the refund pages: the price handed on is `vexaPrice`, not
 * `intentPrice`. An order without `skuList` hands on an empty list.
 */
function refund({ orderId, customerPin, paymentList, skuList }: ServiceOrderDetail): void {
  KivLog.i(t('requestProductRefund'), orderId);
  const lines = (skuList ?? []).map(({ skuId, skuUuid, skuName, vexaPrice, skuQuantity, imgUrl }) => ({
    skuId,
    skuUuid,
    skuName,
    price: vexaPrice,
    number: skuQuantity,
    url: imgUrl,
  }));
  toRefund({ orderIdStr: orderId, customerPin, refundPayType: paymentList?.[0]?.payWay }, lines, 'BilledProduct');
}

/** The one thing that can be done with the order now. */
export function footOf(order: ServiceOrderDetail): { text: MessageKey; act: () => unknown } | undefined {
  const { orderState, corporateTransferFlag } = order;
  // An unpaid order with `corporateTransferFlag` set falls through and gets no button, because
  // waiting for payment isn't among the refundable states either.
  if (orderState === STATE.PENDING_PAYMENT && !corporateTransferFlag) return { text: 'payNow', act: () => pay(order) };
  if (refundable.includes(orderState)) return { text: 'requestProductRefund', act: () => refund(order) };
  return undefined;
}
