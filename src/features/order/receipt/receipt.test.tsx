/*
 * Checks the printing of a receipt with a played host and a fake clock: first the hook
 * `usePrinting` alone, then the whole page when it is left early, and last the conversion of
 * sizes. Tests change the behaviour of the host by assigning `drawBarCode` or `printer`, and
 * `printed` records what reaches the printer.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { pressBack } from '#/../web/backKey';
import PrintReceiptView, { convertPrintSize } from './PrintReceiptView';
import { usePrinting } from './usePrinting';

const info = { rootOrderId: '210011600', goodsCode: '6901201651876' };
let app: App;
let drawBarCode: (content: string) => Promise<string>;
let printer: () => Promise<object>;
const printed = vi.fn();

beforeEach(() => {
  vi.useFakeTimers();
  // The mock is shared by all tests here, so calls of an earlier one would be counted too.
  printed.mockReset();
  drawBarCode = async (content) => `bars-${content}`;
  printer = async () => ({ code: 0, msg: '打印成功' });
  // The host looks up `drawBarCode` and `printer` at each call, so a test can still replace them
  // after the app was made.
  app = freshApp({
    host: {
      KivNativeUtil: { createBarCodeImage: (content: string) => drawBarCode(content) },
      KivPosUtilModule: {
        posPrintBase64(image: string, feed: number) {
          printed(image, feed);
          return printer();
        },
      },
    },
  });
});
afterEach(() => {
  vi.useRealTimers();
});

/**
 * The asynchronous variant also lets promises settle between timers, which the chain of drawing,
 * waiting and printing needs.
 */
const pass = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));
/**
 * The hook needs no more of the paper than `capture`, so a plain object takes the place of the
 * view.
 */
const print = () => renderHook(() => usePrinting(info, { current: { capture: async () => 'picture' } })).result;

test('the receipt is printed once its bar codes have had time to stand there', async () => {
  const result = print();
  // The bar codes are there by 2900 ms but nothing is printed before the wait is over; by 3100 ms
  // it is.
  await pass(2900);
  expect(result.current.rootOrderId).toBe('data:image/jpeg;base64,bars-210011600');
  expect(printed).not.toHaveBeenCalled();
  await pass(200);
  expect(printed.mock.calls).toEqual([['picture', 5]]);
  expect(result.current.message).toBe('打印成功');
});

// A refusal with a reason gives that reason, one without gets a general text, and a rejected call
// fails without a message. Just the fields named in a case are compared.
test.each<[string, () => void, Partial<{ message: string; hasFailed: boolean }>]>([
  ['without paper', () => (printer = async () => ({ code: 1, msg: '打印机缺纸' })), { message: '打印机缺纸' }],
  ['without a word', () => (printer = async () => ({ code: 1 })), { message: '打印失败，请重试', hasFailed: true }],
  ['that breaks', () => (printer = () => Promise.reject(new Error())), { hasFailed: true, message: undefined }],
  ['without bar codes', () => (drawBarCode = () => Promise.reject(new Error())), { hasFailed: true }],
])('a printer %s says so', async (_, play, shown) => {
  play();
  const result = print();
  await pass(3100);
  expect(result.current).toMatchObject(shown);
});

test('whoever leaves early prints nothing, and the payment goes on once', async () => {
  const routes = playRouter('home', 'OrderCheckout', 'PrintReceipt');
  app.dispatch({ type: 'OrderManage/setPrintReceiptInfo', printReceiptInfo: info });
  const callback = vi.fn();
  const { unmount } = render(<PrintReceiptView callback={callback} />);
  await pass(1000);
  // The back key and the button in the header both leave the page; the second must neither pop
  // another route nor call `callback` again.
  act(() => void pressBack());
  fireEvent.click(screen.getByLabelText('返回'));
  await pass(200);
  unmount();
  // Goes well past the moment of printing, to show that leaving also cancelled the pending print.
  await pass(5000);
  expect(callback).toHaveBeenCalledTimes(1);
  expect(routes).toEqual(['home', 'OrderCheckout']);
  expect(app.getState().OrderManage.printReceiptInfo).toBeNull();
  expect(printed).not.toHaveBeenCalled();
});

test('sizes are those of the printer', () => {
  // 296 × 296 × 2 / 380 is about 461.1, and with 1 added it is cut to 462; 30 × 296 / 380 is about
  // 23.4 and becomes 24.
  expect([convertPrintSize(296, 2), convertPrintSize(30, 1)]).toEqual([462, 24]);
});
