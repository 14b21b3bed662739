/*
 * Takes a search word from the input, the history or an assistant's route parameter, stores it and
 * opens the list that fits the business type. The word passes through the store, so it has to be
 * there before the list opens. The page also prepares the business type and the history when it
 * mounts, and hands over to the scanner for codes. Closing the route empties the search state and
 * ends the sale.
 */
import { useFocusEffect } from '@react-navigation/native';
import ScanLine from 'lucide-react-native/icons/scan-line';
import { useCallback, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { Keyboard, ScrollView } from 'react-native';
import { BarButton } from '#/components/page/NavigationBar';
import { PageContainer } from '#/components/page/PageContainer';
import { t } from '#/i18n/i18n';
import { getCurrentRouteInfo } from '#/shell/Actions';
import { productSalesBusinessTypeEnum as sales } from '#/shell/enums';
import { Global } from '#/shell/Global';
import { KivLog } from '#/shell/log';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { setProductListSearchPV, setProductSearchClick } from '#/shell/tracks/products';
import { useReturn } from '#/shell/useReturn';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { openPage } from '../detail/openPage';
import { recordBussinessType } from '../list/saleTypes';
import { HotProductRecommend } from '../recommend/HotProductRecommend';
import { leaveScanner, scanProducts } from './codeSearch';
import { SearchHistory } from './SearchHistory';
import { salesTypeOf } from './salesTypes';

interface Props {
  /** Of the service opportunity that the sale is for. */
  externalOrderCode?: string;
  /**
   * Not read by this component, which takes three of the parameters.
   */
  salesScene?: string;
  /** "AI_HELPER" searches for `keyword` at once. */
  from?: string;
  keyword?: string;
}

/**
 * Blanks don't count as a word, but the text itself isn't trimmed: " tv " passes and is searched
 * with its spaces.
 */
const isWord = (text?: string): text is string => Boolean(text?.trim());

/**
 * A business type without a list leaves the user on the search page, with a warning in the log.
 */
function openList(businessType: string): void {
  const { list } = salesTypeOf(businessType);
  if (!list) KivLog.w('ProductListSearchView搜索', `不支持的业务类型：${businessType}`);
  else openPage(list);
}

/**
 * Runs when the route is closed, not when a list opens on top, so the word and the history survive
 * while the list is in use.
 */
function closeSearch(): void {
  leaveScanner();
  dispatch({ type: 'searchHistory/setHistoryList', historyList: [] });
  dispatch({ type: 'searchHistory/setSearchValue', searchValue: '' });
  void dispatch({ type: 'ProductCart/endSale' });
}

/** Where a sale starts: a word, one of the last words, or a code. */
export default function ProductListSearchView({ externalOrderCode, from, keyword }: Props) {
  // Read once for the first render; afterwards the input has its own copy, and the store follows
  // on a search or on clearing.
  const [searchValue, setSearchValue] = useState(() => getStore().getState().searchHistory.searchValue);
  // Fixed for the life of the page, so that loading, saving and deleting use the same history. The
  // key joins business type, history number and user. It is computed before `begin` has set the
  // business type, so a sale for a service opportunity has to be given the normal type here as
  // well.
  const [searchKey] = useState(() => {
    const { businessType, userInfo } = getStore().getState().Common;
    const type = externalOrderCode ? sales.NORMAL.key : businessType;
    return `${type}_${salesTypeOf(type).historyNumber}_${userInfo.pin}`;
  });
  const isClearance = useSelect((state) => state.Common.businessType) === sales.CLEARANCE.key;

  const search = (given?: string) => {
    // A blank argument falls back to the input: given "  " with "tv" in the field, "tv" is
    // searched. If both are blank, nothing happens.
    const word = isWord(given) ? given : searchValue;
    if (!isWord(word)) return;
    // Read at the time of the search, because `begin` may have changed the business type after
    // this render.
    const { businessType, userInfo } = getStore().getState().Common;
    setProductSearchClick({
      shopId: userInfo.shopId || '',
      searchValue: word,
      bussinessType: recordBussinessType(businessType),
    });
    setSearchValue(word);
    // The list reads it as soon as it opens.
    dispatch({ type: 'searchHistory/setSearchValue', searchValue: word });
    // Not awaited: the list opens without waiting for the history to be saved.
    void dispatch({ type: 'searchHistory/putStorage', searchValue: word, key: searchKey });
    openList(businessType);
  };

  const loadHistory = () => void dispatch({ type: 'searchHistory/getHistoryList', key: searchKey });
  // Another search that lay above has emptied it.
  useReturn(loadHistory);
  // As an effect event it sees current props and the current `search`, although the effect that
  // calls it runs on mount alone.
  const begin = useEffectEvent(() => {
    if (externalOrderCode) {
      dispatch({ type: 'Common/setBusinessType', businessType: sales.NORMAL.key });
      dispatch({ type: 'Common/setSmartOpportunityInfo', smartOpportunityInfo: { externalOrderCode } });
    }
    // Must come after the dispatches above, so that the history number belongs to the normal type
    // when there is an external order.
    const { businessType } = getStore().getState().Common;
    dispatch({ type: 'searchHistory/setPrototype', prototype: salesTypeOf(businessType).historyNumber });
    loadHistory();
    // Drawn anew below its list, it has searched already.
    const isOnTop = getCurrentRouteInfo()?.routeName === 'ProductListSearch';
    // All three conditions are needed: without the last, a page mounted below its list would
    // search again and open a second one.
    if (from === 'AI_HELPER' && isWord(keyword) && isOnTop) search(keyword);
  });
  // Layout effects run before passive ones, so the business type is set before the page view below
  // is reported.
  useLayoutEffect(() => begin(), []);
  useEffect(() => setProductListSearchPV(), []);
  useRouteClosed(closeSearch);
  // `useFocusEffect` runs anew whenever its callback changes. The empty dependencies keep it the
  // same; otherwise each typed letter would leave the scanner again.
  useFocusEffect(
    useCallback(() => {
      leaveScanner();
      // Terminals scan while the search lies on top; elsewhere the scanner does.
      return Global.isPosDevice ? leaveScanner : undefined;
    }, []),
  );

  // Empties all three places that hold words: the input, the saved history of this key and the
  // word in the store, which would otherwise fill the input again at the next mount.
  const clear = () => {
    setSearchValue('');
    void dispatch({ type: 'searchHistory/deleteHistory', key: searchKey });
    dispatch({ type: 'searchHistory/setSearchValue', searchValue: '' });
  };
  const scan = () => {
    // Puts the keyboard away first, so that it isn't left open over the scanner.
    Keyboard.dismiss();
    scanProducts();
  };
  return (
    <PageContainer
      autoFocus
      searchValue={searchValue}
      searchPlaceholder={t(isClearance ? 'clearanceSearchDes' : 'productSearchDes')}
      searchFunc={({ type, context }) => {
        // Typing stays local; submitting is what writes to the store and navigates. The submitted
        // text is passed on, so the search doesn't depend on the last render.
        if (type === 'input') setSearchValue(context);
        else if (type === 'onSubmitEditing') search(context);
      }}
      rightCon={<BarButton icon={ScanLine} label={t('scan')} onPress={scan} />}
    >
      <ScrollView keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false}>
        <SearchHistory onChoose={search} onClear={clear} />
        {!Global.isPosDevice && <HotProductRecommend />}
      </ScrollView>
    </PageContainer>
  );
}
