import { type ReactNode, useCallback, useLayoutEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { BarButton } from '#/components/page/NavigationBar';
import { PageContainer } from '#/components/page/PageContainer';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { dispatch } from '#/shell/store';
import { useReturn } from '#/shell/useReturn';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { SearchHistory } from './SearchHistory';

interface Props {
  /** Under which the last words are kept. */
  historyKey: string;
  /** Gets each word that isn't blank, as it was typed. */
  onSearch: (word: string) => void;
  /** Hears of every try, also of one without a word. */
  onTry?: (typed: string) => void;
  /** Stands above the last words. */
  notice?: ReactNode;
}

/** A page that looks for goods by a word, and keeps the last ones. */
export function WordSearch({ historyKey, onSearch, onTry, notice }: Props) {
  const [typed, setTyped] = useState('');
  const loadHistory = useCallback(
    () => void dispatch({ type: 'searchHistory/getHistoryList', key: historyKey }),
    [historyKey],
  );
  useLayoutEffect(loadHistory, [loadHistory]);
  // Another search that lay above has emptied it.
  useReturn(loadHistory);
  useRouteClosed(() => {
    dispatch({ type: 'searchHistory/setHistoryList', historyList: [] });
    dispatch({ type: 'searchHistory/setSearchValue', searchValue: '' });
  });

  function search(given?: string): void {
    const searchValue = given?.trim() ? given : typed;
    onTry?.(searchValue);
    if (!searchValue.trim()) return;
    setTyped(searchValue);
    // The list reads it as soon as it opens.
    dispatch({ type: 'searchHistory/setSearchValue', searchValue });
    void dispatch({ type: 'searchHistory/putStorage', searchValue, key: historyKey });
    onSearch(searchValue);
  }
  function clear(): void {
    setTyped('');
    void dispatch({ type: 'searchHistory/deleteHistory', key: historyKey });
  }
  return (
    <PageContainer
      autoFocus
      hideLeftIcon
      searchValue={typed}
      searchPlaceholder={t('enterKeywordSearch')}
      searchFunc={({ type, context }) => {
        if (type === 'input') setTyped(context);
        else if (type === 'onSubmitEditing') search(context);
      }}
      rightCon={<BarButton label={t('cancel')} onPress={() => Actions.pop()} />}
    >
      {notice}
      <ScrollView keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false}>
        <SearchHistory onChoose={search} onClear={clear} />
      </ScrollView>
    </PageContainer>
  );
}
