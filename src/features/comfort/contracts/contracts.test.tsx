/*
 * Covers taking units off a contract and selling from its detail page. The table checks the pure
 * line functions, and the next test runs reduceContract against a contract that changes between
 * calls and loses its connection. The others render real pages in an app that is made anew before
 * each test; there, waiting can hold back answers about contracts, so that a test decides in which
 * order they arrive.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { letSell } from '#/../tests/letSell';
import { pause, press } from '#/../tests/press';
import { navigation, router } from '#/app/router';
import { KivToast } from '#/components/dialog/KivToast';
import { OverlayHost } from '#/kit/Portal';
import { Actions, getCurrentRouteName, setActions } from '#/shell/Actions';
import { reduceContract } from './changeContract';
import { linesOf, reductionsOf, sumOf, surplusOf } from './changedLines';
import type { ContractDetail } from './contractRecords';
import type { ContractReduction } from './contractService';
import ContractDetailView from './detail/ContractDetailView';
import ModifyProductView from './ModifyProductView';

interface ContractReductions {
  contractProductChangeList: readonly ContractReduction[];
}

/**
 * One skuCode stands on two lines of goods and on a service, so units have to be matched by type
 * as well as by code. An intentPrice of 0 gives way to the normalPrice, while '0.2' wins over
 * '0.3'. The service has no price and adds nothing to the sum.
 */
const contract: ContractDetail = {
  code: 'c',
  pendingOrderSkuList: [
    { skuCode: '7', normalPrice: 0.1, intentPrice: 0, quantity: 1 },
    { skuCode: '7', normalPrice: '0.3', intentPrice: '0.2', quantity: 3 },
  ],
  pendingOrderServiceSkuList: [{ skuCode: '7', quantity: 2 }],
};

// Each row holds the units left on the three lines, the expected reductions and the sum of what
// stays. In the second row that is 1 × 0.1 + 1 × 0.2; plain floating point would give
// 0.30000000000000004, so the exact 0.3 also checks the decimal arithmetic.
it.each([
  [[1, 3, 2], [], 0.7],
  [[1, 1, 2], [{ productCode: '7', productTypeCode: 1, quantity: 2 }], 0.3],
  [
    [0, 3, 0],
    [
      { productCode: '7', productTypeCode: 1, quantity: 1 },
      { productCode: '7', productTypeCode: 2, quantity: 2 },
    ],
    0.6,
  ],
])('of a contract %o stays: only what is taken off is sent', (left, reductions, sum) => {
  const lines = linesOf(contract).map((line, at) => ({ ...line, left: left[at] ?? 0 }));
  expect([reductionsOf(lines), sumOf(lines)]).toEqual([reductions, sum]);
  // As long as the contract is unchanged, the surplus equals the reductions. In the second row it
  // holds 4 units of goods and 2 are to stay, so the 2 taken off the second line still go.
  expect(surplusOf(contract, lines)).toEqual(reductions);
});

it('as many are taken off as staff have set, whatever colleagues have ordered or went through unseen before', async () => {
  let quantity = 5;
  let isLineUp = true;
  const answer = (data: unknown) => {
    if (!isLineUp) throw new Error('no connection');
    return { data };
  };
  // Reads quantity when called, so each call gives the contract as it stands at that moment.
  const now = () => ({ code: 'HT7', pendingOrderSkuList: [{ skuCode: '7', quantity }] });
  freshApp({
    answers: {
      'app.sch.contract.detail': () => answer(now()),
      'app.sch.contract.update.submit'({ contractProductChangeList: [off] }: ContractReductions) {
        quantity -= off?.quantity ?? 0;
        // The units are gone before the line drops, so at 2 the change has gone through but its
        // answer is lost, and looking at the contract fails as well.
        isLineUp = quantity !== 2;
        return answer(true);
      },
    },
  });
  let lines = linesOf(now());
  const leave = (left: number) =>
    reduceContract(
      'HT7',
      lines.map((line) => ({ ...line, left })),
    );
  // A colleague orders one of the 5. Staff saw 5 and leave 4, so 1 still goes and 3 remain.
  quantity--;
  expect([await leave(4), quantity]).toEqual([true, 3]);
  lines = linesOf(now());
  // Taking 1 off 3 lands on 2, which cuts the line: the change is made, yet the caller hears
  // false.
  expect([await leave(2), quantity]).toEqual([false, 2]);
  isLineUp = true;
  // The lines still say 3, so leaving 1 would send 2. As the last attempt is unclear, the contract
  // is read first; it holds 2, and only 1 goes.
  expect([await leave(1), quantity]).toEqual([true, 1]);
  // Nothing is unclear any more.
  quantity = 5;
  lines = linesOf(now());
  quantity--;
  // Sends 1 again, which leaves 3. Were the contract still held to be unclear, its 4 units would
  // match the 4 that are to stay, and nothing would be sent.
  expect([await leave(4), quantity]).toEqual([true, 3]);
});

let app: App;
/** Lets the answers arrive that wait, by contract. */
let waiting: Record<string, () => void> | undefined;

const nameOf = (code: string) => `customer of ${code}`;

beforeEach(() => {
  waiting = undefined;
  vi.spyOn(KivToast, 'showString').mockReturnValue();
  app = freshApp({
    answers: {
      'app.sch.contract.detail': async ({ contractCode: code }) => {
        // While waiting is an object, the request hangs until the test calls the function that is
        // stored here under the contract's code. While it is undefined, the answer comes at once.
        if (waiting) await new Promise<void>((resolve) => Object.assign(waiting ?? {}, { [code]: resolve }));
        // The code is part of the name, so a test can see from the sale whose customer was taken.
        const customerInfo = { pin: nameOf(code), nameEncrypt: nameOf(code) };
        return { data: { ...contract, code, statusName: `state of ${code}`, statusCode: 30, customerInfo } };
      },
      'app.tde.decrypt': ({ customerNameEncrypt: customerName }) =>
        customerName === nameOf('damaged') ? { success: false } : { data: { customerName } },
      'app.sch.contract.isAllowOrder': { data: true },
    },
  });
  letSell();
});

const Stack = createNativeStackNavigator();
const Detail = ({ route }: { route: { params?: object } }) => (
  <ContractDetailView {...(route.params as { contractCode: string })} />
);
const Other = () => null;

/**
 * Starts with the list at the bottom and a detail page for each code above it, the last one on
 * top.
 */
function open(...codes: string[]): void {
  // Makes Actions.pop in the tests act on the stack that is rendered here.
  setActions(router);
  const name = 'SmartComfortHomeContractDetail';
  const routes = [{ name: 'List' }, ...codes.map((contractCode) => ({ name, params: { contractCode } }))];
  render(
    <NavigationContainer ref={navigation} initialState={{ routes }}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="List" component={Other} />
        <Stack.Screen name={name} component={Detail} />
        <Stack.Screen name="CustomerAuth" component={Other} />
        <Stack.Screen name="ServiceGoodsOrderCheckout" component={Other} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
}
/**
 * What an order would be placed under now: the scene, the contract and its customer's name, which
 * is undefined until it has been decrypted.
 */
const sale = () => {
  const { smartContractInfo, salesScene } = app.getState().Common;
  const { customerInfo, externalOrderCode } = smartContractInfo as {
    customerInfo?: { customerName?: string };
    externalOrderCode?: string;
  };
  return [salesScene, externalOrderCode, customerInfo?.customerName];
};

it('sells from the contract whose page is on top, whenever answers about another arrive', async () => {
  waiting = {};
  open('first', 'second');
  const arrive = async (code: string) => {
    await vi.waitFor(() => expect(waiting).toHaveProperty(code));
    await act(async () => waiting?.[code]?.());
  };
  await vi.waitFor(() => expect(waiting).toHaveProperty('second'));
  // The sale belongs to the contract on top even before anything about it has arrived, but it has
  // no customer yet.
  expect(sale()).toEqual(['contractSales', 'second', undefined]);
  await act(async () => Actions.pop());
  await vi.waitFor(() => expect(waiting).toHaveProperty('first'));
  // This answer is about a page that has been left, so it must not touch the sale, which belongs
  // to the first contract by now.
  await arrive('second');
  expect(sale()).toEqual(['contractSales', 'first', undefined]);
  await arrive('first');
  await vi.waitFor(() => expect(sale()).toEqual(['contractSales', 'first', nameOf('first')]));
});

it("orders nothing in anybody's name when a contract can't be decrypted", async () => {
  open('first', 'damaged');
  await screen.findByText('state of damaged');
  await press('服务下单');
  await press('商品下单');
  expect([sale(), getCurrentRouteName().at(-1)]).toEqual([
    ['contractSales', 'damaged', undefined],
    'SmartComfortHomeContractDetail',
  ]);
  // Without a readable customer, neither button gets as far as asking whether an order is allowed.
  expect(app.calls.filter(({ functionId }) => functionId === 'app.sch.contract.isAllowOrder')).toEqual([]);
  // Going back shows that the failure stays with its own contract: the one below can still be
  // ordered from, in its own customer's name.
  await act(async () => Actions.pop());
  await screen.findByText('state of first');
  await press('服务下单');
  await vi.waitFor(() => expect(getCurrentRouteName().at(-1)).toBe('ServiceGoodsOrderCheckout'));
  expect(sale()).toEqual(['contractSales', 'first', nameOf('first')]);
});

it('takes off as many as the field says, though nobody has left it', async () => {
  render(
    <>
      <ModifyProductView contract={contract} />
      <OverlayHost />
    </>,
  );
  // The second line has 3 units. The click leaves 2, and the 1 typed afterwards stays in a field
  // that keeps the focus until the form is submitted.
  fireEvent.click(screen.getAllByLabelText('减少数量')[1] as HTMLElement);
  const quantity = screen.getAllByRole('textbox')[1] as HTMLElement;
  act(() => quantity.focus());
  await pause();
  fireEvent.change(quantity, { target: { value: '1' } });
  await press('提交修改');
  await press('确认');
  const sent = () =>
    app.calls.find(({ functionId }) => functionId === 'app.sch.contract.update.submit')?.params
      .contractProductChangeList;
  // 3 agreed less the typed 1 makes 2. Had only the click counted, 1 would have been sent.
  await vi.waitFor(() => expect(sent()).toEqual([{ productCode: '7', productTypeCode: 1, quantity: 2 }]));
});
