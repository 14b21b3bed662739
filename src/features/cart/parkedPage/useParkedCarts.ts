/*
 * Holds the state of the parked-carts page and carries out what its user does: load, search,
 * change tab, delete and resume. The rows themselves stay in the store, in the model that the tab
 * names; the hook keeps the chosen tab, the typed text, the id to delete and the number of running
 * loads. Both lists are forgotten when the page begins, changes its tab or ends.
 */
import { useLayoutEffect, useState } from 'react';
import { useOwnRows } from '#/components/list/useOwnRows';
import { depositSale, maySell } from '#/features/permissions/maySell';
import { serveCustomer } from '#/features/session/customer';
import { useOwnCustomer } from '#/features/session/useOwnCustomer';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { KivLog } from '#/shell/log';
import { backToWork } from '#/shell/openHome';
import { dispatch } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { useRouteClosed } from '#/shell/useRouteClosed';
import type { ParkedSearch } from '../parked/handingOrderService';
import { getHangingOrderTabByTenant, isDeposit, isNegotiation, type ParkedTab, parkedSearch } from './parkedTabs';

const TAG = 'HandingOrderView';

function forgetLists(): void {
  dispatch({ type: 'handingOrder/setInit' });
  dispatch({ type: 'DeliveryHandingOrder/setInit' });
}

/** What the staff member does with parked carts. */
export function useParkedCarts() {
  // Worked out once, so the tabs stay as they are while the page is open, even if the permissions
  // in the store change.
  const [tabs] = useState(() => getHangingOrderTabByTenant(Global.isPosDevice));
  const [tab, setTab] = useState(tabs[0] as ParkedTab);
  const [searchValue, setSearchValue] = useState<string | null>(null);
  // Empty as long as no deletion is being asked about; delDialog follows from it.
  const [selectId, setSelectId] = useState('');
  // A count rather than a flag: when the first of two loads ends, it goes from 2 to 1 and the page
  // still shows as loading.
  const [loads, setLoads] = useState(0);
  const alone = useAlone();

  async function load({ list }: ParkedTab, payload?: ParkedSearch): Promise<void> {
    setLoads((count) => count + 1);
    try {
      await dispatch({ type: `${list}/getHangingOrderData` as const, payload });
    } finally {
      setLoads((count) => count - 1);
    }
  }

  useLayoutEffect(() => KivLog.i(TAG, '进入挂单中心'), []);
  useOwnRows('handingOrder', {
    begin() {
      // A cart that closed after the last visit may have loaded the list once more.
      forgetLists();
      void load(tab, parkedSearch(tab, searchValue));
    },
    end: forgetLists,
  });
  useOwnCustomer();
  useRouteClosed(() => KivLog.i(TAG, '挂单中心销毁'));

  return {
    tabs,
    tab,
    searchValue,
    delDialog: selectId !== '',
    isLoading: loads > 0,
    leave: backToWork,
    changeSearch: (text: string) => setSearchValue(text || null),
    searchMethod: (typed = searchValue) => load(tab, parkedSearch(tab, typed)),
    changeTab(chosen: ParkedTab): void {
      if (chosen === tab) return;
      setTab(chosen);
      setSearchValue(null);
      // The carts of the other tab would open as those of this one.
      forgetLists();
      // Takes chosen, because tab keeps the former value until the next render.
      void load(chosen, parkedSearch(chosen));
    },
    showDialog: setSelectId,
    onClose: () => setSelectId(''),
    onSubmit(): void {
      // Returns before the selection is cleared, so the dialog stays open while an earlier
      // deletion is running.
      if (alone.isLocked()) return;
      void alone(() => dispatch({ type: `${tab.list}/delHangingOrderData` as const, params: { id: selectId } }));
      setSelectId('');
    },
    /** Their customer becomes the customer of the sale. */
    toShoppingCart(pin: string): void {
      const isCustomerDiscussionPriceOrder = isNegotiation(tab);
      // Prices are only answered there.
      if (!isCustomerDiscussionPriceOrder && !maySell(isDeposit(tab) ? depositSale : undefined)) return;
      // Comes before the push, so the cart page opens with this customer already set.
      serveCustomer({ pin });
      // When their cart closes, the whole list loads again.
      setSearchValue(null);
      if (isDeposit(tab)) Actions.push({ routeName: 'DeliveryProductCart', props: { fromHandingOrder: true } });
      else
        Actions.push({ routeName: 'ProductCart', props: { fromHandingOrder: true, isCustomerDiscussionPriceOrder } });
    },
  };
}
