/*
 * Checks how the state of a deposit follows its money: spent by orders, given back, or asked for
 * as a refund. Changes come either straight from the purse or through gateway functions, and the
 * state is then read through the detail function, as a client would see it. The store is opened
 * anew before each test, so amounts and waiting refunds start from the same records.
 */
import { beforeEach, expect, it } from 'vitest';
import type { Deposit, DepositRefund } from '#/features/deposit/daily/depositRecords';
import { depositsOf, giveBack, spend } from '../checkout/data/settlePurse';
import { functions } from '../core/functions';
import { openStore } from '../core/store';

const [SELLER, MANAGER] = ['lin_xia', 'zhou_yuan'];
/** Of 1000 yuan. */
const DEPOSIT = '510010003';

beforeEach(() => openStore());

async function ask<T>(functionId: string, params: object = {}, pin = SELLER) {
  const call = { functionId, pin, tenant: 'F0', language: 'zh_CN' };
  return (await functions[functionId]?.(params, call)) as { success?: boolean; data: T };
}
const stateOf = async (depositNum: string) =>
  (await ask<Deposit>('app.dailyDeposite.getDepositDetail', { depositNum })).data.statusCode;

it('shows what orders take of a deposit, and give back', async () => {
  // Spending and giving back take a record of the same shape, so one helper serves both.
  const used = (amount: number) => ({ coupons: [], deposits: [{ depositNum: DEPOSIT, amount }], tradeIns: 0 });
  const states = [await stateOf(DEPOSIT)];
  // The changes are functions, so that the state is read after each one. Of 1000, 400 leaves 600
  // (state 41), and another 600 leaves nothing (40); giving 600 back returns it to 41.
  for (const change of [() => spend('lu_chen', used(400)), () => spend('lu_chen', used(600))]) {
    change();
    states.push(await stateOf(DEPOSIT));
  }
  expect(depositsOf('lu_chen')).toEqual([]);
  giveBack('lu_chen', used(600));
  expect([...states, await stateOf(DEPOSIT)]).toEqual([30, 41, 40, 41]);
  expect(depositsOf('lu_chen')).toMatchObject([{ depositNum: DEPOSIT, amount: 600 }]);
});

it('finds a deposit by the name of the account, whatever its form says', async () => {
  const customer = { customerPin: 'pei_xing', customerName: '顾客', customerPhone: '13900000109' };
  // The name on the form shares nothing with the words searched for below, so a match can't come
  // from it.
  const form = { ...customer, totalAmount: '100', productList: [{ skuCode: '100200112' }] };
  const { data } = await ask<Deposit>('app.dailyDeposite.saveDeposit', form);
  const found = await ask<{ content: Deposit[] }>('app.dailyDeposite.queryDepositPage', { searchKeyWord: '裴行' });
  expect(found.data.content.map(({ depositNum }) => depositNum)).toContain(data.depositNum);
});

it('gives money back once the leaders of the store agree, and until then nobody can spend it', async () => {
  const search = { storeIds: [1001], status: [10], page: 0, size: 20 };
  const waiting = await ask<{ content: DepositRefund[] }>('app.dailyDepositeR.queryDepositRPage', search);
  const outcomes = [];
  // The position serves as the opinion: 0 agrees to the first refund, 1 refuses the second.
  for (const [opinion, refund] of waiting.data.content.slice(0, 2).entries()) {
    const { refundNum, depositNum = '', customerPin = '' } = refund;
    // A function, since it is asked before and after the decision.
    const isSpendable = () => depositsOf(customerPin).some((one) => one.depositNum === depositNum);
    const before = [await stateOf(depositNum), isSpendable()];
    const decision = { instanceId: `1001-${refundNum}`, comments: '', opinion };
    await ask('app.workFlow.flowPassOrReject', decision, MANAGER);
    const { data } = await ask<DepositRefund>('app.dailyDepositeR.getDepositRDetail', { refundNum });
    outcomes.push([...before, data.statusCode, await stateOf(depositNum), isSpendable()]);
  }
  // Both deposits start at 50 and can't be spent. Agreement moves the deposit to 60 and keeps it
  // locked; refusal returns it to 30 and to the purse.
  expect(outcomes).toEqual([
    [50, false, 30, 60, false],
    [50, false, 20, 30, true],
  ]);
});
