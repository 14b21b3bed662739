/*
 * Shows a staff member's month in two panels, "gmv" and "pos", with a choice of month for both and
 * of a day for each. The figures and chosen days live in the StaffPerformance model: this page
 * dispatches the requests and the panels read the answers from the store. Only the month, the open
 * pickers and the carousel position are local. On opening, `begin` calls `show`, which requests
 * day and month figures for both kinds. The second chart is held back until a chart has finished
 * and the first month requests have settled.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { ScrollView, StatusBar, Text, useWindowDimensions, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import type { KivChartsHandle } from '#/components/chart/KivCharts';
import { triangleDownIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { KivCarouselNoLoop } from '#/components/list/KivCarouselNoLoop';
import { useOwnRows } from '#/components/list/useOwnRows';
import { PageContainer } from '#/components/page/PageContainer';
import { WheelPanel } from '#/components/sheet/WheelPanel';
import { makeStyles, px2dp } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { dispatch, useSelect } from '#/shell/store';
import { setStaffPerformancePV } from '#/shell/tracks/staff';
import { MonthChoice } from './MonthChoice';
import { daysOf, monthsOnOffer, nameOfMonth, thisMonth } from './months';
import { type Kind, typeOf } from './performanceService';
import { StaffPerformancePanal } from './StaffPerformancePanal';
import type { ChosenDay } from './staffPerformanceModel';

/**
 * The order counts: the first kind is the first panel, and the carousel position is an index into
 * this array.
 */
const kinds = ['gmv', 'pos'] as const;

/**
 * Hands back what `dispatch` returns, so that `show` can wait for the month figures.
 */
const searchPerformanceMonthData = (kind: Kind, month: string) =>
  dispatch({ type: 'StaffPerformance/getPerformanceMonth', payload: { type: typeOf[kind], month } });

/** Chooses a day of one kind, and asks for it. */
function chooseDay(kind: Kind, month: string, day: ChosenDay): void {
  // The day is stored before its figures are requested, so the panel can name the new day while
  // the answer is on its way.
  if (kind === 'gmv') dispatch({ type: 'StaffPerformance/setGmvDay', gmvDay: day });
  else dispatch({ type: 'StaffPerformance/setPosDay', posDay: day });
  const payload = { type: typeOf[kind], day: dateOf(month, day) };
  void dispatch({ type: 'StaffPerformance/getPerformanceDay', payload });
}

/**
 * Only the year and its dash are taken from the month: "2024-05" gives "2024-". The day's value
 * has to bring the rest, so "05-17" makes "2024-05-17".
 */
const dateOf = (month: string, day: ChosenDay) => `${month.slice(0, 5)}${day.value}`;

/** How the staff member's month is going: all that they sold, and what of it went over the counter. */
export default function StaffPerformancePage() {
  const s = useStyles();
  const isWide = useColumns() > 1;
  const { width } = useWindowDimensions();
  const [month, setMonth] = useState(thisMonth);
  const [showMonthSelect, setShowMonthSelect] = useState(false);
  const [selectDayOperate, setSelectDayOperate] = useState<Kind>();
  const [scrollIndicator, setScrollIndicator] = useState(0);
  /** It loads behind the first one and the first figures, so that neither is held up. */
  const [isSecondChartNext, setSecondChartNext] = useState(false);
  // A ref and not state, since setting it must not draw the page again.
  const firstFigures = useRef<Promise<unknown>>(undefined);
  // A failed first panel shows an error in place of its chart, so that chart never reports that it
  // has finished. Without this the second chart would go on waiting for it.
  const hasNoFirstChart = useSelect((state) => state.StaffPerformance.gmvMonthData.outcome === 'failed');
  const charts = { gmv: useRef<KivChartsHandle>(null), pos: useRef<KivChartsHandle>(null) };
  // This works because there are exactly two kinds: 0 gives 1 and 1 gives 0.
  const other = 1 - scrollIndicator;
  const days = daysOf(month);
  const dayOf = {
    gmv: useSelect((state) => state.StaffPerformance.gmvDay),
    pos: useSelect((state) => state.StaffPerformance.posDay),
  };

  // Moves both panels to a month. Unless a day is given, the last one that `daysOf` has for that
  // month is chosen; if it has none, only the month figures are requested.
  function show(next: string, day = daysOf(next).at(-1)): void {
    setMonth(next);
    const figures = kinds.map((kind) => {
      if (day) chooseDay(kind, next, day);
      return searchPerformanceMonthData(kind, next);
    });
    // Only the first call sets the promise. Later changes of month leave it alone, so the second
    // chart depends on the first load only.
    firstFigures.current ??= Promise.all(figures);
  }
  function begin(): void {
    // For the current month the last day on offer is taken as today. Its value serves as the text
    // too, so the panel opens with the date itself and not with the wording from `daysOf`.
    const today = daysOf(month).at(-1)?.value ?? '';
    show(month, { value: today, text: today });
    // The earliest month on offer is the last entry. Turning its parts into numbers drops a
    // leading zero, so "2023-06" is stored as "2023-6-1". SalesOrderList reads this day as the
    // lower limit of its calendar.
    const [first = ''] = monthsOnOffer().slice(-1);
    const [year, number] = first.split('-').map(Number);
    dispatch({ type: 'StaffPerformance/setQueryMinDate', queryMinDate: `${year}-${number}-1` });
    setStaffPerformancePV();
  }
  // When `isBack` is set, the chosen month is kept and its figures are requested again, with the
  // day going back to the month's last. The minimum date and the page view belong to the first
  // opening only.
  useOwnRows('StaffPerformance', { begin: (isBack) => (isBack ? show(month) : begin()), end() {} });
  // The callback must stay the same between renders, or the effect would run after each of them
  // and not just on focus. Light status bar text is needed over the dark head.
  useFocusEffect(useCallback(() => StatusBar.setBarStyle('light-content'), []));

  // The same panels serve both layouts. The first may load its chart at once; the second needs one
  // of the two releases. Either chart may report that it has finished, and repeating the release
  // changes nothing.
  const panels = kinds.map((kind) => (
    <View key={kind} style={s.place}>
      <StaffPerformancePanal
        panalType={kind}
        isChartNext={kind === 'gmv' || isSecondChartNext || hasNoFirstChart}
        chart={charts[kind]}
        finishedEchats={() => void firstFigures.current?.then(() => setSecondChartNext(true))}
        onReload={() => {
          // A reload concerns this kind alone, and asks for its month and its chosen day, since
          // both may be out of date.
          void searchPerformanceMonthData(kind, month);
          chooseDay(kind, month, dayOf[kind]);
        }}
        onChooseDay={() => setSelectDayOperate(kind)}
        toRankingPage={() => Actions.push({ routeName: 'StaffRankingPage', props: { performanceType: kind, month } })}
        toSalesOrderPage={() =>
          Actions.push({
            routeName: 'StaffSalesOrderList',
            props: { salesType: kind, salesDate: dateOf(month, dayOf[kind]) },
          })
        }
      />
    </View>
  ));
  /** A touch beside the charts takes their tooltips away. */
  function clickPage(): boolean {
    for (const kind of kinds) charts[kind].current?.hideToolTip();
    // Returning false in the capture phase leaves the touch to whatever lies under it, so buttons,
    // scrolling and the charts still respond.
    return false;
  }
  // Wide screens show the panels side by side. Otherwise they sit in a carousel, and the dots
  // below are one button that leads to the other panel and is labelled with its name.
  return (
    <PageContainer
      titlePosition="left"
      titleStyle={s.white}
      titleView={
        <KivTouchableOpacity
          aria-expanded={showMonthSelect}
          isNeedTimeOut={false}
          style={s.month}
          onPress={() => setShowMonthSelect(!showMonthSelect)}
        >
          <Text role="heading" aria-level={1} style={s.monthName}>
            {nameOfMonth(month)}
          </Text>
          <Picture source={triangleDownIcon} size={16} color="#FFFFFF" />
        </KivTouchableOpacity>
      }
      navigationBarStyle={s.bar}
      style={s.bgColorGray}
    >
      <View style={s.flex1} onStartShouldSetResponderCapture={clickPage}>
        <ScrollView showsVerticalScrollIndicator={false}>
          <View style={s.ground} />
          {isWide ? (
            <View style={s.beside}>{panels}</View>
          ) : (
            <>
              <KivCarouselNoLoop
                snapToInterval={width - px2dp(38)}
                selectedIndex={scrollIndicator}
                contentContainerStyle={s.strip}
                afterChange={setScrollIndicator}
              >
                {panels}
              </KivCarouselNoLoop>
              {/* A mouse can't swipe over the charts. */}
              <KivTouchableOpacity
                aria-label={kinds[other]?.toUpperCase()}
                isNeedTimeOut={false}
                style={s.dots}
                onPress={() => setScrollIndicator(other)}
              >
                {kinds.map((kind, at) => (
                  <View key={kind} style={[s.dot, at === scrollIndicator && s.current]} />
                ))}
              </KivTouchableOpacity>
            </>
          )}
        </ScrollView>
      </View>
      <MonthChoice visible={showMonthSelect} chosen={month} onChoose={show} onClose={() => setShowMonthSelect(false)} />
      <WheelPanel
        visible={selectDayOperate !== undefined}
        title={t('salesPerfSelectDay')}
        chosen={[selectDayOperate ? dayOf[selectDayOperate].value : '']}
        columns={() => [
          { label: t('salesPerfSelectDay'), rows: days.map(({ value, text }) => ({ key: value, text })) },
        ]}
        onConfirm={([value]) => {
          // The wheel gives back only the key, so the whole day is looked up to get its text as
          // well. A key that isn't among this month's days changes nothing.
          const day = days.find((one) => one.value === value);
          if (selectDayOperate && day) chooseDay(selectDayOperate, month, day);
        }}
        onClose={() => setSelectDayOperate(undefined)}
      />
    </PageContainer>
  );
}

/**
 * The bar has the same dark colour as the ground and no border, so the two look like one surface
 * that runs on for 96 below the bar. The current dot is 16 wide instead of 4, which makes it a
 * short dash.
 */
const useStyles = makeStyles((c) => ({
  bar: { backgroundColor: c.ink, borderBottomWidth: 0 },
  white: { color: '#FFFFFF' },
  month: { height: 44, flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 4 },
  monthName: { fontSize: 20, lineHeight: 28, fontWeight: '600', color: '#FFFFFF' },
  // The head goes on behind the panels.
  ground: { position: 'absolute', top: 0, left: 0, right: 0, height: 96, backgroundColor: c.ink },
  strip: { paddingRight: 12 },
  place: { flex: 1, paddingLeft: 12 },
  beside: { flexDirection: 'row', gap: 4, paddingLeft: 12, paddingRight: 24, paddingBottom: 24 },
  dots: { height: 40, flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 4, paddingHorizontal: 16 },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: c.outline },
  current: { width: 16, backgroundColor: c.text },
}));
