/*
 * Shows one friend's sales over a period as a paged list under a banner of totals. The kind of
 * sale picks the loader and the card, and a shared generic component does the rest. The friend and
 * the days come in as props; only the orders are loaded here.
 */
import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { emptyIcon1 } from '#/components/images/icons';
import { RecordRows } from '#/components/list/RecordRows';
import type { PageAnswer } from '#/components/list/recordPages';
import { useRecords } from '#/components/list/useRecords';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { t } from '#/i18n/i18n';
import { FigureBanner } from '../FigureBanner';
import { getCircleAchievementsBgByTenant } from '../tenant/circleTenant';
import {
  type BroughtOrder,
  type FriendAchievement,
  type FriendDays,
  getCircleAchievementsListDetail,
  getQySalesDetailPage,
  type LinkOrder,
} from './achievementService';
import { totalFigures } from './figures';
import { PeriodBar } from './PeriodBar';
import { BroughtOrderCard, LinkOrderCard } from './SaleCard';

interface Props {
  /** The sales went through links of the friend. */
  isCps: boolean;
  /** The friend with the figures of the list, and the days that these are for. */
  qyInfo: FriendAchievement & FriendDays & { startDateTxt: string; endDateTxt: string };
}

/**
 * Defined outside the components, so that the list gets the same functions on each render.
 */
const keyOf = ({ orderNum }: BroughtOrder) => orderNum;
const renderBrought = (order: BroughtOrder) => <BroughtOrderCard order={order} />;
const renderLink = (order: LinkOrder) => <LinkOrderCard order={order} />;

/** The sales that make up what a friend has brought in over a period. */
export default function CircleAchievementDetailView({ isCps, qyInfo }: Props) {
  // Only brought orders are given a key, their order number; link orders go without one.
  return isCps ? (
    <Sales qyInfo={qyInfo} isCps load={getQySalesDetailPage} renderRecord={renderLink} />
  ) : (
    <Sales qyInfo={qyInfo} load={getCircleAchievementsListDetail} keyOf={keyOf} renderRecord={renderBrought} />
  );
}

interface SalesProps<R> extends Pick<Props, 'qyInfo'> {
  isCps?: boolean;
  load: (days: FriendDays, page: number) => Promise<PageAnswer<R>>;
  /**
   * Goes both to the loading and to the rows, so the two agree on what makes an order the same.
   */
  keyOf?: (order: R) => string;
  renderRecord: (order: R) => ReactNode;
}

function Sales<R extends object>({ qyInfo, isCps = false, load, keyOf, renderRecord }: SalesProps<R>) {
  const s = useStyles();
  const isWide = useColumns() > 1;
  // The cast narrows the type only: `load` still receives the whole object, with the friend's ids
  // that the requests need.
  const list = useRecords({ load, first: qyInfo as FriendDays, keyOf });
  // The banner's totals are taken from `qyInfo`, not added up from the loaded orders, so a refresh
  // of the list leaves them as they were.
  return (
    <PageContainer title={isCps ? qyInfo.qyName : t('performanceDetails')} style={s.bgColorGray}>
      <PeriodBar text={`${qyInfo.startDateTxt} - ${qyInfo.endDateTxt}`} />
      <RecordRows
        list={list}
        keyOf={keyOf}
        renderRecord={renderRecord}
        onRefresh={list.onRefresh}
        header={
          <>
            <FigureBanner ground={getCircleAchievementsBgByTenant()} figures={totalFigures(isCps, qyInfo)} />
            <Text role="heading" style={[s.title, isWide && s.ph24]}>
              {t('salesDetails')}
            </Text>
          </>
        }
        empty={{ type: emptyIcon1, text: t('noCircleSales') }}
        endText="showAllItems"
      />
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  title: { paddingTop: 16, paddingHorizontal: 12, fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
}));
