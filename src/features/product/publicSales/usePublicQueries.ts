/*
 * Couples the row queries of the public-sales list with its narrowing and with a switch between
 * two ranges of companies. The row queries supply the word, the holder of the asked request and
 * `queryAnew`; the narrowing turns that request and the user's choices into a filter. Both `begin`
 * and the switch end in a fresh query that carries the word and a `businessType`.
 */
import { type RefObject, useState } from 'react';
import type { KivListHandle } from '#/components/list/listParts';
import { getStore } from '#/shell/store';
import { filterRequest } from '../list/filter/filterRequest';
import { useNarrowing } from '../list/useNarrowing';
import { useRowQueries } from '../list/useRowQueries';
import { SOURCE_TYPE } from '../search/searchRecords';
import { brandNamesOf } from '../tenant/brandParam';

/** What companies are shown. */
const range = { all: 1, engineeringMachines: 2 } as const;

/** The searches among the goods for companies. */
export function usePublicQueries(list: RefObject<KivListHandle | null>) {
  const [searchPublic, setSearchPublic] = useState(false);
  // `begin` is hoisted, yet it reads constants declared below this call, so it must not run until
  // the render has passed them.
  const rows = useRowQueries({ list, begin, always: { sourceType: SOURCE_TYPE.publicSales }, emptiesFirst: true });
  const { resetSorting, ...narrowing } = useNarrowing(rows, (current, prices, choices) => ({
    ...filterRequest(current, prices, choices, brandNamesOf),
    businessType: current.businessType,
  }));
  const { word, asked, queryAnew } = rows;

  function begin(): void {
    resetSorting();
    setSearchPublic(false);
    asked.current = getStore().getState().productList.searchRequest;
    void queryAnew({ skuSearchParam: word, businessType: range.all }, true);
  }

  function changePublicSearch(): void {
    setSearchPublic(!searchPublic);
    // `searchPublic` still holds the value from before the switch: false here means it is being
    // turned on, so 2 is asked for; true leads back to 1.
    const businessType = searchPublic ? range.all : range.engineeringMachines;
    void queryAnew({ skuSearchParam: word, businessType }, true);
  }

  return { ...rows, ...narrowing, searchPublic, changePublicSearch };
}
