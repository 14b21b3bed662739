/*
 * Runs the router's moves against a real navigation container with three empty screens and
 * compares the routes that are open afterwards. A test names the routes to start from, bottom
 * first, in one string such as 'A B'; start mounts them and open reads the result back in the same
 * form.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';
import { expect, it } from 'vitest';
import { defineFeature, screen } from '#/shell/feature';
import { makeMoves, navigation, router } from './router';

const names = ['A', 'B', 'C'];
const view = screen(async () => ({ default: () => null }));
// The three names are declared as routes of a feature too, which 'Nowhere' is not.
defineFeature({ name: 'test', routes: Object.fromEntries(names.map((name) => [name, view])) });
const Stack = createNativeStackNavigator();

/**
 * The parameters given here let a test see whether a route has kept its own. Moves made before the
 * mount are carried out by makeMoves when the container is ready.
 */
function start(routes: string) {
  render(
    <NavigationContainer
      ref={navigation}
      initialState={{ routes: routes.split(' ').map((name) => ({ name, params: { from: 'start' } })) }}
      onReady={makeMoves}
    >
      <Stack.Navigator>
        {names.map((name) => (
          <Stack.Screen key={name} name={name}>
            {() => null}
          </Stack.Screen>
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
}
const open = () =>
  router
    .getCurrentRoutes()
    .map(({ routeName }) => routeName)
    .join(' ');

// With a route open twice, jumpTo returns to the nearest one: 'A B A C' becomes 'A B A', not 'A'.
// deleteRoutes takes an index and a count but spares the top, so (1, 9) on 'A B C' removes just B.
it.each<[string, string, () => void, string]>([
  ['push', 'A', () => router.push({ routeName: 'A' }), 'A A'],
  ['replace', 'A B', () => router.replace({ routeName: 'C' }), 'A C'],
  ['resetTo', 'A B', () => router.resetTo({ routeName: 'C' }), 'C'],
  ['jumpTo an open route', 'A B A C', () => router.jumpTo({ routeName: 'A' }), 'A B A'],
  ['jumpTo another route', 'A B', () => router.jumpTo({ routeName: 'C' }), 'A B C'],
  ['pop', 'A B', () => router.pop(), 'A'],
  ['pop the last route', 'A', () => router.pop(), 'A'],
  ['popTo', 'A B C', () => router.popTo('A'), 'A'],
  ['popTo a route that is not open', 'A B', () => router.popTo('C'), 'A B'],
  ['deleteRoutes', 'A B C A', () => router.deleteRoutes(2, 1), 'A B A'],
  ['deleteRoutes beyond the top', 'A B C', () => router.deleteRoutes(1, 9), 'A C'],
  ['a route without a screen', 'A', () => router.push({ routeName: 'Nowhere' }), 'A'],
])('%s', (_, before, move, after) => {
  start(before);
  act(move);
  expect(open()).toBe(after);
});

it('gives a screen that it returns to new properties beside its own', () => {
  start('A B');
  act(() => router.popToWithRefresh('A', { needReloadId: 7 }));
  expect(router.getCurrentRoutes()).toMatchObject([{ routeName: 'A', params: { from: 'start', needReloadId: 7 } }]);
});

it('makes moves that come before the navigator as soon as it is there, in order', () => {
  router.push({ routeName: 'B' });
  router.push({ routeName: 'C' });
  // Without a navigator no route is open yet, so both moves must have been kept.
  expect(open()).toBe('');
  start('A');
  expect(open()).toBe('A B C');
});
