import { EventEmitter, eventNameList } from './EventEmitter';
import { hasScreen, type RouteName, type RouteProps } from './feature';
import { isHome, messageRoutes } from './footerMenu';
import { getStore } from './store';
import { rollBackTrack } from './track';

declare const checked: unique symbol;
/** A route key that arrived at run time, from a menu or a message, and was found to have a screen. */
export type CheckedRoute = string & { readonly [checked]: true };
export type AnyRoute = RouteName | CheckedRoute;

type TargetOf<N, P> = object extends P ? { routeName: N; props?: P } : { routeName: N; props: P };

/** A screen and the properties to open it with. */
export type RouteTarget =
  { [N in RouteName]: TargetOf<N, RouteProps<N>> }[RouteName] | { routeName: CheckedRoute; props?: object };

type NewProps<N extends AnyRoute> = N extends RouteName ? Partial<RouteProps<N>> : object;

/** An open screen, as the navigator knows it. */
export interface RouteRecord {
  /** Tells two pages of one name apart. */
  key?: string;
  routeName: string;
  params: Readonly<Record<string, unknown>>;
}

interface PlainTarget {
  routeName: string;
  props?: object;
}

/** What the navigator can do. It tells the user when a screen doesn't exist. */
export interface Router {
  push(target: PlainTarget): void;
  resetTo(target: PlainTarget): void;
  replace(target: PlainTarget): void;
  jumpTo(target: PlainTarget): void;
  pop(): void;
  goBack(): void;
  popTo(routeName: string): void;
  popToWithProps(routeName: string, props: object): void;
  popToWithRefresh(routeName: string, props: object): void;
  /** The open screens, bottom first. */
  getCurrentRoutes(): readonly RouteRecord[];
  deleteRoutes(start: number, count: number): void;
}

/**
 * Whether a route key that arrived at run time has a screen. Afterwards it can be opened:
 *
 *   if (isRoute(menu.menuRouter)) Actions.push({ routeName: menu.menuRouter, props });
 */
export const isRoute = (name: string): name is CheckedRoute => hasScreen(name);

const announce = (routeNames: readonly string[]) => EventEmitter.emit(eventNameList.routeChange, routeNames);

/** Where the last page lies that was open before the sale under way began in its middle; -1 without one. */
function lastBelow(counts: (route: RouteRecord) => boolean = () => true): number {
  const below = getStore().getState().Common.waitingSales.at(-1)?.pages ?? [];
  return Actions.getCurrentRoutes().findLastIndex((route) => below.includes(idOf(route)) && counts(route));
}

/** Where the page lies that staff were busy with when the sale under way began above it; -1 without one. */
export const interruptedPage = (): number => lastBelow(({ routeName }) => !messageRoutes.includes(routeName));

const lastOf = (routeNames: readonly string[], begin: number): number =>
  Actions.getCurrentRoutes().findLastIndex(
    ({ routeName }, place) => routeNames.includes(routeName) && (place >= begin || isHome(routeName)),
  );

/**
 * Where a name leads back to: the last page of one of these names, -1 when none is open. Below the page that a notice, say,
 * has interrupted, names count as not open, for those pages belong to a sale that waits. A home is always in reach.
 */
export const placeOf = (...routeNames: string[]): number => lastOf(routeNames, interruptedPage());

/** Where the pages begin that the sale under way has opened itself. */
export const ownBegin = (): number => lastBelow() + 1;

/** As `placeOf`, among those pages. */
export const ownPlaceOf = (...routeNames: string[]): number => lastOf(routeNames, ownBegin());

/** Goes back to a page unless that would close what waits. Without such a page the navigator is asked all the same. */
function returnTo(routeName: string, go: () => void): void {
  rollBackTrack();
  const place = placeOf(routeName);
  if (place >= 0) announce(getCurrentRouteName().slice(0, place + 1));
  else if (getCurrentRouteName().includes(routeName)) return;
  go();
}

/** Moves between screens. Whoever listens to `routeChange` hears of each move just before it happens. */
export const Actions = {
  /** The navigator; none until the navigation shell has started. */
  action: undefined as Router | undefined,

  /** Opens a screen on top. */
  push(target: RouteTarget): void {
    announce([...getCurrentRouteName(), target.routeName]);
    Actions.action?.push(target);
  },
  /** Leaves this one screen open. */
  resetTo(target: RouteTarget): void {
    sendResetToRouteChange(target.routeName);
    Actions.action?.resetTo(target);
  },
  /** Puts a screen in the place of the top one. */
  replace(target: RouteTarget): void {
    announce([...getCurrentRouteName().slice(0, -1), target.routeName]);
    Actions.action?.replace(target);
  },
  /** Goes back to a screen that the sale under way has opened, or opens it on top. */
  jumpTo(target: RouteTarget): void {
    sendJumpToRouteChange(target.routeName);
    const isHidden = ownPlaceOf(target.routeName) < 0 && getCurrentRouteName().includes(target.routeName);
    Actions.action?.[isHidden ? 'push' : 'jumpTo'](target);
  },
  /** Closes the top screen. */
  pop(): void {
    rollBackTrack();
    slidePopHandleRouteList();
    Actions.action?.pop();
  },
  goBack(): void {
    rollBackTrack();
    slidePopHandleRouteList();
    Actions.action?.goBack();
  },
  /** Closes every screen above the last one of this name; does nothing when none is in reach, see `placeOf`. */
  popTo(routeName: AnyRoute): void {
    returnTo(routeName, () => Actions.action?.popTo(routeName));
  },
  /** As `popTo`; the screen receives new properties beside those it has. */
  popToWithProps<N extends AnyRoute>(routeName: N, props: NewProps<N>): void {
    returnTo(routeName, () => Actions.action?.popToWithProps(routeName, props));
  },
  /** As `popToWithProps`, with a fresh `needReloadId` that makes the screen load its data again. */
  popToWithRefresh<N extends AnyRoute>(routeName: N, props: NewProps<N>): void {
    returnTo(routeName, () => Actions.action?.popToWithRefresh(routeName, props));
  },
  /** Whether a name leads back to an open screen. */
  has: (routeName: string): boolean => placeOf(routeName) >= 0,
  getCurrentRoutes: (): readonly RouteRecord[] => Actions.action?.getCurrentRoutes() ?? [],
  /** Closes screens from a position on (0 is the bottom) without touching the top one. */
  deleteRoutes(start: number, count: number): void {
    Actions.action?.deleteRoutes(start, count);
  },
};

export function setActions(router: Router): void {
  Actions.action = router;
}

/** Names of the open screens, bottom first. */
export const getCurrentRouteName = (): string[] => Actions.getCurrentRoutes().map((route) => route.routeName);

export function getCurrentRouteInfo(): { routeName: string; props: Readonly<Record<string, unknown>> } | null {
  const top = Actions.getCurrentRoutes().at(-1);
  return top ? { routeName: top.routeName, props: top.params } : null;
}

/**
 * Notes the page on top, for whoever asks and waits: what it gives tells whether that page still is on top. What the
 * answer leads to opens only then. Effects have the same among their tools, as of the moment they were asked for.
 *
 *   const isStillOnTop = notePage();
 *   const order = await getOrder(orderId);
 *   if (isStillOnTop()) Actions.push({ routeName: 'OrderDetail', props: { order } });
 */
export function notePage(): () => boolean {
  const asker = pageOnTop();
  return () => pageOnTop() === asker;
}

/** What tells two open pages apart. */
export const idOf = ({ key, routeName }: RouteRecord): string => key ?? routeName;

export function pageOnTop(): string | undefined {
  const top = Actions.getCurrentRoutes().at(-1);
  return top && idOf(top);
}

/** Announces that the top screen closes; for a swipe or a back key, where the navigator closes it by itself. */
export function slidePopHandleRouteList(): void {
  const routeNames = getCurrentRouteName();
  if (routeNames.length > 1) announce(routeNames.slice(0, -1));
}

export function sendJumpToRouteChange(routeName: string): void {
  const routeNames = getCurrentRouteName();
  const place = ownPlaceOf(routeName);
  announce(place < 0 ? [...routeNames, routeName] : routeNames.slice(0, place + 1));
}

export function sendResetToRouteChange(routeName: string): void {
  announce([routeName]);
}

/** @public */
export function sendRouteChange(): void {
  announce(getCurrentRouteName());
}
