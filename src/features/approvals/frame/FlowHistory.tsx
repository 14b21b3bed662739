/*
 * Draws the steps of an approval as a vertical line of pictures with words beside them. It keeps
 * the order it is given, which both builders in `history` have already reversed, so the first
 * entry gets the larger title. The step's `mark` picks the badge on its picture. The result is a
 * bare array of rows without a container, so the parent decides how they are stacked.
 */
import Check from 'lucide-react-native/icons/check';
import Ellipsis from 'lucide-react-native/icons/ellipsis';
import X from 'lucide-react-native/icons/x';
import { Text, View } from 'react-native';
import { AvatarPlain } from '#/components/images/avatars';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { timeFormat } from '#/shell/time';
import type { HistoryStep, Mark } from '../flow/history';

/**
 * Fixed rather than taken from the theme, because the grounds it stands on don't change with the
 * theme either.
 */
const DARK = '#262626';

/**
 * `satisfies Record<Mark, object>` makes the compiler ask for an entry here as soon as `Mark` gets
 * a new member.
 */
const marks = {
  done: { icon: Check, color: DARK, ground: '#21D99B' },
  next: { icon: Ellipsis, color: DARK, ground: '#21D99B' },
  waiting: { icon: Ellipsis, color: DARK, ground: '#FF5D0D' },
  refused: { icon: X, color: '#FFFFFF', ground: '#E1240B' },
  withdrawn: { icon: X, color: DARK, ground: '#CCCCCC' },
} as const satisfies Record<Mark, object>;

/** Who has decided what and who has to decide next, the newest first. */
export function FlowHistory({ steps }: { steps: readonly HistoryStep[] }) {
  const s = useStyles();
  // Rows before this one get a connecting line and a minimum height: with three steps that is rows
  // 0 and 1. Without steps it is -1 and nothing is drawn.
  const last = steps.length - 1;
  return steps.map(({ title, mark, operateName, operateTime, remark }, at) => {
    // The fallback only gives the destructuring something to read. A step without a mark, such as
    // a canceled one from `stepsOf`, shows no badge at all.
    const { icon, color, ground } = marks[mark ?? 'next'];
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: a step is its place
      <View key={at} style={[s.step, at < last && (remark ? s.long : s.short)]}>
        <View>
          <Picture source={AvatarPlain} size={40} />
          {mark && (
            <View style={[s.mark, { backgroundColor: ground }]}>
              <Picture source={icon} size={12} color={color} />
            </View>
          )}
          {at < last && <View style={s.line} />}
        </View>
        <View style={s.words}>
          <View style={s.head}>
            <Text numberOfLines={2} style={[at ? s.title : s.newest, s.fontMedium]}>
              {title}
            </Text>
            {operateTime ? (
              <Text style={s.fontSubtitle12}>{timeFormat(operateTime, 'YYYY.MM.DD HH:mm:ss')}</Text>
            ) : null}
          </View>
          {remark ? (
            <View style={s.remark}>
              <Text numberOfLines={4} style={s.fontTitle14}>
                {remark}
              </Text>
            </View>
          ) : null}
          {operateName ? (
            <Text numberOfLines={3} style={s.fontSubtitle14}>
              {operateName}
            </Text>
          ) : null}
        </View>
      </View>
    );
  });
}

/**
 * The badge hangs over the picture's corner: 26 + 22 = 48 against a width of 40, so it sticks out
 * by 8 and leaves 12 of the gap of 20 before the words. Its border in the card's colour sets it
 * off from the picture. Change these sizes together.
 */
const useStyles = makeStyles((c) => ({
  step: { flexDirection: 'row', gap: 20 },
  // From one picture to the next.
  short: { minHeight: 85 },
  long: { minHeight: 149 },
  mark: {
    position: 'absolute',
    top: 22,
    left: 26,
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: c.card,
    borderRadius: 11,
  },
  line: { width: 1, flex: 1, alignSelf: 'center', marginTop: 4, marginBottom: 4, backgroundColor: c.outline },
  words: { flex: 1, minWidth: 0, paddingBottom: 16 },
  head: { minHeight: 28, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  title: { flexShrink: 1, fontSize: 18, lineHeight: 26, color: c.text },
  newest: { flexShrink: 1, fontSize: 20, lineHeight: 28, color: c.text },
  remark: { marginVertical: 4, paddingVertical: 8, paddingHorizontal: 12, borderRadius: 4, backgroundColor: c.field },
}));
