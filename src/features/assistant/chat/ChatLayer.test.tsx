import { act, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { pause, press } from '#/../tests/press';
import { pressBack } from '#/../web/backKey';
import { type RouteRecord, type Router, setActions } from '#/shell/Actions';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { Global } from '#/shell/Global';
import type { Question } from '../answers/StreamRequestService';
import { ChatLayer } from './ChatLayer';

/**
 * Vitest lifts `vi.mock` above the imports, so the spy that its factory uses must be lifted as
 * well.
 */
const closed = vi.hoisted(() => vi.fn());
vi.mock('../answers/StreamRequestService', () => ({
  StreamRequestService: class {
    private open?: Question;
    questionMirek(question: Question) {
      this.open = question;
    }
    /**
     * Counts only while a question is open, so closing twice still counts as one ending.
     */
    closeConnection() {
      if (this.open) closed();
      this.open = undefined;
    }
  },
}));

let app: App;
let page: RouteRecord;
const isOpen = () => app.getState().MirekMiniApp.isNewMirekVisible;

function showHome(): void {
  app = freshApp();
  Global.identityInfo = { ...Global.identityInfo, currTenant: 'F0' };
  closed.mockClear();
  page = { key: 'home', routeName: 'HomeView', params: {} };
  setActions({ getCurrentRoutes: () => [page] } as Partial<Router> as Router);
  render(<ChatLayer />);
}

async function askOverHome(): Promise<void> {
  showHome();
  await act(async () => app.dispatch({ type: 'MirekMiniApp/setIsNewMirekVisible', isNewMirekVisible: true }));
  await press('查询我的佣金');
}

/**
 * The route must change before `moved` is sent: the listener asks at once whether its page is
 * still on top.
 */
const openOrder = () => {
  page = { key: 'order', routeName: 'MasterOrderDetail', params: {} };
  EventEmitter.emit(eventNameList.moved, undefined);
};

test.each([
  ['the back key', () => pressBack()],
  ['the end of the login', () => EventEmitter.emit(eventNameList.routeChange, ['Login'])],
  ['a page that opens below it', openOrder],
])('%s closes the chat and ends its answer', async (_, end) => {
  await askOverHome();
  // A move that leaves the same page on top must not close anything.
  act(() => EventEmitter.emit(eventNameList.moved, undefined));
  expect([isOpen(), closed.mock.calls.length]).toEqual([true, 0]);
  act(end);
  await pause();
  expect([isOpen(), screen.queryByRole('dialog'), closed.mock.calls.length]).toEqual([false, null, 1]);
});

test('whoever has gone on while the chat still loads is left alone', async () => {
  showHome();
  // Nothing is awaited here, so the order page opens before the lazily imported chat has arrived.
  act(() => void app.dispatch({ type: 'MirekMiniApp/setIsNewMirekVisible', isNewMirekVisible: true }));
  act(openOrder);
  await pause();
  expect([isOpen(), screen.queryByRole('dialog')]).toEqual([false, null]);
});
