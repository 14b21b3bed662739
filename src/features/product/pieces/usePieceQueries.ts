import { type RefObject, useEffect } from 'react';
import type { KivListHandle } from '#/components/list/listParts';
import { getStore, useSelect } from '#/shell/store';
import { useRowQueries } from '../list/useRowQueries';
import { hasSingles } from '../search/completeRequest';
import { SOURCE_TYPE } from '../search/searchRecords';

const newestRequest = () => getStore().getState().productList.searchRequest;

/** The searches among single pieces: samples, or clearance goods. */
export function usePieceQueries(isClearance: boolean, list: RefObject<KivListHandle | null>, code?: string) {
  const rows = useRowQueries({ list, begin, always: { clearSkuFlag: isClearance } });
  const { word, asked, queryAnew } = rows;

  function begin(): void {
    asked.current = newestRequest();
    void queryAnew({ sourceType: isClearance ? null : SOURCE_TYPE.sample, skuSearchParam: code ?? word });
  }

  function onRefresh(): void {
    // A scanned code may have been searched for in place of the word.
    if (hasSingles(newestRequest())) asked.current = newestRequest();
    rows.onRefresh();
  }

  const wanted = useSelect(({ productList: { searchRequest } }) =>
    hasSingles(searchRequest) ? searchRequest.skuSearchParam : undefined,
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: other pieces begin at the top
  useEffect(() => list.current?.scrollToTop(), [wanted]);

  return { ...rows, onRefresh, word: wanted ?? word };
}
