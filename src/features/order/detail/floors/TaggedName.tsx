/*
 * Puts an order line's name behind its tags, so that the first text line begins after them and
 * later lines begin at the edge. The tags float over the text in an absolutely placed row; the
 * name starts with a run of blanks about as wide as that row. Both are made from the same list of
 * translated tag texts, which keeps them in step.
 */
import { type StyleProp, Text, type TextStyle, View } from 'react-native';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { LineTags } from '../../rules/lineTags';
import { TagCard, type TagSlot } from './TagCard';

const EM_SPACE = '\u2003';
const EN_SPACE = '\u2002';
const THIN_SPACE = '\u2009';

/** The blank that keeps a name clear of its tags, in the size of their words. */
function forFun(tagText: string, tagCount: number): string {
  if (!tagText) return '';
  // Latin letters take half the width of Chinese ones.
  const words = [...tagText].map((letter) => (letter < '\u2000' ? EN_SPACE : EM_SPACE)).join('');
  // What a tag adds around its words. At size 10 an em is 10 and a thin space about 2, so the sum
  // is about 14: TagCard's padding of 4 and border of 1 on both sides, and its margin of 4.
  const frame = tagCount === 1 ? EM_SPACE : tagCount <= 4 ? EM_SPACE + THIN_SPACE + THIN_SPACE : '';
  // Two tags of two Chinese characters each give 4 em spaces for the words, 2 frames, and an en
  // space before the name.
  return words + frame.repeat(tagCount) + EN_SPACE;
}

interface Props {
  name?: string;
  tags: LineTags;
  numberOfLines?: number;
  style?: StyleProp<TextStyle>;
}

/** The name of an order's line behind its tags. */
export function TaggedName({ name, tags, numberOfLines = 2, style }: Props) {
  const s = useStyles();
  const colors = useColors();
  // Translated here and not in TagCard, because the width of the blank depends on the translated
  // text.
  const names = Object.entries(tags).flatMap(([slot, key]) => (key ? [[slot as TagSlot, t(key)] as const] : []));
  // Other consignment types pass undefined colours, and TagCard then uses its standard ones.
  const isByStore = tags.consignmentType === 'localDelivery';
  return (
    <View>
      <TagCard
        {...Object.fromEntries(names.map(([slot, text]) => [`${slot}Name`, text]))}
        consignmentTypeNameColor={isByStore ? colors.noticeText : undefined}
        consignmentTypeBorderColor={isByStore ? colors.notice : undefined}
        commonStyles={s.tags}
      />
      <Text numberOfLines={numberOfLines} style={[s.name, style]}>
        <Text style={s.blank}>{forFun(names.map(([, text]) => text).join(''), names.length)}</Text>
        {name}
      </Text>
    </View>
  );
}

/**
 * The size of blank must equal that of the words in TagCard, or the reserved room no longer fits.
 * The top of 2 replaces TagCard's 0.
 */
const useStyles = makeStyles((c) => ({
  tags: { top: 2 },
  name: { fontSize: 16, lineHeight: 22, color: c.text },
  blank: { fontSize: 10 },
}));
