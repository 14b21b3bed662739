/*
 * Stacks up to three layers in one card: the activity of the month, a warning and a row of four
 * figures. All come from one dashboard answer, and the board decides which layers exist and passes
 * that down as flags, because each layer's height depends on its neighbours. Presses come back up
 * to the board, which adds the shop code where needed and opens the data mini-app.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { PlaceholderBlock } from '#/components/list/Placeholder';
import { GradientGround } from '#/components/page/GradientGround';
import { makeStyles } from '#/components/styles';
import { type MessageKey, t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { type Figures, figure, toWan } from '../../figures/figures';
import type { SectionProps } from '../sectionProps';
import { Card } from './Card';
import { FigureColumns } from './FigureColumns';
import { type GoldenMonthEvent, goldenMonthPage, periodOf } from './goldenMonth';
import { openWob } from './openWob';
import { useDashboard } from './useDashboard';

/** The manager's store: its activity of the month, a warning when there is one, and four figures. */
export function ManagerDataBoard({ topSpacing }: SectionProps) {
  const s = useStyles();
  const { dashboard, isLoading, isLate } = useDashboard('managerDataBoard');
  const shopCode = useSelect((state) => state.Common.userInfo.shopId) ?? '';
  // An empty object stands in until there are figures, so each value below is undefined and there
  // is no warning.
  const figures = dashboard?.homepageDataDashboardRes ?? {};
  // Only the string '1' counts; a number 1 shows no warning.
  const hasWarn = figures.warnFlag === '1';
  const event = dashboard?.goldenMonthEvent;
  // An answer can carry an empty object for no activity, which is truthy, so its keys are counted
  // as well.
  const hasEvent = Boolean(event && Object.keys(event).length > 0);
  return (
    <Card topSpacing={topSpacing} style={isLate && s.late}>
      {isLoading && <GoldenMonthPlaceholder />}
      {event && hasEvent && (
        <GoldenMonthCard data={event} isDense={hasWarn} onPress={() => openWob(goldenMonthPage(event))} />
      )}
      {hasWarn && <WarnBanner warnState={figures.warnState} onPress={() => openWob({ shopCode })} />}
      <MetricsPanel
        data={figures}
        isLoading={isLoading}
        hasWarn={hasWarn}
        isDense={hasWarn && hasEvent}
        onItemPress={(entry) => openWob({ shopCode, ...entry })}
      />
    </Card>
  );
}

/**
 * Shared by the card and its placeholder, so the ground stays the same when one replaces the
 * other.
 */
const eventColors = ['rgba(232,239,255,1)', 'rgba(225,233,243,1)'] as const;

interface GoldenMonthProps {
  data: GoldenMonthEvent;
  /** Leaves room for a warning. */
  isDense?: boolean;
  onPress: () => void;
}

/**
 * The dense form is 46 high instead of 66. Its text lines shrink along with it to 20 and 16,
 * together 36, which still fits.
 */
export function GoldenMonthCard({ data, isDense, onPress }: GoldenMonthProps) {
  const s = useStyles();
  return (
    <KivTouchableOpacity activeOpacity={0.9} style={[s.event, isDense && s.eventDense]} onPress={onPress}>
      <GradientGround colors={eventColors} isPale />
      <View style={s.flex1}>
        <Text numberOfLines={1} style={[s.eventName, isDense && s.nameDense]}>
          {data.activityName}
        </Text>
        <Text style={[s.fontSubtitle12, s.period, isDense && s.periodDense]}>{periodOf(data)}</Text>
      </View>
      <Picture source={ChevronRight} size={16} />
    </KivTouchableOpacity>
  );
}

/**
 * Has the height of the card without a warning, 66, since no warning is known while the first
 * figures load.
 */
function GoldenMonthPlaceholder() {
  const s = useStyles();
  return (
    <View aria-busy style={s.event}>
      <GradientGround colors={eventColors} isPale />
      <View style={s.eventBlocks}>
        <PlaceholderBlock style={s.nameBlock} />
        <PlaceholderBlock style={s.periodBlock} />
      </View>
    </View>
  );
}

/**
 * Keys are the warning states as strings, values the message keys of their colours.
 */
const warnTexts: Readonly<Partial<Record<string, MessageKey>>> = { '1': 'blue', '2': 'yellow', '3': 'red' };

/**
 * The state is turned into a string first, so 2 and '2' both give the yellow text. An unknown or
 * missing state gives '', and the banner then names no colour.
 */
function getWarnText(warnState: unknown): string {
  const key = warnTexts[String(warnState)];
  return key ? t(key) : '';
}

export function WarnBanner({ warnState, onPress }: { warnState: unknown; onPress: () => void }) {
  const s = useStyles();
  return (
    <KivTouchableOpacity activeOpacity={0.9} style={s.warning} onPress={onPress}>
      <Picture source={TriangleAlert} size={16} color="white" />
      <Text numberOfLines={1} style={[s.fontWhite14, s.flex1]}>
        {`${t('currentStoreIsIn')}${getWarnText(warnState)}${t('warningState')}`}
      </Text>
      <Text style={s.fontWhite12}>{t('viewDetails')}</Text>
      <Picture source={ChevronRight} size={14} color="white" />
    </KivTouchableOpacity>
  );
}

/** Pages of the data mini-app behind the figures. */
const metricPages = {
  sale: { targetPath: '/login' },
  deposit: { targetPath: '/login' },
  prestore: { targetPath: '/operateTopics/prestore' },
  customer: { targetPath: '/operateTopics/customerFlow', queryDefaultRoute: 'operate' },
} as const;

interface MetricsProps {
  data: Figures;
  isLoading: boolean;
  /** A warning stands above, and shows behind the upper corners. */
  hasWarn: boolean;
  /**
   * Set only when activity and warning are both there, the one case in which the panel's height is
   * fixed.
   */
  isDense: boolean;
  onItemPress: (entry: Record<string, unknown>) => void;
}

function MetricsPanel({ data, isLoading, hasWarn, isDense, onItemPress }: MetricsProps) {
  const s = useStyles();
  // Ties a figure to its page by key; the type admits only keys that have an entry in the page
  // table.
  const press = (metric: keyof typeof metricPages) => () => onItemPress(metricPages[metric]);
  // The two amounts of money go through toWan, so 123456 reads 12.35, while the two counts are
  // shown as they are. A count of 0 stays '0'; a missing value or '' becomes '--'.
  const items = [
    { label: t('managerBoardSales'), value: toWan(data.saleAmount), onPress: press('sale') },
    { label: t('managerBoardDeposit'), value: toWan(data.depositIncomeAmount), onPress: press('deposit') },
    { label: t('managerBoardPrepaid'), value: figure(data.prestoreNum), onPress: press('prestore') },
    { label: t('managerBoardTraffic'), value: figure(data.customerCnt), onPress: press('customer') },
  ];
  // The panel comes after the warning and is therefore drawn over it. It moves up by 8, exactly
  // the bottom padding of the warning, so its rounded corners show the warning's colour and no
  // text is covered.
  return (
    <View style={[s.metrics, hasWarn && s.overlapping, isDense && s.metricsDense]}>
      <FigureColumns items={items} isLoading={isLoading} />
    </View>
  );
}

/**
 * The heights add up to the 142 of a late board: dense activity 46, warning 40 less the 8 that are
 * covered, dense figures 64. With the activity alone the figures grow into the remaining 142 - 66
 * = 76. Change one of these numbers and the others have to follow.
 */
const useStyles = makeStyles((c) => ({
  // What comes late has room for two of activity, warning and figures, and makes itself smaller when it is all three:
  // below stand buttons that must not move.
  late: { minHeight: 142 },
  event: {
    height: 66,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    backgroundColor: c.noticeTint,
  },
  eventDense: { height: 46 },
  nameDense: { lineHeight: 20 },
  periodDense: { lineHeight: 16 },
  eventName: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  period: { fontVariant: ['tabular-nums'] },
  eventBlocks: { gap: 8 },
  nameBlock: { width: 88, height: 16 },
  periodBlock: { width: 136, height: 12 },
  warning: {
    height: 40,
    paddingHorizontal: 12,
    // What the figures cover.
    paddingBottom: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    backgroundColor: c.action,
  },
  metrics: { flexGrow: 1, justifyContent: 'center', backgroundColor: c.card },
  metricsDense: { height: 64 },
  overlapping: { marginTop: -8, borderTopLeftRadius: 8, borderTopRightRadius: 8 },
}));
