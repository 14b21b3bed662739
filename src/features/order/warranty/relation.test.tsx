/*
 * Checks through the rendered card how the note on a related order decides both the number shown
 * and whether a press opens the warranty.
 */
import { render } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import type { RelatedOrderInfo } from '../orderRecords';
import { ExtendedWarrantyCard } from './ExtendedWarrantyCard';

beforeEach(() => {
  freshApp();
});

// Type 1 counts as number or text, in JSON or as an object; type 0, unreadable text and null all
// fall back to the order's own number, which opens.
test.each<[RelatedOrderInfo['extInfo'], string, boolean]>([
  ['{"type":1}', 'OUT9', false],
  ['{"type":"1"}', 'OUT9', false],
  [{ type: 1 }, 'OUT9', false],
  ['{"type":0}', '31', true],
  ['not JSON', '31', true],
  [null, '31', true],
])('a warranty noted with %j has the number %s, and opens: %s', async (extInfo, number, opens) => {
  const routes = playRouter('MasterOrderDetail');
  // Both numbers are present, so the one displayed proves which was picked.
  const related = { relatedOrderCode: '31', outOrderCode: 'OUT9', relatedSkuName: '延保三年', extInfo };
  const { container, getByText } = render(<ExtendedWarrantyCard relatedInfo={related} orderDetail={{ pin: 'c' }} />);
  expect(container.textContent).toContain(number);
  await press(getByText('延保三年'));
  expect(routes.includes('ExtendeWarrantyOrderDetail')).toBe(opens);
});
