/*
 * Draws the panel of one kind: the month's amount, progress towards the target, a chosen day, a
 * chart and two ways onward. Figures come straight from the StaffPerformance part of the store,
 * picked by kind, while each request or navigation goes back to the parent through a callback. The
 * only state kept here is which of the two charts is shown. The month's `outcome` decides between
 * placeholder, figures and error.
 */
import type { ReactNode, Ref } from 'react';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { KivCharts, type KivChartsHandle } from '#/components/chart/KivCharts';
import { triangleDownIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderBlock } from '#/components/list/Placeholder';
import { makeStyles, px2dp, useColors } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { useSelect } from '#/shell/store';
import { numberFixTwo } from '#/shell/utils/amounts';
import { type ChartMode, chartOptions } from './chartOptions';
import { rateText, returnWidth } from './figures';
import type { Kind } from './performanceService';
import type { StaffPerformanceState } from './staffPerformanceModel';
import { YearOnYear } from './YearOnYear';

interface Props {
  /**
   * It does more than choose the data: the heading, the amount's colour and the bar's fill are
   * looked up by it too. Another kind would need its own entries in `useStyles` and its own fields
   * in the model.
   */
  panalType: Kind;
  /** Waits until it may load its chart. */
  isChartNext: boolean;
  /**
   * Filled by the chart in this panel; the parent uses it to hide the tooltip when the page is
   * touched.
   */
  chart: Ref<KivChartsHandle>;
  /**
   * Passed on to the chart. The parent waits for it before it lets the second panel load its own.
   */
  finishedEchats: () => void;
  /**
   * Offered only when the month's figures have failed.
   */
  onReload: () => void;
  onChooseDay: () => void;
  toRankingPage: () => void;
  toSalesOrderPage: () => void;
}

/**
 * Goes through `px2dp` before use, and the result sizes both the chart and the box around it.
 */
const CHART_HEIGHT = 232;

/**
 * Narrows the store to one part of it, so that the readers below can be short. Those build the
 * field name from the kind: "gmv" reads `gmvMonthData`, `gmvDay` and so on, which means that the
 * model has to name its fields alike for both kinds.
 */
const useOwn = <R,>(read: (state: StaffPerformanceState) => R): R => useSelect((state) => read(state.StaffPerformance));

/** What the model has of one kind: an answer about the other one draws nothing here. */
const useKind = (kind: Kind) => ({
  month: useOwn((state) => state[`${kind}MonthData`]),
  day: useOwn((state) => state[`${kind}Day`]),
  dayData: useOwn((state) => state[`${kind}DayData`]),
  dates: useOwn((state) => state[`${kind}SalesDate`]),
  sales: useOwn((state) => state[`${kind}Sales`]),
  rates: useOwn((state) => state[`${kind}CompletionRates`]),
});

/** The month of one kind: what was sold, how much of the target that is, one of its days, and all of them in a chart. */
export function StaffPerformancePanal(props: Props) {
  const { panalType: kind, isChartNext, chart, finishedEchats } = props;
  // The dates, sales and completion rates stay together as `series` and go to `chartOptions` as
  // one. A field added to `useKind` ends up there as well unless it is picked out here.
  const { month, day, dayData, ...series } = useKind(kind);
  const s = useStyles();
  const colors = useColors();
  // Each panel has its own mode, so the two can show different charts, and a change of month
  // doesn't reset it.
  const [mode, setMode] = useState<ChartMode>('day');
  const height = px2dp(CHART_HEIGHT);
  // While `outcome` is empty, a placeholder stands for the amount. With "failed" the amount is
  // drawn, but an error with a reload takes the place of the chart. In the other cases the chart
  // appears as soon as `isChartNext` allows it; until then its box is empty but keeps its height,
  // so the buttons below don't move. The mode buttons are 32 high, and 6 more above and below make
  // 44 to touch.
  return (
    <View style={s.panel}>
      <View style={s.head}>
        <Text role="heading" aria-level={2} style={s.title}>
          {kind.toUpperCase()}
        </Text>
        <YearOnYear rate={month.yearOnYearRate} />
      </View>
      {month.outcome ? (
        <Price amount={numberFixTwo(month.saleAmount)} size={28} style={s[kind]} />
      ) : (
        <PlaceholderBlock style={s.amountBlock} />
      )}
      <View style={s.bar}>
        <View style={[s.filled, s[`${kind}Fill`], { width: returnWidth(month.completionRate) }]} />
      </View>
      <View style={s.ends}>
        <Labelled label={t('performanceCompletion')}>{rateText(month.completionRate)}</Labelled>
        <Text style={s.fontSubtitle14}>{`${t('performanceTarget')} ${moneyText(month.targetAmount) || '--'}`}</Text>
      </View>
      <View style={[s.ends, s.day]}>
        <KivTouchableOpacity isNeedTimeOut={false} hitSlop={8} style={s.choice} onPress={props.onChooseDay}>
          <Text style={[s.fontTitle16, s.fontMedium]}>{day.text}</Text>
          <Picture source={triangleDownIcon} size={14} />
        </KivTouchableOpacity>
        <Labelled label={t('performanceOfDay')} isLarge>
          {moneyText(dayData.saleAmount) || '--'}
        </Labelled>
      </View>
      <View role="radiogroup" style={s.modes}>
        {(['day', 'month'] as const).map((one) => (
          <KivTouchableOpacity
            key={one}
            role="radio"
            aria-checked={one === mode}
            isNeedTimeOut={false}
            hitSlop={{ top: 6, bottom: 6 }}
            style={[s.mode, one === mode && s.chosen]}
            onPress={() => setMode(one)}
          >
            <Text style={[s.fontTitle14, s.fontMedium, one === mode && s.onChosen]}>
              {t(one === 'day' ? 'chartDailySales' : 'performanceCompletion')}
            </Text>
          </KivTouchableOpacity>
        ))}
      </View>
      <View style={{ height }}>
        {month.outcome === 'failed' ? (
          <ErrorState onReload={props.onReload} />
        ) : (
          isChartNext && (
            <KivCharts
              ref={chart}
              height={height}
              options={chartOptions(kind, mode, series, colors)}
              finishedEchats={finishedEchats}
            />
          )
        )}
      </View>
      <View style={s.ways}>
        <KivButton
          kind="second"
          title={t('staffRanking')}
          contentContainerStyle={s.way}
          textStyle={s.fontTitle14}
          style={s.flex1}
          onPress={props.toRankingPage}
        />
        <KivButton
          kind="second"
          title={t('salesOrderDetails')}
          contentContainerStyle={s.way}
          textStyle={s.fontTitle14}
          style={s.flex1}
          onPress={props.toSalesOrderPage}
        />
      </View>
    </View>
  );
}

/**
 * The value is a text nested in the label's text, so both run on in one line and share a baseline
 * although their styles differ. The space after the label is part of the string.
 */
function Labelled({ label, isLarge, children }: { label: string; isLarge?: boolean; children: ReactNode }) {
  const s = useStyles();
  return (
    <Text style={s.fontSubtitle14}>
      {`${label} `}
      <Text style={isLarge ? s.fontTitle16 : s.fontTitle14}>{children}</Text>
    </Text>
  );
}

/**
 * `gmv`, `pos`, `gmvFill` and `posFill` are reached only through names built from the kind, so a
 * search for `s.gmv` finds no use of them. The bar hides its overflow, which gives the square fill
 * the bar's rounded ends and cuts off anything wider than the bar.
 */
const useStyles = makeStyles((c) => ({
  panel: { padding: 12, borderRadius: 8, backgroundColor: c.card },
  head: { height: 24, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  amountBlock: { width: 160, height: 28, marginVertical: 4 },
  gmv: { color: c.noticeText },
  pos: { color: c.posText },
  gmvFill: { backgroundColor: '#9EB5FF' },
  posFill: { backgroundColor: '#D4A92A' },
  bar: { height: 8, marginTop: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: c.field },
  filled: { height: 8 },
  ends: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: 4 },
  day: { height: 48, marginTop: 8, borderTopWidth: 1, borderBottomWidth: 1, borderColor: c.line },
  choice: { height: 44, flexDirection: 'row', alignItems: 'center', gap: 4 },
  modes: { flexDirection: 'row', gap: 8, marginTop: 12, marginBottom: 8 },
  mode: { height: 32, paddingHorizontal: 12, justifyContent: 'center', borderRadius: 4, backgroundColor: c.field },
  chosen: { backgroundColor: c.chosen },
  onChosen: { color: c.onChosen },
  ways: { flexDirection: 'row', gap: 8, marginTop: 12 },
  way: { height: 36 },
}));
