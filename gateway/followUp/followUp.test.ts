import { beforeEach, expect, it } from 'vitest';
import { purseOf } from '../checkout/data/settlePurse';
import { functions } from '../core/functions';
import { openStore } from '../core/store';
import { followUpsOf } from './data/followUps';
import { allLeads } from './data/leads';

beforeEach(() => openStore());

it('gives a customer who is interested the coupon that was promised, once', async () => {
  const { customerPin: pin, businessNo } =
    allLeads()
      .filter(({ staffPin }) => staffPin === 'lin_xia')
      .flatMap(({ customers }) => customers)
      .find((one) => !followUpsOf(one.businessNo).length) ?? {};
  if (!pin || !businessNo) throw new Error('everybody was called');
  const before = purseOf(pin).length;
  const call = { functionId: '', pin: 'lin_xia', tenant: 'F0', language: 'zh_CN' };
  const visit = { trackDetailId: businessNo, intentionTag: 1, content: '' };
  for (const _ of [1, 2]) expect(await functions['app.leads.addTrack']?.(visit, call)).toEqual({});
  expect(purseOf(pin)).toHaveLength(before + 1);
  expect(purseOf(pin)).toContainEqual(expect.objectContaining({ worth: 100, quota: 2000 }));
});
