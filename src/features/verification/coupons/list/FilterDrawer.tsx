/*
 * Collects a kind, a platform and a range of days as a draft, and hands them over together on
 * confirm. Opening the drawer copies the current choices of the list into the draft; closing it
 * without confirming leaves the list alone, and the next opening overwrites the draft. The
 * calendar is a second layer with its own visibility, and its days go into the same draft.
 */
import { useState } from 'react';
import { numbersTo } from '#/components/calendar/days';
import { Calendar } from '#/components/filter/Calendar';
import { FilterPanel } from '#/components/filter/FilterPanel';
import { FilterOptions, FilterSection } from '#/components/filter/FilterSection';
import { StartAndEndDay } from '#/components/filter/StartAndEndDay';
import { t } from '#/i18n/i18n';
import { daysBeforeToday, daysBetween, today } from '#/shell/days';
import { useSelect } from '#/shell/store';
import type { FilterOption, RecordsQuery } from '../couponRecords';

type Choice = Pick<RecordsQuery, 'activityTypeCode' | 'channelId' | 'verifyTimeStart' | 'verifyTimeEnd'>;

interface Props {
  visible: boolean;
  /** What the list shows; the drawer opens with its choices. */
  query: Choice;
  onConfirm: (choice: Choice) => void;
  closeFilterDrawer: () => void;
}

const FIRST_YEAR = 2020;
/**
 * An empty string means no restriction for that field. Reset puts this into the draft, and the
 * list learns of it on confirm.
 */
const none: Choice = { activityTypeCode: '', channelId: '', verifyTimeStart: '', verifyTimeEnd: '' };

const valuesOf = (options: readonly FilterOption[]) =>
  options.map(({ filterName: name, filterFlag: value }) => ({ name, value }));

/** Narrows the records to a kind, a platform and days. */
export function FilterDrawer({ visible, query, onConfirm, closeFilterDrawer }: Props) {
  // Both option lists come from the store, so they fill in by themselves if the base data arrives
  // while the drawer is open.
  const { typeList, platform } = useSelect((state) => state.VerifyCoupon.verifyCouponBaseData);
  const [choice, setChoice] = useState(none);
  const [showCalendarPanel, setShowCalendarPanel] = useState(false);
  // Counted once per mount. 59 days back plus today makes a span of 60 days.
  const [timeMin] = useState(() => daysBeforeToday(59));
  // Merges into the newest draft, so that several changes before the next render do not undo each
  // other.
  const choose = (change: Partial<Choice>) => setChoice((now) => ({ ...now, ...change }));

  const [wasVisible, setWasVisible] = useState(false);
  // Runs during render and not in an effect, so React renders again with the copied choices before
  // the drawer shows the old ones. Storing the new visibility first is what ends the repetition:
  // on the next pass both values are equal.
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) {
      const { activityTypeCode, channelId, verifyTimeStart, verifyTimeEnd } = query;
      // Picked field by field, because the query of the list also holds the search word and the
      // status. Copied whole, they would come back through onConfirm and could overwrite newer
      // ones.
      setChoice({ activityTypeCode, channelId, verifyTimeStart, verifyTimeEnd });
    }
  }
  const { verifyTimeStart: start, verifyTimeEnd: end } = choice;
  // Counts both ends: a range from today to today gives 0 + 1 = 1, and one that began six days ago
  // gives 7. A range that ends on another day, or none, gives 0.
  const selectShortcutDay = end === today() ? daysBetween(start, end) + 1 : 0;

  // Serves the day fields and the calendar alike. A null day becomes an empty string, which is how
  // the query writes an open end.
  function chooseDays(first: string | null, last: string | null): void {
    choose({ verifyTimeStart: first ?? '', verifyTimeEnd: last ?? '' });
    setShowCalendarPanel(false);
  }
  return (
    <FilterPanel
      visible={visible}
      onClose={closeFilterDrawer}
      onReset={() => setChoice(none)}
      onConfirm={() => onConfirm(choice)}
    >
      <FilterSection title={t('verificationKind')}>
        <FilterOptions
          options={valuesOf(typeList)}
          isChosen={(value) => value === choice.activityTypeCode}
          onChoose={(activityTypeCode) => choose({ activityTypeCode })}
        />
      </FilterSection>
      <FilterSection title={t('couponPlatform')}>
        <FilterOptions
          options={valuesOf(platform)}
          isChosen={(value) => value === choice.channelId}
          onChoose={(channelId) => choose({ channelId })}
        />
      </FilterSection>
      <FilterSection title={t('verificationTime')}>
        <StartAndEndDay
          startDay={start}
          endDay={end}
          selectShortcutDay={selectShortcutDay}
          updateStartAndEndDay={chooseDays}
          showCalendarFunc={() => setShowCalendarPanel(true)}
        />
        <Calendar
          visible={showCalendarPanel}
          start={start}
          end={end}
          timeMin={timeMin}
          yearArray={numbersTo(FIRST_YEAR, new Date().getFullYear())}
          onMask={() => setShowCalendarPanel(false)}
          onCancel={() => setShowCalendarPanel(false)}
          onConfirm={chooseDays}
        />
      </FilterSection>
    </FilterPanel>
  );
}
