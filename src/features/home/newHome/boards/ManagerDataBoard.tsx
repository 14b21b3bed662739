import ChevronRight from 'lucide-react-native/icons/chevron-right';
import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { Picture } from '#/components/common/Picture';
import { makeStyles } from '#/components/common/styles';
import { type MessageKey, t } from '#/i18n/i18n';
import { dispatch, useSelect } from '#/shell/store';
import { type Figures, figure, toWan } from '../../figures/figures';
import { useRegisterRefresh } from '../refresh';
import type { SectionProps } from '../sections';
import { Card } from './Card';
import { FigureColumns } from './FigureColumns';
import { type GoldenMonthEvent, periodOf } from './goldenMonth';
import { openWob } from './openWob';

const load = () => dispatch({ type: 'NewHome/fetchDataDashboard' });

/** The manager's store: its activity of the month, a warning when there is one, and four figures. */
export function ManagerDataBoard({ topSpacing }: SectionProps) {
  useRegisterRefresh('managerDataBoard', { onInit: load, onRefresh: load });
  const { homepageDataDashboardRes, goldenMonthEvent } = useSelect((state) => state.NewHome.dataDashboardRes) ?? {};
  const shopCode = useSelect((state) => state.Common.userInfo.shopId) ?? '';
  const figures = homepageDataDashboardRes ?? {};
  const hasWarn = figures.warnFlag === '1';
  const event = goldenMonthEvent && Object.keys(goldenMonthEvent).length > 0 ? goldenMonthEvent : undefined;
  return (
    <Card topSpacing={topSpacing || 12}>
      {event && <GoldenMonthCard data={event} onPress={() => openWob(goldenMonthPage(event))} />}
      {hasWarn && <WarnBanner warnState={figures.warnState} onPress={() => openWob({ shopCode })} />}
      <MetricsPanel data={figures} onItemPress={(entry) => openWob({ shopCode, ...entry })} />
    </Card>
  );
}

const goldenMonthPage = (event: GoldenMonthEvent) => ({
  targetPath: '/operateTopics/goldMonthPage',
  pageTitle: event.activityName,
  activityCode: event.activityCode,
  activityYear: event.activityYear,
  activityDate: periodOf(event),
  shopCode: event.shopCode,
  divisionName: event.regionName,
  divisionCode: event.regionCode,
});

export function GoldenMonthCard({ data, onPress }: { data: GoldenMonthEvent; onPress: () => void }) {
  const s = useStyles();
  return (
    <KivTouchableOpacity style={s.event} onPress={onPress}>
      <View style={s.flex1}>
        <Text numberOfLines={1} style={s.eventName}>
          {data.activityName}
        </Text>
        <Text style={s.fontSubtitle12}>{periodOf(data)}</Text>
      </View>
      <Picture source={ChevronRight} size={16} />
    </KivTouchableOpacity>
  );
}

const warnTexts: Readonly<Partial<Record<string, MessageKey>>> = { '1': 'blue', '2': 'yellow', '3': 'red' };

function WarnBanner({ warnState, onPress }: { warnState: unknown; onPress: () => void }) {
  const s = useStyles();
  const level = warnTexts[String(warnState)];
  return (
    <KivTouchableOpacity style={s.warning} onPress={onPress}>
      <Picture source={TriangleAlert} size={16} color="white" />
      <Text numberOfLines={1} style={[s.fontWhite14, s.flex1]}>
        {`${t('currentStoreIsIn')}${level ? t(level) : ''}${t('warningState')}`}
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
  onItemPress: (entry: Record<string, unknown>) => void;
}

function MetricsPanel({ data, onItemPress }: MetricsProps) {
  const press = (metric: keyof typeof metricPages) => () => onItemPress(metricPages[metric]);
  const items = [
    { label: t('managerBoardSales'), value: toWan(data.saleAmount), onPress: press('sale') },
    { label: t('managerBoardDeposit'), value: toWan(data.depositIncomeAmount), onPress: press('deposit') },
    { label: t('managerBoardPrepaid'), value: figure(data.prestoreNum), onPress: press('prestore') },
    { label: t('managerBoardTraffic'), value: figure(data.customerCnt), onPress: press('customer') },
  ];
  return <FigureColumns items={items} />;
}

const useStyles = makeStyles((c) => ({
  event: {
    height: 68,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    backgroundColor: c.noticeTint,
  },
  eventName: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  warning: {
    height: 40,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    backgroundColor: c.action,
  },
}));
