/*
 * Lists the people and dates of a quotation as labelled lines in a card. Values come straight from
 * the order, apart from the phone number, which is masked before it is shown.
 */
import { copyToClipboard } from '#/components/text/copyToClipboard';
import { t } from '#/i18n/i18n';
import { maskedPhone } from '#/shell/utils';
import { Card, InfoLine } from '../detail/master/parts';
import type { QuotationDetail } from '../quotationRecords';

/** For whom the goods are, and by whom they were offered. */
export function QuotationInfo({ order }: { order: QuotationDetail }) {
  const { orderCode, receiverName, receiverPhone, receiverAddress, createTime, shopGuideName, remark } = order;
  // Copies the same code that the line displays.
  const copy = () => copyToClipboard(orderCode);
  // With an address the person is called a recipient, without one a customer. Filtering before
  // joining avoids a stray space when the name or the phone is missing.
  return (
    <Card>
      <InfoLine
        label={t(receiverAddress ? 'recipientName' : 'customer')}
        value={[receiverName, maskedPhone(receiverPhone)].filter(Boolean).join(' ')}
      />
      <InfoLine label={t('receiverAddress')} value={receiverAddress} />
      <InfoLine label={t('quotationNumber')} value={orderCode} action={t('copy')} onPress={copy} />
      <InfoLine label={t('orderTimeSimple')} value={createTime} />
      <InfoLine label={t('soldBy')} value={shopGuideName} />
      <InfoLine label={t('remark')} value={remark} />
    </Card>
  );
}
