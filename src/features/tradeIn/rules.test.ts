/*
 * Checks the rules behind the trade-in pages without drawing one: which visit days are offered,
 * which fault of a form is named first, what goes into an order, and how a ladder's scope becomes
 * tables. The functions are called directly; the order test alone fills a store by dispatch and
 * passes its state on.
 */
import { beforeEach, expect, it } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { tablesOf } from './activities/scopeTables';
import { faultOf, noContact, renewOrder } from './submit/renewOrder';
import { visitDays } from './submit/visitDays';

beforeEach(() => void freshApp());

it('offers the days that are days, each with its weekday', () => {
  // The empty text and 'soon' are no dates and drop out; the others keep their order.
  const calendar = { dateList: ['2026-03-02', '', 'soon', '2026-03-08'] };
  expect(visitDays(calendar)).toEqual([
    { date: '2026-03-02', text: '3月2日 周一' },
    { date: '2026-03-08', text: '3月8日 周日' },
  ]);
  expect([visitDays({ msg: '无需上门' }), visitDays(undefined)]).toEqual([[], []]);
});

const mobile = '138****0001';
/**
 * The spaces around the number are deliberate: the first row below must still find no fault, and
 * the order further down must carry the number trimmed.
 */
const contact = { ...noContact, contactName: '苏晚', contactPhone: ' 13900000101 ', detailAddress: '江晖路' };
// Rows with several faults fix the order of the checks: with everything missing the customer comes
// first, and a missing address is named before the missing consent.
it.each<[string | undefined, ...Parameters<typeof faultOf>]>([
  [undefined, { mobile }, contact, true],
  ['pleaseGetCustomerMobile', {}, noContact, false],
  ['enterContactName', { mobile }, { ...contact, contactName: ' ' }, true],
  ['enterContactMobile', { mobile }, { ...contact, contactPhone: '' }, true],
  ['contactMobileFormatError', { mobile }, { ...contact, contactPhone: '139000001012' }, true],
  ['contactMobileFormatError', { mobile }, { ...contact, contactPhone: '1390000010a' }, true],
  ['enterDetailedAddress', { mobile }, { ...contact, detailAddress: '' }, false],
  ['agreeOldRecycleAgreement', { mobile }, contact, false],
])('finds first what is missing: %s', (fault, ...order) => expect(faultOf(...order)).toBe(fault));

it('orders for the region that was picked, without a street where there is none', () => {
  const { dispatch, getState } = freshApp();
  const region = {
    ...getState().oldToNew.renewGpsData,
    city: '绍兴市',
    cityRegionCode: '330600',
    streetRegionCode: '0',
  };
  dispatch({ type: 'oldToNew/setPickedRegion', pickedRegion: region });
  const ofStore = { ...region, city: '杭州市', cityRegionCode: '330100', street: '西兴街道' };
  // The store's region arrives after the picked one and still loses, so the order carries 330600
  // and not 330100.
  dispatch({ type: 'oldToNew/setRenewGpsData', renewGpsData: ofStore });
  const order = renewOrder(getState(), { pin: 'su_wan' }, contact);
  expect(order).toMatchObject({ cityRegionCode: '330600', customerName: '顾客', receiverMobile: '13900000101' });
  // Street code '0' must leave no townRegion field, and a call without a date no appointmentDate.
  // Looking at the JSON also lets fields pass that are merely undefined, as they vanish there.
  expect(JSON.stringify(order)).not.toMatch(/townRegion|appointmentDate/);
});

it('tells of what a ladder is for in its own order, codes as texts', () => {
  // An empty brandList and the key 'other' give no table, while an entry without code and name
  // still gives a row of empty texts.
  const scope = { skuList: [{ skuCode: 7, skuName: '手机' }], other: [1], brandList: [], categoryList: [{}] };
  expect(tablesOf(scope as never)).toEqual([
    { kind: 'product', rows: [['7', '手机']] },
    { kind: 'category', rows: [['', '']] },
  ]);
  expect(tablesOf(null)).toEqual([]);
});
