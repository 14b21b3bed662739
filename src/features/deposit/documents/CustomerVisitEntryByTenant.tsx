/*
 * Shows a customer's name and phone number on one line, and makes that line pressable where the
 * tenant allows visits. Both forms share the same text, and the press itself is left to the
 * caller.
 */
import PhoneCall from 'lucide-react-native/icons/phone-call';
import { type StyleProp, Text, type ViewStyle } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { isCustomerVisitEntryVisibleByTenant } from '#/i18n/tenant';

interface Props {
  item: { customerName?: string; customerPhone?: string };
  /** Notes a visit or a call. */
  onVisitPress: () => void;
  /**
   * Applies to the pressable form alone; the plain text takes no style from outside.
   */
  style?: StyleProp<ViewStyle>;
}

/** Whose money it is. Where stores follow their customers up, a press does so. */
export function CustomerVisitEntryByTenant({ item, onVisitPress, style }: Props) {
  const s = useStyles();
  const { text2 } = useColors();
  // Missing and empty parts drop out before joining, so a name without a phone number has no
  // trailing gap. With neither, the text falls back to the general word for a customer.
  const customer = [item.customerName, item.customerPhone].filter(Boolean).join('  ');
  const words = (
    <Text numberOfLines={1} style={s.words}>
      {customer || t('customer')}
    </Text>
  );
  if (!isCustomerVisitEntryVisibleByTenant()) return words;
  return (
    <KivTouchableOpacity
      role="button"
      aria-label={`${t('contactCustomer')} ${customer}`}
      hitSlop={8}
      timeOut={500}
      style={[s.entry, style]}
      onPress={onVisitPress}
    >
      {words}
      <Picture source={PhoneCall} size={16} color={text2} />
    </KivTouchableOpacity>
  );
}

const useStyles = makeStyles((c) => ({
  entry: { flexShrink: 1, minHeight: 28, flexDirection: 'row', alignItems: 'center', gap: 6 },
  words: { flexShrink: 1, fontSize: 16, lineHeight: 24, color: c.text },
}));
