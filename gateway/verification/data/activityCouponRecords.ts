/*
 * Keeps the activity coupons that stores have issued. The stored list starts with made-up past
 * records for the stores of tenant T3, and `keepIssuedCoupon` puts new ones in front. It tests
 * nothing itself, so the caller must rule out duplicates first.
 */
import dayjs from 'dayjs';
import { stored } from '../../core/store';
import { mainlandBuyers as buyers } from '../../customer/data/customers';
import { TIME } from '../../order/data/orderBook';
import { dice } from '../../product/data/goods';
import { stores } from '../../session/data/company';
import type { ActivityCoupon } from './activityCouponCodes';

export interface IssuedCoupon {
  shopId: number;
  customerPin: string;
  couponKey: string;
  couponIds: readonly string[];
  time: string;
}

/**
 * At 10.5 days a row, 34 rows reach back 357 days.
 */
const COUNT = 34;
/**
 * Consecutive numbers: 620340 and 2 give YH620340 and YH620341.
 */
const numbersOf = (first: number, count: number) => Array.from({ length: count }, (_, at) => `YH${first + at}`);

/** A year of a store, the latest first. */
const yearOf = (shopId: number): IssuedCoupon[] =>
  Array.from({ length: COUNT }, (_, at) => ({
    shopId,
    customerPin: buyers[dice(buyers.length, shopId, at, 7)]?.pin ?? '',
    couponKey: `8001004${String(COUNT - at).padStart(5, '0')}`,
    couponIds: numbersOf(620_000 + (COUNT - at) * 10, 1 + dice(2, shopId, at, 8)),
    time: dayjs()
      .startOf('day')
      .subtract(Math.floor((at + 1) * 10.5), 'day')
      .add(600 + dice(600, shopId, at, 9), 'minute')
      .format(TIME),
  }));

const records = stored('activityCoupons', () =>
  stores.filter(({ tenantId }) => tenantId === 'T3').flatMap(({ id }) => yearOf(Number(id))),
);

export const issuedCoupons = (): readonly IssuedCoupon[] => records.value;

export const keepIssuedCoupon = (shopId: number, customerPin: string, { couponKey, count }: ActivityCoupon): void =>
  records.change((all) => {
    // Each record moves the start on by ten, so up to ten coupons fit without overlap. With 34
    // records the first is YH630340, after the past ones, which start at YH620340 at most.
    const couponIds = numbersOf(630_000 + all.length * 10, count);
    all.unshift({ shopId, customerPin, couponKey, couponIds, time: dayjs().format(TIME) });
  });
