/*
 * Lets staff choose the two ends of a period on one set of wheels, by day or by month. Both ends
 * live in state as lists of year, month and day, and the radio buttons decide which of them the
 * wheels turn. What the wheels show is written back when they rest, and also before the mode or
 * the end changes, since either change replaces them. Confirming reads the wheels once more,
 * builds a period with periodBetween, and passes it on only if it doesn't end before it starts.
 */
import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { toast } from '#/components/dialog/KivToast';
import { ListTabs } from '#/components/list/ListTabs';
import { PageOverlay } from '#/components/page/PageOverlay';
import { Sheet, SheetPanel } from '#/components/sheet/Sheet';
import { useIsPlaced } from '#/components/sheet/useIsPlaced';
import { Wheels, type WheelsHandle } from '#/components/sheet/Wheels';
import { type ColumnsOf, restingRows } from '#/components/sheet/wheelRows';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { getTotalDays, today, zeroFill } from '#/shell/days';
import { endText, type Period, type PeriodMode, periodBetween } from './period';

/**
 * Counts from 1 and not from 0: numbers(12) runs from "01" to "12", the form that the parts of a
 * written date have.
 */
const numbers = (count: number) => Array.from({ length: count }, (_, at) => zeroFill(at + 1));

/** Years, months and, where they are chosen, days. Those to come can't be. */
function columnsFor(mode: PeriodMode, years: readonly string[]): ColumnsOf {
  const now = today();
  // Compares written dates as text, which works because year, month and day come in that order
  // with fixed widths. If today is "2026-12-17", the month "2026-12" is a mere beginning of it,
  // hence smaller and still on offer, while "2027-01" is greater and off.
  const isToCome = (...date: string[]) => date.join('-') > now;
  // Months and days depend on the keys chosen to their left, so the rows are worked out anew for
  // each choice. All 31 days stay in the column and those that the month lacks are marked off: in
  // "2027", "02" that is 29 to 31.
  return ([year = '', month = '']) => [
    { label: t('pointsYears'), rows: years.map((key) => ({ key, text: t('pointsYear', [key]) })) },
    {
      label: t('pointsMonths'),
      rows: numbers(12).map((key) => ({ key, text: t('pointsMonth', [Number(key)]), isOff: isToCome(year, key) })),
    },
    ...(mode === 'day'
      ? [
          {
            label: t('dayOfMonth'),
            rows: numbers(31).map((key) => ({
              key,
              text: `${Number(key)}${t('day')}`,
              isOff: Number(key) > getTotalDays(Number(year), Number(month)) || isToCome(year, month, key),
            })),
          },
        ]
      : []),
  ];
}

interface Props {
  /** The one that shows; nothing else is kept of what was turned to before. */
  period: Period;
  /**
   * Rows of the year column, in the order given. Unlike months and days, they are not marked off
   * here.
   */
  years: readonly string[];
  onConfirm: (period: Period) => void;
  onClose: () => void;
}

/** Chooses the first and the last day of a period, or its months, above the whole page. */
export function PeriodPanel(props: Props) {
  const isPlaced = useIsPlaced();
  return (
    <PageOverlay>
      <SheetPanel visible={isPlaced} title={t('chooseDates')} onClose={props.onClose}>
        <PeriodSheet {...props} />
      </SheetPanel>
    </PageOverlay>
  );
}

function PeriodSheet({ period, years, onConfirm, onClose }: Props) {
  const s = useStyles();
  const [mode, setMode] = useState(period.mode);
  const [isEnd, setEnd] = useState(false);
  // Read from the period just once, when the sheet mounts: "2026-12-01" and "2026-12-16" become
  // ["2026", "12", "01"] and ["2026", "12", "16"].
  const [ends, setEnds] = useState(() => [period.startDate, period.endDate].map((date) => date.split('-')));
  const wheels = useRef<WheelsHandle>(null);
  const columns = columnsFor(mode, years);
  // Index into ends of the one that the wheels turn: 0 for the start, 1 for the end.
  const active = isEnd ? 1 : 0;

  /** The day stays while only months are turned. */
  const withKeys = (keys: readonly string[]) =>
    ends.map((end, at) => (at === active ? [...keys, ...end.slice(keys.length)] : end));
  /** The ends as they stand, also while the wheels still turn. */
  const standing = () => withKeys(wheels.current?.inBand() ?? []);

  function confirm(): void {
    // Takes the ends from standing() and not from state, so that a press while the wheels still
    // turn counts what is in the band.
    const [first = [], last = []] = standing().map((end) => restingRows(columns, end));
    const next = periodBetween(mode, first, last);
    // Equal days pass and give a period of one day. By months, December to November 2026 gives
    // "2026-12-01" and "2026-11-30", so the toast shows and the sheet stays open with its choice.
    if (next.startDate > next.endDate) toast(t('endTimeNotEarlier'), 2000);
    else onConfirm(next);
  }
  return (
    <Sheet title={t('chooseDates')} button={t('confirm')} onPress={confirm} onClose={onClose}>
      <ListTabs
        columns={1}
        tabs={[
          { name: t('chooseByDay'), value: 'day' },
          { name: t('chooseByMonth'), value: 'month' },
        ]}
        chosen={mode}
        onChoose={(next) => {
          // The mode is part of the wheels' key, so they mount afresh and their place would be
          // lost if it weren't stored here. By month they yield two keys, and withKeys keeps the
          // old day for a return to days.
          setEnds(standing());
          setMode(next);
        }}
      />
      <View role="radiogroup" style={s.ends}>
        {[t('startTime'), t('endTime')].map((name, at) => {
          const isOn = at === active;
          return (
            <KivTouchableOpacity
              key={name}
              role="radio"
              aria-checked={isOn}
              isNeedTimeOut={false}
              style={[s.end, isOn && s.endOn]}
              onPress={() => {
                // In this render active is still the end being left, so standing() stores the
                // wheels' place there and not under the end just pressed.
                setEnds(standing());
                setEnd(at === 1);
              }}
            >
              <Text style={[s.fontSubtitle12, isOn && s.on]}>{name}</Text>
              <Text numberOfLines={1} style={[s.fontTitle16, s.fontMedium, isOn && s.on]}>
                {endText(mode, restingRows(columns, ends[at] ?? []).join('-'))}
              </Text>
            </KivTouchableOpacity>
          );
        })}
      </View>
      <Wheels
        key={`${mode}${active}`}
        ref={wheels}
        chosen={ends[active] ?? []}
        columns={columns}
        onRest={(keys) => setEnds(withKeys(keys))}
      />
    </Sheet>
  );
}

const useStyles = makeStyles((c) => ({
  ends: { flexDirection: 'row', gap: 12, padding: 12 },
  end: { flex: 1, minWidth: 0, paddingVertical: 8, alignItems: 'center', borderRadius: 4, backgroundColor: c.field },
  endOn: { backgroundColor: c.chosen },
  on: { color: c.onChosen },
}));
