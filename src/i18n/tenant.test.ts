/*
 * Checks the tables that vary by tenant, and the area code test, which doesn't depend on the
 * tenant. The tenant is read from Global at every call, so a case sets it first and asks
 * afterwards, with no reload of the module between.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Global } from '#/shell/Global';
import * as tenant from './tenant';

beforeEach(() => {
  freshApp();
});

describe('what differs by tenant', () => {
  // The empty code stands for no chosen tenant and takes the default rows, as F0 does. T3 and T4
  // differ only where a table has a row for them.
  it.each([
    // tenant, sign before prices, sign of the record, prepayment, visits, area codes, third-party merchants
    ['', '\u00a5', '\uffe5', 'prestore', true, false, false],
    ['F0', '\u00a5', '\uffe5', 'prestore', true, false, false],
    ['T3', '\u00a5', '\uffe5', 'prestore', false, false, true],
    ['T4', 'HK$', 'HK$', 'advanceDeposit', false, true, false],
  ])('of tenant "%s"', (code, symbol, recordSymbol, prestore, visits, areaCodes, popSales) => {
    Global.identityInfo.currTenant = code;
    expect([
      tenant.getCurrencySymbolByTenant(),
      tenant.getCurrencyCodeByTenant().symbol,
      tenant.getPrestoreTextByTenant().preStore,
      tenant.isCustomerVisitEntryVisibleByTenant(),
      tenant.isPhoneAreaCodeVisibleByTenant(),
      tenant.isTovrinAppPopSalesEnabled(),
    ]).toEqual([symbol, recordSymbol, prestore, visits, areaCodes, popSales]);
    // Each check is true for its own code alone, so the empty code gives three times false.
    expect([tenant.isQuorlaTenant(), tenant.isTovrinTenant(), tenant.isHKTenant()]).toEqual(
      ['F0', 'T3', 'T4'].map((own) => own === code),
    );
  });

  it('may be false, 0 or empty without falling back to the default', () => {
    Global.identityInfo.currTenant = 'T4';
    // Only an undefined row leads to the default, so false and 0 are returned as they are.
    expect(tenant.configFunction<unknown>({ T4: false, default: true })).toBe(false);
    expect(tenant.configFunction<unknown>({ T4: 0, default: 1 })).toBe(0);
    expect(tenant.configFunction<unknown>({ T3: '', default: 'x' })).toBe('x');
  });

  it('sells for third-party merchants on phones only', () => {
    Global.identityInfo.currTenant = 'T3';
    // T3 has the sale enabled, so this flag alone turns the answer to false.
    Global.isPosDevice = true;
    expect(tenant.isTovrinAppPopSalesEnabled()).toBe(false);
  });
});

// Leading zeros are dropped before the comparison with 852: "00852" matches, while "8520" keeps
// its last zero and doesn't. Numbers are turned into strings first; empty and undefined are false
// at once.
it.each([
  [852, true],
  ['0852', true],
  ['00852', true],
  ['8520', false],
  ['86', false],
  ['', false],
  [undefined, false],
])('area code %s is of Hong Kong: %s', (code, expected) => {
  expect(tenant.isHongKongAreaCode(code)).toBe(expected);
});
