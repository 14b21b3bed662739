/*
 * Checks that `useRouteClosed` runs when a route leaves the stack, and only then. A real stack
 * navigator is used: `open` starts it with given routes, and the tests then change its state or
 * make the Search screen remount or lose its content.
 */
import {
  CommonActions,
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';
import { useReducer } from 'react';
import { expect, it, vi } from 'vitest';
import { useRouteClosed } from './useRouteClosed';

const closed = vi.fn();
/**
 * Both are set while the Search screen renders, so a test must open that route before it uses
 * them.
 */
let drawAnew: () => void;
let fail: () => void;

/**
 * Uses the hook twice, to show that several callbacks on one route don't displace each other.
 */
function Content({ name }: { name: string }) {
  useRouteClosed(() => closed(name));
  useRouteClosed(() => closed(`${name} too`));
  return null;
}

function Screen({ route: { name } }: { route: { name: string } }) {
  const [version, next] = useReducer((count: number) => count + 1, 0);
  const [isBroken, breakDown] = useReducer(() => true, false);
  if (name === 'Search') {
    drawAnew = next;
    fail = breakDown;
  }
  // A new key remounts `Content` while its route stays open; a broken screen drops it altogether.
  return isBroken ? null : <Content key={version} name={name} />;
}

const Stack = createNativeStackNavigator();

/**
 * Clears the shared mock first, then opens the named routes with the last one on top.
 */
function open(...names: string[]) {
  closed.mockReset();
  const navigation = createNavigationContainerRef<ParamListBase>();
  render(
    <NavigationContainer ref={navigation} initialState={{ routes: names.map((name) => ({ name })) }}>
      <Stack.Navigator>
        {['Home', 'Search', 'Detail'].map((name) => (
          <Stack.Screen key={name} name={name} component={Screen} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Takes the top `count` routes off in one state change: from Home, Search and Detail, `leave(2)`
  // keeps Home, with index 0.
  const leave = (count: number) => {
    const state = navigation.getRootState();
    const routes = state?.routes.slice(0, -count) ?? [];
    act(() => state && navigation.dispatch(CommonActions.reset({ ...state, routes, index: routes.length - 1 })));
  };
  return { navigation, leave };
}

it('runs once for each route that leaves the stack, also when several go at once', () => {
  const { navigation, leave } = open('Home', 'Search');
  act(() => navigation.dispatch(CommonActions.navigate('Detail')));
  expect(closed).not.toHaveBeenCalled();
  leave(2);
  // Sorted, so the test doesn't depend on which route reports first.
  expect(closed.mock.calls.flat().sort()).toEqual(['Detail', 'Detail too', 'Search', 'Search too']);
  act(() => navigation.dispatch(CommonActions.navigate('Detail')));
  // The new Detail is another route, and opening it must not set off the callbacks of the closed
  // ones: the count stays at two routes times two callbacks.
  expect(closed).toHaveBeenCalledTimes(4);
});

it('stays silent when the screen is drawn anew, and runs once afterwards', () => {
  const { leave } = open('Home', 'Search');
  act(drawAnew);
  act(drawAnew);
  expect(closed).not.toHaveBeenCalled();
  leave(1);
  // Each mount adds its own listeners. Had the two earlier mounts kept theirs, each name would
  // appear three times.
  expect(closed.mock.calls.flat()).toEqual(['Search', 'Search too']);
});

it('runs for a route whose screen had broken down', () => {
  const { leave } = open('Home', 'Search');
  act(fail);
  expect(closed).not.toHaveBeenCalled();
  leave(1);
  // The content was gone before the route closed, so these calls come from the listeners it left
  // behind.
  expect(closed.mock.calls.flat()).toEqual(['Search', 'Search too']);
});
