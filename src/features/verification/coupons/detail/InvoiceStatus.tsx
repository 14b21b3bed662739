/*
 * Shows the state of an invoice as a small icon beside its status name, both in one colour. The
 * status code picks the icon and the colour from a table, while the text comes with the invoice
 * itself, so a code without an entry still shows its own name.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleX from 'lucide-react-native/icons/circle-x';
import Clock from 'lucide-react-native/icons/clock';
import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { useColors, useCommonStyles } from '#/components/styles';
import type { VerificationInvoice } from '../couponRecords';
import { invoiceStatusCodeEnum } from '../enums';

const looks = {
  [invoiceStatusCodeEnum.waiting]: [Clock, 'attentionText'],
  [invoiceStatusCodeEnum.succeeded]: [CircleCheck, 'doneText'],
  [invoiceStatusCodeEnum.successToWriteOff]: [TriangleAlert, 'actionText'],
} as const;
/**
 * The look of each code that has no entry above, such as rejected '2' or failToWriteOff '4'.
 */
const refused = [CircleX, 'actionText'] as const;

export function InvoiceStatus({
  invoice: { operateStatus = '', operateStatusName },
}: {
  invoice: VerificationInvoice;
}) {
  const s = useCommonStyles();
  const colors = useColors();
  const [icon, name] = looks[operateStatus as keyof typeof looks] ?? refused;
  return (
    <View style={[s.rowJustifyCenter, { gap: 4 }]}>
      <Picture source={icon} size={14} color={colors[name]} />
      <Text style={[s.fontTitle12, s.fontBold, { color: colors[name] }]}>{operateStatusName}</Text>
    </View>
  );
}
