/*
 * Draws the lists from which a delivery day and a time are chosen: a narrow column of days, the
 * times of one day, or days alone as large boxes. None of them keeps the choice; the caller
 * answers `isChosen` for each entry and hears of a press through `onChoose`, which gets the entry
 * itself. Times and large days share one box list and differ only in the texts they hand to it.
 * Grouped times are first sorted into parts of the day by their starting hour.
 */
import { ScrollView, Text, View } from 'react-native';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { returnWeekName } from '#/i18n/weekName';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { useSelect } from '#/shell/store';
import { timeFormat } from '#/shell/time';
import type { Amount } from '#/shell/utils/amounts';
import { optionStyles } from '../form/optionStyles';
import { makeStyles } from '../styles';

interface Day {
  dateStr: string;
  week: string | number;
}
interface Slot {
  timeRange: string;
  /** What this time costs on top. */
  freight?: Amount;
}

interface Props<T> {
  categories?: readonly T[];
  isChosen: (one: T) => boolean | undefined;
  onChoose?: (one: T) => void;
}

/**
 * An empty weekday name adds nothing, so the date then stands without brackets.
 */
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
          <Text style={[isChosen(day) ? s.openDayText : s.fontTitle12, s.textCenter]}>{dayText(day)}</Text>
        </VexaTouchable>
      ))}
    </ScrollView>
  );
}

interface BoxesProps<T> extends Props<T> {
  label: string;
  textOf: (one: T) => string;
  /** Stands above the box. */
  headingOf?: (one: T) => string;
  noteOf?: (one: T) => string;
}

/**
 * The text of an entry is also its React key, so texts must differ within one list. An empty
 * heading or note draws no element, which keeps the gap above a box from appearing for nothing.
 */
function Boxes<T>({ label, categories = [], textOf, headingOf, noteOf, isChosen, onChoose }: BoxesProps<T>) {
  const s = useStyles();
  const bottomBarHeight = useSelect((state) => state.commonModelStyles.bottomBarHeight);
  return (
    <ScrollView
      role="radiogroup"
      aria-label={label}
      style={s.boxes}
      contentContainerStyle={[s.inBoxes, { paddingBottom: bottomBarHeight + 16 }]}
    >
      {categories.map((one) => {
        const heading = headingOf?.(one);
        const note = noteOf?.(one);
        return (
          <View key={textOf(one)} style={s.withHeading}>
            {heading ? <Text style={s.fontSubtitle12}>{heading}</Text> : null}
            <VexaTouchable
              role="radio"
              aria-checked={Boolean(isChosen(one))}
              style={[s.box, isChosen(one) && s.chosen]}
              onPress={() => onChoose?.(one)}
            >
              <Text numberOfLines={1} style={isChosen(one) ? s.fontRed16 : s.fontTitle14}>
                {textOf(one)}
              </Text>
              {note ? <Text style={s.fontSubtitle12}>{note}</Text> : null}
            </VexaTouchable>
          </View>
        );
      })}
    </ScrollView>
  );
}

/** The parts of a day, with the last hour at which a time of theirs begins. */
const partsOfDay = [
  ['morning', 10],
  ['noon', 14],
  ['afternoon', 18],
  ['evening', 24],
] as const;

/**
 * The first part whose last hour isn't passed wins, so the order of `partsOfDay` matters. 10 is
 * still morning, 11 to 14 noon. A text without a leading hour gives NaN, which fails the
 * comparison and leaves the slot without a part.
 */
function partOf({ timeRange }: Slot) {
  // Reading stops at the colon, so "10:30-12:00" counts as 10 and falls into the morning.
  const hour = Number.parseInt(timeRange, 10);
  return hour >= 0 ? partsOfDay.find(([, last]) => hour <= last) : undefined;
}

/**
 * A missing fee or a text such as "-" becomes NaN, and NaN > 0 is false, so these give no note,
 * just as 0 does.
 */
const feeText = ({ freight }: Slot): string =>
  Number(freight) > 0 ? t('additionalShippingFee', [moneyText(freight)]) : '';

interface TimesProps<S> extends Props<S> {
  /** By part of the day, with what each time costs on top. */
  isGrouped?: boolean;
}

/** The times of the chosen day. */
export function RightCategory<S extends Slot>({ isGrouped, categories = [], ...props }: TimesProps<S>) {
  const label = t('timeSlot');
  const textOf = ({ timeRange }: S) => timeRange;
  // Ungrouped times keep the order they came in, have no heading or fee, and stay in the list even
  // when their hour can't be read.
  if (!isGrouped) return <Boxes {...props} label={label} categories={categories} textOf={textOf} />;
  // Asked for each slot, so two morning times both carry the heading.
  const headingOf = (slot: S) => {
    const part = partOf(slot);
    return part ? t(part[0]) : '';
  };
  // Goes part by part and keeps the given order within each: 19:00, 10:00, 14:00, 18:00 becomes
  // 10:00, 14:00, 18:00, 19:00. Slots without a part drop out here. The comparison is by identity,
  // which works because `partOf` returns the entries of `partsOfDay` themselves.
  const grouped = partsOfDay.flatMap((part) => categories.filter((slot) => partOf(slot) === part));
  return <Boxes {...props} label={label} categories={grouped} textOf={textOf} headingOf={headingOf} noteOf={feeText} />;
}

/** Days without times. */
export const BigTimeCategory = <D extends Day>(props: Props<D>) => (
  <Boxes {...props} label={t('deliveryTimeDes')} textOf={dayText} />
);

/**
 * `box` must come after the shared option styles it builds on: it frees their height, so a box
 * grows from 50 when a note stands under the time.
 */
const useStyles = makeStyles((c) => ({
  days: { flexGrow: 0, flexShrink: 0, width: 150, borderRadius: 2, backgroundColor: c.field },
  day: { minHeight: 50, alignItems: 'center', justifyContent: 'center', paddingVertical: 8 },
  openDay: { backgroundColor: c.card },
  openDayText: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  boxes: { flex: 1, backgroundColor: c.card },
  inBoxes: { gap: 16, paddingHorizontal: 12, paddingTop: 16 },
  withHeading: { gap: 8 },
  ...optionStyles(c),
  box: { ...optionStyles(c).option, height: 'auto', minHeight: 50 },
}));
