/*
 * Tests the upgrade of a circle friend from recommendation to final approval, going through the
 * same function table that serves the calls. The helpers ask as a given person, and the steps in
 * the second test build on one another, so their order matters.
 */
import { beforeEach, expect, test } from 'vitest';
import type { UpgradeApplication, UpgradeRow } from '#/features/circleFriends/upgrades/upgradeRecords';
import { circleUpgradStatusEnum as STATUS } from '#/shell/enums';
import { functions } from '../core/functions';
import { openStore } from '../core/store';
import { friendById } from './data/circleFriends';

const [RECOMMENDER, MANAGER, HEAD] = ['lin_xia', 'zhou_yuan', 'shen_ruolan'];

/**
 * An unknown function id gives undefined instead of throwing here; the failure shows only when the
 * caller reads the answer.
 */
async function ask<T = unknown>(pin: string | undefined, functionId: string, params: object) {
  const call = { functionId, pin, tenant: 'F0', language: 'zh_CN' };
  return (await functions[functionId]?.(params, call)) as { success?: boolean; data: T };
}
const rows = async (recommenderHandled: boolean, pageIndex = 1) =>
  (await ask<{ data: UpgradeRow[] }>(RECOMMENDER, 'app.qlf.getUpgradeApplies', { recommenderHandled, pageIndex })).data
    .data;
const agree = (pin: string | undefined, instanceId: string | undefined) =>
  ask(pin, 'app.workFlow.flowPassOrReject', { instanceId, comments: '', opinion: 0 });

beforeEach(() => openStore());

test('there are applications at every step', async () => {
  // Handled applications come ten to a page, so two pages are read to meet every status.
  const all = [...(await rows(false)), ...(await rows(true)), ...(await rows(true, 2))];
  expect(new Set(all.map(({ applyStatus }) => applyStatus))).toEqual(new Set(Object.values(STATUS)));
});

test('a friend is upgraded once all have agreed, and is looked after by whom the manager has named', async () => {
  const [{ qyId, qyPin } = { qyId: '', qyPin: '' }] = await rows(false);
  // A function, not a value, because the application is read again after each stage.
  const application = async () =>
    (await ask<UpgradeApplication>(RECOMMENDER, 'app.qlf.upgradeApplyInfo', { qyId, qyPin })).data;
  const recommendation = { qyId, qyPin, industryId: '2', industryName: '室内设计', recommenderRemark: '' };
  expect(await ask(RECOMMENDER, 'app.qlf.recommenderApprove', recommendation)).toEqual({});
  // The recommender decides once, so a rejection after the approval must fail.
  expect((await ask(RECOMMENDER, 'app.qlf.recommenderReject', recommendation)).success).toBe(false);
  const { processCd } = await application();
  // The manager cannot agree before naming who will look after the friend.
  expect((await agree(MANAGER, processCd)).success).toBe(false);
  const name = (pin: string | undefined) => ask(pin, 'app.qlf.managerApprove', { processCd, servicerErp: 'tang_li' });
  expect((await name(RECOMMENDER)).success).toBe(false);
  // The awaits in the array run from left to right, which keeps the order of naming, manager and
  // head.
  expect([await name(MANAGER), await agree(MANAGER, processCd), await agree(HEAD, processCd)]).toEqual([{}, {}, {}]);
  expect(await application()).toMatchObject({ applyStatus: STATUS.flowResolved, servicerErp: 'tang_li' });
  expect(friendById(qyId)).toMatchObject({ industry: '室内设计', servicer: 'tang_li' });
});
