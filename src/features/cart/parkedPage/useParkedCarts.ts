import { useLayoutEffect, useState } from 'react';
import { backHomePage } from '#/features/home/homeNavigation';
import { maySell } from '#/features/permissions/maySell';
import { serveCustomer } from '#/features/session/common/customer';
import { useOwnCustomer } from '#/features/session/common/useOwnCustomer';
import { Actions } from '#/shell/Actions';
import { KivLog } from '#/shell/log';
import { dispatch } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { useRouteClosed } from '#/shell/useRouteClosed';
import type { ParkedSearch } from '../parked/handingOrderService';
import { NEGOTIATIONS, parkedSearch } from './parkedTabs';

const TAG = 'HandingOrderView';

/** What the staff member does with parked carts. */
export function useParkedCarts() {
  const [currentTabIndex, setCurrentTabIndex] = useState(0);
  const [searchValue, setSearchValue] = useState<string | null>(null);
  const [selectId, setSelectId] = useState('');
  const [loads, setLoads] = useState(0);
  const alone = useAlone();

  async function load(payload?: ParkedSearch): Promise<void> {
    setLoads((count) => count + 1);
    try {
      await dispatch({ type: 'handingOrder/getHangingOrderData', payload });
    } finally {
      setLoads((count) => count - 1);
    }
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useLayoutEffect(() => {
    KivLog.i(TAG, '进入挂单中心');
    // A cart that closed after the last visit may have loaded the list once more.
    dispatch({ type: 'handingOrder/setInit' });
    void load();
  }, []);
  useOwnCustomer();
  useRouteClosed(() => {
    KivLog.i(TAG, '挂单中心销毁');
    dispatch({ type: 'handingOrder/setInit' });
  });

  return {
    currentTabIndex,
    searchValue,
    delDialog: selectId !== '',
    isLoading: loads > 0,
    leave: () => backHomePage(),
    changeSearch: (text: string) => setSearchValue(text || null),
    searchMethod: () => load(parkedSearch(currentTabIndex, searchValue)),
    changeTab(tab: number): void {
      if (tab === currentTabIndex) return;
      setCurrentTabIndex(tab);
      setSearchValue(null);
      // The carts of the other tab would open as those of this one.
      dispatch({ type: 'handingOrder/setHangOrderData', handingOrderData: null });
      void load(parkedSearch(tab));
    },
    showDialog: setSelectId,
    onClose: () => setSelectId(''),
    onSubmit(): void {
      if (alone.isLocked()) return;
      void alone(() => dispatch({ type: 'handingOrder/delHangingOrderData', params: { id: selectId } }));
      setSelectId('');
    },
    /** Their customer becomes the customer of the sale. */
    toShoppingCart(pin: string): void {
      const isCustomerDiscussionPriceOrder = currentTabIndex === NEGOTIATIONS;
      // Prices are only answered there.
      if (!isCustomerDiscussionPriceOrder && !maySell()) return;
      serveCustomer({ pin });
      // When their cart closes, the whole list loads again.
      setSearchValue(null);
      Actions.push({ routeName: 'ProductCart', props: { fromHandingOrder: true, isCustomerDiscussionPriceOrder } });
    },
  };
}
