/*
 * Checks the whole text of a card for sparse order lines: which rows appear, and which sign the
 * amount gets.
 */
import { render } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { OrderCard } from './OrderCard';
import type { OrderLine } from './salesService';

const cancelTime = '2026-06-05 14:03:00';

beforeEach(() => void freshApp());

test.each<[OrderLine, string]>([
  [{ amount: 99, cancelTime, brandName: '沁岚' }, '订单编号：商品编码：品牌沁岚金额¥99.00'],
  [{ amount: -5, systemFlagDesc: '线上' }, '订单编号：线上商品编码：金额¥5.00'],
  [{}, '订单编号：商品编码：金额¥0.00'],
  [{ orderType: 1, amount: -128.5, cancelTime }, '订单编号：商品编码：金额-¥128.50取消时间2026.6.05 14:03:00'],
  [{ orderType: 1, amount: 128.5 }, '订单编号：商品编码：金额-¥128.50'],
])('%o reads %s', (line, text) => {
  expect(render(<OrderCard line={line} />).container.textContent).toBe(text);
});
