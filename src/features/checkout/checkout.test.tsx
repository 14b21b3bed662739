/*
 * Checks two things that can hold up an order: the question about goods collected in the store,
 * and the notice about drones. The question depends on tenant, switch and goods; the notice has to
 * report each way of closing it.
 */
import { render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { Global } from '#/shell/Global';
import { DroneRegulationDialog } from './DroneRegulationDialog';
import { getCheckoutSubmitSerializedPromptByTenant as promptOf } from './serializedPrompt';

beforeEach(() => void freshApp());

const BY_CODE = '自提商品需扫描提货码出库，确定提交订单？';
const BY_NUMBER = '自提商品需扫描序列号出库，确定提交订单？';
const BY_ITSELF = '自提商品将自动出库，确定提交订单？';

/**
 * Goods to be collected: shipmentSelect is the text "0", and the number 0 in the table below
 * doesn't count.
 */
const taken = (serialized?: string, chosen?: string) => ({ shipmentSelect: '0', serialized, chosen });

// Only a real true turns the switch on; the text "true" still asks about the code. With the switch
// on, one item with serialized "1" that isn't chosen as "0" is enough for the question about
// serial numbers.
it.each([
  ['T4', false, [taken()], BY_CODE],
  ['T4', 'true', [taken('1')], BY_CODE],
  ['T4', false, [{ shipmentSelect: '1', serialized: '1' }], null],
  ['T4', false, [{ shipmentSelect: 0 as never }], null],
  ['T4', false, [taken('1', '0')], null],
  ['T4', true, [taken('0'), taken('1')], BY_NUMBER],
  ['T4', true, [taken('0'), taken('1', '0')], BY_ITSELF],
  ['T4', true, [taken()], null],
  ['T4', true, null, null],
  ['T3', true, [taken('1')], null],
])('asks before an order is placed: tenant %s, switch %s, %j', (tenant, isAutomatic, goods, expected) => {
  Global.identityInfo.currTenant = tenant;
  // The goods go in as a record keyed by their place, such as 0 and 1; null is passed on as it is.
  expect(promptOf(goods && Object.fromEntries(goods.entries()), isAutomatic)).toBe(expected);
});

it('says that drones are regulated until its owner takes it away', async () => {
  const onClose = vi.fn();
  render(<DroneRegulationDialog show onClose={onClose} />);
  await press('我知道了');
  await press(screen.getByRole('button', { name: '关闭' }));
  // One call from the button and one from the icon. The dialog stays open in between because show
  // never changes here.
  expect(onClose).toHaveBeenCalledTimes(2);
  expect(screen.getByRole('dialog').textContent).toContain('订单中有受监管的无人机，暂时无法提交，请移除后重新下单');
});
