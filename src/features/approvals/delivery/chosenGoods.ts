import { toast } from '#/components/common/KivToast';
import { keptWithWorkplace } from '#/features/home/workplace';
import { t } from '#/i18n/i18n';
import { dispatch, getStore } from '#/shell/store';
import type { PlanLine } from './records';

const MOST_LINES = 100;

const put = (cart: readonly PlanLine[]) => dispatch({ type: 'InternalDelivery/setCart', cart });

/** The next colleague, or another store, begins with nothing. */
const keepOwn = keptWithWorkplace(() => put([]));

export const chosenGoods = (): readonly PlanLine[] => getStore().getState().InternalDelivery.cart;

/** Puts goods into the order, in place of what it held of them; tells whether there was room. */
export function addGoods(line: PlanLine): boolean {
  const cart = [...chosenGoods().filter(({ id }) => id !== line.id), line];
  if (cart.length > MOST_LINES) {
    toast(t('exceedMaxQuantity'), 3000);
    return false;
  }
  keepOwn();
  put(cart);
  return true;
}

export const removeGoods = (lines: readonly PlanLine[]): void =>
  void put(chosenGoods().filter((line) => !lines.includes(line)));

export const piecesOf = (lines: readonly PlanLine[]): number =>
  lines.reduce((sum, { skuPlanNum = 0 }) => sum + skuPlanNum, 0);
