import { Actions, idOf, interruptedPage, isRoute } from './Actions';
import { returnToPage } from './closePage';
import { getHomeRoute } from './edition';
import { isHome, WORKBENCH } from './footerMenu';
import { getStore } from './store';

/** The workbench when it is open, else the home of the current edition. */
export const openHome = () => (isRoute(WORKBENCH) && Actions.has(WORKBENCH) ? WORKBENCH : getHomeRoute());

/** Back to the home below, which ends whatever lies above it; without one, to a home in the place of the page on top. */
function leaveForHome(): void {
  const home = openHome();
  if (Actions.has(home)) Actions.popTo(home);
  else Actions.replace({ routeName: home });
}

/** Back to the sale in whose middle staff have begun something else. False without one. */
export function backToSale(): boolean {
  // Without a customer there is little to go back to.
  const served = getStore()
    .getState()
    .Common.waitingSales.findLast(({ sale }) => {
      const { currentCpin, salesScene } = sale.getState().Common;
      return currentCpin !== null || salesScene !== '';
    });
  const open = Actions.getCurrentRoutes().map(idOf);
  const page = served?.pages.findLast((one) => open.includes(one));
  return page !== undefined && returnToPage(page);
}

/** Back to the sale that waits, else home. */
export function leaveForSaleOrHome(): void {
  if (!backToSale()) leaveForHome();
}

/** Back to what staff were busy with when something else opened above it, be it a half-filled form; else home. */
export function backToWork(): void {
  const page = Actions.getCurrentRoutes()[interruptedPage()];
  if (!page || isHome(page.routeName) || !returnToPage(idOf(page))) leaveForHome();
}
