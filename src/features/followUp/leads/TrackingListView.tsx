import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark';
import ScanFace from 'lucide-react-native/icons/scan-face';
import { useEffect, useState } from 'react';
import { ListTabs } from '#/components/common/ListTabs';
import { BarButton } from '#/components/common/NavigationBar';
import { PageContainer } from '#/components/common/PageContainer';
import { PlaceholderRows } from '#/components/common/Placeholder';
import { sayFailure } from '#/components/common/sayFailure';
import { useCommonStyles } from '#/components/common/styles';
import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import { t } from '#/i18n/i18n';
import { notePage } from '#/shell/Actions';
import { cvn_identity_verification_ma_uuid, ma_from_page_enum } from '#/shell/miniApps';
import { recall, remember } from '#/shell/storage';
import { dispatch } from '#/shell/store';
import { TrackingPackageStatusEnum } from '../records';
import { explainSources } from './explainSources';
import { LeadList } from './LeadList';
import { type BaseData, type LeadTab, sourcesOf } from './leadSearch';
import { getTrackingFilterList } from './leadService';

const EXPLAINED_KEY = 'trackingListViewTipFlag';
const { waiting, complete } = TrackingPackageStatusEnum;

const verifyIdentity = () =>
  jumpToMiniAppFunc({ uuid: cvn_identity_verification_ma_uuid, fromPage: ma_from_page_enum.OtherPage }, null, false);

/** What the leads of a tab can be narrowed to; nothing until it is known. */
function useFilterData(tab: LeadTab): BaseData | undefined {
  const [known, setKnown] = useState<{ tab: LeadTab; data: BaseData }>();
  useEffect(() => {
    let isShown = true;
    void getTrackingFilterList(tab).then((answer) => {
      if (!isShown) return;
      if (!answer.success) sayFailure(answer, 'requestFailed', 2000);
      const data = answer.data ?? {};
      setKnown({ tab, data });
      const sourceTypeList = sourcesOf(data).map(({ value: type, name }) => ({ type, name }));
      dispatch({ type: 'trackingList/updateState', payload: { sourceTypeList } });
    });
    return () => {
      isShown = false;
    };
  }, [tab]);
  return known?.tab === tab ? known.data : undefined;
}

/** The customers whom a staff member has to call, and those whom they have called. */
export default function TrackingListView() {
  const s = useCommonStyles();
  const [currentStatus, setCurrentStatus] = useState<LeadTab>(waiting);
  const filterData = useFilterData(currentStatus);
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
      <ListTabs
        tabs={[
          { name: t('toFollowUpLater'), value: waiting },
          { name: t('alreadyTracked'), value: complete },
        ]}
        chosen={currentStatus}
        onChoose={setCurrentStatus}
      />
      {filterData || currentStatus === waiting ? (
        <LeadList key={currentStatus} tab={currentStatus} filterData={filterData} />
      ) : (
        <PlaceholderRows count={4} />
      )}
    </PageContainer>
  );
}
