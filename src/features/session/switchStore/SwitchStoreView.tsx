/*
 * Lets an account pick the store it works for. The page loads the divisions with their stores into
 * the SwitchStore state when it opens and clears them when it goes. From that state, the account's
 * rights and the local search word it works out which cards to show and which is ticked. Choosing
 * a store and going back to the default both dispatch an effect and pass through leaveAfter, which
 * refreshes the opener and closes the page once the change has succeeded.
 */
import { useLayoutEffect, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { SearchBox } from '#/components/form/SearchBox';
import { KivList } from '#/components/list/KivList';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { BarButton } from '#/components/page/NavigationBar';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { storeSwitchRights } from '#/features/permissions/permissions';
import { t } from '#/i18n/i18n';
import { useClosePage } from '#/shell/closePage';
import { ListLoadingStateEnum } from '#/shell/enums';
import { dispatch, useSelect } from '#/shell/store';
import { CurrentStore, StoreCard } from './StoreCards';
import type { SwitchResult } from './switchStoreEffects';
import { type Division, type FranchiseStore, STORE_TYPE, type TenantStore } from './switchStoreService';

/**
 * Serves the opening of the page as well as the list's own refresh. The result is dropped because
 * the page reads the stores from the state.
 */
const loadStores = () => void dispatch({ type: 'SwitchStore/fetchDeptStores' });

interface Props {
  /** Loads the opener's data again for the new store. */
  onRefresh?: () => void;
}

/** The stores that a headquarters account may work for. */
export default function SwitchStoreView({ onRefresh }: Props) {
  const s = useStyles();
  // The rest, gathered in selected, holds loading, dataLoaded and the franchise name used below.
  const { divisionList, selectedDivisionCode, selectedShopId, selectedStoreName, selectedBStoreId, ...selected } =
    useSelect((state) => state.SwitchStore);
  const userInfo = useSelect((state) => state.Common.userInfo);
  const powerInfoList = useSelect((state) => state.PowerInfo.powerInfoList);
  const [keyword, setKeyword] = useState('');
  const closePage = useClosePage();

  // A layout effect runs before the first painting, so loading is asked for before the list could
  // show itself as failed. The cleanup empties the state, which is why an effect that outlives the
  // page must read the divisions before it waits.
  useLayoutEffect(() => {
    loadStores();
    return () => void dispatch({ type: 'SwitchStore/clearData' });
  }, []);

  // Only franchise rights without tenant rights bar the tenant's own stores; an account with both,
  // or with neither, can press them.
  const { tenantStores, franchiseStores } = storeSwitchRights(userInfo, powerInfoList);
  // The code is empty when the account's store is in none of the divisions. The first division is
  // shown then, and none at all when the list is empty.
  const division = divisionList.find(({ divisionCode }) => divisionCode === selectedDivisionCode) ?? divisionList[0];

  const { loading, dataLoaded } = selected;
  // Loading comes first, also during a refresh. A failed first load leaves both flags false and
  // gives 'error'; a failed refresh only ends loading, so the stores loaded earlier stay as
  // 'complete'.
  const loadingState = ListLoadingStateEnum[loading ? 'loading' : dataLoaded ? 'complete' : 'error'];

  // A refused, failed or abandoned change leaves the page open for another try. The opener is
  // refreshed before the page closes.
  const leaveAfter = async (change: Promise<SwitchResult | undefined>) => {
    if (!(await change)?.success) return;
    onRefresh?.();
    closePage();
  };
  // The store type follows from whether a franchise was passed, so id and type can't contradict
  // each other.
  const choose = ({ shopId }: TenantStore, franchise?: FranchiseStore) =>
    leaveAfter(
      dispatch({
        type: 'SwitchStore/saveSelectedShop',
        shopId,
        bStoreId: franchise?.bStoreId,
        storeType: franchise ? STORE_TYPE.VEXA_ZHUAN : STORE_TYPE.SUPER_STAR,
      }),
    );
  const reset = () => leaveAfter(dispatch({ type: 'SwitchStore/resetToDefault' }));

  // Built from the selected id instead of looked up in the list, so the banner also shows a store
  // that the divisions don't hold. Its name then comes from the account's record.
  const current = selectedShopId
    ? { shopId: selectedShopId, shopName: selectedStoreName || (userInfo.shopName ?? '') }
    : undefined;
  // An empty selectedBStoreId gives an empty franchise name, which the banner takes as a store of
  // the tenant. The divisions are hidden during a search because a search goes through all of
  // them.
  const header = (
    <View style={s.head}>
      <CurrentStore
        store={current}
        franchiseName={selectedBStoreId && selected.selectedBStoreName}
        onPress={() => current && choose(current)}
      />
      <View style={s.row}>
        <SearchBox
          searchPlaceholder={t('searchStore')}
          searchValue={keyword}
          searchFunc={({ context }) => setKeyword(context)}
          searchStyle={s.search}
        />
      </View>
      {!keyword && <Divisions divisions={divisionList} chosen={division} />}
    </View>
  );
  return (
    <PageContainer
      title={t('switchStore')}
      rightCon={<BarButton label={t('useDefaultStore')} onPress={reset} />}
      style={s.bgColorGray}
    >
      <KivList
        data={storesToShow(divisionList, division, keyword.trim())}
        keyExtractor={(store) => String(store.shopId)}
        header={header}
        contentContainerStyle={s.formWidth}
        loadingState={loadingState}
        onRefresh={loadStores}
        empty={<ListEmptyImage text={t(keyword ? 'noStoreFound' : 'noStoreToChoose')} />}
        renderItem={(store) => (
          <StoreCard
            store={store}
            selectedShopId={selectedShopId}
            selectedBStoreId={selectedBStoreId}
            isFranchiseOnly={franchiseStores && !tenantStores}
            onChoose={choose}
          />
        )}
      />
    </PageContainer>
  );
}

/** The stores of the chosen division, or those of all divisions whose name holds what is searched for. */
function storesToShow(divisions: readonly Division[], chosen: Division | undefined, keyword: string): TenantStore[] {
  // The copy turns the readonly list of the state into the array that the caller gets.
  if (!keyword) return [...(chosen?.storeList ?? [])];
  const isMatch = (name: string) => name.toLowerCase().includes(keyword.toLowerCase());
  // A match on a franchise keeps the whole store: 'north' finds a store 'Main' with a franchise
  // 'North Gate', and its card still lists the other franchises.
  return divisions
    .flatMap((division) => division.storeList ?? [])
    .filter(
      ({ shopName, franchiseStoreList }) =>
        isMatch(shopName) || franchiseStoreList?.some(({ bStoreName }) => isMatch(bStoreName)),
    );
}

function Divisions({ divisions, chosen }: { divisions: readonly Division[]; chosen: Division | undefined }) {
  const s = useStyles();
  // A single division leaves nothing to choose.
  if (divisions.length < 2) return null;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={s.chips}>
      {divisions.map(({ divisionCode, divisionName }) => {
        // Compared with the division on show, not with the code in the state, so the first one is
        // also marked when it is only the fallback.
        const isChosen = divisionCode === chosen?.divisionCode;
        return (
          <KivTouchableOpacity
            key={divisionCode}
            aria-pressed={isChosen}
            hitSlop={6}
            timeOut={0}
            style={[s.chip, isChosen && s.chosen]}
            onPress={() => dispatch({ type: 'SwitchStore/setSelectedDivision', divisionCode, divisionName })}
          >
            <Text style={[s.word, isChosen && s.chosenWord]}>{divisionName}</Text>
          </KivTouchableOpacity>
        );
      })}
    </ScrollView>
  );
}

/**
 * A chip of 32 with a hitSlop of 6 on both sides can be touched over a height of 44. The vertical
 * padding of 6 around the chips makes room for that, as touches don't reach beyond the parent.
 */
const useStyles = makeStyles((c) => ({
  head: { padding: 12, gap: 8 },
  search: { backgroundColor: c.card },
  chips: { gap: 8, paddingVertical: 6 },
  chip: { height: 32, paddingHorizontal: 12, borderRadius: 4, justifyContent: 'center', backgroundColor: c.card },
  chosen: { backgroundColor: c.chosen },
  word: { fontSize: 14, lineHeight: 20, color: c.text },
  chosenWord: { color: c.onChosen },
}));
