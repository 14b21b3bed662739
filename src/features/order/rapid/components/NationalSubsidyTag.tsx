/*
 * Draws a one-line strip with a tip and a badge laid over its left end, or nothing where the tag
 * doesn't apply. The badge is positioned absolutely and takes no room in the row, so only the
 * tip's left padding keeps the two apart: 68 against a badge width of 62 leaves a gap of 6.
 */
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { isQuorlaTenant } from '#/i18n/tenant';
import { Global } from '#/shell/Global';

interface Props {
  /**
   * Only true shows the tag; a missing flag counts as no.
   */
  flag?: boolean;
  /**
   * Comes after the row's own style, so it can override the bottom margin, for instance.
   */
  style?: StyleProp<ViewStyle>;
}

/** The state pays a part of the order. */
export function NationalSubsidyTag({ flag, style }: Props) {
  // Stays above the early return, because React needs the same hooks in each render.
  const s = useStyles();
  if (flag !== true || Global.isPosDevice || !isQuorlaTenant()) return null;
  return (
    <View style={[s.row, style]}>
      <Text numberOfLines={1} style={s.tip}>
        {t('rapidNationalSubsidyTip')}
      </Text>
      <View style={s.badge}>
        <Text numberOfLines={1} style={s.word}>
          {t('rapidNationalSubsidyTag')}
        </Text>
      </View>
    </View>
  );
}

// Pale yellow in both themes, and so are the words on it.
const useStyles = makeStyles(() => ({
  row: { height: 18, marginBottom: 16, justifyContent: 'center', borderRadius: 2, backgroundColor: '#FFF8DB' },
  tip: { paddingLeft: 68, paddingRight: 8, fontSize: 10, lineHeight: 14, color: '#5C4A00' },
  badge: {
    position: 'absolute',
    left: 0,
    top: 0,
    width: 62,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 2,
    borderBottomRightRadius: 9,
    backgroundColor: '#0A7A52',
  },
  word: { fontSize: 11, lineHeight: 16, fontWeight: '600', color: '#FFFFFF' },
}));
