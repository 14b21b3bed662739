/*
 * Tests the agent's sheet against a fresh store, with the web view replaced by a stub that keeps
 * the props it was given. The tests play the page by calling those props inside act, then look at
 * the visibility flag, the dialog and the router calls noted in did. Each test starts with the
 * sheet already open.
 */
import { act, render, screen } from '@testing-library/react';
import { BackHandler } from 'react-native';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { pressBack } from '#/../web/backKey';
import { type Router, setActions } from '#/shell/Actions';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import type { KivMiniAppWebViewProps } from '../KivMiniAppWebView';
import { AgentLayer } from './AgentLayer';

/**
 * vi.mock is moved above the imports, so the object that its factory writes to must be created by
 * vi.hoisted.
 */
const { world } = vi.hoisted(() => ({ world: { props: undefined as KivMiniAppWebViewProps | undefined } }));
vi.mock('../KivMiniAppWebView', () => ({
  KivMiniAppWebView(props: KivMiniAppWebViewProps) {
    world.props = props;
    return null;
  },
}));

let app: App;
const did: string[] = [];
/** A screen that would close. */
const below = vi.fn(() => true);
const isOpen = () => app.getState().MirekMiniApp.isVisible;
const open = async () => {
  await act(async () => app.dispatch({ type: 'MirekMiniApp/setIsVisible', isVisible: true }));
  // The panel comes through a dynamic import, so the dialog has to be awaited even after act.
  await screen.findByRole('dialog');
};
const tell = (functionId: string, params?: object) =>
  act(async () => world.props?.onMessage?.({ nativeEvent: { data: JSON.stringify({ functionId, params }) } } as never));

beforeEach(async () => {
  app = freshApp();
  did.length = 0;
  below.mockClear();
  // Registered before the sheet is rendered: the newest handler is asked first, so this one hears
  // only what the sheet lets through.
  const { remove } = BackHandler.addEventListener('hardwareBackPress', below);
  onTestFinished(remove);
  setActions({
    push: ({ routeName }) => did.push(`push ${routeName}`),
    replace: ({ routeName }) => did.push(`replace ${routeName}`),
    getCurrentRoutes: () => [],
    has: () => false,
  } as Partial<Router> as Router);
  render(<AgentLayer />);
  await open();
});

// The handle is drawn only while the sheet is small, so its presence stands for the state. A
// message with isExpanded false changes nothing, and reopening starts small because the expanded
// state doesn't outlive the closed sheet.
test('the sheet grows when its page asks for it, and opens small again', async () => {
  await tell('mirek', { isExpanded: false });
  expect(screen.queryByTestId('agentHandle')).toBeTruthy();
  await tell('mirek', { isExpanded: true });
  expect(screen.queryByTestId('agentHandle')).toBeNull();
  await act(async () => world.props?.onClose?.());
  expect([isOpen(), screen.queryByRole('dialog')]).toEqual([false, null]);
  await open();
  expect(screen.queryByTestId('agentHandle')).toBeTruthy();
});

// Without a routeName the message is ignored and the sheet stays. With one, the screen is pushed
// and the sheet closes.
test('the page opens a screen, which the sheet makes room for', async () => {
  await tell('toBundleRouter', {});
  expect([did, isOpen()]).toEqual([[], true]);
  await tell('toBundleRouter', { routeName: 'OrderList' });
  expect([did, isOpen()]).toEqual([['push OrderList'], false]);
});

test('the sheet goes with its page and with the login', async () => {
  await act(async () => world.props?.onContentProcessDidTerminate?.({} as never));
  expect([did, isOpen()]).toEqual([['replace HomeView'], false]);
  await open();
  await act(async () => EventEmitter.emit(eventNameList.routeChange, ['Login']));
  expect(isOpen()).toBe(false);
});

// The stub handles no key, so the first press shows what the sheet itself does: it holds the key
// back and stays open. After the page's answer has closed it, the second press reaches the handler
// below.
test('what the page leaves of the back key reaches no screen below', async () => {
  act(pressBack);
  expect([below.mock.calls.length, isOpen()]).toEqual([0, true]);
  await act(async () => world.props?.onAndroidPhysicalBack?.());
  act(pressBack);
  expect([below.mock.calls.length, isOpen()]).toEqual([1, false]);
});
