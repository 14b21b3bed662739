/*
 * Checks how a customer's address book gets into the store and when it sets the region of the
 * sale, then the pure helpers that sort addresses and test the limit. The faked gateway holds each
 * question open under its customer's pin until the test answers it. That lets a test change the
 * served customer in between, or answer in a different order from the asking.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import type { AddressBook, CustomerAddress } from './addressRecords';
import { checkAddressAvailableByTenant, isAddressCountExceeded, sortAddressByAvailability } from './availability';

const QUERY = 'app.cart.address.queryAddress';

/**
 * This one and the next are both defaults and differ in whether goods can go there; the third is
 * deliverable but no default. Only the first may set the region.
 */
const home = { addressId: '1', provinceName: '浙江省', addressDefault: true, effectiveFlag: true };
const faraway = { addressId: '2', provinceName: '广东省', addressDefault: true, effectiveFlag: false };
const office = { addressId: '3', provinceName: '上海市', effectiveFlag: true };
const listOf = (...addresses: object[]) => addresses as unknown as CustomerAddress[];

/** Each question waits until its customer's answer is given. */
const answers: Record<string, (answer: object) => void> = {};
let app: App;
const serve = (currentCpin: string | null) => app.dispatch({ type: 'Common/setCurrentCpin', currentCpin });
const ask = (request: { customerPin?: string; callBack?: () => void } = {}) =>
  app.dispatch({ type: 'address/getNewAddress', isInitAddress: true, ...request });
/**
 * Waits until the question has reached the faked gateway, so that a change of customer after it
 * falls between question and answer.
 */
const asked = (pin: string) => vi.waitFor(() => expect(answers[pin]).toBeDefined());
const known = () => {
  const { address, addAddressPermission, maxNum } = app.getState().address;
  return [address.map(({ addressId }) => addressId).join(), addAddressPermission, maxNum];
};
const region = () => app.getState().Common.regionalAddress.provinceName;

beforeEach(() => {
  // A resolver left from the test before would make the wait end at once and answer a promise
  // nobody awaits.
  for (const pin of Object.keys(answers)) delete answers[pin];
  app = freshApp({
    answers: {
      [QUERY]: ({ pin }: { pin: string }) =>
        new Promise<object>((done) => {
          answers[pin] = done;
        }),
    },
  });
  app.dispatch({ type: 'Common/updateState', payload: { shopInfo: { storeAddressProvinceName: '门店' } } });
  // Without an address the region is the store's, which the tests therefore read as "not set by a
  // customer".
  app.dispatch({ type: 'Common/setRegionalAddress' });
});

async function answer(pin: string, data?: Partial<AddressBook>): Promise<void> {
  await asked(pin);
  // Called without data, it stands for a refused request.
  answers[pin]?.(data ? { data } : { success: false });
}

describe("a customer's addresses", () => {
  it.each([
    ['the usual one', listOf(office, home), '浙江省'],
    ['the store, as nothing can be delivered to the usual one', listOf(office, faraway), '门店'],
    ['the store, as there are none', [], '门店'],
  ])('deliver to %s', async (_, addressList, expected) => {
    serve('su_wan');
    const callBack = vi.fn();
    // The served customer goes before this pin: were it used, no question for su_wan would arrive
    // and the answer below would wait in vain.
    const done = ask({ customerPin: 'someone else', callBack });
    await answer('su_wan', { addressList, addAddressPermission: true });
    await done;
    expect(known()).toEqual([addressList.map(({ addressId }) => addressId).join(), true, 0]);
    // The office comes first in two of the lists, yet is passed over because it is no default.
    expect(region()).toBe(expected);
    expect(callBack).toHaveBeenCalledOnce();
  });

  it('are not mixed up with those of the next customer, however late they come', async () => {
    serve('su_wan');
    const callBack = vi.fn();
    const first = ask({ callBack });
    await asked('su_wan');
    serve('lu_chen');
    const second = ask();
    await answer('lu_chen', { addressList: listOf(office), addAddressPermission: false, maxNum: 5 });
    await second;
    // By now the stored question is lu_chen's, so readBook drops this answer before storing
    // anything, and the callback isn't run.
    await answer('su_wan', { addressList: listOf(home), addAddressPermission: true, maxNum: 10 });
    await first;
    expect(known()).toEqual(['3', false, 5]);
    expect([region(), callBack.mock.calls]).toEqual(['门店', []]);
  });

  it('mean nothing once nobody is served any more', async () => {
    serve('su_wan');
    const done = ask();
    await asked('su_wan');
    // The pin served now is neither the one served at the time of asking nor the one asked for, so
    // the book may not be stored even though the request succeeds.
    serve(null);
    await answer('su_wan', { addressList: listOf(home) });
    await done;
    expect([known(), region()]).toEqual([['', false, 0], '门店']);
  });

  it('leave nothing to a customer whose own could not be loaded', async () => {
    serve('su_wan');
    const first = ask();
    await answer('su_wan', { addressList: listOf(home), addAddressPermission: true, maxNum: 10 });
    await first;
    serve('lu_chen');
    const second = ask();
    await answer('lu_chen');
    await second;
    // The list, permission and limit of su_wan go as soon as a question with another pin is set;
    // the failure then adds nothing.
    expect([known(), app.getState().address.question?.status]).toEqual([['', false, 0], 'failed']);
  });

  it("are not asked for under the store's own account, where they are strangers'", async () => {
    app.dispatch({ type: 'Common/updateState', payload: { publicPin: 'till-1' } });
    serve('till-1');
    await ask();
    // No answer has to be given here: the shared account gets a built-in empty book, which permits
    // adding addresses and has no limit.
    expect([app.calls, known(), region()]).toEqual([[], ['', true, 0], '门店']);
  });
});

it('puts those that goods can go to first', () => {
  const flags = [undefined, true, false, true];
  const addresses = flags.map((effectiveFlag, at) => ({ effectiveFlag, at: at + 1 }));
  // A missing flag counts as undeliverable, like false. Positions 2 and 4 move ahead of 1 and 3,
  // and each group keeps its order.
  expect(sortAddressByAvailability(addresses).map(({ at }) => at)).toEqual([2, 4, 1, 3]);
  // Without an address there is nothing to deliver to, but no reason to show either.
  expect([sortAddressByAvailability(null), checkAddressAvailableByTenant(null)]).toEqual([
    [],
    { available: false, reason: null },
  ]);
});

// The limit itself is already full: 3 of 3 leaves no room, 2 of 3 does. A maximum of 0 or none at
// all lets any count pass.
it.each([
  [3, 3, true],
  [2, 3, false],
  [99, 0, false],
  [99, undefined, false],
])('with %s addresses of %s has no room: %s', (count, max, isFull) => {
  expect(isAddressCountExceeded(count, max)).toBe(isFull);
});
