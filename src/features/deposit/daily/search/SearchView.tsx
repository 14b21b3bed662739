import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { BarButton } from '#/components/common/NavigationBar';
import { PageContainer } from '#/components/common/PageContainer';
import { SearchHistory } from '#/features/product/search/SearchHistory';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { dispatch, getStore } from '#/shell/store';
import { depositListGoodSearchPv, setDepositListGoodSearch } from '#/shell/tracks/deposits';
import { useRouteClosed } from '#/shell/useRouteClosed';

/** Where the goods of a deposit are looked for. */
export default function SearchView() {
  const [word, setWord] = useState('');
  const [searchKey] = useState(() => `dailyDeposit_${getStore().getState().Common.userInfo.pin}`);
  useEffect(() => {
    depositListGoodSearchPv();
    void dispatch({ type: 'searchHistory/getHistoryList', key: searchKey });
  }, [searchKey]);
  // The next customer, colleague or store finds nothing of this deposit.
  useRouteClosed(() => {
    dispatch({ type: 'DepositSearchView/setStateInit' });
    dispatch({ type: 'searchHistory/setHistoryList', historyList: [] });
    dispatch({ type: 'searchHistory/setSearchValue', searchValue: '' });
  });

  function onSearch(given?: string): void {
    const searchValue = given?.trim() ? given : word;
    setDepositListGoodSearch({ searchValue });
    if (!searchValue.trim()) return;
    setWord(searchValue);
    void dispatch({ type: 'searchHistory/putStorage', searchValue, key: searchKey });
    Actions.push({ routeName: 'DepositSearchResultView', props: { word: searchValue } });
  }
  return (
    <PageContainer
      autoFocus
      hideLeftIcon
      searchValue={word}
      searchPlaceholder={t('enterKeywordSearch')}
      searchFunc={({ type, context }) => {
        if (type === 'input') setWord(context);
        else if (type === 'onSubmitEditing') onSearch();
      }}
      rightCon={<BarButton label={t('cancel')} onPress={() => Actions.pop()} />}
    >
      <ScrollView keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false}>
        <SearchHistory
          onChoose={onSearch}
          onClear={() => {
            void dispatch({ type: 'searchHistory/deleteHistory', key: searchKey });
          }}
        />
      </ScrollView>
    </PageContainer>
  );
}
