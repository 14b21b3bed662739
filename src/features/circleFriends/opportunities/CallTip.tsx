/*
 * Shows a one-line reminder with a button to close it. It keeps no state of its own: pressing the
 * button calls onClose, and the parent decides whether the tip goes and when it returns.
 */
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { closeIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { t } from '#/i18n/i18n';

/** Reminds staff to call customers in time. */
export function CallTip({ onClose }: { onClose: () => void }) {
  const s = useStyles();
  // More than one column counts as a wide screen.
  const isWide = useColumns() > 1;
  const { attentionText } = useColors();
  return (
    <View style={[s.tip, isWide && s.wide]}>
      <Picture source={CircleAlert} size={16} color={attentionText} />
      <Text style={s.text}>{t('callInTime')}</Text>
      <KivTouchableOpacity aria-label={t('close')} isNeedTimeOut={false} style={s.close} onPress={onClose}>
        <Picture source={closeIcon} size={16} color={attentionText} />
      </KivTouchableOpacity>
    </View>
  );
}

/**
 * The wide style stands second in the row's style list, so its left padding of 24 replaces the 12.
 * The button's height of 44 keeps the strip at least that high even for one line of text.
 */
const useStyles = makeStyles((c) => ({
  tip: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 12, backgroundColor: c.attentionTint },
  wide: { paddingLeft: 24, paddingRight: 12 },
  text: { flex: 1, paddingVertical: 8, fontSize: 14, lineHeight: 20, color: c.attentionText },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
}));
