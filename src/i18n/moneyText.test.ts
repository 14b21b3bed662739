/*
 * Checks how amounts are written with a currency sign, both as they came and in two decimals.
 */
import { expect, it } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Global } from '#/shell/Global';
import { moneyText, withCurrency } from './moneyText';

it.each([
  [undefined, '', ''],
  [null, '', ''],
  ['', '', ''],
  [0, 'HK$0', 'HK$0.00'],
  ['12.5', 'HK$12.5', 'HK$12.50'],
  [-128.5, '-HK$128.5', '-HK$128.50'],
])('%s never shows a sign without an amount, nor one before its minus', (amount, asItCame, inDecimals) => {
  freshApp();
  Global.identityInfo.currTenant = 'T4';
  expect([withCurrency(amount), moneyText(amount)]).toEqual([asItCame, inDecimals]);
  // A sign passed in replaces the tenant's; the empty results hold no HK$ and stay empty.
  expect(moneyText(amount, '¥')).toBe(inDecimals.replace('HK$', '¥'));
});
