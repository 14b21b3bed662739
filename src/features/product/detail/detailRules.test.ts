/*
 * Checks the rules of the product page as plain functions, without rendering: terms of sale,
 * delivery modes, prices, texts, installation, the cart and checkout data, regions and service
 * help. Most cases are tables of input and expected result. The cart cases go through a real
 * store, which is made anew before each test, so that what one test dispatches doesn't reach the
 * next.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { Global } from '#/shell/Global';
import { normalKind } from '../saleKind';
import { regionOf } from './AreaPanel';
import { cartAdditionOf, checkoutPropsOf } from './cartRequest';
import { deliveryModesOf } from './deliveryModes';
import { oldPriceOf, renderChangeSku, renderSkuPrice } from './detailTexts';
import { servicesOf } from './floors/serviceHelp';
import type { ProductDetail } from './productRecords';
import { educationKind, isInstallationServiceRequired, isPopUnsupportedProduct, termsOf } from './saleRules';

let app: App;
beforeEach(() => {
  app = freshApp();
});

// The first two columns go in, the last two are expected. An empty business type sells like
// 'normal', and the scene 'quickSales' turns the 4 and 6 of 'publicSales' into 1 and 14.
it.each([
  ['normal', '', 1, 4],
  ['normal-sellOnCredit', '', 1, 11],
  ['publicSales', '', 4, 6],
  ['publicSales-sellOnCredit', '', 4, 11],
  ['', '', 1, 4],
  ['publicSales', 'quickSales', 1, 14],
] as const)('sells "%s" in the scene "%s"', (businessType, salesScene, businessTypes, authorizedScene) => {
  expect(termsOf({ businessType, salesScene })).toEqual({ businessTypes, authorizedScene });
});

describe('delivery', () => {
  // The expected text has one word for each mode, pick-up first. In the first row 0 is asked for
  // but only 1 is open, so the choice falls to home.
  it.each<[string, Partial<ProductDetail>, string]>([
    ['only home, whatever is asked for', { availableDeliveryTypes: [1], selectedDeliveryType: 0 }, 'off chosen'],
    ['the store first', { availableDeliveryTypes: [0, 1] }, 'chosen open'],
    ["the gateway's choice", { availableDeliveryTypes: [0, 1], selectedDeliveryType: 1 }, 'open chosen'],
    ['codes as text', { availableDeliveryTypes: ['0', '1'], selectedDeliveryType: '1' }, 'open chosen'],
    ['none for what is off the shelf', { availableDeliveryTypes: [0, 1], marketable: false }, 'off off'],
    ['none without a list', { availableDeliveryTypes: null }, 'off off'],
  ])('offers %s', (_, detail, expected) => {
    // `marketable` stands before the spread, so that a row can set it to false.
    const modes = deliveryModesOf({ marketable: true, ...detail });
    // A selected mode is tested for first, so 'open' means that it could be chosen but isn't.
    expect(modes.map((mode) => (mode.isSelected ? 'chosen' : mode.disabled ? 'off' : 'open')).join(' ')).toBe(expected);
  });
});

// The columns are detail, business type, price and old price. With the same three prices,
// 'publicSales' takes 99 and 'normal' takes the promotion's 100, both against the old 120. A hit
// without a promotion price gives no price, and hence no old one; where 120 itself is the price,
// nothing is reduced.
it.each<[Partial<ProductDetail>, string, string, string]>([
  [
    { hit: true, priceResult: { skuPrice: 120, promotionPrice: 100, keplerPrice: 99 } },
    'publicSales',
    '99.00',
    '120.00',
  ],
  [{ hit: true, priceResult: { skuPrice: 120, promotionPrice: 100, keplerPrice: 99 } }, 'normal', '100.00', '120.00'],
  [{ hit: true, priceResult: { skuPrice: 120 } }, 'normal', '', ''],
  [{ hit: false, priceResult: { skuPrice: '120', promotionPrice: 100 } }, 'normal', '120.00', ''],
  [{ salePrice: 100 }, 'normal', '100.00', ''],
  [{}, 'normal', '', ''],
])('shows of %j in the sale "%s" the price %s and the old price %s', (detail, businessType, price, old) => {
  // The old price is worked out from the expected price, so a wrong price doesn't disturb the
  // second value.
  expect([renderSkuPrice(detail, businessType), oldPriceOf(detail, price)]).toEqual([price, old]);
});

it('says what is chosen', () => {
  // Two names share the id '2'; the later one, '红,128G', has to win. Its comma then becomes the
  // separator of the line.
  const detail = { skuId: '2', attrResult: { skuMap: { 旧: '2', '红,128G': '2', '蓝,128G': '3' } } };
  expect(renderChangeSku({}, 2, null)).toBe('2件');
  expect(renderChangeSku(detail, 1, { 2: [{}], 3: [] })).toBe('红，128G，1件，可选服务');
  expect(renderChangeSku({ ...detail, skuId: '3' }, 1, { 2: [{}], 3: [] })).toBe('蓝，128G，1件');
  // The cast lets a numeric id into the map, which has to match the text '3' all the same.
  const numbered = { skuId: '3', attrResult: { skuMap: { 蓝: 3 as never } } };
  expect(renderChangeSku(numbered, 1, null)).toBe('蓝，1件');
});

// Only offers of which none is the default call for a choice; an empty list and null call for
// none.
it.each([
  ['offers without a usual one', [{ items: [{ id: 1 }] }], true],
  ['one that is usual', [{ items: [{ id: 1 }, { id: 2, isDefault: 1 }] }], false],
  ['no offers', [{ items: [] }], false],
  ['nothing', null, false],
])('lets the guide choose an installation with %s', (_, templateItemNameAndChargeVos, isRequired) => {
  expect(isInstallationServiceRequired({ templateItemNameAndChargeVos })).toBe(isRequired);
});

it("sells merchants' products only where that is allowed", () => {
  // The tenant is global state and is read at the time of the call, so it is set before each
  // expectation. The spread keeps the other identity fields.
  Global.identityInfo = { ...Global.identityInfo, currTenant: 'F0' };
  expect([{ skuType: 1 }, { skuType: 0 }].map(isPopUnsupportedProduct)).toEqual([true, false]);
  Global.identityInfo = { ...Global.identityInfo, currTenant: 'T3' };
  expect(isPopUnsupportedProduct({ skuType: 1 })).toBe(false);
});

/**
 * It has neither town nor `addressId`, so the cases below also cover what happens when these are
 * missing.
 */
const region = {
  provinceId: '33',
  provinceName: '浙江省',
  cityId: '3301',
  cityName: '杭州市',
  countyId: '330108',
  countyName: '滨江区',
};

describe('what the cart gets', () => {
  const detail = { skuId: '1', skuName: '洗衣机', salePrice: 2399, mainPic: 'washer.svg' };
  const choice = { detail, num: 2, services: [], kind: normalKind };
  // The state is read after the three dispatches, since the addition is built from what they leave
  // there. `more` replaces whole fields of the choice, so a changed `detail` has to be passed
  // complete.
  const add = (more = {}) => {
    app.dispatch({ type: 'Common/setBusinessType', businessType: 'publicSales' });
    app.dispatch({ type: 'Common/setCurrentCpin', currentCpin: 'customer' });
    app.dispatch({ type: 'Common/setRegionalAddress', address: region });
    return cartAdditionOf({ ...choice, ...more }, app.getState().Common);
  };

  it('names the customer, the kind of sale and the region', () => {
    expect(add()).toMatchObject({
      cartType: 3,
      userPin: 'customer',
      locationId: '33-3301-330108-0',
      locationName: '浙江省杭州市滨江区',
      addressId: '',
      skuItem: { baseSkuItem: { skuId: '1', itemType: 1, num: 2, price: 2399 } },
    });
    // The field has to be absent when no mode was given, yet the next case needs the code 0 to
    // arrive.
    expect(add().skuItem?.baseSkuItem).not.toHaveProperty('deliveryType');
    expect(add({ kind: educationKind, deliveryType: 0 })).toMatchObject({
      cartType: 4,
      skuItem: { baseSkuItem: { deliveryType: 0 } },
    });
    // A deposit sends the price a second time as `changedPrice`, and the kind's `cartType` 1 goes
    // before the 3 of the session's sale.
    expect(add({ kind: { cartType: 1, isDeposit: true } })).toMatchObject({
      cartType: 1,
      skuItem: { baseSkuItem: { changedPrice: 2399 } },
    });
  });

  it('holds as many services as products, and a set by its own id', () => {
    // The second service has a numeric id and an empty category: the id has to become '7', and the
    // category has to stay in place.
    const services = [
      { skuId: 's1', name: '延保一年', price: 99, c: 'YB' },
      { skuId: 7, name: '送装', price: 0, c: '', type: 'landingMatch' },
    ];
    expect(add({ services, detail: { ...detail, virtualSuit: true } }).skuItem).toMatchObject({
      vskuId: '1',
      baseSkuItem: {
        itemType: 4,
        relationSkus: [
          { skuId: 's1', itemType: 5, num: 2, serviceCategoryCode: 'YB' },
          { skuId: '7', itemType: 5, num: 2, serviceCategoryCode: '' },
        ],
      },
    });
  });
});

it("checks out to the customer's address, or to the region that was chosen", () => {
  // The two expectations differ by `addressId` alone, which decides between the address and the
  // location.
  const address = { ...region, addressId: 'a1' };
  expect(checkoutPropsOf(address)).toEqual({ productCartAddress: address });
  expect(checkoutPropsOf(region)).toEqual({
    productCartLocation: {
      productCartLocationId: '33-3301-330108-0',
      productCartLocationName: '浙江省-杭州市-滨江区',
    },
  });
});

it('reads a region out of the area picker', () => {
  const areas = [region.provinceName, region.cityName, region.countyName].map((name, i) => ({
    name,
    value: ['33', '3301', '330108'][i] ?? '',
  }));
  // `toEqual` overlooks undefined fields, so town fields without a value would pass here.
  expect(regionOf(areas)).toEqual(region);
  // The picker's entry for no choice has the value '0': the id is kept, but its label mustn't
  // become a town's name.
  expect(regionOf([...areas, { name: '暂不选择', value: '0' }])).toEqual({ ...region, townId: '0', townName: '' });
});

describe('a service', () => {
  // Only 'a' has a help address, so 'b' shows that being listed in `codes` isn't enough for a
  // page.
  const icons = [
    { code: 'a', name: '安装', helpUrl: 'https://help/a' },
    { code: 'b', name: '维修' },
  ];
  // `codes` is unknown and cast, so that a text can be passed where a list is declared.
  const detailWith = (codes: unknown): Partial<ProductDetail> => ({
    productIconList: ['a', 'b', 'p2'].map((iconCode) => ({ iconCode, showName: iconCode })),
    applianceOneStopServiceList: [{ iconCode: 'p2', name: 'p2' }],
    labelInfoResult: { resultCode: 1, data: { tsfw: { codes: codes as string[], icons } } },
  });
  // An undefined entry stands for a service that leads nowhere, so the array also shows the order
  // of the services.
  const pages = (detail: Partial<ProductDetail>) => servicesOf(detail, 'others').map(({ help }) => help?.viewName);

  it('leads to its page where there is one', () => {
    expect(pages(detailWith(['a', 'b']))).toEqual(['安装', undefined, '退货运费险']);
    expect(servicesOf(detailWith(['a']), 'others')[0]?.help).toMatchObject({
      viewUrl: 'https://help/a',
      needRequestJumpToken: true,
    });
    // With the text '0' for codes neither 'a' nor 'b' leads anywhere, while the page of 'p2'
    // doesn't depend on the codes and stays.
    expect(pages(detailWith('0'))).toEqual([undefined, undefined, '退货运费险']);
    expect(servicesOf(detailWith(['a']), 'oneStop').map(({ help }) => help)).toEqual([undefined]);
  });
});
