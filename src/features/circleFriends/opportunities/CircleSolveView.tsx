/*
 * Lists the customers whom circle friends have sent, split into those still to be contacted and
 * those already contacted. The tabs, the chips and the search box all change one query held by
 * useRecords, and the rows follow from it. From a card, staff can open the call panel or ask to
 * mark the customer as contacted; marking goes through a confirmation, then the service, then a
 * renewed list. The local state holds just whether the tip shows and whom the call panel is for.
 */
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { KivDialog } from '#/components/dialog/KivDialog';
import { KivLoading } from '#/components/dialog/KivLoading';
import { sayFailure } from '#/components/dialog/sayFailure';
import { acceptedText } from '#/components/form/acceptedText';
import { SearchBox } from '#/components/form/SearchBox';
import { emptyIcon3 } from '#/components/images/icons';
import { ListTabs } from '#/components/list/ListTabs';
import { RecordRows } from '#/components/list/RecordRows';
import { StatusChips } from '#/components/list/StatusChips';
import { useListSearch } from '#/components/list/useListSearch';
import { useRecords } from '#/components/list/useRecords';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { CallPanel } from '#/features/followUp/call/CallPanel';
import { t } from '#/i18n/i18n';
import { useSteady } from '#/shell/useSteady';
import { CallTip } from './CallTip';
import { customerOf, OpportunityCard } from './OpportunityCard';
import { consumeStatusEnum, type Opportunity, type OpportunityFilter, statusEnum } from './opportunityRecords';
import { getCircleSolveList, updateBusinessStatus } from './opportunityService';

const { waiting, contacted } = statusEnum;
const { notConsumed, consumed, expired } = consumeStatusEnum;

/**
 * Stands outside the component so that it stays the same function at each render.
 */
const keyOf = ({ id }: Opportunity) => id;

/** Customers who have paid ahead because a circle friend has sent them. */
export default function CircleSolveView() {
  const s = useStyles();
  const isWide = useColumns() > 1;
  const list = useRecords<Opportunity, OpportunityFilter>({
    load: getCircleSolveList,
    first: { status: waiting },
    keyOf,
  });
  // A query without a consumeStatus reads as null here, which is the flag of the "all" chip, so
  // that chip is marked to begin with.
  const { status, consumeStatus = null } = list.query;
  // An emptied box gives undefined and not an empty name, so the filter is dropped.
  const search = useListSearch(list, (word) => ({ qyName: word || undefined }), { accept: acceptedText });
  const [isShowTip, setShowTip] = useState(true);
  const [called, setCalled] = useState<Opportunity>();

  /** Whoever is done with a panel sees the tip again. */
  function hide(): void {
    // Serves the dialog and the call panel alike. Clearing the called customer is what closes the
    // panel, as it is visible while one is set.
    KivDialog.hide();
    setCalled(undefined);
    setShowTip(true);
  }
  async function mark(opportunity: Opportunity): Promise<void> {
    const answer = await KivLoading.during(() => updateBusinessStatus(opportunity));
    if (!answer.success) sayFailure(answer, 'systemErrorPleaseTryAgainLater', 2000);
    // After a refusal, too: a colleague may have been faster.
    list.renew();
  }
  // Kept steady because renderOpportunity depends on it; a new function at each render would give
  // the rows a new renderer each time.
  const askToMark = useSteady((opportunity: Opportunity) =>
    KivDialog.showCommon({
      title: t('contacted'),
      content: t('contactedContent', [customerOf(opportunity).name]),
      onCancel: hide,
      // The dialog closes before the request starts, so the loading sign does not compete with it.
      onConfirm() {
        hide();
        void mark(opportunity);
      },
    }),
  );
  const renderOpportunity = useCallback(
    (opportunity: Opportunity) => (
      <OpportunityCard opportunity={opportunity} onCall={setCalled} onContacted={askToMark} />
    ),
    [askToMark],
  );

  return (
    <PageContainer title={t('circleOpportunities')} hasBottomTabBar>
      <ListTabs
        tabs={[
          { name: t('toContact'), value: waiting },
          { name: t('contacted'), value: contacted },
        ]}
        chosen={status}
        onChoose={(chosen) => {
          // The box keeps its own text, so it is cleared apart from the query.
          search.setText('');
          // Names every filter, so nothing chosen on one tab carries over. Going from "expired"
          // back to the waiting customers would otherwise leave a filter there whose chips are not
          // shown.
          void list.ask({ status: chosen, consumeStatus: undefined, qyName: undefined });
        }}
      />
      <View style={[s.search, isWide && s.wide]}>
        <SearchBox {...search.box} searchPlaceholder={t('enterCircleFriendName')} />
      </View>
      {status === contacted && (
        <StatusChips
          entries={[
            { name: t('all'), flag: null },
            { name: t('notConsumed'), flag: notConsumed },
            { name: t('consumed'), flag: consumed },
            { name: t('expired'), flag: expired },
          ]}
          chosen={consumeStatus}
          onChoose={(flag) => void list.ask({ consumeStatus: flag })}
        />
      )}
      {status === waiting && isShowTip && <CallTip onClose={() => setShowTip(false)} />}
      <RecordRows
        list={list}
        keyOf={keyOf}
        renderRecord={renderOpportunity}
        onRefresh={list.onRefresh}
        empty={{ type: emptyIcon3, text: t('noOpportunities') }}
        endText="showAllItems"
      />
      <CallPanel
        visible={called !== undefined}
        {...(called && customerOf(called))}
        customerPhoneEncrypt={called?.customerPhoneEncry}
        onClose={hide}
      />
    </PageContainer>
  );
}

/**
 * The wide padding of 24 comes second in the style list and replaces the 12.
 */
const useStyles = makeStyles((c) => ({
  search: { flexDirection: 'row', paddingHorizontal: 12, paddingBottom: 4, backgroundColor: c.card },
  wide: { paddingHorizontal: 24 },
}));
