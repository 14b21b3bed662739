/*
 * Shows a labelled number with a control that copies it, and makes the number itself a link if the
 * caller gives it somewhere to go. Copying is left to the function passed in, which Copy calls
 * with the bare value.
 */
import CornerDownRight from 'lucide-react-native/icons/corner-down-right';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { labelled, t } from '#/i18n/i18n';

interface Props {
  label: string;
  value: string;
  /** Belongs to the order above. */
  isChild?: boolean;
  copyToClipboard: (text: string) => void;
  /**
   * Its presence alone decides whether the number is underlined and pressable.
   */
  onPress?: () => void;
}

/** A number to take along, or to follow. */
export function NumberRow({ label, value, isChild, copyToClipboard, onPress }: Props) {
  const s = useStyles();
  const { text3 } = useColors();
  // Built once and placed in either branch, so a linked number and a plain one differ just in the
  // link style and the touchable around it.
  const number = (
    <Text numberOfLines={1} style={[s.number, onPress && s.link]}>
      {value}
    </Text>
  );
  return (
    <View style={[s.row, isChild && s.child]}>
      {isChild && <Picture source={CornerDownRight} size={14} color={text3} />}
      <Text style={s.fontSubtitle14}>{labelled(label)}</Text>
      {onPress ? (
        <KivTouchableOpacity
          role="link"
          hitSlop={{ top: 12, bottom: 12 }}
          timeOut={500}
          style={s.flex1}
          onPress={onPress}
        >
          {number}
        </KivTouchableOpacity>
      ) : (
        <View style={s.flex1}>{number}</View>
      )}
      <Copy text={value} copyToClipboard={copyToClipboard} />
    </View>
  );
}

/**
 * The spoken label includes the text, so several copy controls on one page can be told apart. The
 * touch area reaches 4 to the left, which is the gap of the row, and so doesn't spread over the
 * number beside it.
 */
export function Copy({ text, copyToClipboard }: { text: string; copyToClipboard: (text: string) => void }) {
  const s = useStyles();
  return (
    <KivTouchableOpacity
      aria-label={`${t('copy')} ${text}`}
      hitSlop={{ top: 12, bottom: 12, left: 4, right: 12 }}
      onPress={() => copyToClipboard(text)}
    >
      <Text style={s.fontRed14}>{t('copy')}</Text>
    </KivTouchableOpacity>
  );
}

/**
 * Tabular figures give digits the same width, so numbers in rows below each other line up.
 */
const useStyles = makeStyles((c) => ({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 4 },
  child: { paddingLeft: 16 },
  number: { fontSize: 14, lineHeight: 20, fontVariant: ['tabular-nums'], color: c.text },
  link: { color: c.noticeText, textDecorationLine: 'underline' },
}));
