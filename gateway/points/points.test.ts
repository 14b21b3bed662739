/*
 * Runs the points functions as the gateway would, by function id and with the pin of a staff
 * member, and checks grants, rights and appeals. Most checks compare totals before and after a
 * step, because the entries that the ledger begins with depend on the day. Staff pins are chosen
 * for their store and role, so a change to the staff list can break these tests.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import type { PointsRecord } from '#/features/points/pointsRecords';
import { keepFile, uploadAddress } from '../core/files';
import { functions } from '../core/functions';
import { openStore } from '../core/store';
import type { Answer } from '../core/types';

// Grants and appeals are written to the store, and the first test uses up all cards of a shop.
beforeEach(() => openStore());

interface Data {
  flowList: PointsRecord[];
  remainingGrant: number;
  positivePointsTotal: number;
  negativePointsTotal: number;
}
/**
 * An unknown function id gives undefined rather than an error, and the test then fails where it
 * reads the answer.
 */
async function ask(functionId: string, params: object, pin: string): Promise<Answer & { data: Data }> {
  const call = { functionId, pin, tenant: 'F0', language: 'zh_CN' };
  return (await functions[functionId]?.(params, call)) as Answer & { data: Data };
}
const page = { page: 1, pageSize: 10 };
/**
 * Flow type 1 lists points given, 2 points lost; both totals come with either.
 */
const account = async (pin: string, flowType: 1 | 2) =>
  (await ask('app.points.account', { flowType, ...page }, pin)).data;

/**
 * The form number is the part that matters: a repeated one must not take a second card.
 */
const grant = (bookingNo: string, vexaErp = 'gu_wei', pin = 'jiang_yifan') =>
  ask(
    'app.points.grant',
    { bookingNo, vexaErp, detailCode: 'JL01', evidenceRemark: '帮忙', evidenceAttachments: [] },
    pin,
  );

it('grants a card once for each form, to colleagues, until none is left', async () => {
  const before = await account('gu_wei', 1);
  const left = async () => (await ask('app.points.flow.list', page, 'jiang_yifan')).data.remainingGrant;
  const total = await left();
  expect((await grant('a')).data).toBe(true);
  // The same form for the same colleague answers true again, as a repeated request would need; the
  // count below shows that one card went.
  expect((await grant('a')).data).toBe(true);
  expect((await grant('a', 'pan_ying')).message).toMatch(/^已登记给顾伟/);
  expect(await left()).toBe(total - 1);
  const after = await account('gu_wei', 1);
  // JL01 is worth 5 points, added once although it was sent twice.
  expect(after.positivePointsTotal).toBe(before.positivePointsTotal + 5);
  expect(after.flowList[0]).toMatchObject({ detailName: '服务之星', evidenceRemark: '帮忙' });

  // Neither oneself nor someone from another store is a colleague to grant to.
  expect((await grant('b', 'jiang_yifan')).message).toBe('该员工不在本店');
  expect((await grant('b', 'lin_xia')).message).toBe('该员工不在本店');
  // Starts at 1 because form "a" has taken a card already, so total - 1 more grants leave none.
  for (let card = 1; card < total; card++) await grant(`more ${card}`);
  expect((await grant('too many')).message).toBe('本店积分卡已全部发放');
});

it('keeps the books of a store from those without its rights', async () => {
  expect((await grant('a', 'tang_li', 'lin_xia')).success).toBe(false);
  for (const list of ['app.points.flow.list', 'app.points.deduct.flow.list'])
    expect((await ask(list, { ...page, storeCode: '1001' }, 'lin_xia')).success).toBe(false);
  const { flowList } = (await ask('app.points.flow.list', { ...page, storeCode: '1002' }, 'zhou_yuan')).data;
  expect(flowList.map(({ userName }) => userName)).not.toContain('顾伟');
});

it('decides an appeal: what is proved gives the points back', async () => {
  // The file must exist behind the address before it can serve as proof, hence the single byte.
  const { name, url } = uploadAddress('jpg', true);
  keepFile(name, new Uint8Array([1]));
  const outcomes: unknown[] = [];
  // One round with a picture and one without, which is all that decides the outcome.
  for (const [pin, appealAttachments] of [
    ['lin_xia', [url]],
    ['tang_li', []],
  ] as const) {
    const before = await account(pin, 2);
    // 1 means that the deduction can still be appealed, 2 that an appeal is waiting, 3 that it
    // passed and 4 that it failed.
    const open = before.flowList.find(({ isAppealed }) => isAppealed === 1);
    const appeal = { flowId: open?.flowId, appealRemark: '不是我', appealAttachments };
    const find = async () => (await account(pin, 2)).flowList.find(({ flowId }) => flowId === open?.flowId);
    // A third person can't appeal for the owner, and the owner can't do so twice.
    expect((await ask('app.points.appeal.create', appeal, 'qin_yue')).success).toBe(false);
    expect((await ask('app.points.appeal.create', appeal, pin)).data).toBe(true);
    expect((await ask('app.points.appeal.create', appeal, pin)).success).toBe(false);
    expect(await find()).toMatchObject({ isAppealed: 2, appealRemark: '不是我' });
    const now = Date.now();
    // A minute is past the 8 seconds of a new appeal but well short of the day that the prepared
    // one waits, so only this appeal changes the total.
    const clock = vi.spyOn(Date, 'now').mockReturnValue(now + 60_000);
    const after = await account(pin, 2);
    outcomes.push([
      (await find())?.isAppealed,
      before.negativePointsTotal - after.negativePointsTotal === open?.points,
    ]);
    // Without this the second round would begin on the shifted clock.
    clock.mockRestore();
  }
  // The passed appeal lowers the lost points by exactly those of the entry; the failed one leaves
  // them as they were.
  expect(outcomes).toEqual([
    [3, true],
    [4, false],
  ]);
});
