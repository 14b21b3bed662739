/*
 * Shows the chosen month with a step to either side, and leaves out the step that would pass the
 * first sales month or the current one.
 */
import { PeriodPill } from '#/components/common/FilterPills';
import { firstSalesMonth, monthBefore, thisMonth } from './months';

interface Props {
  /** "YYYY-MM". */
  month: string;
  onStep: (month: string) => void;
  onPress: () => void;
}

/** The chosen month between the ways to its neighbours. */
export function MonthPill({ month, onStep, onPress }: Props) {
  // `count` is the number of months to go back, so -1 goes forward: from '2026-06', 1 leads to
  // '2026-05' and -1 to '2026-07'. At the end there is no handler at all.
  const wayTo = (count: -1 | 1, end: string) => (month === end ? undefined : () => onStep(monthBefore(month, count)));
  return (
    <PeriodPill
      text={month}
      onEarlier={wayTo(1, firstSalesMonth())}
      onLater={wayTo(-1, thisMonth())}
      onPress={onPress}
    />
  );
}
