/*
 * Checks `openScanner` on a terminal: which codes reach the page that asked, and what is said when
 * the host doesn't open its scan page. Each test may swap `open` to decide how the host answers,
 * then sends codes with `read`. Listening starts only after `open` has resolved, so a code sent
 * earlier has no hearer in that request.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { emit } from '#/../web/host/events';
import { KivToast } from '#/components/dialog/KivToast';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { openScanner, type ScanOptions } from './scanPage';

/**
 * The host calls it through an arrow function, so a test can replace it after `freshApp` has run.
 */
let open: () => Promise<void>;
const closed = vi.fn();
const said: string[] = [];
let heard: string[];

beforeEach(() => {
  open = async () => {};
  heard = [];
  said.length = 0;
  closed.mockClear();
  freshApp({ host: { KivNativeUtil: { openScanPage: () => open(), closeScanPage: closed, restartScan() {} } } });
  // Sends `openScanner` to the host's page instead of the camera screens.
  Global.isPosDevice = true;
  playRouter('OrderList', 'VexaPayCenter');
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void said.push(text));
});

const scan = (name: string, payload: ScanOptions = {}) =>
  openScanner({ payload, scanCallback: ({ data }) => heard.push(`${name} ${data}`) });
const read = (data: string) => emit('onReceiveScanMessage', { type: 'scanData', result: { data } });

// Each row has the options, what happens after code 1 was read, and all that may have been heard
// by then.
it.each<[string, ScanOptions, () => void, string[]]>([
  ['is told again after its page has closed', {}, () => read('1'), ['a 1']],
  ['comes after another one has closed the page', {}, () => read('2'), ['a 1']],
  ['is told again while the page stays open', { autoCloseNativeScanPage: false }, () => read('1'), ['a 1']],
  [
    'is read again after it was refused',
    { autoCloseNativeScanPage: false },
    () => {
      // Asking the host to scan again lets the same code count a second time; without this the row
      // above expects it once.
      void KivNativeUtil.restartScan();
      read('1');
    },
    ['a 1', 'a 1'],
  ],
  [
    'comes when the asker was left',
    { autoCloseNativeScanPage: false },
    () => {
      // The page that asked is gone, so the code must not reach its callback.
      Actions.pop();
      read('2');
    },
    ['a 1'],
  ],
])('a code on a terminal that %s', async (_, payload, next, codes) => {
  await scan('a', payload);
  read('1');
  next();
  expect(heard).toEqual(codes);
});

it('tells no code of the next customer to the page before, while its own page still opens', async () => {
  await scan('a', { autoCloseNativeScanPage: false });
  let isOpen = () => {};
  // Keeps `resolve` for later, which holds the second request in the state of opening.
  open = () => new Promise((resolve) => (isOpen = resolve));
  const opening = scan('b');
  // Falls between the two requests: `b` doesn't listen yet, and `a` must not hear it any more.
  read('1');
  isOpen();
  await opening;
  read('2');
  expect(heard).toEqual(['b 2']);
});

it('gives staff all the time they need for a question on the page', async () => {
  vi.useFakeTimers();
  freshApp({ host: { KivNativeUtil: { showScanPageDialog: () => new Promise(() => {}) } } });
  const asked = KivNativeUtil.showScanPageDialog({}, vi.fn(), vi.fn());
  // The host never answers, yet the call has to resolve and not fail. The expectation is attached
  // before the clock moves, so a rejection would be caught by it.
  await Promise.all([expect(asked).resolves.toBeUndefined(), vi.advanceTimersByTimeAsync(8000)]);
});

it.each<[string, () => Promise<void>]>([
  ['refuses', () => Promise.reject(new Error('busy'))],
  ['is silent', () => new Promise(() => {})],
])('says so when the host %s', async (_, answer) => {
  vi.useFakeTimers();
  open = answer;
  // Not awaited: with a silent host it can't settle before the clock is moved on.
  void scan('a');
  await vi.advanceTimersByTimeAsync(8000);
  // Exactly one message, for a refusal as well as for silence.
  expect(said).toEqual(['扫码页打开失败，请重试']);
});
