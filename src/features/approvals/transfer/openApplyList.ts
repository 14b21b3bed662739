import { Actions, getCurrentRouteName, ownBegin } from '#/shell/Actions';
import type { RouteName } from '#/shell/feature';
import type { Sale } from '#/shell/store';
import { applyLines } from './applyLines';

/** On which an application is filled in. */
export const APPLICATION_PAGES: readonly RouteName[] = ['AddTransfer', 'AddTransferProduct'];

/**
 * Shows the lines on a page of its own, above the form of the last product: one step back leads to that form, the next
 * ones to where the application was begun. The pages of the products between go, and the last product of an
 * application costs no more than the second.
 */
export function openApplyList(): void {
  Actions.push({ routeName: 'AddTransfer' });
  const routeNames = getCurrentRouteName();
  const other = routeNames.findLastIndex((name) => !(APPLICATION_PAGES as readonly string[]).includes(name));
  const begin = Math.max(other + 1, ownBegin());
  const firstList = routeNames.indexOf('AddTransfer', begin);
  const lastForm = routeNames.length - 2;
  if (lastForm > firstList + 1) Actions.deleteRoutes(firstList + 1, lastForm - firstList - 1);
}

/**
 * Runs as a page closes from which goods come into the application: with the last one goes what it held. From the list of
 * stock staff apply for one product after the other.
 */
export function leaveApplication(sale: Sale): void {
  if (!Actions.has('AddTransfer') && !Actions.has('SaleableList')) applyLines.clear(sale);
}
