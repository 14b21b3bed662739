/*
 * Follows one benefit from its coupon to its use, through the gateway functions that the
 * application calls. Verifying the coupon must create a benefit, another customer must not be able
 * to use it, and its owner can use it once. The steps share stored state, so their order matters:
 * each one relies on what the previous one left behind.
 */
import { beforeEach, expect, it } from 'vitest';
import type {
  CouponLookup,
  Equity,
  UsedEquity,
  VerificationRecord,
} from '#/features/verification/coupons/couponRecords';
import { functions } from '../core/functions';
import { openStore } from '../core/store';
import type { Answer } from '../core/types';

beforeEach(() => openStore());

/**
 * Calls as one fixed staff member, whose workplace decides which store's benefits are seen.
 */
async function ask<T>(functionId: string, params: object): Promise<Answer & { data: T }> {
  const call = { functionId, pin: 'lin_xia', tenant: 'F0', language: 'zh_CN' };
  return (await functions[functionId]?.(params, call)) as Answer & { data: T };
}

const customerPin = 'su_wan';
const first = { page: 0, size: 1 };

it('gives the benefit of a verified coupon to its customer, who uses it once and then keeps it', async () => {
  const code = { channelId: '30', customerPin };
  const { data: found } = await ask<CouponLookup>('app.groupon.getVerifyCouponInfo', {
    ...code,
    originalCode: '700100200402',
  });
  await ask('app.groupon.verifyCoupon', { ...code, ...found, coupons: found.enableCouponList, invoiceInfoDTO: null });
  // Reads a page of one item. The list has the latest first, so the benefit of the coupon verified
  // just now comes out on top.
  const latest = async () =>
    (await ask<{ content: Equity[] }>('app.equity.getEquityList', { ...first, customerPin })).data.content[0];
  const benefit = await latest();
  expect(benefit).toMatchObject({ thirdPartyCouponName: '空调清洗体验权益', status: 0, availableCount: 1 });

  // The list calls the code `sendActivityCode`, while using a benefit expects it as
  // `activityCode`, so it is passed under the other name.
  const use = (vexaPin: string) =>
    ask('app.equity.useEquity', { ...benefit, activityCode: benefit?.sendActivityCode, vexaPin, count: 1 });
  // The wrong customer tries first, while the unit is still unused, so the refusal can't come from
  // a spent benefit.
  expect((await use('lu_chen')).success).toBe(false);
  expect((await use(customerPin)).data).toBe(true);
  expect((await use(customerPin)).message).toBe('该权益已使用');
  expect(await latest()).toMatchObject({ status: 2, availableCount: 0 });

  const used = await ask<{ content: UsedEquity[] }>('app.equity.getUsedEquityList', first);
  expect(used.data.content[0]?.equityKey).toBe(benefit?.equityKey);
  // Once its benefit is used, the coupon's verification must no longer be open to being revoked.
  const records = await ask<{ content: VerificationRecord[] }>('app.groupon.getVerifyCouponList', first);
  expect(records.data.content[0]?.revokeAble).toBe(false);
});
