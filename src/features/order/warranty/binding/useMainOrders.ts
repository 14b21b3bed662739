/*
 * Searches the orders whose goods a warranty may cover, and pages through the results. Requests go
 * through the warrantyBinding store, which keeps the list and the last search parameters; the hook
 * adds the first search, the word last sought and the tidying up when the route closes. By "auth"
 * it searches on mount, by "phone" it waits for searchPhone.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { KivLoading } from '#/components/dialog/KivLoading';
import type { SearchEvent } from '#/components/form/SearchBox';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { paidStates } from '../../enums';
import type { BindMethod, MainOrderSearch } from './bindingRecords';

export interface OrderListPageProps {
  bindMethod: BindMethod;
  /** The customer who agrees. */
  customerPin?: string;
}

const PAGE_SIZE = 10;

/**
 * Reads the store at the moment of the call, so handlers don't work with values from an older
 * render.
 */
const binding = () => getStore().getState().warrantyBinding;

/** The orders among which a warranty finds its goods. */
export function useMainOrders({ bindMethod, customerPin }: OrderListPageProps) {
  // Until this page has searched, the list is shown empty, whatever the store still holds from
  // before.
  const [hasSearched, setSearched] = useState(false);
  const productList = useSelect((state) => state.warrantyBinding.productList);
  const loadingState = useSelect((state) => state.warrantyBinding.loadingState);

  const ask = (payload: MainOrderSearch) => dispatch({ type: 'warrantyBinding/searchProducts', payload });

  async function search(fields: object): Promise<boolean> {
    setSearched(true);
    // An answer without a value counts as false.
    return (await ask({ bindMethod, pageNum: 1, pageSize: PAGE_SIZE, ...fields })) ?? false;
  }
  // Lets an emptied field trigger one search: clearing "abc" asks again, while a further empty
  // input finds "" here and does nothing.
  const lastWord = useRef('');
  function searchWord(searchKeyWord: string): void {
    lastWord.current = searchKeyWord;
    // Only what is paid for can be covered.
    void search({ customerPin, orderStateList: paidStates, searchKeyWord });
  }

  const begin = useEffectEvent(() => {
    if (bindMethod === 'auth') searchWord('');
  });
  useEffect(() => begin(), []);
  useRouteClosed(() => {
    // With asked unset, neither the loading indicator nor the store is touched.
    if (!binding().asked) return;
    KivLoading.hide();
    dispatch({ type: 'warrantyBinding/updateState', payload: { asked: null } });
  });

  return {
    productList: hasSearched ? productList : [],
    loadingState,
    hasSearched,
    /** A field that has been emptied shows all orders again. */
    searchFunc({ type, context }: SearchEvent): void {
      const word = context.trim();
      if (type === 'onSubmitEditing' || (type === 'input' && !word && lastWord.current)) searchWord(word);
    },
    searchPhone: (phone: object) => search(phone),
    searchAgain: () => void ask({ ...binding().searchParams, pageNum: 1 }),
    loadMore() {
      const { hasMore, searchParams } = binding();
      // A missing pageNum counts as 1, so the next request is for page 2.
      if (hasMore) void ask({ ...searchParams, pageNum: (searchParams.pageNum ?? 1) + 1 });
    },
  };
}
