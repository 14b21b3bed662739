/*
 * Turns the invoice fields of an order into one Invoice shape and shows it in a sheet, line by
 * line. The order's codes become texts through lookup tables, and lines without a value disappear,
 * so the sheet needs no separate layout for each kind of invoice. Since the panel takes an Invoice
 * and not an order, other sources can fill it too.
 */
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { makeStyles } from '#/components/styles';
import { DetailSheet } from '#/features/product/detail/DetailSheet';
import { type MessageKey, t } from '#/i18n/i18n';
import type { MasterOrderDetail } from '../orderRecords';

const SPECIAL = 1;
/**
 * Partial, because a code may come that has no entry; textOf then gives undefined instead of a
 * text.
 */
const types: Partial<Record<number, MessageKey>> = {
  [-1]: 'initialNoInvoice',
  0: 'ordinaryInvoice',
  [SPECIAL]: 'specialInvoice',
};
const contents: Partial<Record<number, MessageKey>> = { 0: 'productDetails', 1: 'productCategory' };
/**
 * Code 0 is a real entry, so only null and undefined are replaced. They become NaN, a key that no
 * table has, and the result is undefined.
 */
const textOf = (table: typeof types, code?: number | null) => {
  const key = table[code ?? Number.NaN];
  return key && t(key);
};

/** What an order or a quotation says about its invoice. */
export interface Invoice {
  /** 0: ordinary, 1: special, -1: none. */
  type?: number | null;
  isForCompany?: boolean;
  personalName?: string | null;
  companyName?: string | null;
  taxpayerCode?: string | null;
  phone?: string | null;
  email?: string | null;
  /** 0: names the products, 1: their categories. */
  content?: number | null;
}

type InvoicedOrder = Partial<Pick<MasterOrderDetail, 'invoiceType' | 'orderInvoice' | 'electronContent'>>;

/**
 * An order carries a single title for person and company alike, and the taxpayer code decides
 * which it is. Title 'A' with a code becomes companyName 'A'; without one, or with an empty one,
 * it becomes personalName 'A'. The other name stays unset. A missing invoiceType counts as -1, no
 * invoice.
 */
export function invoiceOfOrder({ invoiceType, orderInvoice, electronContent }: InvoicedOrder): Invoice {
  const { electronTitleName, electronTaxpayerCode, electronPhone, electronEmail } = orderInvoice ?? {};
  const isForCompany = Boolean(electronTaxpayerCode);
  return {
    type: invoiceType ?? -1,
    isForCompany,
    [isForCompany ? 'companyName' : 'personalName']: electronTitleName,
    taxpayerCode: electronTaxpayerCode,
    phone: electronPhone,
    email: electronEmail,
    content: electronContent,
  };
}

/** The invoice in a few words. */
export const invoiceText = ({ type }: Invoice): string => textOf(types, type) ?? '';

interface Props {
  invoice: Invoice;
  visible: boolean;
  onClose: () => void;
}

/** Everything about the invoice of an order, from the foot of its page. */
export function InvoicePanel({ invoice, visible, onClose }: Props) {
  const s = useStyles();
  const { type, isForCompany, personalName, companyName, taxpayerCode, phone, email, content } = invoice;
  // A special invoice and none at all get no word for company or individual. For an ordinary one
  // to a person named A, the title line joins that word and the name with a dot; a company's name
  // is left to the line of its own.
  const title = type === SPECIAL || type === -1 ? undefined : t(isForCompany ? 'company' : 'individual');
  return (
    <DetailSheet title={t('invoice')} visible={visible} onClose={onClose}>
      <Line label={t('invoiceType')} value={invoiceText(invoice)} />
      <Line label={t('invoiceTitle')} value={[title, !isForCompany && personalName].filter(Boolean).join(' · ')} />
      <Line label={t('companyName')} value={companyName} />
      <Line label={t('taxpayerId')} value={taxpayerCode} />
      {(phone || email) && (
        <Text role="heading" style={s.section}>
          {t('recipientInformation')}
        </Text>
      )}
      <Line label={t('invoiceRecipientPhone')} value={phone} />
      <Line label={t('recipientEmail')} value={email} />
      <Line label={t('invoiceContent')} value={textOf(contents, content)} />
      <KivButton kind="main" title={t('close')} contentContainerStyle={s.button} onPress={onClose} />
    </DetailSheet>
  );
}

function Line({ label, value }: { label: string; value?: string | null }) {
  const s = useStyles();
  // Null, undefined and '' all hide the whole row, label included, which is why the panel passes
  // its optional fields on unchecked.
  if (!value) return null;
  return (
    <View style={s.line}>
      <Text style={s.fontSubtitle16}>{label}</Text>
      <Text selectable style={s.value}>
        {value}
      </Text>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  line: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  value: { flexShrink: 1, fontSize: 16, lineHeight: 22, textAlign: 'right', color: c.text },
  section: { marginTop: 16, fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  button: { height: 44, marginTop: 24 },
}));
