import { useEffect, useState } from 'react';
import { WordSearch } from '#/features/product/search/WordSearch';
import { Actions } from '#/shell/Actions';
import { getStore } from '#/shell/store';
import { depositListGoodSearchPv, setDepositListGoodSearch } from '#/shell/tracks/deposits';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSale } from '#/shell/useSale';
import { newDraft } from '../submit/draft';

/** Where the goods of a deposit are looked for. */
export default function SearchView() {
  const [historyKey] = useState(() => `dailyDeposit_${getStore().getState().Common.userInfo.pin}`);
  // It outlives each search.
  const [draft] = useState(newDraft);
  const { dispatch } = useSale();
  useEffect(() => depositListGoodSearchPv(), []);
  // The next customer, colleague or store finds nothing of this deposit.
  useRouteClosed(() => dispatch({ type: 'DepositSearchView/setStateInit' }));
  return (
    <WordSearch
      historyKey={historyKey}
      onTry={(searchValue) => setDepositListGoodSearch({ searchValue })}
      onSearch={(word) => Actions.push({ routeName: 'DepositSearchResultView', props: { word, draft } })}
    />
  );
}
