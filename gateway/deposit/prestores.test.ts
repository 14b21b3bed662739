/*
 * Follows a prepayment from its form to coupons in the customer's purse, and from there to an
 * order or a refund. A guide makes prepayments and asks for refunds, a manager decides, and both
 * go through the gateway's functions, while payment and spending act on the data directly. Most
 * checks look at the purse, because a coupon must be there exactly as long as it can be spent.
 */
import { beforeEach, expect, it } from 'vitest';
import type { FlowPage } from '#/features/approvals/flow/workflowService';
import type { Prestore, PrestoreActivityDetail, PrestoreRefund } from '#/features/deposit/prestore/prestoreRecords';
import { giveBack, purseOf, spend } from '../checkout/data/settlePurse';
import { functions } from '../core/functions';
import { openStore } from '../core/store';
import type { Answer } from '../core/types';
import { payableById } from '../pay/data/payables';

beforeEach(() => openStore());

/**
 * Binds a member of staff once and returns the function that asks in their name. The prefix app.
 * is added here, so names are given without it.
 */
const signIn =
  (pin: string) =>
  async <T = unknown>(name: string, params: object) =>
    (await functions[`app.${name}`]?.(params, { functionId: name, pin, tenant: 'F0', language: 'zh_CN' })) as Answer & {
      data: T;
    };
const guide = signIn('lin_xia');
const manager = signIn('zhou_yuan');

const customerCode = 'ye_zhiqiu';
const activityCode = 'YCF0101';
const form = { formNum: 'f', customerCode, customerName: '叶知秋', customerPhone: '13900000103', activityCode };

const detailOf = async (depositNum: string) => (await guide<Prestore>('prestore.deposit.detail', { depositNum })).data;
/**
 * A purse may hold other coupons as well, so only those with this label count. Their ids double as
 * the numbers of the prepayment's items, as the refund test shows.
 */
const couponsIn = () => purseOf(customerCode).flatMap(({ id, label }) => (label === 'YUCUN' ? id : []));

/** Two coupons, paid. */
async function prepaid() {
  const before = couponsIn();
  const order = { ...form, gradeId: `${activityCode}1`, totalQuantity: 2 };
  const { data } = await guide<{ depositNum: string }>('prestore.deposit.create', order);
  // The same form sent again must answer with the same number.
  expect(await guide('prestore.deposit.create', order)).toMatchObject({ data });
  // Nothing reaches the purse before payment.
  expect(couponsIn()).toEqual(before);
  // The amount to pay is in hundredths of a yuan: two items at 100.00 make 20000.
  expect(payableById(data.depositNum)).toMatchObject({ orderType: 'YCDJ', payAmount: 20000 });
  // Paying returns nothing when it succeeds and a message when it doesn't, so the second call
  // proves that nobody pays twice.
  expect(payableById(data.depositNum)?.pay()).toBeUndefined();
  expect(payableById(data.depositNum)?.pay()).toBe('订单已支付');
  // Coupons held earlier are left out, which leaves the two that this payment brought.
  const [first = '', second = ''] = couponsIn().filter((id) => !before.includes(id));
  return { ...data, first, second };
}

it('brings coupons once it is paid; an order takes one, and gives it back when it comes to nothing', async () => {
  const { depositNum, first, second } = await prepaid();
  const spending = { coupons: [first], deposits: [], tradeIns: 0 };
  spend(customerCode, spending);
  expect(couponsIn()).toContain(second);
  expect(couponsIn()).not.toContain(first);
  // One of two items is spent, hence partly used. The empty object accepts whatever the second
  // item holds, but the list must still have two entries.
  expect(await detailOf(depositNum)).toMatchObject({ statusCode: 22, depositDetailList: [{ refundFlag: false }, {}] });
  giveBack(customerCode, spending);
  expect(await detailOf(depositNum)).toMatchObject({ statusCode: 20 });
});

it('pays a coupon back once, after the approval; a refusal leaves it to be spent', async () => {
  const { depositNum, first } = await prepaid();
  const ask = () => guide('prestore.depositRefund.create', { depositDetailNum: first, reasonCode: '1' });
  // Opinion 0 agrees and 1 refuses. The search asks for a single entry, so it relies on the latest
  // application coming first.
  const decide = async (opinion: 0 | 1) => {
    const search = { keyWord: '', flowKey: 'preUnuseReverseOrderFlow', pageNum: 1, pageSize: 1 };
    const { list = [] } = (await manager<FlowPage>('workFlow.findByMyApproves', search)).data;
    const { instanceId, flowKeyUniqueId: refundNum } = list?.[0] ?? {};
    expect(await manager('workFlow.flowPassOrReject', { instanceId, opinion, comments: '' })).toEqual({});
    return (await guide<PrestoreRefund>('prestore.depositRefund.detail', { refundNum })).data;
  };
  await ask();
  // While the first request waits, the same item can't be asked for again.
  expect(await ask()).toMatchObject({ success: false });
  // The coupon leaves the purse on asking, not on approval, so it can't be spent in the meantime.
  expect(couponsIn()).not.toContain(first);
  expect(await decide(1)).toMatchObject({ depositNum, statusName: '已驳回' });
  expect(couponsIn()).toContain(first);
  // A refusal isn't final: the same item may be asked for once more.
  await ask();
  expect(await decide(0)).toMatchObject({ depositNum, statusName: '待退款', refundAmount: '100.00' });
  expect(couponsIn()).not.toContain(first);
});

it('keeps a grade for those who may take it, and a coming activity for later', async () => {
  const { data } = await guide<PrestoreActivityDetail>('prestore.activity.detail', {
    code: activityCode,
    customerCode,
  });
  expect(data.gradeList?.map(({ checkFlag }) => checkFlag)).toEqual([true, true, false]);
  // Each change is meant to break one rule: a grade above the customer's level, a quantity over
  // the limit, a walk-in customer, an activity still to begin. The quantity is otherwise 1, so it
  // can't be the reason.
  for (const change of [
    { gradeId: `${activityCode}3` },
    { gradeId: `${activityCode}1`, totalQuantity: 6 },
    { gradeId: `${activityCode}1`, customerCode: 'walkin_1001' },
    { activityCode: 'YCF0106', gradeId: 'YCF01061' },
  ])
    expect(await guide('prestore.deposit.create', { ...form, totalQuantity: 1, ...change })).toMatchObject({
      success: false,
    });
});
