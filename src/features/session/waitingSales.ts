import { toast } from '#/components/dialog/KivToast';
import { endSale } from '#/features/home/saleEnd';
import { t } from '#/i18n/i18n';
import { Actions, idOf } from '#/shell/Actions';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { isHome } from '#/shell/footerMenu';
import { dispatch, getStore } from '#/shell/store';
import { closeSale } from './comfortSale';
import type { SaleState, WaitingSale } from './commonState';

const common = () => getStore().getState().Common;
const openPages = () => Actions.getCurrentRoutes().map(idOf);
const setWaiting = (waitingSales: readonly WaitingSale[]) =>
  dispatch({ type: 'Common/updateState', payload: { waitingSales } });

/** Those above which another page has opened: until then, their own is still on top. */
const covered = new WeakSet<WaitingSale>();

function isSameStaff({ staff }: WaitingSale): boolean {
  const { pin, shopId } = common().userInfo;
  return pin === staff.pin && shopId === staff.shopId;
}

/** None of its pages is left: what the customer has chosen is kept for them, and what a stranger has left is not. */
function end(waiting: WaitingSale): void {
  setWaiting(common().waitingSales.filter((one) => one !== waiting));
  const { dispatch, getState } = waiting.sale;
  if (isSameStaff(waiting) && !getState().Common.salesScene) void dispatch({ type: 'ProductCart/endSale' });
}

function goOn(waiting: WaitingSale): void {
  // What was sold above is over.
  endSale();
  const { waitingSales } = common();
  const place = waitingSales.indexOf(waiting);
  for (const above of waitingSales.slice(place + 1).reverse()) end(above);
  getStore().resumeSale(waiting.sale);
  setWaiting(waitingSales.slice(0, place));
  // Another colleague or store goes on with nothing.
  if (!isSameStaff(waiting)) closeSale();
  else if (isHome(Actions.getCurrentRoutes().at(-1)?.routeName)) endSale();
  else {
    void dispatch({ type: 'Common/hasCustomerInfo' });
    void dispatch({ type: 'ProductCart/getQueryCartNum' });
    waiting.onResumed?.();
  }
}

/** Goes on with the sale whose page is on top again. */
function look(): void {
  const open = openPages();
  const top = open.at(-1) ?? '';
  const back = common().waitingSales.find(
    (waiting) => waiting.pages.includes(top) && (covered.has(waiting) || top !== waiting.pages.at(-1)),
  );
  if (back) goOn(back);
  for (const waiting of common().waitingSales) {
    if (waiting.pages.at(-1) !== top) covered.add(waiting);
    if (!waiting.pages.some((page) => open.includes(page))) end(waiting);
  }
  if (!common().waitingSales.length) EventEmitter.removeEventListener(eventNameList.moved, look);
}

/**
 * Puts the sale that is under way aside as a whole, its customer, cart and checkout along with it, for what opens above
 * the page on top. It goes on as soon as one of its pages is on top again.
 */
export function interruptSale(salesScene: SaleState['salesScene'] = '', onResumed?: () => void): void {
  const { userInfo: staff, waitingSales } = common();
  const waiting: WaitingSale = { sale: getStore().leaveSale(), pages: openPages(), staff, onResumed };
  // Without a customer, goods go to the store.
  dispatch({ type: 'Common/setClearCustomerInfo' });
  dispatch({ type: 'Common/updateState', payload: { salesScene, waitingSales: [...waitingSales, waiting] } });
  EventEmitter.removeEventListener(eventNameList.moved, look);
  EventEmitter.addEventListener(eventNameList.moved, look);
}

/** For rooms below this one. */
export const waitingSaleEffects = {
  interruptSale: async ({ salesScene }: Partial<Pick<SaleState, 'salesScene'>>): Promise<void> =>
    interruptSale(salesScene),
  /** All strangers share one cart: another one has to wait until the sale that was put aside is over. Says so. */
  async mayServeStranger(): Promise<boolean> {
    const isFree = !common().waitingSales.some(({ sale }) => sale.getState().Common.isPublicPin);
    if (!isFree) toast(t('publicCustomerWaiting'));
    return isFree;
  },
};
