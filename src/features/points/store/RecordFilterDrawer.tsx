/*
 * Lets a manager draft a filter of days and kinds of cards, and hands it over on confirmation. The
 * draft lives in choice, apart from the filter that the list uses: it is copied from initialParams
 * at each opening, and the options, the calendar and the reset change nothing but the draft.
 * Closing without confirming therefore leaves the list as it was. Empty times mean that no day is
 * chosen, and confirm replaces them with the default month.
 */
import { useState } from 'react';
import { numbersTo } from '#/components/calendar/days';
import { Calendar } from '#/components/filter/Calendar';
import { FilterPanel } from '#/components/filter/FilterPanel';
import { FilterOptions, FilterSection } from '#/components/filter/FilterSection';
import { StartAndEndDay } from '#/components/filter/StartAndEndDay';
import { t } from '#/i18n/i18n';
import { dayEnd, dayStart, getDefaultMonthRange } from '../period';
import type { Period } from '../pointsRecords';

export interface CardOption {
  value: string;
  name: string;
}

export interface RecordFilter extends Period {
  /** Cards, in the order in which they were chosen; none for all. */
  detailCodes: readonly string[];
}

interface Props {
  visible: boolean;
  /** What the list shows; the drawer opens with it. */
  initialParams: RecordFilter;
  /** Without them only the time can be chosen. */
  cardTypeList?: readonly CardOption[];
  timeTitle: string;
  onConfirm: (filter: RecordFilter) => void;
  onClose: () => void;
}

const FIRST_YEAR = 2020;
/**
 * What a reset puts into the draft. The array is shared, so it must not be changed in place;
 * toggle builds a new one.
 */
const nothing = { startTime: '', endTime: '', detailCodes: [] };

/** Narrows the records of a store to days, and to kinds of cards. */
export function RecordFilterDrawer(props: Props) {
  const { visible, initialParams, cardTypeList = [], timeTitle, onConfirm, onClose } = props;
  const [choice, setChoice] = useState<RecordFilter>(nothing);
  const [showCalendar, setShowCalendar] = useState(false);
  const [wasVisible, setWasVisible] = useState(false);
  // Runs while rendering, not in an effect, so that React renders again with the right draft
  // before the old one is seen. Setting wasVisible limits this to once for each change; without it
  // the rendering would repeat endlessly. New initialParams are not taken over while the drawer
  // stays open.
  if (visible !== wasVisible) {
    setWasVisible(visible);
    setShowCalendar(false);
    if (visible) setChoice(initialParams);
  }
  const { startTime, endTime, detailCodes } = choice;
  // The calendar works with days, so the first ten characters are cut out; an empty time stays
  // empty.
  const [start, end] = [startTime.slice(0, 10), endTime.slice(0, 10)];

  // A chosen code is taken out, a new one goes to the end: with A and B chosen, tapping A twice
  // leaves B, A.
  const toggle = (code: string) =>
    setChoice({
      ...choice,
      detailCodes: detailCodes.includes(code) ? detailCodes.filter((one) => one !== code) : [...detailCodes, code],
    });
  // A missing day empties its own end of the period and leaves the other as chosen.
  function chooseDays(first: string | null, last: string | null): void {
    setShowCalendar(false);
    setChoice({ ...choice, startTime: first ? dayStart(first) : '', endTime: last ? dayEnd(last) : '' });
  }
  function confirm(): void {
    const month = getDefaultMonthRange();
    // Each end is filled in by itself: with just a first day chosen, the period runs from there to
    // the end of the default month.
    onConfirm({ startTime: startTime || month.startTime, endTime: endTime || month.endTime, detailCodes });
  }
  return (
    <FilterPanel visible={visible} onClose={onClose} onReset={() => setChoice(nothing)} onConfirm={confirm}>
      {cardTypeList.length > 0 && (
        <FilterSection title={t('pointsIssueDetailCardType')}>
          <FilterOptions options={cardTypeList} isChosen={(code) => detailCodes.includes(code)} onChoose={toggle} />
        </FilterSection>
      )}
      <FilterSection title={timeTitle}>
        <StartAndEndDay
          startDay={start}
          endDay={end}
          shortcutDayArray={[]}
          showCalendarFunc={() => setShowCalendar(true)}
        />
        <Calendar
          visible={showCalendar}
          start={start}
          end={end}
          yearArray={numbersTo(FIRST_YEAR, new Date().getFullYear())}
          onMask={() => setShowCalendar(false)}
          onCancel={() => setShowCalendar(false)}
          onConfirm={chooseDays}
        />
      </FilterSection>
    </FilterPanel>
  );
}
