/*
 * Tests the tenant's remark settings, the serial number dialog and the guide to ordering again, by
 * what is drawn and what is sent. A fresh app is made before each test, and its answer to a save
 * comes from a variable that a test may replace. Order plays the page that owns the dialog's
 * visibility, and openDetail puts the guide in a navigator, because it matters which page is on
 * top.
 */
import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { pressBack } from '#/../web/backKey';
import type { ScanRequest } from '#/features/scan/scanPage';
import { OverlayHost } from '#/kit/Portal';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { StorageUtil } from '#/shell/storage';
import { REORDER_GUIDE_STORAGE_KEY } from './guides';
import { ReorderGuide } from './ReorderGuide';
import { SNInputDialog } from './SNInputDialog';
import * as config from './tenantConfig';

/**
 * The call in which the dialog's OrderManage/submitShippingInfo ends; saved picks it out of all
 * the calls by this id.
 */
const SAVE = 'app.ordering.order.submitEditInfo';
const { MASTER_ORDER, PROVISIONAL_ORDER } = REORDER_GUIDE_STORAGE_KEY;

let app: App;
let save: () => object | Promise<object>;
const refreshed = vi.fn();

beforeEach(() => {
  save = () => ({});
  // The mock is shared by the whole module, so its count would carry over from the test before.
  refreshed.mockReset();
  // The arrow looks save up at each call. Passing save itself would keep the default answer, and
  // one set later by a test would go unused.
  app = freshApp({ answers: { [SAVE]: () => save() } });
});

// T3 has no entry in either table and so shows the defaults, 60 and false. T4 has its own remark
// entry only, and F0 its own remodel entry only.
test.each([
  ['F0', 60, 'invoiceRemarks', true],
  ['T3', 60, 'invoiceRemarks', false],
  ['T4', 100, 'remark', false],
])('tenant %s writes remarks of %i characters as %s', (tenant, length, title, canRemodel) => {
  // Set after tenantConfig has been loaded, which works because its functions look the tenant up
  // at each call.
  Global.identityInfo.currTenant = tenant;
  expect([
    config.getInvoiceRemarkMaxLengthByTenant(),
    config.getRemarkTitleByTenant(),
    config.isPartialRemodelSupportedByTenant(),
  ]).toEqual([length, title, canRemodel]);
});

function Order({ snNum }: { snNum?: string }) {
  const [isUp, setUp] = useState(true);
  // The three shapes of sns that a save has to handle: with numbers, empty and missing. Saving "X"
  // gives ["X", "B"], ["X"] and ["X"].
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
  // Does nothing until the save call arrives and puts the promise's resolve in its place.
  let answer = (_: object) => {};
  save = () =>
    new Promise((resolve) => {
      answer = resolve;
    });
  const first = render(<Order />);
  type(' X');
  await press('确定');
  // The call must be out before the unmount, so that the lock is taken and answer can end the
  // save.
  await vi.waitFor(() => expect(saved()).toHaveLength(1));
  first.unmount();
  // Another order's dialog, while the first one still saves.
  render(<Order />);
  type('Y');
  // Dropped, because the first dialog's save still holds the lock.
  await press('确定');
  await act(async () => answer({}));
  // Comes from the dialog that is already unmounted: its callbacks still run once the answer is
  // there.
  await vi.waitFor(() => expect(refreshed).toHaveBeenCalledOnce());
  const skuItems = [
    { skuId: '1', sns: [' X', 'B'] },
    { skuId: '2', sns: [' X'] },
    { skuId: '3', sns: [' X'] },
  ];
  // A single entry shows that "Y" was never sent. The blank in " X" shows that the text goes out
  // as typed.
  expect(saved()).toEqual([expect.objectContaining({ orderId: '7', editType: 3, skuItems })]);
});

test('a failed save closes the dialog and loads nothing again', async () => {
  // With this answer finishCallback still runs and callBack doesn't, hence one save and no refresh
  // below.
  save = () => ({ success: false, resultCode: '9' });
  render(<Order />);
  type('X');
  await press('确定');
  await vi.waitFor(() => expect(screen.queryByLabelText('请输入序列号')).toBeNull());
  expect([saved().length, refreshed.mock.calls.length]).toEqual([1, 0]);
});

test('nothing is saved without a number', async () => {
  render(<Order />);
  await press('确定');
  expect(saved()).toEqual([]);
  // The field is still there, since save returns before it gets to close.
  expect(screen.getByLabelText('请输入序列号')).toBeTruthy();
});

test.each([
  [false, 1],
  [true, 0],
])('on a terminal (%s), a scanned number fills the field and leaves %i pages', async (isPosDevice, left) => {
  Global.isPosDevice = isPosDevice;
  const pop = vi.spyOn(Actions, 'pop').mockImplementation(() => {});
  // No scan page opens here; the test plays its part and calls scanCallback by hand. The spy must
  // be in place before the render, which reads app.dispatch.
  const dispatch = vi.spyOn(app, 'dispatch').mockReturnValue(undefined);
  render(<Order />);
  await press(screen.getByLabelText('扫一扫'));
  expect(screen.queryByLabelText('请输入序列号')).toBeNull();
  const [request] = dispatch.mock.lastCall ?? [];
  act(() => (request as unknown as ScanRequest).scanCallback?.({ data: 'S7' }));
  // The dialog was hidden but stayed mounted, so it is back with the scanned number in its state.
  expect(screen.getByLabelText('请输入序列号')).toHaveProperty('value', 'S7');
  expect(pop).toHaveBeenCalledTimes(left);
});

test('a recorded number is only shown', () => {
  render(<Order snNum="SN1" />);
  expect([screen.queryByText('SN1') !== null, screen.queryByLabelText('请输入序列号')]).toEqual([true, null]);
  expect(screen.getByText('复制序列号')).toBeTruthy();
});

const Stack = createNativeStackNavigator();

/**
 * Mounts the guide on the first page, with a second page that can cover it.
 */
function openDetail(storageKey: typeof MASTER_ORDER | typeof PROVISIONAL_ORDER) {
  const navigation = createNavigationContainerRef<ParamListBase>();
  const { unmount } = render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Detail">{() => <ReorderGuide showReorderButton storageKey={storageKey} />}</Stack.Screen>
        <Stack.Screen name="Other">{() => null}</Stack.Screen>
      </Stack.Navigator>
      <OverlayHost />
    </NavigationContainer>,
  );
  return { navigation, unmount };
}
const guide = () => screen.queryByText('点这里再下一单');

test('a guide shows once for each kind of order, and goes with the back key', async () => {
  const { unmount } = openDetail(MASTER_ORDER);
  await vi.waitFor(() => expect(guide()).toBeTruthy());
  act(pressBack);
  expect(guide()).toBeNull();
  unmount();
  const again = openDetail(MASTER_ORDER);
  // Gives the stored mark time to be read. Without this the guide could be missing merely because
  // it had not come up yet.
  await act(async () => {});
  expect(guide()).toBeNull();
  again.unmount();
  openDetail(PROVISIONAL_ORDER);
  await vi.waitFor(() => expect(guide()).toBeTruthy());
});

test('a guide waits while another page covers its own, and counts as seen only then', async () => {
  // Holds the first storage read back until the test ends it. The later reads go to the real
  // storage, as only one call is mocked.
  let read = (_: string | null) => {};
  vi.spyOn(StorageUtil, 'get').mockImplementationOnce(
    () =>
      new Promise((resolve) => {
        read = resolve;
      }),
  );
  const { navigation } = openDetail(MASTER_ORDER);
  act(() => navigation.navigate('Other'));
  // The read ends with nothing stored, so the guide is due, but Other is on top by now.
  await act(async () => read(null));
  expect([guide(), await StorageUtil.get(MASTER_ORDER)]).toEqual([null, null]);
  act(() => navigation.goBack());
  await vi.waitFor(() => expect(guide()).toBeTruthy());
  expect(await StorageUtil.get(MASTER_ORDER)).toBe('1');
});
