/*
 * Checks shipping from both ends: the request built from an item and a scanned code, and the pages
 * run against an app with prepared answers and a played router. Tests change entries of answers,
 * act on a page by its shown texts, and then look at the calls, the routes or the store. Answers
 * that throw or are held back play a line that fails or lags.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { KivLoading } from '#/components/dialog/KivLoading';
import { KivToast } from '#/components/dialog/KivToast';
import type { ScanResult } from '#/features/scan/scanPage';
import { Actions } from '#/shell/Actions';
import ShipmentConfirm from './ShipmentConfirm';
import ShipmentList from './ShipmentList';
import type { PickupAnswer, PickupItem } from './shipmentRecords';
import { shipmentRequest } from './shipmentRequest';

const ORDER = 'app.verify.getByOrderIdOrGoodCode';
const OUT = 'app.verify.checkOutForCode';
const RECORDS = 'app.verify.getFrontCheckOutRecord';

const item: PickupItem = {
  skuId: '100',
  skuName: '电饭煲',
  itemCount: 2,
  purchaseOu: '家电部',
  vendorCode: 'V1',
  orderId: '7',
  templetType: 0,
  orderSkuType: 1,
};
const found = (fields: Partial<PickupItem> = {}): PickupAnswer => ({
  goodsCode: 'T7',
  orderStocks: [{ orderId: '7', orderCreateTime: '', userPhone: '', orderSubStocks: [{ ...item, ...fields }] }],
  orderSkuTypeList: [1],
});

// The columns are title, templetType, scanned code and the fields expected beyond the common ones.
// Type 6 is sent as shipSkuType 0, with serNo when a number was scanned; type 0 carries upcCode
// when codeType is "69" and nothing extra for its own number.
it.each([
  ['a barcode', 0, { data: '6900', codeType: '69' }, { shipSkuType: 0, upcCode: '6900' }],
  ['its own number', 0, { data: '100', codeType: 'other' }, { shipSkuType: 0 }],
  ['a sample', 1, { data: 'S' }, { shipSkuType: 1, protoNo: 'S' }],
  ['a serial number', 2, { data: 'N' }, { shipSkuType: 2, serNo: 'N' }],
  ['a numbered sample', 3, { data: 'S' }, { shipSkuType: 3, protoNo: 'S' }],
  ['clearance', 4, { data: 'C' }, { shipSkuType: 4, clearanceCode: 'C' }],
  ['more clearance', 5, { data: 'C' }, { shipSkuType: 5, clearanceCode: 'C' }],
  ['an optional number', 6, { data: 'N' }, { shipSkuType: 0, serNo: 'N' }],
  ['no number', 6, {}, { shipSkuType: 0 }],
])('tells the service %s', (_, templetType, code, sent) => {
  const request = shipmentRequest({ ...item, templetType }, code, { tenantId: 'F0', pin: 'me', goodsCode: 'T7' });
  expect(request).toEqual({
    tenantId: 'F0',
    ladingCode: 'T7',
    doCode: '7',
    shipMan: 'me',
    shipItemDtos: [{ skuId: '100', qty: 2, ouId: '家电部', supplierCode: 'V1', ...sent }],
  });
});

let app: App;
let answers: Record<string, object>;
let routes: readonly string[];
const sent = () => app.calls.filter(({ functionId }) => functionId === OUT).length;

beforeEach(() => {
  // The app goes on answering from this object, so a test replaces an entry in it; assigning a new
  // object to answers would not reach the app.
  answers = { [ORDER]: { data: found() }, [OUT]: { data: true } };
  app = freshApp({ answers });
  routes = playRouter('Home', 'Shipment', 'ShipmentConfirm');
});

/** Starts the check of the only item; gives what the scan page tells its code to. */
async function startScan(): Promise<(result: ScanResult) => void> {
  // The spy must stand before the press. It still lets push through, and the first call holds the
  // callback that a real scan page would use.
  const push = vi.spyOn(Actions, 'push');
  render(<ShipmentConfirm orderIdOrGoodsCode="7" />);
  await press('出库核验');
  const target = push.mock.calls[0]?.[0] as unknown as { props: { scanCallback: (result: ScanResult) => void } };
  push.mockRestore();
  return target.props.scanCallback;
}

it('lets goods out once, however often their code is read, and covers nothing with old screens', async () => {
  const scan = await startScan();
  await act(async () => {
    // Both scans come in the same turn, before the answer to the first can arrive, so a second
    // request would show in the count below.
    for (const data of ['100', '100']) scan({ data, codeType: 'other' });
    await vi.waitFor(() => expect(routes).toEqual(['Home', 'Shipment', 'ShipmentConfirm']));
  });
  expect(sent()).toBe(1);
});

// "101" differs from the item's 100, and the empty code makes sure that having no text is not
// taken for a match.
it.each(['101', ''])('sends nothing for the code "%s" of other goods', async (data) => {
  const scan = await startScan();
  act(() => scan({ data, codeType: 'other' }));
  await screen.findByText('扫描的商品与订单商品不符，请核对后重新扫描');
  expect(sent()).toBe(0);
  await press('我知道了');
  expect(app.getState().Shipment.showAlertDialog).toBe(false);
});

it('lets staff compare what has no code, and shows the order anew in place', async () => {
  answers[ORDER] = { data: found({ skipScanFlag: true }) };
  render(<ShipmentConfirm orderIdOrGoodsCode="7" />);
  await press('出库核验');
  // Changed between the first load and the confirmation, so the text for an emptied order proves
  // that the order was asked for again.
  answers[ORDER] = { data: { ...found(), isAllTake: true } };
  await press('确认');
  await screen.findByText('订单商品已全部出库');
  expect([sent(), routes]).toEqual([1, ['Home', 'Shipment', 'ShipmentConfirm']]);
});

it('shows what became of goods when the answer about them is lost', async () => {
  answers[ORDER] = { data: found({ skipScanFlag: true }) };
  answers[OUT] = () => {
    throw new Error('The line is down');
  };
  const toast = vi.spyOn(KivToast, 'showString').mockReturnValue();
  render(<ShipmentConfirm orderIdOrGoodsCode="7" />);
  await press('出库核验');
  // The request fails although the goods went out: state 4 is shown as verified, so staff learn it
  // from the reloaded order and not from the lost answer.
  answers[ORDER] = { data: found({ orderSkuType: 4 }) };
  await press('确认');
  await screen.findByText('已核验');
  expect(toast.mock.calls.map(([text]) => text)).toEqual(['未收到结果，请核对商品状态']);
  toast.mockRestore();
});

it('closes none of the pages below, where a notice has interrupted another order', async () => {
  routes = playRouter('Home', 'ShipmentConfirm', 'MessageCenter', 'Shipment', 'ShipmentConfirm');
  const scan = await startScan();
  await act(async () => {
    scan({ data: '100', codeType: 'other' });
    await vi.waitFor(() => expect(sent()).toBe(1));
  });
  // Waiting for the loading sign to go lets navigation that follows the answer happen first;
  // looking at the routes sooner could pass too early.
  await vi.waitFor(() => expect(KivLoading.isLoading()).toBe(false));
  expect(routes).toEqual(['Home', 'ShipmentConfirm', 'MessageCenter', 'Shipment', 'ShipmentConfirm']);
});

it('leaves the next order alone when an answer about the last one comes late', async () => {
  // Does nothing until the request runs and puts the resolver in; called before that, it would
  // leave the answer waiting for good.
  let answerLate = () => {};
  answers[OUT] = async () => {
    await new Promise<void>((resolve) => (answerLate = resolve));
    return { data: true };
  };
  const scan = await startScan();
  act(() => scan({ data: '100', codeType: 'other' }));
  await vi.waitFor(() => expect(sent()).toBe(1));
  // The page is unmounted and left while its request is open, so the success arrives with nobody
  // waiting, and the routes must stay as they are.
  cleanup();
  Actions.popTo('Shipment');
  await act(async () => {
    answerLate();
    await vi.waitFor(() => expect(KivLoading.isLoading()).toBe(false));
  });
  expect(routes).toEqual(['Home', 'Shipment']);
});

it('offers to ask again after a failure, and says where goods are that are not here', async () => {
  answers[ORDER] = { success: false, message: '网络异常' };
  render(<ShipmentConfirm orderIdOrGoodsCode="7" />);
  await screen.findByText('重新加载');
  answers[ORDER] = { data: { orderStocks: [], addressMsg: '请到湖滨店提货' } };
  await press('重新加载');
  await screen.findByText('请到湖滨店提货');
});

it('knows types and states that arrive as text', async () => {
  // PickupItem declares numbers, so a cast is needed to play a service that sends text. The
  // components compare these fields strictly and depend on the conversion.
  const asText = { templetType: '6', orderSkuType: '1' } as unknown as Partial<PickupItem>;
  answers[ORDER] = { data: found(asText) };
  await app.dispatch({ type: 'Shipment/getOrderInfo', orderIdOrGoodsCode: '7' });
  const shown = app.getState().Shipment.orderInfo.orderStocks?.[0]?.orderSubStocks;
  expect(shown).toMatchObject([{ templetType: 6, orderSkuType: 1 }]);
});

it('drops the answer about an order that nobody looks at any more', async () => {
  const { dispatch, getState } = app;
  let answerLate = () => {};
  answers[ORDER] = async () => {
    await new Promise<void>((resolve) => (answerLate = resolve));
    return { data: found() };
  };
  const late = dispatch({ type: 'Shipment/getOrderInfo', orderIdOrGoodsCode: '7' });
  await vi.waitFor(() => expect(app.calls).toHaveLength(1));
  // The state changes while the answer is under way; the late answer must then leave both
  // orderInfo and loadingState alone.
  dispatch({ type: 'Shipment/setLoadingState', loadingState: -2 });
  answerLate();
  await late;
  expect(getState().Shipment).toMatchObject({ orderInfo: {}, loadingState: -2 });
});

it('lists what the user has let out, and searches it', async () => {
  app.dispatch({ type: 'Common/updateState', payload: { userInfo: { tenantId: 'F0', pin: 'lin' } } });
  // With no doNo in the request the record is called DO1, so the record on screen tells which
  // request was answered.
  answers[RECORDS] = ({ doNo = 'DO1' }: { doNo?: string }) => ({ data: { pages: 1, records: [{ doNo }] } });
  render(<ShipmentList doNo="DO5" />);
  await screen.findByText(/DO1$/);
  const box = screen.getByRole('searchbox');
  fireEvent.change(box, { target: { value: ' DO7 ' } });
  fireEvent.keyDown(box, { key: 'Enter' });
  await screen.findByText(/DO7$/);
  expect(screen.queryByText(/DO1$/)).toBeNull();
  const first = { tenantId: 'F0', operator: 'lin', pageNo: 1, pageSize: 10 };
  // "DO5" from the props is in neither request, and the spaces around DO7 are gone: the search
  // sends the trimmed word and starts again at page 1.
  expect(app.calls.map(({ params }) => params)).toEqual([first, { ...first, doNo: 'DO7' }]);
});
