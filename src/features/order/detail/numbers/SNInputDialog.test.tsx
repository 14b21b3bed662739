/*
 * Tests two ways of entering serial numbers, the dialog for a whole order and the panel for one
 * line, by pressing and typing in the drawn components. A fresh app with a scripted answer for the
 * save call stands behind them, and the tests read the calls it recorded. Each test sets save
 * before it presses confirm, as the answer is worked out when the call comes in.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { pause, press } from '#/../tests/press';
import type { ScanRequest } from '#/features/scan/scanPage';
import { OverlayHost } from '#/kit/Portal';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { SkuLevelSNPanel } from './SkuLevelSNPanel';
import { SNInputDialog } from './SNInputDialog';

const SAVE = 'app.ordering.order.submitEditInfo';

let app: App;
/**
 * Replaced by single tests to refuse the save or to hold its answer back.
 */
let save: () => object | Promise<object>;
const refreshed = vi.fn();

beforeEach(() => {
  save = () => ({});
  refreshed.mockReset();
  app = freshApp({ answers: { [SAVE]: () => save() } });
});

/**
 * Keeps the visible flag as a page would, so closing and the hiding during a scan really take the
 * field away. Its three lines cover two numbers, an empty list and no list.
 */
function Order({ snNum }: { snNum?: string }) {
  const [isUp, setUp] = useState(true);
  const customerOrderSubs = [{ skuId: '1', sns: ['A', 'B'] }, { skuId: '2', sns: [] }, { skuId: '3' }];
  return (
    <>
      <SNInputDialog
        visible={isUp}
        onClose={() => setUp(false)}
        snNum={snNum}
        refreshFunc={refreshed}
        dispatch={app.dispatch}
        masterOrderInfo={{ orderId: '7', customerOrderSubs }}
        changeDialog={setUp}
      />
      <OverlayHost />
    </>
  );
}

const saved = () => app.calls.filter(({ functionId }) => functionId === SAVE).map(({ params }) => params);
const type = (text: string) => fireEvent.change(screen.getByLabelText('请输入序列号'), { target: { value: text } });

test('a serial number takes the first place in every line, and is saved once', async () => {
  // Filled in once the save call arrives, which lets the test decide when the first save ends.
  let answer = (_: object) => {};
  save = () =>
    new Promise((resolve) => {
      answer = resolve;
    });
  const first = render(<Order />);
  type(' X');
  await press('确定');
  await vi.waitFor(() => expect(saved()).toHaveLength(1));
  first.unmount();
  // Another order's dialog, while the first one still saves.
  render(<Order />);
  // This press comes while the first save is pending, so it is dropped and Y is never sent. The
  // lock is shared by the module and outlives the unmounted dialog.
  type('Y');
  await press('确定');
  await act(async () => answer({}));
  await vi.waitFor(() => expect(refreshed).toHaveBeenCalledOnce());
  // Only the first place changes: ['A', 'B'] becomes [' X', 'B'], while an empty or absent list
  // becomes [' X']. This dialog keeps the space that was typed.
  const skuItems = [
    { skuId: '1', sns: [' X', 'B'] },
    { skuId: '2', sns: [' X'] },
    { skuId: '3', sns: [' X'] },
  ];
  expect(saved()).toEqual([expect.objectContaining({ orderId: '7', editType: 3, skuItems })]);
});

test('a failed save closes the dialog and loads nothing again', async () => {
  save = () => ({ success: false, resultCode: '9' });
  render(<Order />);
  type('X');
  await press('确定');
  await vi.waitFor(() => expect(screen.queryByLabelText('请输入序列号')).toBeNull());
  // One call went out, but the refresh hangs on the callback of a successful save.
  expect([saved().length, refreshed.mock.calls.length]).toEqual([1, 0]);
});

test.each([
  ['saved', {}, 1],
  ['refused', { success: false }, 0],
])('numbers of which an earlier save has brought some are sent once; %s, they close the panel', async (...given) => {
  const [, answer, closings] = given;
  save = () => answer;
  const close = vi.fn();
  // Without externalSnFlag only one group is drawn, so the label finds exactly one box.
  const order = (...sns: string[]) =>
    ({ orderId: '7', customerOrderSubs: [{ skuId: '1', skuUuid: 'u', serialNumberInput: true, sns }] }) as never;
  // The panel is opened on an order without numbers, while the query run by the save brings A and
  // X.
  const panel = (visible: boolean) => (
    <>
      <SkuLevelSNPanel
        visible={visible}
        onClose={close}
        currSkuUuid="u"
        masterOrderDetail={order()}
        queryMasterOrderDetail={async () => order('A', 'X')}
        dispatch={app.dispatch}
        commonModelStyles={app.getState().commonModelStyles}
      />
      <OverlayHost />
    </>
  );
  render(panel(false)).rerender(panel(true));
  type(' X');
  await press('确认');
  // X is trimmed, found among the numbers loaded just now, and not added a second time.
  await vi.waitFor(() => expect(saved()).toMatchObject([{ skuItems: [{ sns: ['A', 'X'] }] }]));
  // A refused save closes nothing, which can't be waited for; the pause gives a wrong closing time
  // to happen.
  await pause();
  expect(close).toHaveBeenCalledTimes(closings);
});

test('nothing is saved without a number', async () => {
  render(<Order />);
  await press('确定');
  expect(saved()).toEqual([]);
  expect(screen.getByLabelText('请输入序列号')).toBeTruthy();
});

test.each([
  [false, 1],
  [true, 0],
])('on a terminal (%s), a scanned number fills the field and leaves %i pages', async (isPosDevice, left) => {
  Global.isPosDevice = isPosDevice;
  const pop = vi.spyOn(Actions, 'pop').mockImplementation(() => {});
  // Has to come before the render, since Order reads app.dispatch while it draws. With the spy no
  // scan page opens, and the test plays its answer by hand.
  const dispatch = vi.spyOn(app, 'dispatch').mockReturnValue(undefined);
  render(<Order />);
  await press(screen.getByLabelText('扫一扫'));
  // The terminal's own page may close without a code, and without a word.
  expect(screen.queryByLabelText('请输入序列号') !== null).toBe(isPosDevice);
  const [request] = dispatch.mock.lastCall ?? [];
  // The callback puts the dialog back first where it was hidden, then fills the field.
  act(() => (request as unknown as ScanRequest).scanCallback?.({ data: 'S7' }));
  expect(screen.getByLabelText('请输入序列号')).toHaveProperty('value', 'S7');
  expect(pop).toHaveBeenCalledTimes(left);
});

test('a recorded number is only shown', () => {
  render(<Order snNum="SN1" />);
  expect([screen.queryByText('SN1') !== null, screen.queryByLabelText('请输入序列号')]).toEqual([true, null]);
  expect(screen.getByText('复制序列号')).toBeTruthy();
});
