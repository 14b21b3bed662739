import { Actions, getCurrentRouteName, isRoute } from '#/shell/Actions';

/** What belongs to one payment, with the scanners that it opens. */
const payPages: readonly string[] = [
  'VexaPayCenter',
  'VexaUnionPayWait',
  'CCBPayCenter',
  'CCBAggregatedPay',
  'CCBLifePay',
  'QualificationScanPage',
  'ScanPageV2',
];

export const isPayPageOnTop = (): boolean => payPages.includes(getCurrentRouteName().at(-1) ?? '');

export function closePayPages(): void {
  const routeNames = getCurrentRouteName();
  const below = routeNames.findLast((name) => !payPages.includes(name));
  if (below && isRoute(below) && below !== routeNames.at(-1)) Actions.popTo(below);
}

/** Closes the payment's pages, then tells who asked for the money. Whether it is paid, the order tells. */
export function endPayment(callback?: () => void): void {
  closePayPages();
  callback?.();
}
