/*
 * Checks the panel for choosing a variant and its services from the outside, by pressing its
 * controls and reading their ARIA state. Each test starts with product '1' on show and a search
 * that stays open until the test ends it. Ending a search brings no product by itself: the new one
 * arrives through redraw, as it would from a parent. That lets the tests put answers, failures and
 * presses in any order they need.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import type { ProductDetail, ProductDeviceInfo } from '../detail/productRecords';
import { KivProductSku, type KivProductSkuHandle, type KivProductSkuProps } from './KivProductSku';

/**
 * Three of the four combinations are sold: '灰,10 公斤' has no entry. The keys join the values in the
 * order of salePropList.
 */
const attrResult = {
  salePropList: [
    { salePropName: '颜色', salePropValues: ['白', '灰'] },
    { salePropName: '容量', salePropValues: ['8 公斤', '10 公斤'] },
  ],
  skuMap: { '白,8 公斤': '1', '灰,8 公斤': '2', '白,10 公斤': '3' },
};
const product = (skuId: string, more: Partial<ProductDetail> = {}) => ({ skuId, inventory: 3, attrResult, ...more });
/**
 * Gives each listed variant the same single service, so a test can tell a choice that is carried
 * over from one that is dropped.
 */
const offers = (...skuIds: string[]): ProductDeviceInfo =>
  Object.fromEntries(
    skuIds.map((skuId) => [
      skuId,
      [{ bindResponse: { brs: [{ c: 'YB', dNm: '延保', fds: [{ bs: '91', bsRn: '延保一年', p: 99 }] }] } }],
    ]),
  );

let props: KivProductSkuProps;
let redraw: (more?: Partial<KivProductSkuProps>) => void;
const onSubmit = vi.fn();
/**
 * Holds the searches in the order they were asked for. The end of each is wrapped in act, so the
 * panel has settled before the next expectation.
 */
const loads: Array<{ skuId: string; end: () => Promise<void> }> = [];

beforeEach(() => {
  freshApp();
  onSubmit.mockClear();
  // Emptied in place, as the array is shared by all tests.
  loads.length = 0;
  props = {
    visible: true,
    num: 1,
    productDetailInfo: product('1'),
    productDeviceInfo: offers('1', '2'),
    onSubmit,
    searchProduct: (skuId) =>
      new Promise((done) => {
        loads.push({ skuId, end: () => act(async () => done(undefined)) });
      }),
  };
  // Drawn hidden first, so that each test begins with the panel being opened.
  const { rerender } = render(<KivProductSku {...props} visible={false} />);
  redraw = (more = {}) => {
    // Changes add up: what one redraw sets stays for the later ones of the same test.
    props = { ...props, ...more };
    rerender(<KivProductSku {...props} />);
  };
  redraw();
});

// Nothing is hidden here, and looking for it takes long.
const hidden = true;
const isMarked = (name: string) => screen.getByRole('radio', { name, hidden }).getAttribute('aria-checked') === 'true';
const press = (name: string) => fireEvent.click(screen.getByRole('radio', { name, hidden }));
const pressService = (name: RegExp) => fireEvent.click(screen.getByRole('checkbox', { name, hidden }));
/**
 * Matches both labels, so the button is found whether or not the panel is loading.
 */
const button = () => screen.getByRole('button', { name: /确定|加载中/, hidden });
const isClosed = () => button().getAttribute('aria-disabled') === 'true';

it('sells another variant only once that one shows', async () => {
  expect([isMarked('白'), isMarked('8 公斤'), isClosed()]).toEqual([true, true, false]);
  press('灰');
  // 灰 together with the marked 8 公斤 gives the key '灰,8 公斤' and so a search for '2'. The mark moves
  // at once, but selling waits.
  expect([loads[0]?.skuId, isMarked('灰'), isClosed()]).toEqual(['2', true, true]);
  redraw({ productDetailInfo: product('2') });
  await loads[0]?.end();
  expect([isMarked('灰'), isClosed()]).toEqual([true, false]);
});

it('marks the variant on show again when the other one could not be loaded', async () => {
  press('灰');
  // The search ends while product '1' is still passed in, which is how a failed load looks to the
  // panel.
  await loads[0]?.end();
  expect([isMarked('白'), isMarked('灰'), isClosed()]).toEqual([true, false, false]);
});

it('waits for the variant that was pressed last', async () => {
  press('灰');
  press('白');
  expect(loads.map(({ skuId }) => skuId)).toEqual(['2', '1']);
  // The older search, for '2', ends first and must not open the button while the one for '1' is
  // still running.
  await loads[0]?.end();
  expect(isClosed()).toBe(true);
  await loads[1]?.end();
  expect([isMarked('白'), isClosed()]).toEqual([true, false]);
});

it('says that values are not sold together', async () => {
  press('灰');
  await loads[0]?.end();
  redraw({ productDetailInfo: product('2') });
  press('10 公斤');
  // The count stays at 1: a combination without an entry starts no search. Pressing 白 then
  // completes '白,10 公斤' and asks for '3'.
  expect([loads.length, isClosed()]).toEqual([1, true]);
  expect(screen.getByRole('alert').textContent).toContain('没有这种组合');
  press('白');
  expect(loads[1]?.skuId).toBe('3');
});

it('keeps saying so when a variant that was asked for before shows', () => {
  press('灰');
  press('10 公斤');
  // Product '2' was asked for before 10 公斤 was pressed. Its arrival must not undo the later
  // choice; going back to 8 公斤 matches it and opens the button without another load.
  redraw({ productDetailInfo: product('2') });
  expect([isMarked('10 公斤'), isClosed()]).toEqual([true, true]);
  press('8 公斤');
  expect([isMarked('灰'), isMarked('8 公斤'), isClosed()]).toEqual([true, true, false]);
});

it('sells nothing that is out of stock', () => {
  redraw({ productDetailInfo: product('1', { inventory: 0 }) });
  expect(isClosed()).toBe(true);
});

/**
 * Undefined means that the service isn't on offer at all, 'false' that it is there but not chosen.
 */
const service = () => screen.queryByRole('checkbox', { name: /延保一年/, hidden })?.getAttribute('aria-checked');

it('keeps a chosen service for a variant that offers it, and not for another product or customer', () => {
  const panel = createRef<KivProductSkuHandle>();
  const onSetServiceProduct = vi.fn();
  redraw({ ref: panel, onSetServiceProduct });
  pressService(/延保一年/);
  // Choosing a service doesn't report it to the parent yet.
  expect([service(), onSetServiceProduct.mock.calls]).toEqual(['true', []]);
  // With null the offers are still to come: the service disappears and the button closes, but the
  // choice is remembered and returns with the offers for '2'.
  redraw({ productDetailInfo: product('2', { salePrice: 1 }), productDeviceInfo: null });
  expect([service(), isClosed()]).toEqual([undefined, true]);
  redraw({ productDeviceInfo: offers('2') });
  expect([service(), isClosed()]).toEqual(['true', false]);

  // Product '8' lies outside the skuMap and offers the same service '91', so only a dropped choice
  // can explain the empty box.
  redraw({ productDetailInfo: { skuId: '8', inventory: 1 }, productDeviceInfo: offers('8') });
  expect(service()).toBe('false');
  pressService(/延保一年/);
  act(() => panel.current?.clearSelectState());
  expect(service()).toBe('false');
  expect(onSetServiceProduct).toHaveBeenLastCalledWith([]);
});

it("keeps a cart line's services when nobody can say what is on offer, and waits for what goes with another variant", () => {
  // Removes the panel drawn before each test, because this one needs a panel without its default
  // offers and search.
  cleanup();
  const extendWarrantyInfo = [{ skuId: '91', name: '延保一年', price: 99, c: 'YB' }];
  const line: KivProductSkuProps = {
    visible: true,
    num: 1,
    productDetailInfo: product('1', { salePrice: 1 }),
    extendWarrantyInfo,
    onSubmit,
  };
  const { rerender } = render(<KivProductSku {...line} visible={false} />);
  const show = (more: Partial<KivProductSkuProps>) => rerender(<KivProductSku {...line} {...more} />);
  show({ productDeviceInfo: null });
  expect(isClosed()).toBe(true);
  // Unlike null, an empty object is an answer that names no offers. The line's services are then
  // kept and submitted as they came.
  show({ productDeviceInfo: {} });
  vi.useFakeTimers();
  fireEvent.click(button());
  // Moves the clock by 3000 ms so that work the press has put off is done before the expectation.
  act(() => vi.advanceTimersByTime(3000));
  vi.useRealTimers();
  expect(onSubmit).toHaveBeenCalledExactlyOnceWith(extendWarrantyInfo);

  const productDetailInfo = product('2', { salePrice: 1 });
  show({ productDetailInfo, productDeviceInfo: null });
  expect(isClosed()).toBe(true);
  show({ productDetailInfo, productDeviceInfo: offers('2') });
  expect([service(), isClosed()]).toEqual(['true', false]);
});

it('asks for delivery and installation where they are required', () => {
  vi.useFakeTimers();
  // Being the default doesn't choose the item: the first submit is refused until it is pressed.
  // Its id 7 then comes out as the skuId.
  const items = [{ id: 7, name: '送装一体', charge: 0, isDefault: true }];
  redraw({
    productDetailInfo: product('1', { templateItemNameAndChargeVos: [{ items }] }),
    requiredInstallationService: true,
  });
  const submit = () => {
    fireEvent.click(button());
    act(() => vi.advanceTimersByTime(3000));
  };
  submit();
  expect(onSubmit).not.toHaveBeenCalled();
  pressService(/送装一体/);
  submit();
  expect(onSubmit).toHaveBeenCalledWith([expect.objectContaining({ skuId: 7, type: 'landingMatch' })]);
  vi.useRealTimers();
});

it('sells with an installation, and asks before that is taken back', () => {
  const onAlertAc = vi.fn();
  const fds = [{ bs: '41', bsRn: '标准安装', p: 0 }];
  redraw({ isCac: true, productDeviceInfo: null });
  // It would be sold without the installation.
  expect(isClosed()).toBe(true);
  redraw({
    onAlertAc,
    productDeviceInfo: { 1: [{ bindResponse: { brs: [{ c: 'AZ', cacInstallFlag: true, fds }] } }] },
  });
  // The installation is already chosen here, so this press tries to take it back. The parent gets
  // the service and its group to ask about, and the box stays checked meanwhile.
  pressService(/标准安装/);
  expect(onAlertAc).toHaveBeenCalledWith(fds[0], expect.objectContaining({ c: 'AZ' }));
  expect(screen.getByRole('checkbox').getAttribute('aria-checked')).toBe('true');
});
