import { defineModel, keeping, later } from '#/shell/store';
import type { DayRecord, MonthRecord, RankedStaff } from './performanceService';

/** A day of the chosen month: "MM-DD", and how it reads. */
export interface ChosenDay {
  value: string;
  text: string;
}
/** With how the newest question for it went; no outcome while that is under way. */
export type AskedMonth = MonthRecord & { outcome?: 'done' | 'failed' };

export interface StaffPerformanceState {
  /** For the charts: amounts, days and completion rates of the same items. */
  gmvSales: ReadonlyArray<number | undefined>;
  gmvSalesDate: readonly string[];
  gmvCompletionRates: ReadonlyArray<string | 0>;
  posSales: ReadonlyArray<number | undefined>;
  posSalesDate: readonly string[];
  posCompletionRates: ReadonlyArray<string | 0>;
  gmvMonthData: AskedMonth;
  posMonthData: AskedMonth;
  gmvDayData: DayRecord;
  posDayData: DayRecord;
  gmvDay: ChosenDay;
  posDay: ChosenDay;
  /** The first day whose orders can be asked for, "YYYY-M-1". */
  queryMinDate: string;
  rankData: readonly RankedStaff[];
}
type State = StaffPerformanceState;

const nothing: State = {
  gmvSales: [],
  gmvSalesDate: [],
  gmvCompletionRates: [],
  posSales: [],
  posSalesDate: [],
  posCompletionRates: [],
  gmvMonthData: {},
  posMonthData: {},
  gmvDayData: {},
  posDayData: {},
  gmvDay: { value: '', text: '' },
  posDay: { value: '', text: '' },
  queryMinDate: '',
  rankData: [],
};

const keep = keeping<State>();

/** A staff member's own sales, of both kinds. */
export const staffPerformance = defineModel({
  namespace: 'StaffPerformance',
  state: nothing,
  effects: later(() => import('./staffPerformanceEffects')),
  reducers: {
    resetState: (): State => nothing,
    setGmvSales: keep('gmvSales', 'gmvSalesDate', 'gmvCompletionRates'),
    setPosSales: keep('posSales', 'posSalesDate', 'posCompletionRates'),
    setGmvMonthData: keep('gmvMonthData'),
    setPosMonthData: keep('posMonthData'),
    setGmvDayData: keep('gmvDayData'),
    setPosDayData: keep('posDayData'),
    setGmvDay: keep('gmvDay'),
    setPosDay: keep('posDay'),
    setQueryMinDate: keep('queryMinDate'),
    setRankData: keep('rankData'),
  },
});

declare module '#/shell/store' {
  interface Models {
    StaffPerformance: typeof staffPerformance;
  }
}
