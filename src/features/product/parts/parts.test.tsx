/*
 * Checks the parts of the product page by what they show, comparing the whole text of what was
 * rendered, so a word too many fails as surely as one missing. The expected texts are the Chinese
 * ones.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import type { Promotion } from '../detail/productRecords';
import { formatCommissionAmount, formatCommissionRate } from './CpsCommissionAlert';
import { ProductDetailImgs } from './ProductDetailImgs';
import { PromotionInfo } from './PromotionInfo';
import { SellingPointsCard } from './SellingPointsCard';

/**
 * Stands in for the native viewer of pictures, so a test can read what it was asked to show.
 */
const reviewPhotoManager = vi.fn();
beforeEach(() => {
  freshApp({ host: { KivNativeUtil: { reviewPhotoManager } } });
});

describe('a promotion', () => {
  // The space before the time matters: the date is what stands before it, here 2021.10.15 and
  // 2021.11.11.
  const times = { promStartTime: '2021-10-15 23:59:59', promEndTiime: '2021-11-11 00:00:00' };
  const returns = {
    activeName: '返现',
    activityId: 7,
    remainingAmount: 20,
    minItems: 2,
    limitRules: [{ limitAmount: 100, returnAmount: 10, quota: 5 }],
  };
  // In the second case the times have no space, so no date can be cut out and the text stands
  // alone. The same returns are worded as stock under label 3 and as an amount, with a minimum per
  // order, under label 4. The last case has nothing but its label and still brings the notice.
  it.each<[Promotion, string]>([
    [
      { promTypeName: '满减', promContent: '满 100 减 10', ...times },
      '满减活动日期：2021.10.15-2021.11.11满 100 减 10',
    ],
    [{ promContent: '没有日期', promStartTime: '2021-10-15', promEndTiime: '2021-11-11' }, '没有日期'],
    [
      {
        giftPromInfoVos: [
          { nm: '支架', num: 1, gt: 1 },
          { nm: '水壶', num: 2, gt: 2 },
        ],
        promContent: '送',
      },
      '附件：支架x1水壶x2',
    ],
    [{ promType: 1, extendedInfo: { disPriceInfos: [{ promContent: '2 件 9 折' }] }, ...times }, '2 件 9 折'],
    [{ promotionLabel: 3, extendedInfo: returns }, '返现金额以实际到账为准返现7剩余 20 件满 100 返 10，限 5 份'],
    [
      { promotionLabel: 4, extendedInfo: returns },
      '返现金额以实际到账为准返现7剩余额度 20每单至少 2 件满 100 返 10，限 5 份',
    ],
    [{ promotionLabel: 4 }, '返现金额以实际到账为准'],
  ])('%j says %s', (promotion, text) => {
    // The empty list of packs keeps their row out of the compared text.
    const { container } = render(<PromotionInfo promoInfos={[promotion]} productSuits={{ packList: [] }} />);
    expect(container.textContent).toBe(text);
  });
});

it('shows the pictures that are meant to be seen, beginning with the one pressed', () => {
  vi.useFakeTimers();
  // The first is dropped for its yn of 0 and the second for its empty path. Of the two left, the
  // second button belongs to c, hence index 1.
  const pictures = [
    { path: 'a', yn: 0 },
    { path: '', yn: 1 },
    { path: 'b', yn: 1 },
    { path: 'c', yn: true },
  ];
  render(<ProductDetailImgs productDetailImg={pictures} imagePrefix="/p/" />);
  fireEvent.click(screen.getAllByRole('button')[1] as HTMLElement);
  vi.runAllTimers();
  expect(reviewPhotoManager).toHaveBeenCalledWith({ images: ['/p/b', '/p/c'], index: 1 });
  vi.useRealTimers();
});

// 'abc' isn't a number: the rate keeps it as it is, the amount falls back to 0.
it.each([
  [5, '5.00%', '5.00'],
  ['5.5', '5.50%', '5.50'],
  ['abc', 'abc%', '0.00'],
  ['', '暂无', '0.00'],
  [null, '暂无', '0.00'],
])('a commission of %s is %s, or %s', (value, rate, amount) => {
  expect([formatCommissionRate(value), formatCommissionAmount(value)]).toEqual([rate, amount]);
});

// The arrow is found by its label, which changes from 展开 to 收起 once it is pressed.
it('opens selling points without opening what is behind them', () => {
  const onPress = vi.fn();
  const { rerender, container } = render(<SellingPointsCard sellingPoints=" 安静 " onPress={onPress} />);
  fireEvent.click(screen.getByRole('button', { name: '展开' }));
  expect([screen.getByText('安静').textContent, onPress.mock.calls.length]).toEqual(['安静', 0]);
  fireEvent.click(screen.getByRole('button', { name: '收起' }));
  rerender(<SellingPointsCard sellingPoints="  " />);
  expect(container.textContent).toBe('');
});
