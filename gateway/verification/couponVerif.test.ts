/*
 * Runs one pair of coupons through its whole life by way of the gateway functions: looked up,
 * verified, spent, given back and revoked. The steps build on each other, since each expects the
 * records that the one before left behind. The customer's purse is read in between to see that it
 * follows the verifications.
 */
import { beforeEach, expect, it } from 'vitest';
import type { CouponLookup, VerificationRecord } from '#/features/verification/coupons/couponRecords';
import { giveBack, purseOf, spend } from '../checkout/data/settlePurse';
import { functions } from '../core/functions';
import { openStore } from '../core/store';
import type { Answer } from '../core/types';

beforeEach(() => openStore());

async function ask<T>(name: string, params: object): Promise<Answer & { data: T }> {
  const functionId = `app.groupon.${name}`;
  const call = { functionId, pin: 'lin_xia', tenant: 'F0', language: 'zh_CN' };
  return (await functions[functionId]?.(params, call)) as Answer & { data: T };
}

const channelId = '30';
const lookUp = async (customerPin: string) =>
  (await ask<CouponLookup>('getVerifyCouponInfo', { channelId, customerPin, originalCode: '700100200401' })).data;
/**
 * Sends back token and coupons as the lookup gave them; only the customer can differ.
 */
const verify = ({ verifyToken, enableCouponList: coupons }: CouponLookup, customerPin: string) =>
  ask('verifyCoupon', { channelId, customerPin, verifyToken, coupons, invoiceInfoDTO: null });

it('verifies coupons once, for the customer who can then spend them, until they are taken back', async () => {
  const found = await lookUp('su_wan');
  expect(found.enableCouponList).toHaveLength(2);
  // The token was sealed for the other customer. Nothing is kept on this refusal, so the next call
  // can still succeed.
  expect((await verify(found, 'lu_chen')).success).toBe(false);
  expect((await verify(found, 'su_wan')).data).toMatchObject({ coupons: [{}, {}] });
  // The token still opens a second time; it is the kept records that stop it.
  expect((await verify(found, 'su_wan')).message).toBe('该券已核销');
  expect((await lookUp('su_wan')).enableCouponList).toEqual([]);

  // New records are put in front, so the first page of two holds exactly the pair just verified.
  const { data } = await ask<{ content: VerificationRecord[] }>('getVerifyCouponList', { page: 0, size: 2 });
  const ids = data.content.map(({ verificationId }) => verificationId);
  const owned = () => purseOf('su_wan').filter(({ id }) => ids.includes(id));
  expect(owned()).toMatchObject([{ worth: 50 }, { worth: 50 }]);
  const spending = { coupons: ids, deposits: [], tradeIns: 0 };
  spend('su_wan', spending);
  expect(owned()).toEqual([]);
  // Being spent blocks the revocation, which is why the coupons are given back before the loop
  // below.
  expect((await ask('revokeCoupon', { channelId, verificationId: ids[0] })).message).toBe('顾客已使用，不能撤销');
  giveBack('su_wan', spending);
  expect(owned()).toHaveLength(2);
  for (const { verificationId } of data.content) await ask('revokeCoupon', { channelId, verificationId });
  expect((await lookUp('su_wan')).enableCouponList).toHaveLength(2);
  expect(owned()).toEqual([]);
});
