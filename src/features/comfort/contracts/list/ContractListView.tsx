/*
 * Lists contracts with a search field, status chips and, for some users, tabs between their own
 * contracts and those of the store. One query in `useRecords` drives it all: the field, chips and
 * tabs change it, `load` turns it into a request, and `RecordRows` shows the answer as cards. Each
 * time the page gains focus it ends the sale that a contract page may have begun, so later sales
 * aren't booked on that contract.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { View } from 'react-native';
import { SearchField } from '#/components/form/SearchField';
import { emptyIcon1 } from '#/components/images/icons';
import { ListTabs } from '#/components/list/ListTabs';
import { RecordRows } from '#/components/list/RecordRows';
import { StatusChips } from '#/components/list/StatusChips';
import { useListSearch } from '#/components/list/useListSearch';
import { useRecords } from '#/components/list/useRecords';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { ALLOWED_MENU_ROUTERS, GetChildMenuList } from '#/features/permissions/permissions';
import { endComfortSale } from '#/features/session/comfortSale';
import { t } from '#/i18n/i18n';
import { logOperation } from '#/shell/logOperation';
import { useSelect } from '#/shell/store';
import { useReturn } from '#/shell/useReturn';
import { useSale } from '#/shell/useSale';
import { CONTRACT_STATUS_ENUM, PROJECT_MANAGER, querySceneEnum } from '../../enums';
import type { ContractRow } from '../contractRecords';
import { type ContractSearch, queryContractList } from '../contractService';
import { ContractCard } from './ContractCard';

const { CREATOR, STORE_CONTRACT_MANAGEMENT } = querySceneEnum;
const { PENDING_APPROVAL, PENDING_COMPLETED, PARTIALLY_COMPLETED, COMPLETED } = CONTRACT_STATUS_ENUM;

/** A button below the menu of smart comfort: whoever has it also sees what colleagues have agreed on. */
const STORE_CONTRACTS = 'CjfI2y';

/**
 * Paging is left out because `load` adds it; what remains is what the user can choose.
 */
type Query = Omit<ContractSearch, 'page' | 'size'>;
const load = (query: Query, page: number) => queryContractList({ ...query, page: page + 1, size: 10 });
const keyOf = ({ id }: ContractRow) => String(id);
/**
 * Stands outside the component, so it is the same function at every render.
 */
const renderContract = (contract: ContractRow) => <ContractCard contract={contract} />;

/** Contracts that somebody has made or looks after, or all of the store. */
export default function ContractListView({ fromPage }: { fromPage?: string }) {
  const s = useStyles();
  const isWide = useColumns() > 1;
  const sale = useSale();
  const isManager = fromPage === PROJECT_MANAGER;
  // Yields a plain boolean, so the selected value stays equal when the menus change without
  // touching this one entry.
  const seesStore = useSelect(({ PowerInfo }) =>
    GetChildMenuList(PowerInfo.powerInfoList, ALLOWED_MENU_ROUTERS.SmartComfortHome).some(
      ({ menuCode }) => menuCode === STORE_CONTRACTS,
    ),
  );
  // A manager starts with scene 2, others with 1. Scene 3 is reached only through the tabs, which
  // managers don't get.
  const queryScene = isManager ? querySceneEnum.PROJECT_MANAGER : CREATOR;
  const first: Query = { searchKeyWord: '', status: null, queryScene };
  const list = useRecords({ load, first, keyOf });
  // Chips and tabs read the query of the list instead of a state of their own, so they can't drift
  // from what was asked.
  const { status, queryScene: scene } = list.query;
  const search = useListSearch(list, (searchKeyWord) => ({ searchKeyWord }), { staysBehind: true });

  // The empty dependencies log the visit once for each mount, not each time the page comes back
  // into focus.
  useEffect(() => logOperation('进入合同管理列表页'), []);
  // What was sold from a contract is over.
  useFocusEffect(useCallback(() => endComfortSale(sale), [sale]));
  useReturn(list.renew);

  function showContractsOf(next: number): void {
    // Pressing the tab that is already open leaves the search and the chosen status alone.
    if (next === scene) return;
    // The text of the field is kept apart from the query, so it has to be emptied as well, or the
    // old words would stand above an unfiltered list.
    search.setText('');
    // Spreading `first` drops both filters: from scene 1 with status 30 and a keyword, the store's
    // tab asks for scene 3 with status null and an empty keyword.
    void list.ask({ ...first, queryScene: next });
  }
  return (
    <PageContainer
      title={t(isManager ? 'butlerContract' : 'contractManagement')}
      titleView={
        seesStore && !isManager ? (
          <ListTabs
            tabs={[
              { name: t('contractManagement'), value: CREATOR },
              { name: t('storeContract'), value: STORE_CONTRACT_MANAGEMENT },
            ]}
            chosen={scene ?? CREATOR}
            columns={1}
            onChoose={showContractsOf}
          />
        ) : undefined
      }
      navigationBarStyle={s.bar}
      style={s.bgColorGray}
    >
      <View style={[s.search, isWide && s.ph24]}>
        <SearchField maxLength={99} placeholder={t('enterNumberNameMobile')} {...search.field} />
      </View>
      <StatusChips
        entries={[
          { flag: null, name: t('all') },
          { flag: PENDING_APPROVAL, name: t('pendingApprovalSimple') },
          { flag: PENDING_COMPLETED, name: t('pendingDeal') },
          { flag: PARTIALLY_COMPLETED, name: t('partialDeal') },
          { flag: COMPLETED, name: t('fullyDeal') },
        ]}
        chosen={status}
        onChoose={(next: number | null) => next !== status && void list.ask({ status: next })}
      />
      <RecordRows
        list={list}
        keyOf={keyOf}
        renderRecord={renderContract}
        onRefresh={() => {
          // Must come before `onRefresh`: it puts what stands in the field into the query, so that
          // pulling down also searches for words not yet sent. Blanks at the ends go, so ' 138 '
          // becomes '138'.
          list.note({ searchKeyWord: search.text.trim() });
          list.onRefresh();
        }}
        empty={{ type: emptyIcon1, text: t('noContractAvailable') }}
        endText="alreadyBottom"
      />
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  bar: { borderBottomWidth: 0 },
  search: { paddingHorizontal: 12, paddingTop: 8, backgroundColor: c.card },
}));
