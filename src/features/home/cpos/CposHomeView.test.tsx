/*
 * Renders the home inside a real navigator with the mini-app replaced by a stub, then calls the
 * stub's close handler. Who may leave is set in `Global`; leaving shows as a route replacement,
 * restarting as a second mount of the stub.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import type { CommonMiniAppProps } from '#/features/miniapp/container/miniAppProps';
import { type Router, setActions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import CposHomeView from './CposHomeView';

const { world } = vi.hoisted(() => ({ world: { props: {} as CommonMiniAppProps, starts: 0 } }));
vi.mock('#/features/miniapp/container/CommonMiniApp', async () => {
  const { useEffect } = await import('react');
  return {
    CommonMiniApp(props: CommonMiniAppProps) {
      world.props = props;
      // The empty dependency list makes this run once per mount, so `starts` counts restarts and
      // not mere renders.
      useEffect(() => {
        world.starts++;
      }, []);
      return null;
    },
  };
});

const Stack = createNativeStackNavigator();

beforeEach(() => {
  freshApp();
  world.starts = 0;
});

test.each([
  ['who may choose an edition', { canChoice: true, isCposOnlyUser: false }, true],
  ['who may not', { canChoice: false, isCposOnlyUser: false }, false],
  ['who has nothing else under the new home', { canChoice: true, isCposOnlyUser: true }, false],
])('closing the mini-app leaves or restarts it: %s', async (_, { canChoice, isCposOnlyUser }, leaves) => {
  const replace = vi.fn();
  setActions({ replace, getCurrentRoutes: () => [] } as Partial<Router> as Router);
  Object.assign(Global, { isCposOnlyUser, newHomeGrayFlag: true });
  Global.identityInfo.canChoice = canChoice;
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="CposHomeView" component={CposHomeView} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  expect(world.props.extras?.needCloseNavBar).toBe(leaves);
  // The restart key is `Date.now()`: closing within the millisecond of the first render would give
  // the same key and no second mount.
  await new Promise((resolve) => setTimeout(resolve, 5));
  await act(async () => world.props.customCloseHandle?.());
  const choice = { routeName: 'IdentityConfirmView', props: { isHideLeft: false } };
  // Leaving replaces the route once and keeps the single start; staying replaces nothing and makes
  // it two.
  expect([replace.mock.calls, world.starts]).toEqual(leaves ? [[[choice]], 1] : [[], 2]);
});
