/*
 * Runs the check for mixed goods against tenants, switch values and goods, on a fresh app each
 * time.
 */
import { beforeEach, expect, it } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Global } from '#/shell/Global';
import { checkSerializedProductMixByTenant as isMixed } from './serializedMix';

beforeEach(() => void freshApp());

const taken = (serialized?: string, chosen?: string | null) => ({ shipmentSelect: '0', serialized, chosen });

// A chosen of null counts as ticked, '0' doesn't. The switch must be the boolean true, and goods
// without a serialized value belong to neither kind.
it.each([
  ['T4', true, [taken('1'), taken('0', '1')], true],
  ['T4', true, [taken('1'), taken('0', null)], true],
  ['T4', true, [taken('1'), taken('0', '0')], false],
  ['T4', true, [taken('1'), { shipmentSelect: '1', serialized: '0' }], false],
  ['T4', true, [taken('1'), taken()], false],
  ['T4', 'true', [taken('1'), taken('0')], false],
  ['T4', true, null, false],
  ['F0', true, [taken('1'), taken('0')], false],
])('keeps goods with and without numbers apart: tenant %s, switch %s, %j', (tenant, isAutomatic, goods, expected) => {
  Global.identityInfo.currTenant = tenant;
  expect(isMixed(goods && Object.fromEntries(goods.entries()), isAutomatic)).toBe(expected);
});
