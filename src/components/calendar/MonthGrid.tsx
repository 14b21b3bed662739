/*
 * Draws the weeks of one month as rows of seven equal cells. It holds no state: the caller decides
 * through functions of the date whether a day is enabled, chosen, special or within a range, and
 * these are asked anew for each day on every render. Dates go in and out as the written strings
 * that `weeksOf` yields, so callers can compare them as text. Places before the first day and
 * after the last are empty cells of the same size, which keep the days under their weekday.
 */
import { Pressable, Text, View } from 'react-native';
import { t } from '#/i18n/i18n';
import { useColorTheme } from '#/kit/theme';
import type { Month } from '#/shell/days';
import { makeStyles, px2dp, useColors } from '../styles';
import { dayNumber, weeksOf } from './days';

interface DayLook {
  mainColor: string;
  underMainColor: string;
  /** Corners of the boxes around the days. */
  radius: number;
}

interface Props extends DayLook {
  shown: Month;
  isEnabled: (date: string) => boolean;
  isChosen: (date: string) => boolean;
  isSpecial?: (date: string) => boolean;
  /** Days between two chosen ones. */
  isInBand?: (date: string) => boolean;
  /**
   * Called for enabled days only, since the others are disabled for presses.
   */
  onPress: (date: string) => void;
}

/** One month under the names of the weekdays. */
export function MonthGrid({ shown, onPress, ...look }: Props) {
  const s = useStyles();
  return (
    <View>
      <View style={s.header}>
        {t('calendarWeekdays')
          .split(' ')
          .map((name) => (
            <Text key={name} style={s.weekday}>
              {name}
            </Text>
          ))}
      </View>
      <View style={s.grid}>
        {weeksOf(shown).map((week) => (
          <View key={week.find(Boolean)} style={s.week}>
            {week.map((date, column) =>
              date ? (
                <Day key={date} date={date} {...look} onPress={onPress} />
              ) : (
                // biome-ignore lint/suspicious/noArrayIndexKey: a place without a day has nothing else
                <View key={column} style={s.cell} />
              ),
            )}
          </View>
        ))}
      </View>
    </View>
  );
}

function Day({ date, mainColor, underMainColor, radius, ...props }: Omit<Props, 'shown'> & { date: string }) {
  const s = useStyles();
  const colors = useColors();
  const pale = useColorTheme() === 'dark' ? colors.outline : '#ddd';
  const isEnabled = props.isEnabled(date);
  const isChosen = props.isChosen(date);
  const isSpecial = props.isSpecial?.(date);
  // Applies only to days that are neither chosen nor special; a special day keeps its colour even
  // when it can't be pressed.
  const plain = isEnabled ? colors.text2 : pale;
  // Chosen goes before special, here and for the background, so a special day looks like any other
  // chosen one once it is pressed.
  const color = isChosen ? colors.onAction : isSpecial ? mainColor : plain;
  // This colours the inner box. The ground of a range lies on the whole cell behind it, so
  // neighbouring days join into one band and the ends keep their own box on top.
  const backgroundColor = isChosen ? mainColor : isSpecial ? underMainColor : undefined;
  return (
    <Pressable
      role="button"
      aria-label={date}
      aria-pressed={isChosen}
      disabled={!isEnabled}
      style={[s.cell, props.isInBand?.(date) && { backgroundColor: underMainColor }]}
      onPress={() => props.onPress(date)}
    >
      <View style={[s.box, { backgroundColor, borderRadius: px2dp(radius) }]}>
        <Text style={[s.number, { color }]}>{dayNumber(date)}</Text>
      </View>
    </Pressable>
  );
}

/**
 * `cell` shares out the width by flex while `box` is fixed, so rounded corners don't depend on the
 * width of the screen.
 */
const useStyles = makeStyles((c) => ({
  header: { flexDirection: 'row', height: 26, paddingHorizontal: 10, borderBottomWidth: 1, borderBottomColor: c.line },
  weekday: { flex: 1, fontSize: 12, lineHeight: 24, textAlign: 'center', color: c.text2 },
  grid: { paddingHorizontal: 10 },
  week: { flexDirection: 'row', marginBottom: 2 },
  cell: { flex: 1, height: 40, alignItems: 'center', justifyContent: 'center' },
  box: { width: 36, height: 37, alignItems: 'center', justifyContent: 'center' },
  number: { fontSize: 14, lineHeight: 20 },
}));
