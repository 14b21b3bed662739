/*
 * Runs `useOwnRows` in a native stack whose pages all share the model `model`, and logs each call
 * of `begin` and `end` with the page's name. The test pushes, pops and replaces pages, then
 * compares the whole log, so an extra call counts as much as a missing one.
 */
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';
import { expect, it } from 'vitest';
import { freshApp } from '../../../tests/freshApp';
import { useOwnRows } from './useOwnRows';

const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef();

let events: string[] = [];

function Page({ route }: { route: { params?: object } }) {
  const { name } = route.params as { name: string };
  useOwnRows('model', {
    begin: (isBack) => void events.push(`${name} ${isBack ? 'again' : 'begins'}`),
    end: () => void events.push(`${name} ends`),
  });
  return null;
}

it('gives the rows to the page on top, and empties the model once the last one is gone', async () => {
  events = [];
  freshApp();
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="home">{() => null}</Stack.Screen>
        <Stack.Screen name="page" component={Page} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // The awaited `act` also lets the promise step run by which a page that is back on top gets its
  // `begin(true)`.
  const go = (action: Parameters<typeof navigation.dispatch>[0]) => act(async () => navigation.dispatch(action));
  const open = (name: string) => StackActions.push('page', { name });
  await go(open('one'));
  await go(open('two'));
  await go(StackActions.pop());
  // `three` has taken the rows when `one` closes, so no `one ends` is logged.
  await go(StackActions.replace('page', { name: 'three' }));
  await go(StackActions.pop());
  expect(events).toEqual(['one begins', 'two begins', 'one again', 'three begins', 'three ends']);
});
