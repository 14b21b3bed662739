/*
 * Gives access to the cart in the InternalDelivery state and limits how many different goods it
 * takes. The lines live in the store, so pages that read it see each change made here.
 */
import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { chosenLines } from '../goods/chosenLines';
import type { PlanLine } from './deliveryRecords';

/** What is chosen for the next order to the warehouse. */
export const orderLines = chosenLines<PlanLine>({
  read: ({ InternalDelivery }) => InternalDelivery.cart,
  put: (cart, { dispatch }) => dispatch({ type: 'InternalDelivery/setCart', cart }),
  keyOf: ({ id }) => id,
});

const MOST_LINES = 100;

/** Tells whether there was room. */
export function order(line: PlanLine): boolean {
  // The limit counts lines, not pieces. With 100 lines in the cart, goods already there still pass
  // with a new amount, while a new id gets the toast and false.
  const isThere = orderLines.read().some(({ id }) => id === line.id);
  if (!isThere && orderLines.read().length >= MOST_LINES) {
    toast(t('exceedMaxQuantity'), 3000);
    return false;
  }
  orderLines.add(line);
  return true;
}

/**
 * A line without an amount adds 0, so 2, none and 3 make 5.
 */
export const piecesOf = (lines: readonly PlanLine[]): number =>
  lines.reduce((sum, { skuPlanNum = 0 }) => sum + skuPlanNum, 0);
