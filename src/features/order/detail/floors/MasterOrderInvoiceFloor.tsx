/*
 * Renders what an order says about its invoice, in one of two unrelated forms that the current
 * tenant selects. The Hong Kong form reads nothing but orderInvoice and lists the contact values
 * that are filled in. The other form starts from invoiceType, turns codes into message keys
 * through the maps below, and makes the title row pressable. Styles come from the surrounding page
 * and may be partly or wholly absent.
 */
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { more_black } from '#/components/images/productDetail';
import type { CommonStyles } from '#/components/styles';
import { type MessageKey, t } from '#/i18n/i18n';
import { getCurrentTenant, tenantEnum } from '#/i18n/tenant';
import type { RootState } from '#/shell/store';
import { ThrottleTouchableOpacity } from './ThrottleTouchableOpacity';

interface InvoicedOrder {
  /** 0: ordinary, 1: special. */
  invoiceType?: number | string | null;
  /** 0: a person, 1: a company. */
  invoiceTitle?: number | string | null;
  /** 0: names the products, 1: their categories. */
  electronContent?: number | string | null;
  orderInvoice?: { electronTitleName?: string; electronPhone?: string; electronEmail?: string } | null;
}

/**
 * Each style is optional; React Native skips undefined entries in a style array, so a page may
 * pass just some of them.
 */
type Sheet = Partial<
  Pick<
    CommonStyles,
    | ('bgColorWhite' | 'borderRadius8' | 'mb8' | 'mb24' | 'mt24' | 'flex1' | 'fontTitle14' | 'img12')
    | ('rowJustifyLeftRightCenter' | 'rowJustifyRightCenter')
  >
>;

/**
 * Generic so that renderInvoiceTitle receives the page's own order type, with fields that this
 * component doesn't know.
 */
interface Props<T extends InvoicedOrder> {
  /** Of the page that it stands on. */
  styles?: Sheet;
  commonModelStyles?: Partial<RootState['commonModelStyles']>;
  masterOrderDetail: T;
  onPressInvoice?: () => void;
  renderInvoiceTitle?: (order: T) => string;
}

const types = new Map<unknown, MessageKey>([
  [0, 'normalInvoice'],
  [1, 'specialInvoice'],
]);
/**
 * Keyed by strings because the lookup goes through String(): 0 and '0' both find the entry for a
 * person.
 */
const titles = new Map<string, MessageKey>([
  ['0', 'individual'],
  ['1', 'company'],
]);
const contents = new Map<unknown, MessageKey>([
  [0, 'productDetails'],
  [1, 'productCategory'],
]);
/**
 * A missing key gives an empty text, which the callers use as "nothing to say".
 */
const textOf = (key?: MessageKey) => (key ? t(key) : '');
/**
 * Lists the empty values one by one, since a plain falsy check would also drop 0, the ordinary
 * invoice.
 */
const isNone = (type: unknown) => type === null || type === undefined || type === '' || type === -1;

/** What an order says about its invoice; in Hong Kong, about its receipt. */
export function MasterOrderInvoiceFloorByTenant<T extends InvoicedOrder>(props: Props<T>) {
  const { styles: s = {}, commonModelStyles, masterOrderDetail: order, onPressInvoice, renderInvoiceTitle } = props;
  const width = commonModelStyles?.width;
  // Leaves 12 on either side: a page width of 360 gives a card of 336. Without a width the layout
  // decides.
  const card = [s.bgColorWhite, s.borderRadius8, s.mb8, { padding: 16 }, width ? { width: width - 24 } : undefined];

  if (getCurrentTenant() === tenantEnum.HK) {
    const { electronTitleName, electronPhone, electronEmail } = order.orderInvoice ?? {};
    // Empty values are removed before rendering, so the gap below a row depends on the rows that
    // are really shown. With a name and an email but no phone, the name gets the margin and the
    // email, being last, doesn't.
    const rows = [
      [t('salesReceiptCustomerName'), electronTitleName],
      [t('salesReceiptPhone'), electronPhone],
      [t('salesReceiptEmail'), electronEmail],
    ].filter(([, value]) => value);
    if (!rows.length) return null;
    return (
      <View style={card}>
        {rows.map(([label, value], at) => (
          <View key={label} style={[s.rowJustifyLeftRightCenter, at < rows.length - 1 && s.mb24]}>
            <Text style={s.fontTitle14}>{label}</Text>
            <Text style={s.fontTitle14}>{value}</Text>
          </View>
        ))}
      </View>
    );
  }

  if (isNone(order.invoiceType)) return null;
  // The page's own title wins even when it is an empty string, as ?? passes on only null and
  // undefined. Without the callback the table is used, and an unknown code gives an empty title
  // while the row stays.
  const title = renderInvoiceTitle?.(order) ?? textOf(titles.get(String(order.invoiceTitle)));
  const content = textOf(contents.get(order.electronContent));
  return (
    <View style={card}>
      <View style={[s.rowJustifyLeftRightCenter, s.mb24]}>
        <Text style={s.fontTitle14}>{t('invoiceType')}</Text>
        <Text style={s.fontTitle14}>{t(types.get(order.invoiceType) ?? 'initialNoInvoice')}</Text>
      </View>
      <ThrottleTouchableOpacity style={s.rowJustifyLeftRightCenter} onPress={onPressInvoice}>
        <Text style={s.fontTitle14}>{t('invoiceTitle')}</Text>
        <View style={[s.rowJustifyRightCenter, s.flex1]}>
          <Text style={s.fontTitle14}>{title}</Text>
          <Picture source={more_black} size={12} style={s.img12} />
        </View>
      </ThrottleTouchableOpacity>
      {content !== '' && (
        <View style={[s.rowJustifyLeftRightCenter, s.mt24]}>
          <Text style={s.fontTitle14}>{t('invoiceContent')}</Text>
          <Text style={s.fontTitle14}>{content}</Text>
        </View>
      )}
    </View>
  );
}
