/*
 * Tests refunds from the rules of the form to the screens: what is still missing, how the account
 * is named for each call, that a lost answer books nothing twice, that late cities are left out,
 * and that a failed refund can be asked for again. `freshApp` answers requests by their function
 * id, and toasts end up in `said`. The cases share `sku` and `form` and vary them through copies,
 * so none of them changes what the next one starts from.
 */
import { render, screen } from '@testing-library/react';
import { beforeEach, expect, it, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { KivToast } from '#/components/dialog/KivToast';
import { Global } from '#/shell/Global';
import { BankAreaSelect } from './BankAreaSelect';
import { fileRefund } from './fileRefund';
import { RefundRetryButtonByTenant } from './RefundRetryButtonByTenant';
import { applicationOf, gapIn, previewOf, type RefundForm } from './refundForm';
import ServiceRefundOrderDetail from './ServiceRefundOrderDetail';

const APPLY = 'app.xhOrder.refund.apply';
/**
 * The name of the city is its value too, so the `cityCode` of the branch in `form` has to be that
 * same name.
 */
const area = (city: string) => ({ province: { name: '浙江省', value: '33' }, city: { name: city, value: city } });
const sku = { orderIdStr: '31', customerPin: 'c', refundPayType: '101', skuId: 7, skuUuid: 'u', number: 3 };
/**
 * The account name ends in a blank, which the calls expected below no longer have.
 */
const form: RefundForm = {
  refundSkuCount: 2,
  refundReason: '重复下单',
  area: area('杭州市'),
  bankAccountName: '林记 ',
  bankCardNumber: '62',
  branch: { cnapsNo: '100', bankName: '东浙银行', opBankName: '滨江支行', cityCode: '杭州市' },
};

// Each case spoils one thing in a complete form. Without an area the branch drops out as well,
// since its city matches nothing, yet the area is reported because it comes first among the needed
// fields. In the case of the other city, the branch is still in the form but belongs to '杭州市', so
// it counts as missing.
test.each([
  ['all that a transfer needs', sku, form, undefined],
  ['no reason', sku, { ...form, refundReason: '' }, 'selectRefundReason'],
  ['no area', sku, { ...form, area: undefined }, 'bankProCitynotBeEmpty'],
  ['a branch of the city before', sku, { ...form, area: area('宁波市') }, 'bankBranchCannotBeEmpty'],
  ['a name of blanks', sku, { ...form, bankAccountName: ' ' }, 'enterAccountName'],
  ['no account', sku, { ...form, bankCardNumber: '' }, 'enterBankAccount'],
  ['no account, paid by code', { ...sku, refundPayType: '100' }, { ...form, bankCardNumber: '' }, undefined],
])('%s: what is missing', (_, line, filled, gap) => expect(gapIn(line, filled)).toBe(gap));

it('names the account as each call wants it, and only where money was transferred', () => {
  const account = { bankProvince: '浙江省', bankCity: '杭州市', bankName: '东浙银行', branchName: '滨江支行' };
  const line = { skuId: '7', skuUuid: 'u' };
  const numbers = { bankCode: '100', bankCardNumber: '62' };
  const application = { ...line, orderId: '31', customerPin: 'c', refundSkuCount: 2, refundReason: '重复下单' };
  const refundSkuList = [{ ...line, refundNum: 2 }];
  expect([applicationOf(sku, form), previewOf(sku, form)]).toEqual([
    { ...application, ...account, ...numbers, refundPayType: '101', bankAccountName: '林记' },
    { ...account, ...numbers, orderId: '31', refundPayType: 1, refundSkuList, accountName: '林记' },
  ]);
  // The form still holds a full account here; none of it may go out when the payment was no
  // transfer.
  const byCode = { ...sku, refundPayType: '100' };
  expect([applicationOf(byCode, form), previewOf(byCode, form)]).toEqual([
    { ...application, refundPayType: '100' },
    { orderId: '31', refundPayType: 0, refundSkuList },
  ]);
});

let said: string[];
// Replaces the toast itself, so texts are recorded in order and nothing is drawn.
beforeEach(() => {
  said = [];
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void said.push(text));
});

/** The gateway, which books each number once; `isLost` calls do their work without an answer. */
function refunding(isLost: (nth: number) => boolean): { app: App; booked: Set<unknown> } {
  // A set, so the same number sent twice counts as one refund.
  const booked = new Set<unknown>();
  let nth = 0;
  const app = freshApp({
    answers: {
      [APPLY]({ formId }: { formId: string }) {
        booked.add(formId);
        nth += 1;
        // Thrown only after the number is booked: the refund exists, though the caller gets no
        // answer.
        if (isLost(nth)) throw new Error('no connection');
        return { data: true };
      },
    },
  });
  return { app, booked };
}

it('is one refund, whether the answer gets lost once or for as long as the form is open', async () => {
  const application = applicationOf(sku, form);
  let routes = playRouter('OrderList', 'ApplyRefund');
  // Call 1 books and loses its answer. The call that follows carries the same `formId` and is
  // answered, so one number is booked and the form closes.
  const once = refunding((nth) => nth === 1);
  await fileRefund(application);
  expect([once.booked.size, said, [...routes]]).toEqual([1, ['退款申请已提交'], ['OrderList']]);

  routes = playRouter('OrderList', 'ApplyRefund');
  // Calls 1 and 2 get lost, which uses up the first filing: it ends with the request to send
  // again, and the form stays open. Call 3, made by the second filing, is answered.
  const long = refunding((nth) => nth < 3);
  await fileRefund(application);
  expect([said.at(-1), [...routes]]).toEqual(['未收到结果，请再次提交，不会重复', ['OrderList', 'ApplyRefund']]);
  // Somebody else opens the form anew, and fills it in in the same way.
  await fileRefund(application);
  // Still one number, although `fileRefund` draws a new one each time it runs: an unanswered write
  // with the same place and content is taken up again with its first number.
  expect([long.booked.size, said.at(-1), [...routes]]).toEqual([1, '退款申请已提交', ['OrderList']]);
  // Once answered, the earlier write is over, so the same content now counts as a refund of its
  // own.
  await fileRefund(application);
  expect(long.booked.size).toBe(2);
});

it('hands over province and city, and leaves out cities that come for the province before', async () => {
  freshApp();
  const chosen = vi.fn();
  // Keeps the receiver of each province, so that the test decides when and in which order the
  // cities arrive.
  const loads = new Map<string, (areas: readonly { areaCode: string; name: string }[]) => void>();
  render(
    <BankAreaSelect
      async
      cols={2}
      availableRegions={[
        { areaCode: '33', name: '浙江省' },
        { areaCode: '32', name: '江苏省' },
      ]}
      getCity={(code, receive) => loads.set(code, receive)}
      onChange={chosen}
    />,
  );
  await press('浙江省');
  await press('江苏省');
  loads.get('32')?.([{ areaCode: '3201', name: '南京市' }]);
  // This answer belongs to the province pressed first, which is no longer the chosen one. Were it
  // accepted, '杭州市' would appear in the list of cities.
  loads.get('33')?.([{ areaCode: '3301', name: '杭州市' }]);
  await press('南京市');
  expect(screen.queryByText('杭州市')).toBeNull();
  // One call with both levels: pressing a province alone reports nothing yet.
  expect(chosen.mock.calls).toEqual([
    [
      [
        { name: '江苏省', value: '32' },
        { name: '南京市', value: '3201' },
      ],
    ],
  ]);
});

it('tells where the money goes and asks for it again, though the answer repeats nothing of the list', async () => {
  // Has neither the name of the service nor the amount; both can only come from `listed`.
  const failed = {
    refundStatus: '1',
    retryTradeCode: 'r',
    bankProvince: '浙江省',
    bankCardNo: '62',
    branchName: '滨江支行',
  };
  const { calls } = freshApp({ answers: { 'app.xhOrder.refund.detail': { data: failed }, [APPLY]: { data: true } } });
  Global.identityInfo.currTenant = 'F0';
  const listed = { id: 1, refundServiceId: 'TK1', skuName: '空调移机', refundAmount: '260.00' };
  render(<ServiceRefundOrderDetail refundServiceId="TK1" listed={listed} />);
  for (const text of ['空调移机', '¥260.00', '滨江支行', '62']) await screen.findByText(text);
  await press('重新退款');
  // Polled, because the toast appears only after the retry has been answered, some time after the
  // press.
  await expect.poll(() => said).toContain('已重新申请退款');
  // The code alone stands for the refund; nothing of the account or the service is sent along.
  expect(calls.find(({ functionId }) => functionId === APPLY)?.params).toEqual({ sceneType: 1, retryTradeCode: 'r' });
});

test.each([
  ['F0', 1],
  ['T4', 0],
])('tenant %s has %i button to ask again', (tenant, count) => {
  freshApp();
  Global.identityInfo.currTenant = tenant;
  render(<RefundRetryButtonByTenant onPress={() => {}} />);
  expect(screen.queryAllByRole('button')).toHaveLength(count);
});
