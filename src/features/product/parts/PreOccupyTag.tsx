/*
 * Draws the tag in one of two forms, both in the purple of the shared helpers. The full form is a
 * pressable row with a filled label, an optional explanation and an optional icon; the small one
 * is a framed word that can't be pressed. Text colours are set inline because they come from a
 * hook.
 */
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { purpleWarning } from '#/components/images/productDetail';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { PurpleGround, usePurple } from './purple';

interface Props {
  /** Anything but "gradient" is the small form: a word in a frame. */
  type?: string;
  /**
   * Like the icon flag and the press handler, this has no effect on the small form.
   */
  showText?: boolean;
  showQuestionIcon?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Runs on a press anywhere on the full tag, even with the icon hidden; without it a press does
   * nothing.
   */
  onQuestionPress?: () => void;
}

/** Says that goods are held for a customer. */
export function PreOccupyTag(props: Props) {
  const { type = 'gradient', showText = true, showQuestionIcon = true, containerStyle, onQuestionPress } = props;
  const s = useStyles();
  const { word } = usePurple();
  if (type !== 'gradient') {
    return (
      <View style={[s.frame, { borderColor: word }, containerStyle]}>
        <Text style={[s.small, { color: word }]}>{t('preOccupy')}</Text>
      </View>
    );
  }
  // The grounds come first among their siblings, so the words are drawn over them. The hit area
  // reaches 12 beyond the row above and below, as the row itself is low.
  return (
    <KivTouchableOpacity
      activeOpacity={0.6}
      hitSlop={{ top: 12, bottom: 12 }}
      style={[s.row, containerStyle]}
      onPress={() => onQuestionPress?.()}
    >
      <PurpleGround kind="tint" />
      <View style={s.tag}>
        <PurpleGround kind="fill" />
        <Text style={s.fontWhite12}>{t('preOccupy')}</Text>
      </View>
      {showText && <Text style={[s.text, { color: word }]}>{t('preOccupyRelease')}</Text>}
      {showQuestionIcon && (
        <View>
          <Picture source={purpleWarning} size={14} />
        </View>
      )}
    </KivTouchableOpacity>
  );
}

/**
 * `row` aligns itself to the start, so it is as wide as its content instead of filling the parent,
 * and both it and `tag` clip their grounds to the rounded corners.
 */
const useStyles = makeStyles(() => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    paddingRight: 6,
    borderRadius: 4,
    overflow: 'hidden',
  },
  tag: { paddingHorizontal: 4, borderRadius: 4, overflow: 'hidden' },
  text: { fontSize: 12, lineHeight: 18 },
  frame: { width: 28, height: 16, alignItems: 'center', justifyContent: 'center', borderWidth: 0.5, borderRadius: 2 },
  small: { fontSize: 10, lineHeight: 14 },
}));
