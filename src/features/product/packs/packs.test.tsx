/*
 * Checks the cart record on its own first, then the page against a fresh app with canned answers.
 * The page tests press real buttons and read the outcome from the recorded calls, the router mock
 * or the text on screen. Whether a customer is served at the start decides which path an addition
 * takes, so each page test that adds a pack either sets one first or goes through authorization.
 */
import { render, screen } from '@testing-library/react';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { letSell } from '#/../tests/letSell';
import { pause, press } from '#/../tests/press';
import { type Router, setActions } from '#/shell/Actions';
import type { ProductDetail, ProductSuits } from '../detail/productRecords';
import ProductsDiscountView from '../ProductsDiscountView';
import { packAdditionOf } from './packAddition';

const ADD = 'app.cart.getAddCartItem';

/**
 * Name and picture follow from the id, so a test can tell from the text on screen which good it
 * sees.
 */
const member = (skuId: string) => ({ skuId, skuName: `goods ${skuId}`, mainPic: `${skuId}.png` });
/**
 * Goods are numbered from 0 behind the pack id: pack 2 with four goods holds 200, 201, 202 and
 * 203.
 */
const packOf = (packId: number, count: number) => ({
  packId,
  packName: `pack ${packId}`,
  packPromotionPrice: 100 * packId,
  suitDiscount: packId,
  poolList: Array.from({ length: count }, (_, at) => member(`${packId}0${at}`)),
});
/**
 * One, four and three goods lie on both sides of the limit above which a closed pack shows its
 * count.
 */
const productSuits: ProductSuits = { addrPrefix: 'https://a/', packList: [packOf(1, 1), packOf(2, 4), packOf(3, 3)] };
/**
 * The address the faked query returns; its region ids come back in the location of the resumed
 * addition.
 */
const home = { addressId: '7', provinceId: 33, cityId: 1, countyId: 6, addressDefault: true, effectiveFlag: true };
/**
 * The attribute text is found by the product's own id: '9' stands under '黑色,大', which the first
 * test expects back.
 */
const detail = { skuId: '9', skuName: 'main', salePrice: 5, attrResult: { skuMap: { 白色: '8', '黑色,大': '9' } } };

/**
 * Rebuilt before each test, since the first pack opens by itself only while the store holds no
 * open ids.
 */
let app: App;
beforeEach(() => {
  app = freshApp({
    answers: {
      // Answers after 300 ms, so that a second press can fall while the first addition is still
      // running.
      [ADD]: () => new Promise((done) => setTimeout(done, 300, {})),
      'app.cart.address.queryAddress': { data: { addressList: [home] } },
    },
  });
  app.dispatch({ type: 'productDetail/setProductDetail', productDetail: detail as unknown as ProductDetail });
  app.dispatch({ type: 'productDetail/setProductSuits', productSuits });
  letSell();
});
/**
 * Without this call nobody is served, and adding a pack leads to the authorization page.
 */
const serve = (currentCpin: string) => app.dispatch({ type: 'Common/setCurrentCpin', currentCpin });
/**
 * The ids of the packs sent to the cart so far, in the order of the calls.
 */
const added = () =>
  app.calls
    .filter(({ functionId }) => functionId === ADD)
    .map(({ params }) => (params.skuItem as { suitPromoId: number }).suitPromoId);

it('puts the accessories and the product itself into the cart, at the price of the pack', () => {
  serve('su_wan');
  app.dispatch({ type: 'Common/setBusinessType', businessType: 'normal-sellOnCredit' });
  // No town and no address id, to bring out the fallbacks 0 and ''.
  const regionalAddress = { provinceId: 1, provinceName: '浙江省', cityId: 11, cityName: '杭州市', countyId: 111 };
  app.dispatch({ type: 'Common/updateState', payload: { regionalAddress } });
  // The empty 型号 must leave no trace in the attribute text, hence 白大.
  const pack = {
    ...packOf(1, 0),
    poolList: [{ ...member('101'), proAttribute: { 颜色: '白', 型号: '', 尺寸: '大' } }],
  };
  // No cart type is passed, so the expected 5 comes from the default argument after the business
  // type set above.
  const addition = packAdditionOf(pack, { ...detail, virtualSuit: true } as object, app.getState().Common);
  expect(addition).toMatchObject({
    cartType: 5,
    userPin: 'su_wan',
    locationId: '1-11-111-0',
    locationName: '浙江省杭州市',
    addressId: '',
    skuItem: {
      suitPromoId: 1,
      baseSkuItem: { skuId: '1', itemType: 2, num: 1, price: 100 },
      relationSkus: [
        { skuId: '101', itemType: 1, price: 0, attribute: '白大', imgUrl: '101.png' },
        { skuId: '9', itemType: 4, price: 5, attribute: '黑色,大' },
      ],
    },
  });
});

describe('the page of packs', () => {
  it('opens with the first pack, and comes back with those that were left open', async () => {
    // Reads the state from aria-expanded on the headers, one entry per pack in page order.
    const isOpen = () => screen.getAllByRole('button', { name: /^优惠套装/ }).map((head) => head.ariaExpanded);
    const { unmount } = render(<ProductsDiscountView authorizedScene={4} />);
    // Nothing was stored as open, so the first pack was opened on mount.
    expect(isOpen()).toEqual(['true', 'false', 'false']);
    screen.getByText('套装价均含：main');
    // Pack 1 is open and pack 3 has just three goods, so a single count is left.
    expect(screen.getAllByText(/^共 \d 件$/).map((count) => count.textContent)).toEqual(['共 4 件']);
    // Opens pack 2 beside pack 1; the next press closes pack 1 and leaves [2] in the store.
    await press('优惠套装 2');
    await press('优惠套装 1');
    unmount();
    render(<ProductsDiscountView authorizedScene={4} />);
    expect(isOpen()).toEqual(['false', 'true', 'false']);
    // The fourth good of pack 2 is named on the page only if that pack came back open.
    expect(screen.getByText('goods 203')).toBeTruthy();
  });

  it('adds the pack by itself once somebody is served, for where they live', async () => {
    const push = vi.fn();
    const pop = vi.fn();
    setActions({ push, pop, getCurrentRoutes: () => [] } as Partial<Router> as Router);
    render(<ProductsDiscountView authorizedScene={4} />);
    await press(screen.getAllByText('加入购物车')[1] as HTMLElement);
    // Nobody is served, so the press must push the authorization page and send nothing yet.
    const [{ routeName, props }] = push.mock.lastCall ?? [{}];
    expect([routeName, props.scene.authorizedScene, added()]).toEqual(['CustomerAuth', 4, []]);
    // Plays the part of the authorization page: the customer is set first, then the callback runs.
    serve('su_wan');
    props.callback();
    // The page is popped before the first await, so this holds right after the callback.
    expect(pop).toHaveBeenCalledOnce();
    // The addition follows by itself after the region and the pause, hence the waiting.
    await vi.waitFor(() => expect(added()).toEqual([2]));
    const addition = app.calls.find(({ functionId }) => functionId === ADD)?.params;
    expect(addition).toMatchObject({ locationId: '33-1-6-0', addressId: '7' });
  });

  it('puts a pack with the education discount into the cart of that sale', async () => {
    serve('su_wan');
    render(<ProductsDiscountView authorizedScene={7} pageFrom="appleEduProductList" />);
    await press(screen.getAllByText('加入购物车')[0] as HTMLElement);
    await vi.waitFor(() => expect(added()).toEqual([1]));
    expect(app.calls.find(({ functionId }) => functionId === ADD)?.params).toMatchObject({ cartType: 4 });
  });

  it('takes one pack at a time', async () => {
    serve('su_wan');
    render(<ProductsDiscountView authorizedScene={4} />);
    const [first, second] = screen.getAllByText('加入购物车');
    // Both clicks come in the same turn, with no wait between them, so the second must be dropped
    // by the lock.
    first?.click();
    second?.click();
    await pause();
    await vi.waitFor(() => expect(added()).toEqual([1]));
  });
});
