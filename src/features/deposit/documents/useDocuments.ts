/*
 * Gives document lists their shared start: a first search narrowed to the staff member's store,
 * pages of one fixed size, and a renewal that is also handed to useReturn. The caller brings the
 * request, the key and the rest of the search.
 */
import { useState } from 'react';
import type { PageAnswer } from '#/components/list/recordPages';
import { useRecords } from '#/components/list/useRecords';
import { getStore } from '#/shell/store';
import { useReturn } from '#/shell/useReturn';
import { useSteady } from '#/shell/useSteady';

/** What the drawer beside a list narrows it to. Days are "YYYY-MM-DD". */
export interface DocumentFilter {
  createStartDate?: string;
  createEndDate?: string;
  customerPhone?: string;
  customerPhoneAreaCode?: string;
}

export interface DocumentSearch extends DocumentFilter {
  storeIds: readonly number[];
  searchKeyWord: string;
  /** Empty for all. */
  status: readonly number[];
}

const SIZE = 20;

interface Source<R, Q> {
  load: (search: Q & { page: number; size: number }) => Promise<PageAnswer<R>>;
  keyOf: (document: R) => string;
  first: Omit<Q, 'storeIds'>;
}

/** Documents of the staff member's store, page by page. */
export function useDocuments<R, Q extends object>({ load, keyOf, first }: Source<R, Q>) {
  // Built once per mounted page, so a store that changes later isn't picked up. Shop 7 gives
  // storeIds [7], no shop gives an empty list.
  const [all] = useState(() => {
    const { shopId } = getStore().getState().Common.userInfo;
    return { ...first, storeIds: shopId ? [shopId] : [] } as unknown as Q;
  });
  // Page and size come after the query and win over fields of the same name.
  const list = useRecords<R, Q>({ load: (query, page) => load({ ...query, page, size: SIZE }), first: all, keyOf });
  const renew = useSteady(list.renew);
  useReturn(renew);
  return { ...list, renew };
}
