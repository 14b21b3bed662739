import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark';
import ScanFace from 'lucide-react-native/icons/scan-face';
import { useEffect, useState } from 'react';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { BarButton } from '#/components/page/NavigationBar';
import { PageContainer } from '#/components/page/PageContainer';
import { TabBar, TabPage } from '#/components/page/TabBar';
import { useCommonStyles } from '#/components/styles';
import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import { t } from '#/i18n/i18n';
import { VexaScrollTabView } from '#/kit/VexaScrollTabView';
import { hasNoAnswer } from '#/net/result';
import { notePage } from '#/shell/Actions';
import { cvn_identity_verification_ma_uuid, ma_from_page_enum } from '#/shell/miniApps';
import { recall, remember } from '#/shell/storage';
import { dispatch } from '#/shell/store';
import { TrackingPackageStatusEnum } from '../followUpRecords';
import { sayWhy } from '../sayWhy';
import { explainSources } from './explainSources';
import { LeadList } from './LeadList';
import { type BaseData, type LeadFilter, type LeadTab, noFilter, sourcesOf } from './leadSearch';
import { getTrackingFilterList } from './leadService';

const EXPLAINED_KEY = 'trackingListViewTipFlag';
const { waiting, complete } = TrackingPackageStatusEnum;
const tabs: readonly LeadTab[] = [waiting, complete];

const verifyIdentity = () =>
  jumpToMiniAppFunc({ uuid: cvn_identity_verification_ma_uuid, fromPage: ma_from_page_enum.OtherPage }, null, false);

/** In ms: after a dropped line the filters are asked for again, then after twice as long each time. */
const PAUSE = 3000;

interface Filters {
  tab: LeadTab;
  filterData: BaseData;
  /** What a list begins with. */
  first: LeadFilter;
}

/** What the leads of a tab can be narrowed to; nothing until it is known. After a failure it is what the other tab has. */
function useFilters(tab: LeadTab): Filters | undefined {
  const [known, setKnown] = useState<Filters>();
  useEffect(() => {
    let isShown = true;
    let timer: ReturnType<typeof setTimeout>;
    async function load(pause: number): Promise<void> {
      const answer = await getTrackingFilterList(tab);
      if (!isShown) return;
      if (!answer.success && pause === PAUSE) sayWhy(answer);
      if (hasNoAnswer(answer)) timer = setTimeout(() => void load(pause * 2), pause);
      const data = answer.data ?? {};
      const first = noFilter(tab, data);
      setKnown((before) => ({ tab, first, filterData: (!answer.success && before?.filterData) || data }));
      if (!answer.success) return;
      const sourceTypeList = sourcesOf(data).map(({ value: type, name }) => ({ type, name }));
      dispatch({ type: 'trackingList/updateState', payload: { sourceTypeList } });
    }
    void load(PAUSE);
    return () => {
      isShown = false;
      clearTimeout(timer);
    };
  }, [tab]);
  return known?.tab === tab ? known : undefined;
}

/** The customers whom a staff member has to call, and those whom they have called. */
export default function TrackingListView() {
  const s = useCommonStyles();
  const [currentStatus, setCurrentStatus] = useState<LeadTab>(waiting);
  /** A touch that begins on the chips moves them, not the pages. */
  const [isOnChips, setOnChips] = useState(false);
  const filters = useFilters(currentStatus);
  useEffect(() => {
    const isStillOnTop = notePage();
    void recall(EXPLAINED_KEY).then((flag) => {
      if (flag === '1' || !isStillOnTop()) return;
      explainSources();
      void remember(EXPLAINED_KEY, '1');
    });
  }, []);
  return (
    <PageContainer
      title={t('menu-tracking')}
      rightCon={
        <>
          <BarButton icon={ScanFace} label={t('identityVerification')} onPress={verifyIdentity} />
          <BarButton icon={CircleQuestionMark} label={t('leadSources')} onPress={explainSources} />
        </>
      }
      style={s.bgColorGray}
    >
      <VexaScrollTabView.ScrollTabView
        locked={isOnChips}
        renderTabBar={() => <TabBar />}
        onChangeTab={({ i }) => setCurrentStatus(tabs[i] ?? waiting)}
      >
        {tabs.map((tab) => (
          <TabPage key={tab} tabLabel={t(tab === waiting ? 'toFollowUpLater' : 'alreadyTracked')}>
            {tab === currentStatus && (filters || tab === waiting) ? (
              // Those who were called are always those of a source, which may be known only later.
              <LeadList
                key={tab === complete ? JSON.stringify(filters?.first) : tab}
                tab={tab}
                onTouchChips={setOnChips}
                {...filters}
              />
            ) : (
              <PlaceholderRows count={4} />
            )}
          </TabPage>
        ))}
      </VexaScrollTabView.ScrollTabView>
    </PageContainer>
  );
}
