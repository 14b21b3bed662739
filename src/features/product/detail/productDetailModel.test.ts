/*
 * Checks the product models through the whole app: a test starts a fresh app with prepared
 * answers, dispatches an effect, and looks at the state, the toasts and the requests that went
 * out. Most of them turn on timing, so held lets a test decide when an answer arrives, and settled
 * gives late answers time to do harm before the state is read. The offers go on after a load has
 * ended, so what they bring is waited for rather than expected at once.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { KivToast } from '#/components/dialog/KivToast';
import type { DetailRequest } from './productDetailService';
import type { ProductDetail, Promotion } from './productRecords';
import { splitPromotions } from './splitPromotions';

const DETAIL = 'app.production.product.queryBySkuId';
const SERVICES = 'app.production.warranty.getFuwuSkuIds';
const OFFERS = 'app.production.warranty.getRelationZip';
const PROMOTIONS = 'app.production.discount.getProessionMes';
const PACKS = 'app.production.discount.getSuits';
const RULE = 'app.commission.rule.queryDetail';

let toasts: string[];
// Toasts are collected instead of shown, and start empty so that no test sees those of another.
beforeEach(() => {
  toasts = [];
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
});

/** Answers that come when the test says so, by sku. */
function held() {
  // Keeps one open answer for each sku; a second request for the same sku would take the place of
  // the first.
  const waiting: Record<string, (body: object) => void> = {};
  const answer = ({ skuId }: { skuId: string }) => new Promise<object>((done) => (waiting[skuId] = done));
  return {
    answer,
    async release(skuId: string, body: object) {
      // The request may not have gone out yet when the test wants to answer it, so this waits for
      // it first.
      await vi.waitFor(() => expect(waiting[skuId]).toBeDefined());
      waiting[skuId]?.(body);
    },
  };
}

/**
 * The price of 100 matters: without one, no services would be asked for.
 */
const detailOf = (skuId: string, more: Partial<ProductDetail> = {}) => ({ data: { skuId, salePrice: 100, ...more } });

function start(answers = {}) {
  const app = freshApp({
    answers: {
      // These answers fit any sku and can be replaced one by one, as those of the test are spread
      // last. The empty record for the services means that no product has any.
      [DETAIL]: ({ skuId }: { skuId: string }) => detailOf(skuId),
      [SERVICES]: { data: {} },
      // One plain promotion with the sku as its id, and one payment offer, so that each load fills
      // two separate fields.
      [PROMOTIONS]: ({ skuId }: { skuId: string }) => ({
        data: { promoInfos: [{ promId: skuId }, { promotionLabel: 6, extendedInfo: { activityList: [] } }] },
      }),
      [PACKS]: { data: { packList: [] } },
      ...answers,
    },
  });
  const load = (skuId: string, params: Partial<DetailRequest> = {}) =>
    app.dispatch({ type: 'productDetail/getProductDetailInfo', params: { skuId, ...params } });
  return { ...app, load, state: () => app.getState().productDetail };
}

/** Time for answers that must change nothing. */
const settled = () => new Promise((done) => setTimeout(done, 20));

it('shows what was asked for last, whichever answer comes last', async () => {
  const { answer, release } = held();
  const { load, state } = start({ [DETAIL]: answer });
  // Both are under way at once: 2 is answered first and shown, then 1 arrives with an outdated
  // number and must change nothing.
  const loads = [load('1'), load('2')];
  await release('2', detailOf('2'));
  await loads[1];
  await release('1', detailOf('1'));
  await loads[0];
  expect(state()).toMatchObject({ productDetail: { skuId: '2' }, productDetailLoading: -1 });
});

it('takes nothing from an answer that comes after the page has gone', async () => {
  const details = held();
  const promotions = held();
  const { load, state, dispatch } = start({ [DETAIL]: details.answer, [PROMOTIONS]: promotions.answer });
  const first = load('1');
  // Without a price the services are skipped, which leaves the promotions of product 1 as the
  // answer still held back.
  await details.release('1', detailOf('1', { salePrice: null }));
  await first;
  const second = load('2');
  // Empties the product as leaving the page does. Two answers are still open at this point, the
  // detail of 2 and the promotions of 1, and neither may get into the state.
  dispatch({ type: 'productDetail/setProductDetail', productDetail: {} });
  await details.release('2', detailOf('2'));
  await promotions.release('1', { data: { promoInfos: [{ promId: 1 }] } });
  await second;
  await settled();
  expect(state()).toMatchObject({ productDetail: {}, promoInfos: null, productDetailLoading: -1 });
});

it('goes on with the product, and asks for its packs, while nobody has told its services', async () => {
  // This answer never comes, so everything expected below has to happen without it.
  const { dispatch, calls } = start({ [SERVICES]: () => new Promise(() => {}) });
  const callBack = vi.fn();
  await dispatch({ type: 'productDetail/getProductDetailInfo', params: { skuId: '1' }, callBack });
  const asked = () => calls.map(({ functionId }) => functionId);
  // The packs are asked for after the services, so seeing both proves that the first request
  // doesn't block the second.
  await vi.waitFor(() => expect(asked()).toEqual(expect.arrayContaining([SERVICES, PACKS])));
  expect(callBack).toHaveBeenCalledOnce();
});

it('empties the offers with each other product, also where the new ones cannot be had', async () => {
  // Product 1 gets both sorts of promotions, product 2 a failure, so whatever is left at the end
  // could only come from product 1.
  const { load, state } = start({
    [PROMOTIONS]: ({ skuId }: { skuId: string }) =>
      skuId === '1'
        ? { data: { promoInfos: [{ promId: 1 }, { promotionLabel: 6, extendedInfo: { activityList: [{}] } }] } }
        : { success: false },
  });
  await load('1');
  const offers = { promoInfos: [{ promId: 1 }], thirdPayPromoInfo: { activityList: [{}] }, offersKnown: true };
  await vi.waitFor(() => expect(state()).toMatchObject(offers));
  await load('2');
  // Read directly after the load, before the new offers have ended; this shows that the flag is
  // reset together with the product.
  expect(state().offersKnown).toBe(false);
  await settled();
  // The failed request brings nothing, yet it counts as ended, so the offers are known to be none.
  expect(state()).toMatchObject({ promoInfos: null, thirdPayPromoInfo: null, offersKnown: true });
});

it.each([
  ['the product on show, for the same customer', null, '1', { success: false, message: '已下架' }, '已下架'],
  ['nothing, once another customer is served', 'customer', undefined, { success: false, message: '已下架' }, '已下架'],
  ['the product on show, without a record', null, '1', { data: null }, '系统繁忙，请稍后重试'],
])('keeps %s when a reload fails', async (_, currentCpin, shown, failure, text) => {
  // Lets the same product load well once and then fail, as a reload would.
  let isFailing = false;
  const callBack = vi.fn();
  const { load, state, dispatch } = start({ [DETAIL]: () => (isFailing ? failure : detailOf('1')) });
  await load('1');
  isFailing = true;
  // The first and third case set null again and so keep the customer. The second changes it, after
  // which the old product must not stay on show.
  dispatch({ type: 'Common/setCurrentCpin', currentCpin });
  await dispatch({ type: 'productDetail/getProductDetailInfo', params: { skuId: '1' }, callBack });
  expect(state()).toMatchObject({ failed: true, productDetailLoading: -1 });
  expect(state().productDetail.skuId).toBe(shown);
  expect(toasts).toEqual([text]);
  // The callback belongs to a detail that has arrived, so a failed load must not run it.
  expect(callBack).not.toHaveBeenCalled();
});

it.each([
  ['normal', 1, [SERVICES, PROMOTIONS, PACKS], 1],
  ['normal-sellOnCredit', 1, [PROMOTIONS, PACKS], 1],
  ['publicSales', 4, [PROMOTIONS], 4],
  ['publicSales-sellOnCredit', 4, [PROMOTIONS], 4],
  ['clearance', 6, [SERVICES, PROMOTIONS], 1],
  ['', 5, [SERVICES, PROMOTIONS, PACKS], 5],
] as const)('asks for the offers of a sale of the kind "%s"', async (businessType, businessTypes, asked, promoted) => {
  // The columns are the business type in the store, the number sent with the load, the offers
  // expected in their order, and the number the promotions are asked with. Clearance differs in
  // the last two: it sends 6, but its promotions are asked with 1.
  const { load, dispatch, calls } = start();
  dispatch({ type: 'Common/setBusinessType', businessType });
  await load('1', { businessTypes });
  // The detail and the commission rule come on top of the offers: a normal sale makes 2 + 3 = 5
  // requests.
  await vi.waitFor(() => expect(calls.length).toBe(2 + asked.length));
  // The order counts here: services, promotions and packs go out in turn, and the rule follows
  // them.
  expect(calls.map(({ functionId }) => functionId)).toEqual([DETAIL, ...asked, RULE]);
  expect(calls.find(({ functionId }) => functionId === PROMOTIONS)?.params).toMatchObject({
    businessTypes: promoted,
    cityId: '0',
  });
});

it('takes the promotions of deposit goods from their detail, and warns of what the maker sends', async () => {
  // The same list is expected in the state later, although no request for promotions is made.
  const promoInfos = [{ promId: 1, promotionLabel: 0 }];
  // Both values have to be 1 for the warning about the maker's delivery.
  const detail = detailOf('1', { itemType: 1, factoryShip: 1, promotionResult: { promoInfos } });
  const { dispatch, getState, calls } = start({ [DETAIL]: detail });
  const params = { skuId: '1', businessTypes: 2 } as const;
  await dispatch({ type: 'DeliveryProductDetail/getProductDetailInfo', params });
  await vi.waitFor(() => expect(calls.map(({ functionId }) => functionId)).toEqual([DETAIL, SERVICES, PACKS, RULE]));
  // A deposit sends unknown parts of the address empty, where other sales send 0.
  expect(calls[0]?.params).toMatchObject({ pin: '', townId: '' });
  // The third request is the one for the packs; it keeps the 2 of a deposit instead of falling
  // back to a normal sale.
  expect(calls[2]?.params).toMatchObject({ businessTypes: 2 });
  expect(getState().DeliveryProductDetail).toMatchObject({ productDetail: { skuId: '1' }, promoInfos });
  // The deposit page has a model of its own, and the normal one must stay untouched.
  expect(getState().productDetail.productDetail).toEqual({});
  expect(toasts).toEqual(['工厂直发商品不支持发货定金']);
});

it('asks only what staff earn beside a sample', async () => {
  // Any record is enough to show the entry, so the rate itself plays no part.
  const { dispatch, calls, state } = start({ [RULE]: { data: { rate: 1 } } });
  const callBack = vi.fn();
  await dispatch({
    type: 'productDetail/getProductDetailInfo',
    params: { skuId: '1' },
    prototypeItem: {},
    callBack,
  });
  // Gives requests that shouldn't be made the time to show up before the list is checked.
  await settled();
  expect(calls.map(({ functionId }) => functionId)).toEqual([DETAIL, RULE]);
  expect(state().queryCommissionRuleShow).toBe(true);
  expect(callBack).toHaveBeenCalledTimes(1);
});

it('loads the services for a product that has some, with their prices as numbers', async () => {
  // Takes the price as a parameter, so the same record serves as the answer with '0.00' and as the
  // expected state with 0.
  const offersAt = (p: unknown) => ({ 1: [{ bindResponse: { brs: [{ c: 'YB', fds: [{ bs: '7', p }] }] } }] });
  const answers = { [SERVICES]: { data: { 1: true } }, [OFFERS]: { data: offersAt('0.00') } };
  const { load, state, dispatch, calls } = start(answers);
  // The county is left empty here, and the area below shows 0 in its place.
  dispatch({
    type: 'Common/setRegionalAddress',
    address: { provinceId: '33', cityId: '3301', countyId: '', townId: '0' },
  });
  await load('1');
  await vi.waitFor(() => expect(state().productDeviceInfo).toEqual(offersAt(0)));
  // The services are asked for with the price from the detail and with the address joined into one
  // text.
  expect(calls.find(({ functionId }) => functionId === OFFERS)?.params).toMatchObject({
    bindSkuList: [{ mainSkuId: '1', mainSkuPrice: 100, area: '33_3301_0_0' }],
  });
});

// The two failures take different paths: one is in the check whether there are services, the other
// in the request for them. Both have to keep what is known.
it.each([SERVICES, OFFERS] as const)(
  'keeps the services known of a product that loads again while %s fails',
  async (failing) => {
    const offers = { 1: [{ bindResponse: { brs: [{ c: 'YB', fds: [{ bs: '7', p: 9 }] }] } }] };
    let isDown = false;
    const answers = { [SERVICES]: { data: { 1: true } }, [OFFERS]: { data: offers } };
    const { load, state } = start({ ...answers, [failing]: () => (isDown ? { success: false } : answers[failing]) });
    await load('1');
    await vi.waitFor(() => expect(state().productDeviceInfo).toEqual(offers));
    isDown = true;
    await load('1');
    await settled();
    expect(state().productDeviceInfo).toEqual(offers);
    // Another product must not inherit the services of the first, not even while the requests
    // still fail.
    await load('2');
    await settled();
    expect(state().productDeviceInfo).toEqual([]);
  },
);

it('splits subsidies and payment offers from the promotions', () => {
  // Builds a subsidy promotion with one activity for each amount, of whatever type the server
  // might send.
  const subsidy = (...amounts: Array<string | number | null>): Promotion => ({
    promotionLabel: 5,
    extendedInfo: { activityList: amounts.map((maxSubsidy) => ({ maxSubsidy })) },
  });
  const plain: Promotion = { promId: 1, promotionLabel: 3 };
  const payment: Promotion = { promotionLabel: 7, extendedInfo: { mainActivityList: [{ activityName: 'a' }] } };
  // Two subsidies are in the list, and the expected 12.50 comes from the second, not the 900 of
  // the first. Text, empty and null amounts are passed over. The promotion labelled 6 has no
  // activities and so gives null.
  const split = splitPromotions([
    subsidy(900),
    plain,
    payment,
    { promotionLabel: 6 },
    subsidy('x', '', 12, '12.50', null),
  ]);
  expect(split).toMatchObject({
    promoInfos: [plain],
    oldToNewPromoInfo: { maxSubsidy: '12.50' },
    thirdPayPromoInfo: null,
    thirdPayPromoInfoNew: { mainActivityList: [{ activityName: 'a' }] },
  });
  // With no amount that can be read, the subsidy is still there, at 0.00.
  expect(splitPromotions([subsidy('x', null)]).oldToNewPromoInfo?.maxSubsidy).toBe('0.00');
});

// The pair at the end counts the calls of callback and failCallback. Exactly one of them runs in
// each case, and a success without a record counts as a failure.
it.each([
  ['with its record', { data: { skuId: '1' } }, [1, 0]],
  ['without one', { data: null }, [0, 1]],
  ['that fails', { success: false }, [0, 1]],
])('calls back once for a share %s', async (_, answer, calls) => {
  const { dispatch } = start({ 'app.production.product.getSkuShareInfo': answer });
  const callback = vi.fn();
  const failCallback = vi.fn();
  const params = { skuId: '1', showAppletCode: true, shareWay: 2 } as const;
  await dispatch({ type: 'productDetail/getProductShareInfo', params, callback, failCallback });
  expect([callback.mock.calls.length, failCallback.mock.calls.length]).toEqual(calls);
});
