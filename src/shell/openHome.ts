import { Actions, idOf, isRoute } from './Actions';
import { returnToPage } from './closePage';
import { getHomeRoute } from './edition';
import { homePageRoutes } from './footerMenu';
import { getStore } from './store';

const WORKBENCH = 'Workbenche';

/** The workbench when it is open, else the home of the current edition. */
export const openHome = () => (isRoute(WORKBENCH) && Actions.has(WORKBENCH) ? WORKBENCH : getHomeRoute());

/** Where staff begin something new: the homes of all editions, and the workbench. */
export const isHome = (routeName?: string): boolean =>
  routeName === WORKBENCH || (homePageRoutes as readonly unknown[]).includes(routeName);

/** Back to the home below, which ends whatever lies above it; without one, to a home in the place of the page on top. */
export function leaveForHome(): void {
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

/** Away from a web page that the system has ended: back to the sale that waits below it, else home. */
export function leaveLostPage(): void {
  if (!backToSale()) leaveForHome();
}
