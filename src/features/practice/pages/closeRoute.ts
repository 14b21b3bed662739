import { Actions, getCurrentRouteName } from '#/shell/Actions';

/** Closes the page of this name, also when another one lies above it by then, and no other. */
export function closeRoute(routeName: string): void {
  const routeNames = getCurrentRouteName();
  const place = routeNames.lastIndexOf(routeName);
  if (place < 0) return;
  if (place === routeNames.length - 1) Actions.pop();
  else Actions.deleteRoutes(place, 1);
}
