/*
 * Checks what a product row shows and how it answers a press, and which icon a tenant gets. The
 * rows are compared as one run of text, so the order of the parts is tested along with their
 * words.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import * as pictures from '#/components/images/productDetail';
import { Global } from '#/shell/Global';
import { ProductBaseComponent, type ProductBaseProps } from './ProductBaseComponent';
import { getProductIconByTenant } from './productIcons';

/**
 * The price is a string without decimals, so the rows also test the formatting.
 */
const item = { name: '冰箱', price: '2799' };

// Each title is the whole expected text. The last row sets nearly everything at once: the quantity
// and the offline word come first because they lie on the picture, and the doubled tag appears
// once.
test.each<[string, ProductBaseProps]>([
  ['冰箱商品编码：7￥2799.00', { item, code: '7' }],
  ['冰箱￥2799.00￥2699.00会员价', { item: { ...item, plusPrice: 2699 } }],
  ['冰箱￥2799.00', { item: { ...item, plusPrice: 2699 }, hidden: true }],
  ['冰箱价格待公布', { item: { ...item, hidePrice: true } }],
  ['冰箱暂无报价', { item: { name: '冰箱' }, noPriceText: true }],
  ['冰箱--', { item: { name: '冰箱' } }],
  [
    'x2已下架冰箱白色￥2799.00赠品满减工程机',
    {
      item,
      number: 2,
      attribute: '白色',
      isOffline: true,
      isGift: true,
      tags: ['满减', '满减'],
      isEngineeringMachine: 1,
    },
  ],
])('shows "%s"', (text, props) => {
  freshApp();
  const { container } = render(<ProductBaseComponent {...props} />);
  // The yen sign exists in a narrow and a wide form; both are brought to the wide one before
  // comparing.
  expect(container.textContent?.replaceAll('¥', '￥')).toBe(text);
});

test('opens at the press, once for two quick ones, and never when it only shows', () => {
  freshApp();
  const onClick = vi.fn();
  const { rerender } = render(<ProductBaseComponent item={item} onClick={onClick} />);
  fireEvent.click(screen.getByRole('button'));
  fireEvent.click(screen.getByRole('button'));
  // Two clicks without a pause count as one.
  expect(onClick).toHaveBeenCalledTimes(1);
  rerender(<ProductBaseComponent item={item} onClick={onClick} onlyShow />);
  // Found by its text, as a row that only shows has no button. The count stays at the 1 from
  // before.
  fireEvent.click(screen.getByText('冰箱'));
  expect(onClick).toHaveBeenCalledTimes(1);
});

// T4 has a picture of its own, while F0 and T3 share the common one.
test.each([
  ['T4', 'zitiIcon', pictures.zitiIconHK],
  ['F0', 'zitiIcon', pictures.zitiIcon],
  ['T3', 'zitiIcon', pictures.zitiIcon],
  ['F0', '', undefined],
])('the tenant %s has its own picture for "%s"', (currTenant, key, picture) => {
  freshApp();
  Global.identityInfo.currTenant = currTenant;
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  expect(getProductIconByTenant(key)).toBe(picture);
  // An empty key is a normal case and must stay silent; only an unknown one warns.
  expect(warn).not.toHaveBeenCalled();
  // Every plain object inherits toString, so a careless lookup would return a function here
  // instead of nothing.
  expect(getProductIconByTenant('toString')).toBeUndefined();
  expect(warn.mock.lastCall?.[0]).toContain('"toString"');
});
