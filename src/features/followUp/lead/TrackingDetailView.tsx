/*
 * Shows one lead with its customers under a head and four tabs, and leads from there to a call, to
 * the customer's page and to the visit form. useLead loads the lead into the shared trackingDetail
 * state, and hands back an empty lead and no customers while that state belongs to another lead or
 * another tab. A press on a tab changes the condition, and that change makes useLead ask again.
 * The pushed pages get what they need as props at the moment of the press.
 */
import { View } from 'react-native';
import { emptyIcon1 } from '#/components/images/icons';
import { CardList } from '#/components/list/CardList';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { ListTabs } from '#/components/list/ListTabs';
import { PageContainer } from '#/components/page/PageContainer';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { getStore } from '#/shell/store';
import { useSteady } from '#/shell/useSteady';
import { CustomerItem } from '../customer/CustomerItem';
import { CustomerItemTypeEnum, type FollowUpRecord } from '../followUpRecords';
import { LeadHead } from './LeadHead';
import { QueryConditionEnum } from './trackingDetailService';
import { useLead } from './useLead';
import { useLeadCalls } from './useLeadCalls';

const { all, untracked, waitingProcess, hasIntention } = QueryConditionEnum;

const keyOf = ({ id }: FollowUpRecord) => id;

interface Props {
  trackCode: string;
  /** Another one than before: the lead loads again. */
  needReloadId?: unknown;
}

/** The customers of one lead, to be called and to be asked again. */
export default function TrackingDetailView({ trackCode, needReloadId }: Props) {
  const s = useCommonStyles();
  const { lead, customers, loadingState, queryCondition, setQueryCondition, load } = useLead(trackCode, needReloadId);
  // useLeadCalls returns a new function on every render, whereas openCustomer hands this one to
  // another page, whose props keep it longer than the render it came from.
  const callCustomer = useSteady(useLeadCalls());

  // The source list is read from the store at the press, so a change of it alone doesn't render
  // this page again.
  const openCustomer = (customerInfo: FollowUpRecord) =>
    Actions.push({
      routeName: 'CustomerInfoView',
      props: {
        sourceTypeList: getStore().getState().trackingList.sourceTypeList,
        trackStatus: lead.status,
        customerInfo,
        onPressCall: callCustomer,
      },
    });
  const noteVisit = ({ id: trackDetailId, couponInfo, sourceType }: FollowUpRecord) =>
    Actions.push({
      routeName: 'TrackingVisitView',
      props: {
        trackDetailId,
        couponInfo,
        sourceType,
        trackCode,
        documentType: lead.documentType,
        expireTime: lead.expireTime,
      },
    });

  // onLoadMore has no further page to fetch: load asks for the same lead and condition again, and
  // the answer replaces the customers.
  return (
    <PageContainer title={t('leadDetail')} style={s.bgColorGray}>
      <CardList
        data={customers}
        keyExtractor={keyOf}
        renderItem={(customer) => (
          <CustomerItem
            type={CustomerItemTypeEnum.detail}
            info={customer}
            trackStatus={lead.status}
            onPress={() => openCustomer(customer)}
            onPressCall={() => callCustomer(customer)}
            onPressRevisit={() => noteVisit(customer)}
          />
        )}
        loadingState={loadingState}
        onLoadMore={() => void load()}
        header={<LeadHead lead={lead} />}
        sticky={
          <ListTabs
            tabs={[
              { name: t('all'), value: all },
              { name: t('notTracked'), value: untracked },
              { name: t('toFollowUp'), value: waitingProcess },
              { name: t('interested'), value: hasIntention },
            ]}
            chosen={queryCondition}
            onChoose={setQueryCondition}
          />
        }
        empty={<ListEmptyImage type={emptyIcon1} text={t('nobodyToFollowUp')} />}
        footer={<View style={s.mb24} />}
      />
    </PageContainer>
  );
}
