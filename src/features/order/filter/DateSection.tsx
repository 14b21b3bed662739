import { type ReactNode, useState } from 'react';
import { numbersTo } from '#/components/calendar/days';
import { Calendar } from '#/components/filter/Calendar';
import { FilterSection } from '#/components/filter/FilterSection';
import { StartAndEndDay } from '#/components/filter/StartAndEndDay';

const FIRST_YEAR = 2020;

interface Props {
  title: string;
  hint?: ReactNode;
  start: string | null;
  end: string | null;
  /** Number of days up to today that was chosen; 0 for none. */
  shortcut: number;
  /** Days to come can be chosen, too. */
  isAhead?: boolean;
  onChange: (start: string | null, end: string | null, shortcut: number) => void;
}

/** A range of days, by a shortcut or from a calendar. */
export function DateSection({ title, hint, start, end, shortcut, isAhead, onChange }: Props) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <FilterSection title={title} hint={hint}>
      <StartAndEndDay
        startDay={start}
        endDay={end}
        selectShortcutDay={shortcut}
        updateStartAndEndDay={onChange}
        showCalendarFunc={() => setOpen(true)}
      />
      <Calendar
        visible={isOpen}
        start={start}
        end={end}
        yearArray={numbersTo(FIRST_YEAR, new Date().getFullYear() + (isAhead ? 1 : 0))}
        {...(isAhead && { maxDate: undefined })}
        onMask={close}
        onCancel={close}
        onConfirm={(first, last) => {
          onChange(first, last, 0);
          close();
        }}
      />
    </FilterSection>
  );
}
