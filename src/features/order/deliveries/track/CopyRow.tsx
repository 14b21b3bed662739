/*
 * Renders one line of label and value for a delivery, with an optional button that hands the
 * value, without its label, to copyToClipboard.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { makeStyles } from '#/components/styles';
import { copyToClipboard } from '#/components/text/copyToClipboard';
import { t } from '#/i18n/i18n';

interface Props {
  label: string;
  value?: string;
  /**
   * Left out, the row shows no button, as for the carrier.
   */
  canCopy?: boolean;
}

/** Something to know about a delivery; numbers can be taken along. */
export function CopyRow({ label, value = '', canCopy }: Props) {
  // An undefined value has become '' by now, so the row keeps its label and copyToClipboard still
  // gets a string.
  const s = useStyles();
  return (
    <View style={s.row}>
      <Text style={s.label}>{label}</Text>
      <Text style={s.value}>{value}</Text>
      {canCopy && (
        <KivTouchableOpacity
          aria-label={`${t('copy')} ${label}`}
          hitSlop={{ top: 12, bottom: 12, left: 4, right: 8 }}
          style={s.copy}
          onPress={() => copyToClipboard(value)}
        >
          <Text style={s.fontSubtitle12}>{t('copy')}</Text>
        </KivTouchableOpacity>
      )}
    </View>
  );
}

/**
 * The copy button is 20 high, and its hitSlop adds 12 above and below: a touch height of 44, the
 * same as the row's minHeight.
 */
const useStyles = makeStyles((c) => ({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 8 },
  label: { fontSize: 14, lineHeight: 20, color: c.text2 },
  value: { flex: 1, fontSize: 14, lineHeight: 20, fontWeight: '600', textAlign: 'right', color: c.text },
  copy: {
    height: 20,
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: 2,
    backgroundColor: c.field,
  },
}));
