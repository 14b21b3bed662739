/*
 * Lists applications for an upgrade under two tabs, pending and processed, with a search by phone
 * number. `useRecords` holds the query and the loaded pages; tabs and search box only ask it for a
 * changed query, and what they show is read back from it. A press on a row opens the application,
 * and coming back renews the list.
 */
import UserPlus from 'lucide-react-native/icons/user-plus';
import { Text, View } from 'react-native';
import { emptyIcon2, emptyIcon5 } from '#/components/images/icons';
import { ListCard } from '#/components/list/ListCard';
import { ListTabs } from '#/components/list/ListTabs';
import { RecordRows } from '#/components/list/RecordRows';
import { useListSearch } from '#/components/list/useListSearch';
import { useRecords } from '#/components/list/useRecords';
import { BarButton } from '#/components/page/NavigationBar';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { useReturn } from '#/shell/useReturn';
import { useSteady } from '#/shell/useSteady';
import { getUpgradeApplies, type UpgradeSearch } from './qualificationService';
import { UpgradeState } from './UpgradeState';
import type { UpgradeRow } from './upgradeRecords';

/**
 * The query that the page opens with: the pending ones, whatever their phone number.
 */
const first: UpgradeSearch = { phone: '', recommenderHandled: false };
/**
 * The friend's id is not enough: someone who applies at two different times may have two rows, and
 * the time keeps their keys apart.
 */
const keyOf = ({ qyId, applyTime }: UpgradeRow) => `${qyId} ${applyTime}`;
/**
 * What each tab asks for as `recommenderHandled`: "pending" sends false, "processed" true.
 */
const TABS = { pending: false, processed: true };
type Tab = keyof typeof TABS;

/** The circle friends who ask for an upgrade, for whoever has won them for the circle. */
export default function ApproveList() {
  const s = useStyles();
  const list = useRecords({ load: getUpgradeApplies, first, keyOf });
  // The tab is not kept in state of its own, so it cannot disagree with the query.
  const { phone, recommenderHandled } = list.query;
  // Turns the word from the search box into the part of the query that it stands for.
  const search = useListSearch(list, (word) => ({ phone: word }));
  // Whoever was decided on has left the list, and all behind them have moved up.
  useReturn(list.renew);

  // The whole row goes along, not just its keys, so the next page has something to fall back on
  // where its own answer lacks a value. A missing name or phone leaves no stray space, and a
  // missing time shows as "--".
  const renderRow = useSteady((row: UpgradeRow) => (
    <ListCard onOpen={() => Actions.push({ routeName: 'CircleFriendUpDetail', props: row })}>
      <View style={s.row}>
        <View style={s.words}>
          <Text numberOfLines={1} style={[s.fontTitle16, s.fontBold]}>
            {[row.qyName, row.phone].filter(Boolean).join(' ')}
          </Text>
          <Text numberOfLines={1} style={s.fontSubtitle14}>
            {[t('applicationTime'), row.applyTime ?? '--'].join(' ')}
          </Text>
        </View>
        <UpgradeState applyStatus={row.applyStatus} />
      </View>
    </ListCard>
  ));
  // The text for an empty list depends on `phone`: with a number it says that nothing matched,
  // without one that there are no applications.
  return (
    <PageContainer
      {...search.box}
      searchPlaceholder={t('inputFriendPhoneNumber')}
      searchInputProps={{ inputMode: 'numeric' }}
      rightCon={
        <BarButton
          icon={UserPlus}
          label={t('inviteCircleFriend')}
          onPress={() => Actions.push({ routeName: 'CircleFriendManageInvitedCode' })}
        />
      }
      hasBottomTabBar
      style={s.bgColorGray}
    >
      <ListTabs<Tab>
        tabs={[
          { name: t('pending'), value: 'pending' },
          { name: t('processed'), value: 'processed' },
        ]}
        chosen={recommenderHandled ? 'processed' : 'pending'}
        onChoose={(tab) => void list.ask({ recommenderHandled: TABS[tab] })}
      />
      <RecordRows
        list={list}
        keyOf={keyOf}
        renderRecord={renderRow}
        onRefresh={list.onRefresh}
        empty={
          phone
            ? { type: emptyIcon5, text: t('noUpgradeFound') }
            : { type: emptyIcon2, text: t('noUpgradeApplications') }
        }
        endText="alreadyAtBottom"
      />
    </PageContainer>
  );
}

/**
 * `minWidth: 0` lets long names shrink and be cut off rather than push the status out of the row.
 */
const useStyles = makeStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingTop: 12, paddingHorizontal: 12 },
  words: { flex: 1, minWidth: 0, gap: 4 },
}));
