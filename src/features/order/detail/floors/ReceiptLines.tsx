import { t } from '#/i18n/i18n';
import { InfoLine } from '../master/parts';

interface Props {
  name?: string | null;
  phone?: string | null;
  email?: string | null;
}

/** To whom the sales receipt goes, which stands in place of an invoice in Hong Kong. */
export function ReceiptLines({ name, phone, email }: Props) {
  return (
    <>
      <InfoLine label={t('salesReceiptCustomerName')} value={name} />
      <InfoLine label={t('salesReceiptPhone')} value={phone} />
      <InfoLine label={t('salesReceiptEmail')} value={email} />
    </>
  );
}
