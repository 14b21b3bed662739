/*
 * Drives the transfer form's hook against a stubbed gateway. Types and areas are answered at once,
 * but each stock question waits in a queue until the test releases it, so answers can come late or
 * out of order. Both tests open the form the way the app does and then alternate choices with
 * answers. App and queue are made anew before each test.
 */
import { act, renderHook } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { Actions } from '#/shell/Actions';
import { openTransferForm } from './openTransferForm';
import type { Department, MoveArea, MoveType, Supplier, TransferProduct } from './transferRecords';
import { useTransferForm } from './useTransferForm';

/**
 * The values are 1 and 2; 2 equals `FROM_SUPPLIER`, so only `refill` brings suppliers into play.
 */
const [out, refill]: MoveType[] = [1, 2].map((value) => ({ name: `type ${value}`, value }));
/**
 * The total is one above what is available, so mixing up the two would show: supplier a has 3 and
 * 4.
 */
const supplier = (code: string, qtyAvailable: number): Supplier => ({
  supplierCode: code,
  supplierName: `supplier ${code}`,
  qtyAvailable,
  qtyTotal: qtyAvailable + 1,
});
const department = (ouId: string, ...supplierList: Supplier[]): Department => ({ ouId, ouName: ouId, supplierList });
const [own, other] = [department('own', supplier('a', 3)), department('other', supplier('b', 9))];
const back: MoveArea = { partitionId: '11', description: 'back', locCode: 'B', locId: '5' };

let app: App;
/** Answers about the stock come when the test lets them. */
let give: Array<() => void>;

/**
 * Each case has a quantity of its own: 12 for `refill`, 5 for `out`, 2 for `out` within an area.
 * The number seen in the form thus tells which answer it took.
 */
const stockOf = ({ transferType, locCode }: { transferType: number; locCode?: string }) =>
  Number(transferType) === refill?.value
    ? { sceneType: 1, qtyAvailable: 12, totalQty: 14, ouSupplierRelationList: [own, other] }
    : { qtyAvailable: locCode ? 2 : 5, totalQty: 5 };

beforeEach(() => {
  give = [];
  app = freshApp({
    answers: {
      'app.stkMove.transferTypes': { data: [out, refill] },
      'app.stkMove.findPartitions': { data: [back] },
      'app.stkMove.skuStockListAppData': (query: { transferType: number; locCode?: string }) =>
        new Promise((resolve) => give.push(() => resolve({ data: stockOf(query) }))),
    },
  });
  // Store and user are set before the flag that says loading has finished, so code that goes by
  // the flag finds them.
  app.dispatch({ type: 'Common/updateState', payload: { userInfo: { shopId: 1 }, shopInfo: { id: 1 } } });
  app.dispatch({ type: 'Common/updateState', payload: { shopInfoLoadFinish: true } });
});

/**
 * Waits 20 ms inside `act`, so that pending promises and the state they set are through before
 * anything is expected.
 */
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)));

async function open() {
  // The stub keeps the route from opening; the product is then read from the props it was called
  // with.
  const push = vi.spyOn(Actions, 'push').mockReturnValue();
  openTransferForm({ id: '70', skuId: '7', outSkuId: '7', skuName: 'washer' });
  const opened = push.mock.lastCall?.[0].props as { product: TransferProduct };
  const { result } = renderHook(() => useTransferForm(opened.product));
  await settle();
  return {
    // Reads the current result each time, since the hook returns a new object on each render and a
    // kept one would be stale.
    form: () => result.current,
    async choose(choice: (form: typeof result.current) => void) {
      act(() => choice(result.current));
      await settle();
    },
    // Takes the newest question by default, or one by its place, 0 being the first. Answered ones
    // stay in the queue, so `give.length` counts all questions asked.
    async answer(at = -1) {
      give.at(at)?.();
      await settle();
    },
  };
}

it('empties what hangs on a choice, and shows the stock of the one chosen last', async () => {
  const { form, choose, answer } = await open();
  expect([form().types, form().lineOf(1)]).toEqual([[out, refill], undefined]);
  await choose(({ chooseType }) => chooseType(refill as MoveType));
  await answer();
  await choose(({ chooseDepartment }) => chooseDepartment(own));
  await choose(({ chooseSupplier }) => chooseSupplier(own.supplierList?.[0] as Supplier));
  // Choosing the same type again changes nothing: department and supplier stay, and no second
  // stock question goes out.
  await choose(({ chooseType }) => chooseType(refill as MoveType));
  expect([form().qtyAvailable, form().qtyTotal, form().department, give.length]).toEqual([3, 4, own, 1]);
  // Another department drops the supplier, so the quantity falls back from the supplier's 3 to the
  // 12 of the whole stock.
  await choose(({ chooseDepartment }) => chooseDepartment(other));
  expect([form().qtyAvailable, form().supplier, form().suppliers]).toEqual([12, undefined, other.supplierList]);

  await choose(({ chooseType }) => chooseType(out as MoveType));
  await answer();
  await choose(({ chooseArea }) => chooseArea(back));
  await answer();
  // Nothing has failed.
  await choose(({ tryAgain }) => tryAgain());
  // Three questions: `refill`, `out`, and `out` within the area, whose answer is the 2.
  expect([give.length, form().qtyAvailable]).toEqual([3, 2]);
  // The product's own fields travel along. With no supplier chosen, its code is null but the names
  // are empty strings.
  expect(form().lineOf(2)).toEqual({
    id: '70',
    skuId: '7',
    outSkuId: '7',
    skuName: 'washer',
    applyQty: 2,
    qtyAvailable: 2,
    transferType: 1,
    transferTypeName: 'type 1',
    supplierCode: null,
    supplierName: '',
    ouId: '',
    ouName: '',
    partitionId: '11',
    partitionName: 'back',
    locCode: 'B',
    locId: '5',
  });
});

it('takes no stock of a type that was chosen before', async () => {
  const { form, choose, answer } = await open();
  await choose(({ chooseType }) => chooseType(refill as MoveType));
  await choose(({ chooseType }) => chooseType(out as MoveType));
  // The answer for `out` comes first and the older one for `refill` after it. Had the late one
  // won, the form would show 12 and two departments.
  await answer(1);
  await answer(0);
  expect([form().qtyAvailable, form().departments]).toEqual([5, []]);
});
