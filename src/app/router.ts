/*
 * Turns the calls of the app's own router into whole stacks for React Navigation. A call goes
 * through open or straight to change, which works the next stack out of the present one and resets
 * the navigator to it. Moves that can't be made yet wait in a list shared with makeMoves, which
 * has to be called once the navigator or new screens are there.
 */
import { CommonActions, createNavigationContainerRef, type ParamListBase } from '@react-navigation/native';
import { toast } from '#/components/dialog/KivToast';
import { notBuilt } from '#/components/page/notBuilt';
import { t } from '#/i18n/i18n';
import { isRoute, type Router } from '#/shell/Actions';
import { loadFeatures } from './features';

interface OpenRoute {
  key?: string;
  name: string;
  params?: object;
}
type Stack = readonly OpenRoute[];

export const navigation = createNavigationContainerRef<ParamListBase>();

/** Moves asked for before the navigator or one of their screens is there: it would drop them. */
const waiting: Array<() => void> = [];

/**
 * splice empties the list before the first move runs, so a move that must wait again joins the
 * list for the next call and doesn't keep this loop going.
 */
export function makeMoves(): void {
  for (const move of waiting.splice(0)) move();
}

const currentState = () => (navigation.isReady() ? navigation.getRootState() : undefined);
const openRoutes = (): Stack => currentState()?.routes ?? [];

/** Every move gives the navigator the whole stack it should show. Routes that keep their key keep their screen. */
function change(next: (stack: Stack) => Stack): void {
  const state = currentState();
  const stack = state && next(state.routes);
  // Until the navigator knows every name in the new stack, the move waits. next itself is kept,
  // not its result, so it later works on the stack of that time.
  if (!stack || stack.some(({ name }) => !state.routeNames.includes(name))) {
    waiting.push(() => change(next));
    return;
  }
  // The same array back means nothing to do, which is how closeTop leaves a single route open.
  if (stack === state.routes) return;
  navigation.dispatch(CommonActions.reset({ ...state, routes: [...stack], index: stack.length - 1 }));
}

function open(
  { routeName, props }: Parameters<Router['push']>[0],
  next: (stack: Stack, route: OpenRoute) => Stack,
): void {
  const move = () => change((stack) => next(stack, { name: routeName, params: props }));
  if (isRoute(routeName)) move();
  else
    loadFeatures().then(
      () => (isRoute(routeName) ? move() : notBuilt(routeName)),
      () => toast(t('networkError')),
    );
}

const closeTop = () => change((stack) => (stack.length > 1 ? stack.slice(0, -1) : stack));

/** The stack up to the last route of this name, which gets new properties beside its own; undefined when none is open. */
function returnTo(stack: Stack, name: string, props?: object): Stack | undefined {
  const index = stack.findLastIndex((route) => route.name === name);
  const route = stack[index];
  if (!route || (index === stack.length - 1 && !props)) return route && stack;
  return [...stack.slice(0, index), props ? { ...route, params: { ...route.params, ...props } } : route];
}

const popTo = (name: string, props?: object) => change((stack) => returnTo(stack, name, props) ?? stack);

export const router: Router = {
  push: (target) => open(target, (stack, route) => [...stack, route]),
  resetTo: (target) => open(target, (_, route) => [route]),
  replace: (target) => open(target, (stack, route) => [...stack.slice(0, -1), route]),
  jumpTo: (target) =>
    open(target, (stack, route) => returnTo(stack, target.routeName, target.props) ?? [...stack, route]),
  pop: closeTop,
  goBack: closeTop,
  popTo,
  popToWithProps: popTo,
  popToWithRefresh: popTo,
  getCurrentRoutes: () =>
    openRoutes().map(({ key, name, params }) => ({ key, routeName: name, params: { ...params } })),
  // The route on top stays even inside the range: start 1 and count 3 on four routes leave the
  // first and the last.
  deleteRoutes: (start, count) =>
    change((stack) => stack.filter((_, i) => i < start || i >= start + count || i === stack.length - 1)),
};
