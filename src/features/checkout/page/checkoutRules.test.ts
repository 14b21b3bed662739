/*
 * Checks the rules that turn a settlement into what checkout sends and shows: settle and delivery
 * types, invoices, coupons, activities, arrival texts, floors and the order of quick-sale lines.
 * Small factories build records that hold only the fields a rule reads, the function under test is
 * called directly, and its plain result is compared. In the tables, the values of a row also fill
 * the title, so a failing case names its own data. The tenant test is the only one that writes to
 * Global.
 */
import { expect, it, test } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Global } from '#/shell/Global';
import type { Coupon } from '../benefitRecords';
import type { ChosenDelivery } from '../deliveryRecords';
import type { InstallChoice, InvoiceInfo, Settlement } from '../settlementRecords';
import type { MainActivity, PlaceOrderConfig } from '../thirdPayRecords';
import { getInvoiceRemarkMaxLengthByTenant, getRemarkTitleByTenant } from './benefits/remarkTenant';
import { activitiesOf, couponInfoOf, couponsAfter, thirdPayAfter, tradeInAfter } from './benefits/toggles';
import { demandedInvoice, invoiceRemark } from './benefits/useThirdPay';
import { type DeliveryLine, deliveryLines, installableKinds } from './deliveryLines';
import { rebateLine, sortFloors } from './floors/ActivityFloors';
import { quickLines } from './goods/quickLines';
import { invoiceTypeConfig, missingInInvoice } from './invoiceRules';
import { sendTypeOf, settleTypeOf, shipmentTypeOf } from './sale';

const settled = (more: Partial<Settlement> = {}): Settlement => ({ settleId: 'S1', ...more });
const config = (itemCode: string, itemValue: string): PlaceOrderConfig => ({ items: [{ itemCode, itemValue }] });

test.each([
  ['normal', undefined, 0],
  ['publicSales', 'productCart', 3],
  ['normal-sellOnCredit', undefined, 5],
  ['publicSales-sellOnCredit', undefined, 6],
  ['publicSales-sellOnCredit', 'AppleEduDiscountsProductDetail', 4],
])('a sale of kind %s from %s is settled with type %i', (businessType, from, type) => {
  expect(settleTypeOf(businessType, from)).toBe(type);
});

// Without a set the two answers differ: send type 1, but shipment type 0. A mixed set [0, 1] has a
// send type of its own, 2, while its shipment type is the same as that of [1].
test.each([
  [undefined, 1, 0],
  [[0], 0, 0],
  [[1], 1, 1],
  [[0, 1], 2, 1],
])('goods that go by %j have send type %i and shipment type %i', (shipmentTypeSet, sendType, shipmentType) => {
  const settlement = settled({ shipmentTypeSet });
  expect([sendTypeOf(settlement), shipmentTypeOf(settlement)]).toEqual([sendType, shipmentType]);
});

test.each([
  ['F0', 60, 'invoiceRemarks'],
  ['T4', 100, 'remark'],
])('tenant %s writes remarks of %i characters as %s', (tenant, length, title) => {
  // The two functions take no arguments, so the tenant has to stand in Global before they are
  // called.
  freshApp();
  Global.identityInfo.currTenant = tenant;
  expect([getInvoiceRemarkMaxLengthByTenant(), getRemarkTitleByTenant()]).toEqual([length, title]);
});

// A trade-in amount takes '3' away, and a demand counts only beside a discount above zero, so
// '2,3' with a discount of 0 changes nothing. With both, the limits intersect: '1', '2' and '2',
// '3' leave '2'. The last row has its sums as strings, which have to count like numbers.
test.each([
  [{}, undefined, ['1', '2', '3']],
  [{ totalTradeInAmount: 300 }, undefined, ['1', '2']],
  [{ thirdPayDiscount: 20 }, '2,3', ['2', '3']],
  [{ thirdPayDiscount: 0 }, '2,3', ['1', '2', '3']],
  [{ totalTradeInAmount: '300', thirdPayDiscount: '20' }, '2,3', ['2']],
])('an order with %j and a demand for %s can have the invoices %j', (sums, demanded, types) => {
  expect(invoiceTypeConfig(settled(sums), demanded ? config('invoiceType', demanded) : undefined)).toEqual(types);
});

// The order of the demand decides: '3,1' begins with the special invoice although '1' is allowed
// too. No list of possible types is passed, so the demanded types themselves serve as that list
// and the first one wins.
test.each([
  ['1,2', { invoiceType: 0, invoiceTitle: 0 }],
  ['2', { invoiceType: 0, invoiceTitle: 1 }],
  ['3,1', { invoiceType: 1, invoiceTitle: null }],
])('a way to pay that allows the invoices %s begins with %j', (types, invoice) => {
  expect(demandedInvoice(config('invoiceType', types))).toEqual(invoice);
});

// The code '69$&' shows why the replacement is a function: given as a string, its '$&' would put
// the matched text back, as in 'codes 69{UPC},70'. The sku 'unknown' has no entry in skuInfoMap
// and leaves no gap between the commas. Settle type 3 isn't normal, so its placeholder stays.
test.each([
  [0, 'codes 69$&,70'],
  [3, 'codes {UPC}'],
])('with settle type %i the invoice carries "%s"', (settleType, text) => {
  const settlement = settled({
    thirdPayInfoVo: { skuList: [{ skuId: 'a' }, { skuId: 'unknown' }, { skuId: 'b' }] },
    skuInfoMap: { a: { upcCode: '69$&' }, b: { upcCode: '70' } },
  });
  expect(invoiceRemark(config('invoiceRemark', 'codes {UPC}'), settleType, settlement)).toBe(text);
});

// The first row carries two labels: YUCUN outranks MF_TF, which alone would give 3. A coupon with
// no label falls back to 4.
test.each([
  [{ multiLabel: 'YUCUN,MF_TF' }, 2],
  [{ businessLabel: '700-1' }, 2],
  [{ multiLabel: 'MF_TF' }, 3],
  [{ multiLabel: 'MF_DF' }, 6],
  [{}, 4],
])('a coupon with %j is sent as type %i', (labels, discountType) => {
  expect(couponInfoOf({ id: 'c', discount: 5, ...labels })).toMatchObject({ discountType, currentUseDiscount: 5 });
});

// The second and third rows have the same invoice; only the flags for a company known elsewhere
// turn the message into undefined, which means that nothing is missing.
test.each([
  [{ invoiceType: 0, invoiceTitle: 0 }, false, undefined],
  [{ invoiceType: 0, invoiceTitle: 1 }, false, 'enterCorrectCompanyInformation'],
  [{ invoiceType: 0, invoiceTitle: 1 }, true, undefined],
  [{ invoiceType: 0, invoiceTitle: 1, invoiceCompanyName: '清风', invoiceTaxpayerCode: '9133' }, false, undefined],
  [{ invoiceType: 1, invoiceTitle: null }, false, 'fillInRecipientInfo'],
])('an invoice %j whose company is known elsewhere: %s', (invoice, isKnown, missing) => {
  const demands = { isDisabledName: isKnown, isDisabledTaxCode: isKnown };
  expect(missingInInvoice(invoice as InvoiceInfo, demands)).toBe(missing);
});

it('refuses a second prepaid coupon beside a reduction, and takes the first one back', () => {
  const first: Coupon = { id: '1', multiLabel: 'YUCUN', selected: true };
  const second: Coupon = { id: '2', multiLabel: 'YUCUN' };
  // A refusal is undefined, which callers must tell apart from the empty list that is left when
  // the last coupon is taken back.
  expect(couponsAfter(second, [first, second], true)).toBeUndefined();
  expect(couponsAfter(first, [first, second], true)).toEqual([]);
  // Without a reduction both stay, and the coupon just pressed comes before the one chosen
  // earlier.
  expect(couponsAfter(second, [first, second], false)?.map(({ id }) => id)).toEqual(['2', '1']);
});

it('keeps one activity of a way to pay at most, and takes it back at a second press', () => {
  const ladder = { id: 1, selected: true };
  // Both activities have a ladder with id 1, so a ladder is identified only together with its
  // activity.
  const info = {
    availableActivityVoList: [
      { activityCode: 'a', selected: true, ladderList: [ladder] },
      { activityCode: 'b', ladderList: [{ id: 1 }, { id: 2 }] },
    ],
  };
  // Gives each selected ladder with the flag of its activity, so a ladder left selected under 'a'
  // would show up as an extra entry beside 'b2 true'.
  const chosen = (after: typeof info | object) =>
    ((after as typeof info).availableActivityVoList ?? []).flatMap(({ activityCode, selected, ladderList }) =>
      ladderList.flatMap((one) => ('selected' in one && one.selected ? [`${activityCode}${one.id} ${selected}`] : [])),
    );
  const after = thirdPayAfter(info, { activityCode: 'b' }, { id: 2 });
  expect(chosen(after)).toEqual(['b2 true']);
  // Starts from the result of the first press, since the same press on the original info would
  // select instead of take back.
  expect(chosen(thirdPayAfter(after, { activityCode: 'b' }, { id: 2 }))).toEqual([]);
});

it('changes a trade-in for the pressed product alone', () => {
  const activities = [{ activityCode: 'x', ladderList: [{ id: 1, selected: true }, { id: 2 }] }];
  const info = {
    tradeInActivitySkuVoList: [
      { skuUuid: 'p', tradeInActivityVoList: activities },
      { skuUuid: 'q', tradeInActivityVoList: activities },
    ],
  };
  const [p, q] = tradeInAfter(info, { skuUuid: 'p' }, { activityCode: 'x' }, { id: 2 }).tradeInActivitySkuVoList ?? [];
  // The old ladder needs an explicit false: toEqual would not accept a missing flag in its place.
  expect(p?.tradeInActivityVoList?.[0]?.ladderList).toEqual([
    { id: 1, selected: false },
    { id: 2, selected: true },
  ]);
  expect(q?.tradeInActivityVoList).toEqual(activities);
});

// Undefined means that the choice is incomplete, and the confirm handler then shows a message
// instead of submitting. One activity that is neither selected nor readOnly is enough for that; a
// readOnly one is passed over, so only 'a' is sent.
test.each([
  ['no group', [], undefined],
  ['an activity without a step', [{ activityCode: 'a' }], undefined],
  [
    'one that needs none',
    [
      { activityCode: 'a', selected: true },
      { activityCode: 'b', readOnly: true },
    ],
    ['a'],
  ],
])('of a main activity with %s is sent: %s', (_, activityVoList, codes) => {
  const groupActivityVoList = activityVoList.length ? [{ groupActivityCode: 'g', selected: true, activityVoList }] : [];
  const main: MainActivity = { mainActivityCode: 'm', groupActivityVoList };
  expect(activitiesOf(main)?.map(({ activityCode }) => activityCode)).toEqual(codes);
});

/**
 * Joins without a separator, so the blank before a time has to come from the line itself.
 */
const textOf = (line: DeliveryLine) => (typeof line === 'string' ? line : line.join(''));
const day = (pieceType: number, more: Partial<ChosenDelivery> = {}): ChosenDelivery => ({ pieceType, ...more });
// A chosen day displaces the description, hence 'unused'. Factory goods take their time text from
// deliveredStr, and their promises share one line, joined by '；'. A weekday appears only where a
// week is given, so the installation date has none.
test.each<[string, Partial<Settlement>, string[]]>([
  ['nothing', {}, []],
  ['descriptions alone', { smallMediumCalendarDesc: '隔天送达' }, ['隔天送达']],
  [
    'a day, a time and an installation',
    {
      largeAppliancesCalendarDesc: 'unused',
      selectedSettleCalendarVOs: [
        day(1, {
          shipmentDate: '2026-12-26',
          shipmentWeek: '6',
          shipmentTime: '09:00-15:00',
          installDate: '2026-12-27',
        }),
      ],
    },
    ['大件 12月26日（周六） 09:00-15:00', '安装 12月27日'],
  ],
  [
    'a day on which a factory sends goods off',
    { selectedSettleCalendarVOs: [day(3, { shipmentDate: '2026-12-30', deliveredStr: '发货后 2 天送达' })] },
    ['厂家直送 12月30日 发货后 2 天送达'],
  ],
  ['a delivery without a day', { selectedSettleCalendarVOs: [day(2, { calendarType: 2 })] }, ['自营大家电 预约配送']],
  [
    'two promises of factories',
    { selectedSettleCalendarVOs: [day(3, { promiseMsg: 'a' }), day(3, { promiseMsg: 'b' })] },
    ['a；b'],
  ],
])('a settlement with %s says when goods arrive', (_, settlement, lines) => {
  expect(deliveryLines(settled(settlement)).map(textOf)).toEqual(lines);
});

// Null and an empty map differ: null leaves the installation open, while {} says that none is
// wanted and drops the prompt. With selectStatus false no calendar is in use, so its installation
// days don't count.
test.each<[string, boolean, InstallChoice | null, string[]]>([
  ['can be arranged', true, null, ['大件 12月26日', '安装 请选择']],
  ['can be arranged, and is wanted', true, { 7: { installRequired: 1 } }, ['大件 12月26日', '安装 请选择']],
  ['nobody wants', true, {}, ['大件 12月26日']],
  ['another calendar offers', false, null, ['大件 12月26日']],
])('asks for the day of an installation that %s', (_, selectStatus, skuBasicSpecialMap, lines) => {
  const lACalendarDetailVO = { installCalendarList: [{ dateStr: '2026-12-27', week: '7' }] };
  const selectLagVo = { largeAppliancesCalendarVOList: [{ calendarType: 0, selectStatus, lACalendarDetailVO }] };
  const installable = installableKinds({ selectLagVo, selectKivLagVo: {}, skuBasicSpecialMap });
  // Has no installDate on purpose: one would replace the prompt to choose a day.
  const selectedSettleCalendarVOs = [day(1, { shipmentDate: '2026-12-26' })];
  expect(deliveryLines(settled({ selectedSettleCalendarVOs }), installable).map(textOf)).toEqual(lines);
});

// Without batches the count is left out but the blank before it stays, and toBe compares that too.
test.each([
  [{ couponType: 1, returnAmount: 50, batchInfoList: [{ batchId: 'b', num: 2 }] }, '套装返 50 元券 x2'],
  [{ returnAmount: 50 }, '单品返 50 元券 '],
])('a rebate with %j reads "%s"', (activity, text) => {
  expect(rebateLine({ activityId: '1', ...activity })).toBe(text);
});

// The settlement is the same in each row. For the public customer, or with settle type 3, rebate
// and dailyDeposit are in neither list, rather than moved to the hidden one.
test.each([
  [0, false, ['tradeIn', 'rebate'], ['dailyDeposit']],
  [0, true, ['tradeIn'], []],
  [3, false, ['tradeIn'], []],
])('settle type %i for the public customer (%s) offers %j, and hides %j', (settleType, isPublic, usable, hidden) => {
  const settlement = settled({
    tradeInInfoVo: { availableTradeInNum: 1 },
    danFanReUnavailableCouponActivityVOs: [{ activityId: '1' }],
  });
  const sorted = sortFloors(settlement, settleType, isPublic);
  expect([sorted.floorList, sorted.unavailableFloorList]).toEqual([usable, hidden]);
});

// Category 10 comes before 2, and the service, whose category is a number, follows the goods that
// have "10" as text. Goods whose extInfo can't be parsed are kept and lead the single goods; those
// without extInfo come last.
it('shows sets of a quick sale first, then goods and services by category', () => {
  const goods = (skuId: string, extInfo?: string) => ({ productType: 1, product: { skuId, extInfo } });
  const settlement = settled({
    cartVO: {
      productInfos: [
        ...[goods('2', '{"attrCategory":"2"}'), goods('none'), { productType: 3, manSuit: {} }],
        ...[goods('broken', '{'), goods('10', '{"attrCategory":"10"}'), { productType: 2, suit: {} }],
      ] as never,
    },
    cartResDTO: { serviceProductInfos: [{ productCode: 'S', category: 10 }] },
  });
  // Sets have neither a service nor a product here, so their productType stands for them.
  expect(
    quickLines(settlement).map(
      ({ productType, product, service }) => service?.productCode ?? product?.skuId ?? productType,
    ),
  ).toEqual([3, 2, 'broken', '10', 'S', '2', 'none']);
  expect(quickLines({ cartVO: null })).toEqual([]);
});
