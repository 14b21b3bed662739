/*
 * Plays the address list against a fake gateway and a fake router. The cases cover what the page
 * offers by permission and limit, loading again after a failure, the order of closing and handing
 * over, and the sale check that guards a quick sale. `open` renders the page with the given
 * answers; `pop` and `changeCallBack` are shared mocks, cleared before each test.
 */
import { act, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { type Router, setActions } from '#/shell/Actions';
import type { AddressBook } from '../addressRecords';
import AddressListView from './AddressListView';

const QUERY = 'app.cart.address.queryAddress';
const CHECK = 'app.sch.stagingBatch.check';

/**
 * The id doubles as an index into the four characters, so `addressOf('2')` has the detail 路 丙.
 */
const addressOf = (addressId: string, effectiveFlag = true) => ({
  addressId,
  addressDetail: `路 ${'甲乙丙丁'[Number(addressId)]}`,
  effectiveFlag,
});
/**
 * The first one is unavailable, so the page has to move it behind the other two.
 */
const addressList = [addressOf('0', false), addressOf('1'), addressOf('2')] as unknown as AddressBook['addressList'];

const pop = vi.fn();
const changeCallBack = vi.fn();
let app: App;
beforeEach(() => {
  pop.mockClear();
  changeCallBack.mockClear();
  setActions({ pop, getCurrentRoutes: () => [] } as Partial<Router> as Router);
});

async function open(answers: object): Promise<void> {
  app = freshApp({ answers: { ...answers } });
  app.dispatch({ type: 'Common/setCurrentCpin', currentCpin: 'su_wan' });
  render(<AddressListView changeCallBack={changeCallBack} />);
  // The page shows its cards once loading is over; the empty `act` after this lets remaining state
  // updates settle.
  await vi.waitFor(() => expect(app.getState().address.question?.status).not.toBe('loading'));
  await act(async () => {});
}
const can = (name: string) => screen.queryByRole('button', { name }) !== null;
const says = (text: string) => screen.queryByText(text) !== null;

// Three addresses are loaded, so a `maxNum` of 4 leaves room, 3 is full, and a missing one sets no
// limit. The expected flags stand for the button, the notice about the limit and the notice about
// permission, in that order. Without permission the limit is not mentioned.
it.each([
  ['room', { addAddressPermission: true, maxNum: 4 }, [true, false, false]],
  ['no limit', { addAddressPermission: true }, [true, false, false]],
  ['no room', { addAddressPermission: true, maxNum: 3 }, [false, true, false]],
  ['addresses of their own care, and no room', { addAddressPermission: false, maxNum: 3 }, [false, false, true]],
])('offers a customer with %s what they can do', async (_, book, expected) => {
  await open({ [QUERY]: { data: { addressList, ...book } } });
  await screen.findByText('路 乙');
  expect([can('新建地址'), says('地址数量已达上限，无法新建'), says('请顾客在 Vexa App 中维护地址')]).toEqual(expected);
});

it('says that the addresses could not be loaded, and tries again', async () => {
  let isDown = true;
  await open({ [QUERY]: () => (isDown ? { success: false } : { data: { addressList, addAddressPermission: true } }) });
  await screen.findByText('重新加载');
  expect([can('新建地址'), says('请顾客在 Vexa App 中维护地址')]).toEqual([false, false]);
  isDown = false;
  await press('重新加载');
  await screen.findByText('路 乙');
});

it('hands over an address that goods can go to, after it has closed', async () => {
  await open({ [QUERY]: { data: { addressList } } });
  const cards = await screen.findAllByRole('radio');
  // Index 2 is the character after 路 and the space, which tells the addresses apart.
  expect(cards.map((card) => card.textContent?.[2])).toEqual(['乙', '丙', '甲']);
  expect(cards.at(-1)?.getAttribute('aria-disabled')).toBe('true');
  // Checked inside the callback, because afterwards the order of the two calls could no longer be
  // seen.
  changeCallBack.mockImplementation(() => expect(pop).toHaveBeenCalledOnce());
  // After sorting, the second card is 丙, which is `addressList[2]`.
  cards[1]?.click();
  await vi.waitFor(() => expect(changeCallBack.mock.calls).toEqual([[addressList?.[2]]]));
  expect(app.getState().address.useAddress?.addressId).toBe('2');
});

it('asks for the goods of a quick sale, one address at a time, and stays open after a refusal', async () => {
  let answer = (_: object) => {};
  const check = () =>
    new Promise<object>((done) => {
      answer = done;
    });
  await open({ [QUERY]: { data: { addressList } }, [CHECK]: check });
  app.dispatch({ type: 'Common/setSalesScene', salesScene: 'quickSales' });
  const checks = () => app.calls.filter(({ functionId }) => functionId === CHECK).map(({ params }) => params.addressId);
  const [first, second] = await screen.findAllByRole('radio');
  first?.click();
  await vi.waitFor(() => expect(checks()).toEqual(['1']));
  second?.click();
  // The second press comes while the first check is still open. The wait gives a wrongly sent
  // request time to show up in `checks()`.
  await new Promise((done) => setTimeout(done, 200));
  await act(async () => answer({ success: false }));
  expect([checks(), pop.mock.calls, app.getState().address.useAddress]).toEqual([['1'], [], {}]);
  second?.click();
  await vi.waitFor(() => expect(checks()).toEqual(['1', '2']));
  // An answer that does not refuse lets the sale go on, so the callback is reached this time.
  answer({});
  await vi.waitFor(() => expect(changeCallBack).toHaveBeenCalledOnce());
});
