/*
 * Loads and deletes parked carts for either of two models, `list` naming the one that the actions
 * go to. A load takes a number, asks for the carts and then for their customers, and after each
 * answer checks that no newer load has begun. A deletion ends by loading the search on show again.
 * The store keeps the search as the page gave it; `queryOf` applies the session's rules anew for
 * each question.
 */
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { CARTTYPEEnum } from '#/features/permissions/permissions';
import { handleParmasByIdentity } from '#/features/session/identityRules';
import { t } from '#/i18n/i18n';
import { writeOnce } from '#/net/writeOnce';
import { Global } from '#/shell/Global';
import type { Effects } from '#/shell/store';
import { handleCartBySmartComfort } from '../settle/smartComfort';
import type { ParkedName } from './handingOrderModel';
import {
  delHangOrder,
  getQueryHangingOrder,
  getUserInfo,
  type ParkedSearch,
  parkedCustomerOf,
} from './handingOrderService';

const { commonSale, deliveryDeposit, synergy } = CARTTYPEEnum;

interface Deletion {
  params: { id: string };
  /** Runs in every case. */
  finishCallback?: () => void;
}

type ParkedEffects = {
  /** The parked carts, then their customers. The newest question wins. */
  getHangingOrderData: (action: { payload?: ParkedSearch }, tools: Effects) => Promise<void>;
  delHangingOrderData: (action: Deletion, tools: Effects) => Promise<void>;
};

/** What the service is asked: smart-comfort sales and shopkeepers have carts of their own, except for deposits. */
function queryOf(list: ParkedName, payload: ParkedSearch, { select }: Effects): ParkedSearch {
  // Deposits have one fixed type: the payload's own is overwritten and the rules below are passed
  // over.
  if (list === 'DeliveryHandingOrder') return { ...payload, cartType: deliveryDeposit };
  const query = handleCartBySmartComfort(
    payload,
    select((s) => s.Common.salesScene),
  );
  // The identity rule applies only to what is still a common sale after the smart-comfort rule.
  return query.cartType === commonSale ? handleParmasByIdentity(query) : query;
}

export const parkedEffects = (list: ParkedName): ParkedEffects => ({
  async getHangingOrderData({ payload = { cartType: commonSale } }, tools) {
    const { put, select } = tools;
    // Raises the number that is read next, so `number` is this load's own. If it goes from 4 to 5
    // and another load makes it 6, `isNewest` is false here from then on.
    put({ type: `${list}/beginLoad` as const, shownSearch: payload });
    const number = select((s) => s[list].load);
    const isNewest = () => select((s) => s[list].load) === number;
    const showNothing = () => {
      put({ type: `${list}/setHangOrderData` as const, handingOrderData: null });
      put({ type: `${list}/setUserInfo` as const, userInfo: null });
    };

    // Comes after `beginLoad`, so even the exit without a request outdates the answers still
    // awaited.
    const query = queryOf(list, payload, tools);
    // Nobody negotiates with a shopkeeper.
    if (Global.identityInfo.isShopKeeper && query.cartType === synergy) return showNothing();
    const { success, data } = await getQueryHangingOrder(query);
    // Checked before `success`: a late failure must not empty the newer list.
    if (!isNewest()) return;
    if (!success) return showNothing();
    const carts = data ?? [];
    const handingOrderData = carts.filter(({ skuList }) => skuList?.length);
    put({ type: `${list}/setHangOrderData` as const, handingOrderData });
    if (!carts.length) return;

    // Taken from `carts`, not from the filtered list. Missing pins are dropped but repeated ones
    // stay, so two carts of 'c' give a size of 2.
    const customerPinSet = carts.map(({ customerPin }) => customerPin).filter(Boolean);
    const customers = await getUserInfo({
      customerPinSet,
      shopId: select((s) => s.Common.userInfo.shopId),
      interfaceVersion: 1,
      size: customerPinSet.length,
    });
    if (!customers.success || !isNewest()) return;
    // `content` counts only where `list` is null or undefined; an empty `list` is an answer.
    const found = customers.data?.list ?? customers.data?.content;
    put({ type: `${list}/setUserInfo` as const, userInfo: found?.map(parkedCustomerOf) ?? null });
  },

  async delHangingOrderData({ params, finishCallback }, tools) {
    const { put, select } = tools;
    // Read twice: before the deletion for where the cart was, and after it for what to load again.
    const shown = () => select((s) => s[list].shownSearch);
    // Another tab, which never had it, may show before the answer comes.
    const query = queryOf(list, shown(), tools);
    try {
      const { success, resCodeToMessage } = await writeOnce({
        place: `parked cart ${params.id}`,
        write: () => delHangOrder(params),
        look: () => getQueryHangingOrder(query),
        // A look that failed proves nothing. One that succeeded without data counts as gone.
        isDone: ({ success, data }) => success && !data?.some(({ id }) => id === params.id),
      });
      if (!success) return sayFailure({ resCodeToMessage }, 'operationFailed', 5000);
      // Awaited, so the toast appears once the reload has ended, whether or not that reload
      // succeeded.
      await put({ type: `${list}/getHangingOrderData` as const, payload: shown() });
      toast(t('alreadyDeleted'));
    } finally {
      // Runs after the early return too, and when something above throws.
      finishCallback?.();
    }
  },
});
