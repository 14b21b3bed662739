/*
 * Lists the facts of a sale as label and value rows, leaving it to InfoLine to drop the rows that
 * have no value. The invoice depends on the tenant: for Hong Kong its name, phone and email are
 * printed in place, elsewhere a row shows its summary and calls onInvoice when pressed.
 */
import { copyToClipboard } from '#/components/text/copyToClipboard';
import { type MessageKey, t } from '#/i18n/i18n';
import { isHKTenant } from '#/i18n/tenant';
import type { MasterOrderDetail } from '../../orderRecords';
import { ReceiptLines } from '../floors/ReceiptLines';
import { invoiceOfOrder, invoiceText } from '../InvoicePanel';
import { Card, InfoLine } from './parts';

/**
 * Codes without an entry, such as 9 and 11, give undefined, and the payment method row then
 * disappears.
 */
const payTypes: Partial<Record<number, MessageKey>> = {
  0: 'cashPayment',
  1: 'wechatPayment',
  2: 'Vexapayment',
  3: 'cardPayment',
  4: 'cashOnDelivery',
  5: 'aggregatePayment',
  6: 'otherPayment',
  7: 'Vexainstallment',
  8: 'companyTransfer',
  10: 'creditSalesPayment',
  12: 'thirdPartyPayment',
};
/**
 * A missing code becomes NaN, which matches no key. Code 0 is not missing: it passes through ??
 * unchanged and gives 'cashPayment'.
 */
const renderOrderPayType = (code?: number | null): MessageKey | undefined => payTypes[code ?? Number.NaN];

interface Props {
  order: MasterOrderDetail;
  onInvoice: () => void;
}

/** When, by whom and how it was sold. */
export function OrderInfoCard({ order, onInvoice }: Props) {
  // An empty orderIdStr falls back to orderId as well, because of || instead of ??. The same text
  // is shown and copied.
  const number = order.orderIdStr || String(order.orderId);
  const payType = renderOrderPayType(order.orderPayType);
  const copy = () => copyToClipboard(number);
  const invoice = invoiceOfOrder(order);
  return (
    <Card>
      <InfoLine label={t('orderNumberSimple')} value={number} action={t('copy')} onPress={copy} />
      <InfoLine label={t('orderTimeSimple')} value={order.orderCreateTime} />
      <InfoLine label={t('paymentTime')} value={order.orderPayTime} />
      <InfoLine label={t('paymentMethodOfOrder')} value={payType && t(payType)} />
      <InfoLine label={t('soldBy')} value={[order.shopGuideName, order.shopName].filter(Boolean).join(' · ')} />
      {isHKTenant() ? (
        <ReceiptLines name={invoice.personalName ?? invoice.companyName} phone={invoice.phone} email={invoice.email} />
      ) : (
        <InfoLine label={t('invoice')} value={invoiceText(invoice)} onPress={onInvoice} />
      )}
      <InfoLine label={t('remark')} value={order.remark} />
    </Card>
  );
}
