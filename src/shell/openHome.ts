import { Actions, isRoute } from './Actions';
import { getHomeRoute } from './edition';
import { homePageRoutes } from './footerMenu';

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
