import type { ChartOptions } from '#/components/chart/chartMessages';
import type { Colors } from '#/components/colors';
import { t } from '#/i18n/i18n';
import { getCurrencySymbolByTenant } from '#/i18n/tenant';
import { numberFixTwo } from '#/shell/utils/amounts';
import type { Kind } from './performanceService';

/** The days of a month with what was sold on each, and how much of the target was reached by then. */
interface Series {
  dates: readonly string[];
  sales: ReadonlyArray<number | undefined>;
  rates: ReadonlyArray<string | 0>;
}

/** Sales by day as bars, or the completion rate as a line. */
export type ChartMode = 'day' | 'month';

const fills: Record<Kind, { color: string; area: string }> = {
  gmv: { color: '#9EB5FF', area: 'rgba(158,181,255,1)' },
  pos: { color: '#D4A92A', area: 'rgba(212,169,42,1)' },
};

const WITHOUT_DATA = 500;
/** A digit of an axis label. */
const DIGIT = 8;

const barsOf = ({ sales }: Series, { color }: { color: string }) => ({
  type: 'bar',
  barMaxWidth: '15%',
  // Days stand too close for that to be seen.
  barMinWidth: 6,
  itemStyle: { color, borderRadius: [4, 4, 0, 0] },
  data: sales.map(numberFixTwo),
});

const lineOf = ({ rates }: Series, { color, area }: { color: string; area: string }) => ({
  type: 'line',
  showSymbol: false,
  itemStyle: { color },
  areaStyle: {
    color: {
      type: 'linear',
      x: 0,
      y: 0,
      x2: 0,
      y2: 1,
      colorStops: [
        { offset: 0, color: area },
        { offset: 1, color: 'rgba(255,255,255,0)' },
      ],
    },
  },
  data: rates,
});

/** What the chart engine draws of a month. */
export function chartOptions(kind: Kind, mode: ChartMode, series: Series, colors: Colors): ChartOptions {
  const { dates, sales } = series;
  const max = dates.length ? null : WITHOUT_DATA;
  const label = { color: colors.text2, fontSize: 12 };
  // The axis ends at a round number above the highest bar: 10000 for 9227.
  const widest = String(Math.round(1.25 * Math.max(0, ...sales.map((amount = 0) => amount)))).length;
  return {
    xAxis: {
      type: 'category',
      splitNumber: 5,
      min: 0,
      max,
      data: dates,
      axisLine: { lineStyle: { color: colors.line } },
      axisTick: { show: false },
      // About five days are named, the last one too.
      axisLabel: { ...label, interval: Math.max(0, Math.floor(dates.length / 4) - 1), showMaxLabel: true },
    },
    yAxis: {
      type: 'value',
      splitNumber: 5,
      min: 0,
      max,
      axisLabel: { ...label, overflow: 'truncate', width: Math.max(35, widest * DIGIT) },
      splitLine: { show: true, lineStyle: { type: 'dashed', color: colors.line } },
    },
    grid: { top: '5%', bottom: '3%', right: '0%', left: '0%', containLabel: true },
    tooltip: {
      trigger: 'axis',
      hideDelay: 2000,
      formatter: mode === 'day' ? t('tooltip', [getCurrencySymbolByTenant()]) : '{b0}:<br />{c0}%',
      backgroundColor: colors.ink,
      borderWidth: 0,
      padding: [4, 8],
      textStyle: { color: '#FFFFFF', fontSize: 12 },
      axisPointer: { type: 'line', lineStyle: { type: 'dashed', color: colors.noticeText } },
    },
    series: [mode === 'day' ? barsOf(series, fills[kind]) : lineOf(series, fills[kind])],
  };
}
