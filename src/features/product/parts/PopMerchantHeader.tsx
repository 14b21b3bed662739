/*
 * Draws a one-line heading that tells a merchant's goods from self-operated ones, with a shop icon
 * for the former and a small worded badge for the latter.
 */
import Store from 'lucide-react-native/icons/store';
import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';

interface Props {
  /** The goods below are a merchant's. */
  isPop?: boolean;
  /**
   * Used for merchants alone; an empty name falls back to the general word for a merchant, and
   * self-operated goods ignore it.
   */
  shopName?: string;
  /**
   * This and the text style come last in their arrays, so the caller's values win over the
   * defaults.
   */
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** Whose goods stand below. */
export function PopMerchantHeader({ isPop = false, shopName = '', style, textStyle }: Props) {
  const s = useStyles();
  return (
    <View style={[s.row, style]}>
      {isPop ? (
        <Picture source={Store} size={18} />
      ) : (
        <View style={s.badge}>
          <Text style={s.word}>{t('selfOperated')}</Text>
        </View>
      )}
      <Text numberOfLines={1} style={[s.name, textStyle]}>
        {isPop ? shopName || t('popMerchant') : t('vexaSelfOperated')}
      </Text>
    </View>
  );
}

/**
 * The name takes the width left by the icon or badge and is cut to one line. The badge has a
 * minimum width, so a longer word can widen it.
 */
const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  badge: {
    minWidth: 18,
    height: 18,
    paddingHorizontal: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 2,
    overflow: 'hidden',
    backgroundColor: c.action,
  },
  word: { fontSize: 8, lineHeight: 10, color: c.onAction },
  name: { flex: 1, marginLeft: 6, fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
}));
