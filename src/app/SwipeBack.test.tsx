/*
 * Runs SwipeBack inside a real navigation container and checks which swipes close the top screen.
 * Each test starts with Top above Home, imitates the native swipe and reads the routes that are
 * left. Handlers come either from useSwipeBack inside the screen or from the screen's own options.
 */
import { NavigationContainer, StackActions } from '@react-navigation/native';
import { act, render } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { setActions } from '#/shell/Actions';
import { EventEmitter } from '#/shell/EventEmitter';
import { type Screen, screen } from '#/shell/feature';
import { type SwipeHandler, useSwipeBack } from '#/shell/useSwipeBack';
import { navigation, router } from './router';
import { Stack } from './Stack';
import { SwipeBack } from './SwipeBack';

/**
 * Draws nothing; it has to sit inside SwipeBack, whose context takes the handler.
 */
function Content({ onSwipe }: { onSwipe: SwipeHandler }) {
  useSwipeBack(onSwipe);
  return null;
}

const load = async () => ({ default: () => null });
const openRoutes = () => router.getCurrentRoutes().map(({ routeName }) => routeName);

/** What the native stack does for a swipe from the edge. */
const swipe = () =>
  act(() => {
    // The source is what marks a swipe: SwipeBack lets a removal without one pass unasked.
    const state = navigation.getRootState();
    navigation.dispatch({ ...StackActions.pop(1), source: state?.routes.at(-1)?.key, target: state?.key });
  });

function start(top: Screen, onSwipe?: SwipeHandler) {
  render(
    <NavigationContainer ref={navigation} initialState={{ routes: [{ name: 'Home' }, { name: 'Top' }] }}>
      <Stack.Navigator>
        <Stack.Screen name="Home">{() => null}</Stack.Screen>
        <Stack.Screen name="Top">
          {() => <SwipeBack screen={top}>{onSwipe && <Content onSwipe={onSwipe} />}</SwipeBack>}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

const announced = vi.fn();

beforeEach(() => {
  setActions(router);
  // The mock is shared by the tests, so calls of an earlier one would be counted here.
  announced.mockClear();
  EventEmitter.addEventListener('routeChange', announced);
  // Vitest runs a function returned from beforeEach as the cleanup after the test.
  return () => EventEmitter.removeEventListener('routeChange', announced);
});

it.each<[string, SwipeHandler | undefined, string[]]>([
  ['closes a screen that has nothing against it', undefined, ['Home']],
  ['closes a screen that answers false', () => false, ['Home']],
  ['leaves a screen that deals with it', () => true, ['Home', 'Top']],
])('a swipe %s', (_, onSwipe, left) => {
  start(screen(load), onSwipe);
  swipe();
  expect(openRoutes()).toEqual(left);
  // The nesting reads as calls, arguments, routes: one call with the single argument ['Home']. A
  // swipe that was held back announces nothing.
  expect(announced.mock.calls).toEqual(left.length === 1 ? [[['Home']]] : []);
});

it('a screen may close itself, and every other way out stays open', () => {
  // The pop names no source, so it doesn't ask this handler again. Answering true then stops only
  // the swipe's own removal, and one screen closes instead of two.
  start(screen(load), () => {
    router.pop();
    return true;
  });
  swipe();
  expect(openRoutes()).toEqual(['Home']);
});

it('a screen that swipes do not close hears of them', () => {
  const onSlidePop = vi.fn();
  // Here no child registers a handler; SwipeBack makes one from onSlidePop that answers true.
  start(screen(load, { slidePopEnabled: false, onSlidePop }));
  swipe();
  expect(onSlidePop).toHaveBeenCalledOnce();
  expect(openRoutes()).toEqual(['Home', 'Top']);
  act(() => router.pop());
  expect(openRoutes()).toEqual(['Home']);
});
