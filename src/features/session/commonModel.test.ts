/*
 * Drives the Common model through dispatched actions, with gateway answers supplied by the tests,
 * and reads the outcome from the state. It covers loading a store, the record of a customer, the
 * delivery region, the short department name and scanning on a terminal. Several cases let an
 * answer arrive after the store or customer has changed, to show that the late one is dropped.
 */
import { describe, expect, it, vi } from 'vitest';
import { stores } from '#/../gateway/session/data/company';
import { freshApp } from '#/../tests/freshApp';
import { Global } from '#/shell/Global';
import type { RegionalAddress } from './sessionRecords';

const [riverside, westside] = stores;
const region = { provinceId: '1', provinceName: '上海市', townId: '0' } as Partial<RegionalAddress>;

/** A staff member of a store, among the demo company's stores. */
function start(shopId: unknown, answers = {}) {
  // Answers given by a test are spread last, so they can replace the one for store details.
  const app = freshApp({
    answers: {
      'app.store.getDetail': ({ storeId }: { storeId: number }) => ({ data: stores.find(({ id }) => id === storeId) }),
      ...answers,
    },
  });
  // The cast lets a test sign in with a shop id that is text or missing.
  app.dispatch({ type: 'Common/setUserInfo', userInfo: { shopId: shopId as number } });
  return app;
}

describe('the store', () => {
  it('is loaded once, and again after a change of store', async () => {
    const { dispatch, getState, calls } = start(1001);
    const names = [];
    for (const shopId of [1001, 1001, 1002]) {
      // Only the third round changes the store; the second asks again for 1001 and has to be
      // served without a request.
      if (shopId === 1002) dispatch({ type: 'Common/setUserInfo', userInfo: { shopId } });
      names.push((await dispatch({ type: 'Common/getShopInfoCache' }))?.name);
    }
    expect(names).toEqual([riverside?.name, riverside?.name, westside?.name]);
    // Three dispatches, two requests: one for each store.
    expect(calls.map(({ params }) => params.storeId)).toEqual([1001, 1002]);
    // Loading the store also fills the location data of another model, here with the district of
    // the second store.
    expect(getState().oldToNew.renewGpsData).toMatchObject({ district: '西湖区', streetRegionCode: '330106009' });
  });

  it.each([
    ['none', undefined],
    ['an id that is text', '1001'],
    ['one that the gateway does not find', 7],
  ])('is empty for %s', async (_, shopId) => {
    const { dispatch, getState, calls } = start(shopId);
    expect(await dispatch({ type: 'Common/getShopInfo' })).toEqual({});
    expect(getState().Common).toMatchObject({ shopInfo: {}, shopInfoLoadFinish: true });
    // Only the number 7 reaches the gateway, which has no such store; a missing id or a text one
    // is turned away before any request.
    expect(calls.length).toBe(shopId === 7 ? 1 : 0);
  });

  it('that answers after a change of store is not taken', async () => {
    const { dispatch, getState } = start(1001);
    // Not awaited, so that the store changes while this request is still on its way.
    const first = dispatch({ type: 'Common/getShopInfo' });
    dispatch({ type: 'Common/setUserInfo', userInfo: { shopId: 1002 } });
    // Waits for both answers, as the check means nothing until the outdated one has had its chance
    // to overwrite the state.
    await Promise.all([dispatch({ type: 'Common/getShopInfo' }), first]);
    expect(getState().Common.shopInfo.name).toBe(westside?.name);
  });
});

it('takes the record of a customer only while that customer is served', async () => {
  const functionId = 'app.userInfo.getBasicInfoByPinWithMask';
  const { dispatch, getState } = start(1001, { [functionId]: ({ pin }: { pin: string }) => ({ data: { pin } }) });
  const served = [];
  // In the first round another customer takes over, in the second nobody does.
  for (const next of ['second', null]) {
    dispatch({ type: 'Common/setCurrentCpin', currentCpin: 'first' });
    const first = dispatch({ type: 'Common/getUserInfoWithPin', payload: { pin: 'first' } });
    dispatch({ type: 'Common/setCurrentCpin', currentCpin: next });
    if (next) await dispatch({ type: 'Common/getUserInfoWithPin', payload: { pin: next } });
    else dispatch({ type: 'Common/setClearCustomerInfo' });
    // The answer for the first customer is awaited last; its pin no longer equals currentCpin, so
    // the effect must not store it.
    await first;
    served.push(getState().Common.customerInfo);
  }
  expect(served).toEqual([{ pin: 'second' }, {}]);
});

// With pageBack the chosen region holds only while a customer is served. So the third row keeps
// 上海市, while the last, with a null customer, falls back to the 浙江省 of the store.
it.each<[string, Partial<RegionalAddress> | undefined, boolean | undefined, string | null, string]>([
  ['without an address', undefined, undefined, 'customer', '浙江省'],
  ['chosen', region, undefined, null, '上海市'],
  ['chosen in a cart that closes', region, true, 'customer', '上海市'],
  ['chosen in a cart that closes without a customer', region, true, null, '浙江省'],
])('delivers to the region %s', async (_, address, pageBack, currentCpin, provinceName) => {
  const { dispatch, getState } = start(1101);
  // The store has to be loaded first, because the fallback region is built from shopInfo.
  await dispatch({ type: 'Common/getShopInfo' });
  dispatch({ type: 'Common/setCurrentCpin', currentCpin });
  dispatch({ type: 'Common/setRegionalAddress', address, pageBack });
  // A pageBack left undefined takes the reducer's default and is stored as false.
  expect(getState().Common.regionalAddress).toMatchObject({ provinceName, townId: '0', pageBack: pageBack ?? false });
});

// Of four parts joined by hyphens the last two remain; a single part stays whole, and a missing
// path gives an empty text.
it.each([
  ['杉禾电器-浙江-杭州分部-滨江路店', '杭州分部-滨江路店'],
  ['总部', '总部'],
  [undefined, ''],
])('shortens the department %s to "%s"', (deptNamePath, deptNameDisp) => {
  const { dispatch, getState } = start(1001);
  dispatch({ type: 'Common/setUserInfo', userInfo: { deptNamePath } });
  expect(getState().Common.userInfo.deptNameDisp).toBe(deptNameDisp);
  // Compares identity, not content: Global must hold the very object that is in the state.
  expect(Global.userInfo).toBe(getState().Common.userInfo);
});

it('reads several codes on a terminal until the page is closed', async () => {
  const { dispatch } = start(1001);
  const { NativeModules, DeviceEventEmitter } = await import('react-native');
  const closeScanPage = vi.fn(async () => {});
  const openScanPage = vi.fn(async () => {});
  // Stands in for the native scanner, so that opening and closing can be counted.
  NativeModules.KivNativeUtil = { openScanPage, closeScanPage, addListener() {}, removeListeners() {} };
  Global.isPosDevice = true;
  const codes: string[] = [];
  await dispatch({
    type: 'Common/toScanPage',
    payload: { autoCloseNativeScanPage: false, headerText: '扫码', hideDownBtn: true, returnV1ScanResult: true },
    scanCallback: ({ codeType, data }) => codes.push(`${codeType} ${data}`),
  });
  // The page's options reach the native side under other names: headerText as title, hideDownBtn
  // as hideBtn.
  expect(openScanPage).toHaveBeenCalledWith(
    expect.objectContaining({ title: '扫码', hideBtn: true, showFooter: true }),
  );
  const send = (message: object) => DeviceEventEmitter.emit('onReceiveScanMessage', message);
  // The plain 1 is reported as other, while the link is reduced to its id, 2, and reported as a
  // price tag.
  for (const data of ['1', 'https://tag/?id=2']) send({ type: 'scanData', result: { data } });
  // Two codes have been read and the page is still open, since autoCloseNativeScanPage is false.
  expect([codes, closeScanPage.mock.calls.length]).toEqual([['other 1', 'priceTag 2'], 0]);
  // This message, unlike scanData, has to close the page.
  send({ type: 'right' });
  expect(closeScanPage).toHaveBeenCalledTimes(1);
});
