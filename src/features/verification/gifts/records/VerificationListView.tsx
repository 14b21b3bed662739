/*
 * Lists verifications under two tabs, the user's own and the store's, with a search by word. Tab
 * and word are two fields of one query that the list hook holds: choosing a tab asks with a new
 * scene, and the search box turns its word into the other field. Pressing a record replaces the
 * list with its detail page, which opens the list again on the way back.
 */
import { emptyIcon2 } from '#/components/images/icons';
import { ListTabs } from '#/components/list/ListTabs';
import { RecordRows } from '#/components/list/RecordRows';
import { useListSearch } from '#/components/list/useListSearch';
import { useRecords } from '#/components/list/useRecords';
import { PageContainer } from '#/components/page/PageContainer';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { RecordCard } from '../../RecordCard';
import { verifyQueryScene } from '../giftEnums';
import type { GiftRecordsQuery, GiftVerificationRow } from '../giftRecords';
import { queryGiftVerificationPage } from '../giftService';
import { toNextReceipt } from '../toNextReceipt';
import { useBack } from '../useBack';

/**
 * The page opens on the personal tab; the chosen tab is read back from the list's query, so tab
 * and rows can't disagree about the scene.
 */
const first: GiftRecordsQuery = { queryScene: verifyQueryScene.person, searchKeyWord: '' };
/**
 * The hook and the rows get this same function, so both tell records apart by the same id, as
 * text.
 */
const keyOf = ({ verificationId }: GiftVerificationRow) => String(verificationId);

/**
 * Pops where the activities page is among the open ones, and otherwise goes on to the next
 * receipt. It needs nothing of the component, so the arrow and the system's back can share it.
 */
function goBack(): void {
  if (Actions.has('MarketingActivitiesVerification')) Actions.pop();
  else toNextReceipt();
}

/**
 * Stands outside the component, so it stays the same function from render to render. The `?? ''`
 * is needed because adding null or undefined to a text would print that word after the label.
 */
const renderRecord = ({ verificationId, activityName, verifyTime, receiveFormNum }: GiftVerificationRow) => (
  <RecordCard
    title={activityName}
    date={t('verificationDate') + (verifyTime ?? '')}
    code={t('receiptNumberColon') + (receiveFormNum ?? '')}
    onOpen={() =>
      Actions.replace({ routeName: 'VerificationDetail', props: { verificationId, fromPage: 'verificationList' } })
    }
  />
);

/** The gifts that were handed out, by the user or by their store. */
export default function VerificationListView() {
  const s = useCommonStyles();
  const list = useRecords({ load: queryGiftVerificationPage, first, keyOf });
  const search = useListSearch(list, (searchKeyWord) => ({ searchKeyWord }), { waitsEmptied: true });
  useBack(goBack);
  return (
    <PageContainer
      {...search.box}
      searchPlaceholder={t('searchByPhoneOrReceipt')}
      leftFunc={goBack}
      style={s.bgColorGray}
    >
      <ListTabs
        tabs={[
          { name: t('personalVerification'), value: verifyQueryScene.person },
          { name: t('storeVerification'), value: verifyQueryScene.shop },
        ]}
        chosen={list.query.queryScene}
        onChoose={(queryScene) => void list.ask({ queryScene })}
      />
      <RecordRows
        list={list}
        keyOf={keyOf}
        renderRecord={renderRecord}
        onRefresh={list.onRefresh}
        empty={{ type: emptyIcon2, text: t('noVerificationRecord') }}
      />
    </PageContainer>
  );
}
