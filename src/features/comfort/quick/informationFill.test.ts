/*
 * Runs the effects that load a batch and its address against played answers, then looks at what
 * the store holds. serve starts a quick sale with batch b, because an answer counts only while the
 * sale still has the batch that was asked for. The cases cover an address that is found, deleted
 * or not to be had, a sale that changes during the load, and two sales that load at once.
 */
import { expect, test, vi } from 'vitest';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import { beginComfortSale } from '#/features/session/comfortSale';
import { interruptSale } from '#/features/session/waitingSales';

const DETAIL = 'app.sch.stagingBatch.detail';
const ADDRESS = 'app.cart.address.queryAddress';

function serve(answers: Fresh['answers']) {
  const app = freshApp({ answers });
  app.dispatch({ type: 'Common/updateState', payload: { currentCpin: 'c', salesScene: 'quickSales' } });
  const setBatch = (batchCode: string) =>
    app.dispatch({ type: 'SmartComfortHome/setSmartQuickPayInfo', smartQuickPayInfo: { batchCode } });
  setBatch('b');
  const load = (batchCode: string) =>
    app.dispatch({ type: 'SmartComfortInformationFill/getInvoiceQualification', params: { batchCode } });
  const sale = () => app.getState().SmartComfortHome.smartQuickPayInfo;
  return { ...app, setBatch, load, sale };
}

// The batch names an address, so isCanChangeAddress becomes false at first. Only a successful
// answer with an empty list makes it true again; after a failure the address may still exist.
test.each<[string, object, object, object]>([
  ['is there', { data: { addressList: [{ addressId: '5' }] } }, { addressId: '5' }, { isCanChangeAddress: false }],
  ['is gone', { data: { addressList: [] } }, {}, { isCanChangeAddress: true }],
  ['could not be had', { success: false }, {}, { isCanChangeAddress: false }],
])("a batch's address that %s", async (_, answer, address, changeable) => {
  const { load, sale, calls } = serve({
    [DETAIL]: { data: { batchCode: 'b', addressId: 5 } },
    [ADDRESS]: answer,
  });
  await load('b');
  await expect.poll(() => calls.some(({ functionId }) => functionId === ADDRESS)).toBe(true);
  await expect.poll(() => ({ ...sale() })).toMatchObject(changeable);
  // Spreading null gives {}, so an address that was set to null passes as empty here.
  expect({ ...sale().quickSaleAddressVo }).toEqual(address);
  // The batch has the id as the number 5; queryAddressAndUpdate asks for it as text.
  expect(calls.find(({ functionId }) => functionId === ADDRESS)?.params).toEqual({ addressId: '5', pin: 'c' });
});

test("nothing of one customer's batch reaches the next one's sale", async () => {
  const app = serve({
    [DETAIL]({ batchCode }: { batchCode: string }) {
      // The sale moves on before the answer is there, so getInvoiceQualification returns null
      // without writing the detail.
      app.setBatch('next');
      return { data: { batchCode, addressId: '5' } };
    },
  });
  await app.load('b');
  expect(app.getState().SmartComfortInformationFill.informationFillDetail).toEqual({});
  // Had the late detail been written, its address id would have made isCanChangeAddress false.
  expect(app.sale()).toMatchObject({ batchCode: 'next', isCanChangeAddress: true });
});

test('a batch that loads below another one shows, and so does that one', async () => {
  let arrive = () => {};
  // Both answers hang on this one promise, so neither load ends before both were asked for.
  const late = new Promise<void>((done) => {
    arrive = done;
  });
  const app = serve({
    [DETAIL]: ({ batchCode }: object & { batchCode: string }) => late.then(() => ({ data: { batchCode } })),
  });
  // Taken before the interruption, to read the lower sale later, when app shows the upper one.
  const below = app.getSale();
  const loads = [app.load('b')];
  interruptSale();
  beginComfortSale({ salesScene: 'quickSales', customer: { pin: 'd', batchCode: 'above' } });
  loads.push(app.load('above'));
  await vi.waitFor(() => expect(app.calls.filter(({ functionId }) => functionId === DETAIL)).toHaveLength(2));
  arrive();
  // Requests are counted by batch code, so the later load must not turn the earlier one into null.
  expect(await Promise.all(loads)).toMatchObject([{ batchCode: 'b' }, { batchCode: 'above' }]);
  const shown = [below, app].map(
    ({ getState }) => getState().SmartComfortInformationFill.informationFillDetail.batchCode,
  );
  expect(shown).toEqual(['b', 'above']);
});
