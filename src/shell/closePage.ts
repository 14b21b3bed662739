import { NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';
import { Actions, idOf, ownPlaceOf, pageOnTop, type RouteRecord } from './Actions';

/** Closes one open page and no other: what has opened above it meanwhile, as by a notice, stays. */
function close(isIt: (route: RouteRecord) => boolean): void {
  const routes = Actions.getCurrentRoutes();
  const place = routes.findLastIndex(isIt);
  if (place < 0) return;
  if (place === routes.length - 1) Actions.pop();
  else Actions.deleteRoutes(place, 1);
}

/** Closes the last open page of this name. */
export const closeRoute = (routeName: string): void => close((route) => route.routeName === routeName);

/**
 * Closes the last page of these names that the sale under way has opened, and all that came after it, below the page on
 * top. Do so before that one is replaced: what takes its place may have one of these names.
 */
export function closeFrom(...routeNames: string[]): void {
  const place = ownPlaceOf(...routeNames);
  if (place >= 0) Actions.deleteRoutes(place, Actions.getCurrentRoutes().length - 1 - place);
}

/**
 * Notes the page on top or another one, for whoever asks and waits: what it gives closes that page, wherever it lies by
 * then.
 *
 *   const closePage = pageCloser();
 *   if (await save(photo)) closePage();
 */
export function pageCloser(id = pageOnTop()): () => void {
  return () => close((route) => idOf(route) === id);
}

/** What closes the current screen's own page, wherever it lies by then. */
export function useClosePage(): () => void {
  const key = useContext(NavigationRouteContext)?.key;
  // Without a navigator, as in a test, the screen is the only one.
  return key === undefined ? () => Actions.pop() : () => close((route) => route.key === key);
}

/** Closes all that lies above an open page. False when nothing does, or the page is gone. */
export function returnToPage(id: string): boolean {
  const routes = Actions.getCurrentRoutes();
  const above = routes.findIndex((route) => idOf(route) === id) + 1;
  if (above === 0 || above === routes.length) return false;
  Actions.deleteRoutes(above, routes.length - 1 - above);
  Actions.pop();
  return true;
}
