import { act, render, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Actions, type Router, setActions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { dispatch, getStore } from '#/shell/store';
import type { KivMiniAppWebViewProps } from '../KivMiniAppWebView';
import { HalfMiniAppLayer } from './HalfMiniAppLayer';

/** The page in the panel, as long as there is one. */
const { shown } = vi.hoisted(() => ({ shown: { page: undefined as KivMiniAppWebViewProps | undefined } }));

// Vitest lifts this call above the imports, so the factory can use only what vi.hoisted made and
// must import React itself.
vi.mock('../KivMiniAppWebView', async () => {
  const { useEffect } = await import('react');
  return {
    KivMiniAppWebView(props: KivMiniAppWebViewProps) {
      shown.page = props;
      // Clears the record on unmount only; an undefined page therefore means that the panel's
      // content is really gone.
      useEffect(
        () => () => {
          shown.page = undefined;
        },
        [],
      );
      return null;
    },
  };
});

const launch = (targetUuid: string, path = '') =>
  act(async () => {
    const extrasInfo = { extras: { targetUuid, path, uriParams: { of: targetUuid } } };
    // One action sets both values, so the panel never opens with the extras of the launch before.
    dispatch({ type: 'CommonHalfMiniAppPanel/updateState', payload: { extrasInfo, panelVisible: true } });
  });
const isOpen = () => getStore().getState().CommonHalfMiniAppPanel.panelVisible;
const moves: string[] = [];

beforeEach(async () => {
  freshApp();
  // Emptied in place, since the array is shared by all tests.
  moves.length = 0;
  const noted = (name: string) => (target: { routeName: string }) => void moves.push(`${name} ${target.routeName}`);
  setActions({
    resetTo: noted('reset'),
    replace: noted('replace'),
    getCurrentRoutes: () => [],
  } as unknown as Router);
  render(<HalfMiniAppLayer />);
  await launch('a');
  // The panel comes through a dynamic import, so its page may appear later than the launch.
  await waitFor(() => expect(shown.page?.miniAppUid).toBe('a'));
});

it('keeps the mini-app that is open, and shows another one the next time', async () => {
  await launch('b', '/b');
  // The identity stays with 'a' while the path already follows the second launch.
  expect(shown.page).toMatchObject({ miniAppUid: 'a', uriParams: { of: 'a' }, path: '/b' });
  await act(async () => shown.page?.onClose?.());
  expect(shown.page).toBeUndefined();
  await launch('b');
  expect(shown.page).toMatchObject({ miniAppUid: 'b', uriParams: { of: 'b' } });
});

it('closes with the login', async () => {
  await act(async () => Actions.resetTo({ routeName: 'Login' }));
  expect([shown.page, isOpen()]).toEqual([undefined, false]);
  // Leaving for the login also clears the extras, not just the flag.
  expect(getStore().getState().CommonHalfMiniAppPanel.extrasInfo).toEqual({});
});

it('closes when its page has died', async () => {
  await act(async () => shown.page?.onContentProcessDidTerminate?.({} as never));
  expect([shown.page, isOpen(), moves]).toEqual([undefined, false, ['replace HomeView']]);
});

it('tells its page whose login it is', () => {
  // Set after the page was rendered: getBaseInfo reads the login when it is called.
  Global.vexaLoginInfo = { pin: 'lin_xia' };
  expect(shown.page?.getBaseInfo?.()).toMatchObject({ pin: 'lin_xia', clientInfo: { name: 'selvo' } });
});
