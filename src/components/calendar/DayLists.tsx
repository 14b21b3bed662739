import { ScrollView, Text } from 'react-native';
import { t } from '#/i18n/i18n';
import { returnWeekName } from '#/i18n/weekName';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { useSelect } from '#/shell/store';
import { timeFormat } from '#/shell/time';
import { makeStyles } from '../common/styles';

interface Day {
  dateStr: string;
  week: string | number;
}
interface Slot {
  timeRange: string;
}

interface Props<T> {
  categories?: readonly T[];
  isChosen: (one: T) => boolean | undefined;
  onChoose?: (one: T) => void;
}

function dayText({ dateStr, week }: Day): string {
  const name = returnWeekName(week);
  return timeFormat(dateStr, t('monthDay')) + (name && ` 【${name}】`);
}

/** The column of days that stands beside the times of one of them. */
export function LeftCategory<D extends Day>({ categories = [], isChosen, onChoose }: Props<D>) {
  const s = useStyles();
  return (
    <ScrollView role="radiogroup" aria-label={t('deliveryTimeDes')} style={s.days}>
      {categories.map((day) => (
        <VexaTouchable
          key={day.dateStr}
          role="radio"
          aria-checked={Boolean(isChosen(day))}
          style={[s.day, isChosen(day) && s.openDay]}
          onPress={() => onChoose?.(day)}
        >
          <Text numberOfLines={2} style={[isChosen(day) ? s.openDayText : s.fontTitle12, s.textCenter]}>
            {dayText(day)}
          </Text>
        </VexaTouchable>
      ))}
    </ScrollView>
  );
}

interface BoxesProps<T> extends Props<T> {
  label: string;
  textOf: (one: T) => string;
}

function Boxes<T>({ label, categories = [], textOf, isChosen, onChoose }: BoxesProps<T>) {
  const s = useStyles();
  const bottomBarHeight = useSelect((state) => state.commonModelStyles.bottomBarHeight);
  return (
    <ScrollView
      role="radiogroup"
      aria-label={label}
      style={s.boxes}
      contentContainerStyle={[s.inBoxes, { paddingBottom: bottomBarHeight + 16 }]}
    >
      {categories.map((one) => (
        <VexaTouchable
          key={textOf(one)}
          role="radio"
          aria-checked={Boolean(isChosen(one))}
          style={[s.box, isChosen(one) && s.chosen]}
          onPress={() => onChoose?.(one)}
        >
          <Text numberOfLines={1} style={isChosen(one) ? s.fontRed16 : s.fontTitle14}>
            {textOf(one)}
          </Text>
        </VexaTouchable>
      ))}
    </ScrollView>
  );
}

/** The times of the chosen day. */
export const RightCategory = <S extends Slot>(props: Props<S>) => (
  <Boxes {...props} label={t('timeSlot')} textOf={({ timeRange }) => timeRange} />
);

/** Days without times. */
export const BigTimeCategory = <D extends Day>(props: Props<D>) => (
  <Boxes {...props} label={t('deliveryTimeDes')} textOf={dayText} />
);

const useStyles = makeStyles((c) => ({
  days: { flexGrow: 0, flexShrink: 0, width: 150, borderRadius: 2, backgroundColor: c.field },
  day: { minHeight: 50, alignItems: 'center', justifyContent: 'center', paddingVertical: 8 },
  openDay: { backgroundColor: c.card },
  openDayText: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  boxes: { flex: 1, backgroundColor: c.card },
  inBoxes: { gap: 16, paddingHorizontal: 12, paddingTop: 16 },
  box: {
    minHeight: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: c.field,
    borderRadius: 4,
    backgroundColor: c.field,
  },
  chosen: { borderColor: c.action, backgroundColor: c.tint },
}));
