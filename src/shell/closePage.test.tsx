/*
 * Checks that the closer from `useClosePage` removes its own page wherever it lies in the stack,
 * and nothing when that page is gone. Each case gives the open pages, bottom first, and those that
 * must be left.
 */
import { NavigationRouteContext } from '@react-navigation/native';
import { renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { expect, test } from 'vitest';
import { playRouter } from '#/../tests/playedRouter';
import { Actions, setActions } from './Actions';
import { useClosePage } from './closePage';

test.each([
  ['on top', ['Home', 'Form'], ['Home']],
  ['below the page of a notice', ['Home', 'Form', 'MessageCenter'], ['Home', 'MessageCenter']],
  ['below another one of its name', ['Home', 'Form', 'Form 2'], ['Home', 'Form 2']],
  ['closed already', ['Home', 'MessageCenter'], ['Home', 'MessageCenter']],
])('a page closes itself and no other: %s', (_, open, left) => {
  const routes = playRouter(...open);
  const { action } = Actions;
  if (!action) throw new Error('No router');
  setActions({
    ...action,
    // The key keeps the whole entry while the name loses all from the first space on: `Form 2` is
    // a second page named `Form`. Closing by name would remove that one; closing by key removes
    // `Form`.
    getCurrentRoutes: () => routes.map((key) => ({ key, routeName: key.replace(/ .*/, ''), params: {} })),
  });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <NavigationRouteContext value={{ key: 'Form', name: 'Form' }}>{children}</NavigationRouteContext>
  );
  const { result } = renderHook(useClosePage, { wrapper });
  result.current();
  expect(routes).toEqual(left);
});
