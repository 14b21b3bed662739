/*
 * Checks the affiliate rules and the link flow against a fake host and canned server answers. The
 * rule tests call the predicates directly, while the flow tests read which links reached
 * `jumpUnion`. `beforeEach` rebuilds the app, the mock and the signed-in identity, so a test
 * changes just what it is about.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Global } from '#/shell/Global';
import { registerAffiliateClick, triggerCpsAllianceLinkForSkuInfos } from './allianceLinks';
import { isCpsAllianceSkuInfo, shouldGenerateCpsAllianceLink, shouldPassUnplOnCheckout } from './cpsRules';

const LINK = 'kiv.cps.share.linkAndQrcode';
/**
 * A sku that passes the rules; cases spread it and spoil one field.
 */
const sku = { giftType: 0, skuType: 0, qlsp: 0 };

/**
 * Merged over the default link answer, so a test can replace `skuInfoList` or add a common
 * `shortUrl`.
 */
let links: object;
const jumpUnion = vi.fn(async (_: { url: string }): Promise<unknown> => 'mark');
const clicked = () => jumpUnion.mock.calls.map(([{ url }]) => url);

beforeEach(() => {
  for (const channel of ['info', 'warn'] as const) vi.spyOn(console, channel).mockReturnValue();
  jumpUnion.mockReset().mockResolvedValue('mark');
  links = {};
  freshApp({
    host: { KivUnionModule: { jumpUnion } },
    answers: {
      'kiv.cps.user.queryUnionPid': { data: { pid: '7' } },
      'kiv.cps.share.pageUsableWays': { data: { shareWayCode: 'W' } },
      // The id comes back as a number although it was sent as a string, so matching has to ignore
      // the type.
      [LINK]: ({ skuIds }: { skuIds: string[] }) => ({
        data: { skuInfoList: [{ skuId: Number(skuIds[0]), shortUrl: `u${skuIds[0]}` }], ...links },
      }),
    },
  });
  Global.identityInfo = { ...Global.identityInfo, currTenant: 'F0' };
  // A new pin for each test, so that nothing held under an earlier pin can match.
  Global.pin = crypto.randomUUID();
});

// Missing fields count differently: without `skuType` and `qlsp` a sku passes, since they only
// exclude on 1, but without `giftType` it fails, since that must be 0.
it.each([
  [{ giftType: '0', skuType: 2, qlsp: '0' }, true],
  [{ giftType: 0 }, true],
  [{ ...sku, qlsp: '1' }, false],
  [{ ...sku, skuType: '1' }, false],
  [{ ...sku, giftType: 2 }, false],
  [{ ...sku, giftType: undefined }, false],
])('pays for %j in an order: %s', (facts, expected) => {
  expect(isCpsAllianceSkuInfo(facts)).toBe(expected);
});

// The first row meets every condition, and each later row breaks one: business type, `itemType`, a
// missing `skuType`, a zero commission, the tenant.
it.each([
  ['F0', 'normal', { skuType: 0 }, '0.01', true],
  ['F0', 'publicSales', { skuType: 0 }, 5, false],
  ['F0', 'normal', { skuType: 0, itemType: 1 }, 5, false],
  ['F0', 'normal', {}, 5, false],
  ['F0', 'normal', { skuType: 0 }, '0', false],
  ['T3', 'normal', { skuType: 0 }, 5, false],
])('registers for %s the sale "%s" of %j with a commission of %s: %s', (currTenant, type, facts, amount, expected) => {
  Global.identityInfo = { ...Global.identityInfo, currTenant };
  const commission = { visible: true, discountPriceCommission: amount } as never;
  expect(shouldGenerateCpsAllianceLink({ skuId: '1', ...facts }, type, commission)).toBe(expected);
});

// `saleType` counts only when the type is empty: 'normal' with 3 passes, and 'publicSales' with 0
// does not.
it('takes an order without a kind of business for a normal one by its type', () => {
  const order = (type: string, saleType: number) => shouldPassUnplOnCheckout(type, saleType, { 1: sku });
  expect([order('', 0), order('', 1), order('normal', 3), order('publicSales', 0)]).toEqual([true, false, true, false]);
  expect(shouldPassUnplOnCheckout('normal', 0, { 1: { ...sku, qlsp: 1 } })).toBe(false);
});

// Sku 1 is clicked twice, as nothing removes duplicates between the page and the order; sku 3
// drops out because its `qlsp` is 1.
it('credits every alliance product of an order, those of the product page too', async () => {
  await registerAffiliateClick('1');
  await triggerCpsAllianceLinkForSkuInfos([
    { ...sku, skuId: '1' },
    { ...sku, skuId: 2 },
    { ...sku, skuId: '3', qlsp: 1 },
  ]);
  expect(clicked()).toEqual(['u1', 'u1', 'u2']);
});

it('goes on after a failure, and clicks nothing without a link', async () => {
  jumpUnion.mockRejectedValueOnce(new Error('down'));
  await registerAffiliateClick('1');
  await triggerCpsAllianceLinkForSkuInfos([{ ...sku, skuId: '1' }]);
  expect(clicked()).toEqual(['u1', 'u1']);
  // The product's own link is empty, so 'all' is used; with the list null and no common link,
  // product 3 causes no click.
  links = { skuInfoList: [{ skuId: '2', shortUrl: '' }], shortUrl: 'all' };
  await registerAffiliateClick('2');
  links = { skuInfoList: null };
  await registerAffiliateClick('3');
  expect(clicked()).toEqual(['u1', 'u1', 'all']);
});
