/*
 * Shows a paged list of friends with their figures for one period, a bar to change that period
 * and, where there is one, a banner with the totals. The list holds the period in force as its
 * query; the bar, the banner, the panel and the detail page all read it from there. A choice
 * confirmed in the panel goes to the parent and then to the list, whose load fetches the rows and
 * asks for the totals alongside.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { emptyIcon2 } from '#/components/images/icons';
import { RecordRows } from '#/components/list/RecordRows';
import { useRecords } from '#/components/list/useRecords';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { useSteady } from '#/shell/useSteady';
import { FigureBanner } from '../FigureBanner';
import { getCircleAchievementsBgByTenant, showCircleDrainageSummaryByTenant } from '../tenant/circleTenant';
import { type FriendAchievement, getCircleAchievementsList, getQySalesPage } from './achievementService';
import { FriendCard } from './FriendCard';
import { totalFigures } from './figures';
import { PeriodBar } from './PeriodBar';
import { PeriodPanel } from './PeriodPanel';
import { endText, type Period, periodText, yearsOnOffer } from './period';
import { useSummary } from './useSummary';

/**
 * Used just for the list of sent customers; the list for links gets no key, in useRecords and
 * RecordRows alike.
 */
const keyOf = ({ qyId }: FriendAchievement) => qyId;

interface Props {
  isCps: boolean;
  /** The one to begin with. */
  period: Period;
  /**
   * Hears of a confirmed period just before the list asks for it; closing the panel without
   * confirming calls nothing.
   */
  onChoose: (period: Period) => void;
}

/** What each friend of a staff member has brought in over a period. */
export function FriendList({ isCps, period: first, onChoose }: Props) {
  const s = useCommonStyles();
  const [showTimePanel, setShowTimePanel] = useState(false);
  // Links always have totals, while for sent customers the tenant decides. Where this is false,
  // load skips the request as well as the banner.
  const hasSummary = isCps || showCircleDrainageSummaryByTenant();
  const summary = useSummary(isCps);
  const list = useRecords<FriendAchievement, Period>({
    load(days, page) {
      // Not awaited, so the rows don't wait for the totals. The days object itself is passed on,
      // because summary.of later matches by identity and not by equal dates.
      if (hasSummary) void summary.ask(days);
      return (isCps ? getQySalesPage : getCircleAchievementsList)(days, page);
    },
    first,
    keyOf: isCps ? undefined : keyOf,
  });
  const period = list.query;

  const toDetail = useSteady((friend: FriendAchievement) => {
    const { mode, startDate, endDate } = period;
    const texts = { startDateTxt: endText(mode, startDate), endDateTxt: endText(mode, endDate) };
    // The dates and their texts come after the friend's fields, so they win over any of the same
    // name.
    const qyInfo = { ...friend, startDate, endDate, ...texts };
    Actions.push({ routeName: 'CircleAchievementDetailView', props: { qyInfo, isCps } });
  });
  const renderRecord = useSteady((friend: FriendAchievement) => (
    <FriendCard isCps={isCps} friend={friend} onPress={() => toDetail(friend)} />
  ));
  const close = () => setShowTimePanel(false);
  return (
    <View style={s.flex1}>
      <PeriodBar text={periodText(period)} onPress={() => setShowTimePanel(true)} />
      <RecordRows
        list={list}
        keyOf={isCps ? undefined : keyOf}
        renderRecord={renderRecord}
        onRefresh={list.onRefresh}
        header={
          hasSummary && (
            <FigureBanner
              ground={getCircleAchievementsBgByTenant()}
              figures={totalFigures(isCps, summary.of(period))}
            />
          )
        }
        empty={{ type: emptyIcon2, text: t('noCircleFriends') }}
        endText="showAllItems"
      />
      {showTimePanel && (
        <PeriodPanel
          period={period}
          years={yearsOnOffer(isCps)}
          onConfirm={(next) => {
            close();
            onChoose(next);
            void list.ask(next);
          }}
          onClose={close}
        />
      )}
    </View>
  );
}
