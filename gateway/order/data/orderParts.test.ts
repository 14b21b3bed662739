import { expect, it } from 'vitest';
import { deliveryOf, scheduled } from './orderDeliveries';
import { bySeller } from './orderParts';
import type { Sale, SoldLine } from './orderRecords';

it('shares a sale among its sellers to the cent', () => {
  const line = (price: number, shopId = '') => ({ price, num: 1, merchant: { shopId } }) as SoldLine;
  const sale: Partial<Sale> = { lines: [line(0.3), line(0.1, '7'), line(0.2, '7')], total: 0.6, toPay: 0.6 };
  expect(bySeller(sale as Sale).map(({ total, toPay }) => [total, toPay])).toEqual([
    [0.3, 0.3],
    [0.3, 0.3],
  ]);
  // What was paid ahead is worth more than the store's own goods: all come as one, on the last day.
  const days = [{ shipmentDate: '2026-12-31' }, { shipmentDate: '2027-01-07', storeId: '7' }].map((day) => ({
    ...day,
    calendarType: 0,
    pieceType: 1,
  }));
  const [whole, ...others] = bySeller({ ...sale, toPay: 0.2, days } as Sale).map(scheduled);
  expect(others).toEqual([]);
  expect(whole && deliveryOf(whole, 'L').shipmentDate).toBe('2027-01-07');
});
