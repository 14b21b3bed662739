/*
 * Tests the bundle deal, store discount and trade-in popups, each rendered directly rather than
 * through the checkout's modals, and the check of typed amounts. The bundle popup keeps the choice
 * itself until confirm, so its tests press and then read what was submitted. The other two report
 * each press and wait for new records, which the tests supply by rendering again.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { OverlayHost } from '#/kit/Portal';
import { Global } from '#/shell/Global';
import type { BundleActivity, BundleDeals, DiscountActivity, TradeInInfo } from '../../benefitRecords';
import { BundleDealPopup } from './BundleDealPopup';
import { withAmount } from './exclusiveAmount';
import { OrderShopExclusiveDiscountPopup } from './OrderShopExclusiveDiscountPopup';
import { OrderTradeInPopup } from './OrderTradeInPopup';

beforeEach(() => {
  freshApp();
  Global.identityInfo.currTenant = 'F0';
});

const boxes = () => screen.getAllByRole('checkbox');
const press1 = (at: number) => press(boxes()[at] as HTMLElement);

describe('bundle deals', () => {
  // Every deal gets tiers 1 and 2, from 1000 and 2000, so ids repeat between activities and a tier
  // alone can't tell which deal was pressed.
  const deal = (activityId: string, more: Partial<BundleActivity> = {}): BundleActivity => ({
    activityId,
    activityName: `活动${activityId}`,
    discountTypeCode: '2',
    taoGouDiscountType: 2,
    tierList: [1, 2].map((id) => ({ id, threshold: id * 1000, proportion: 0.57, limitDiscount: 90 })),
    ...more,
  });
  /** What is chosen in the confirmed list: activities with the ids of their tiers. */
  const chosen = (activities: BundleActivity[] = []) =>
    activities
      .filter(({ selected }) => selected)
      .map(({ activityId, tierList }) => [activityId, ...(tierList ?? []).map(({ id }) => id)]);

  // The presses are positions among the boxes: 0 and 1 belong to a, 2 and 3 to b, 4 and 5 to c.
  // Box 2 is therefore tier 1 of b.
  it.each([
    ['the other activity, though its tiers have the same ids', [2], [['b', 1]]],
    ['nothing once the chosen one is pressed again', [0], []],
    ['what the order has when nothing is pressed', [], [['a', 1]]],
    ['nothing of an activity that is not open to the order', [4], [['a', 1]]],
  ])('confirm %s', async (_, presses, result) => {
    const onSubmit = vi.fn();
    const first = deal('a', { selected: true });
    // The order starts with tier 1 of a, which is what confirm returns if nothing else is pressed.
    const actInfoList = [
      { ...first, tierList: first.tierList?.map((tier) => ({ ...tier, selected: tier.id === 1 })) },
      deal('b'),
      deal('c', { unAvailableReason: '金额未达到' }),
      deal('d', { discountTypeCode: '0' }),
    ];
    render(<BundleDealPopup taoGouDiscountVo={{ actInfoList }} onSubmit={onSubmit} />);
    // Three activities with two tiers each. The fourth has another discount type and gets no box.
    expect(boxes()).toHaveLength(6);
    expect(boxes()[0]?.textContent).toBe('档位 满 1000 元享 5.7 折，最多优惠 90 元');
    for (const at of presses) await press1(at);
    await press('确认');
    const [activities] = onSubmit.mock.calls[0] as [BundleActivity[]];
    // All four activities come back, even the one without a box. The chosen one keeps only its
    // chosen tier, hence pairs like b and 1.
    expect([activities.length, chosen(activities)]).toEqual([4, result]);
  });

  it('follow the record that comes next, and open when there are more than three tiers', () => {
    // The ids begin at 0, so the tier with id 3 is the fourth.
    const tiers = (count: number) => Array.from({ length: count }, (_, id) => ({ id }));
    const records: BundleDeals[] = [
      { actInfoList: [deal('a', { tierList: tiers(3) })] },
      {
        actInfoList: [
          deal('a', { tierList: tiers(4).map((tier) => ({ ...tier, selected: tier.id === 3 })), selected: true }),
        ],
      },
    ];
    const { rerender } = render(<BundleDealPopup taoGouDiscountVo={records[0]} />);
    // Three tiers fit without a button to unfold them.
    expect(screen.queryByLabelText('展开')).toBeNull();
    rerender(<BundleDealPopup taoGouDiscountVo={records[1]} />);
    // The popup stays mounted, so the tick on the last tier proves that the choice follows the new
    // record. All four boxes are there before the list is unfolded.
    expect(boxes().map((box) => box.getAttribute('aria-checked'))).toEqual(['false', 'false', 'false', 'true']);
    fireEvent.click(screen.getByLabelText('展开'));
    expect(screen.getByLabelText('收起')).toBeTruthy();
  });
});

describe('discounts that the store grants', () => {
  // Code '1' makes it a store discount. Tests pass '0' to get one for the other tab.
  const activity = (activityId: string, more: Partial<DiscountActivity> = {}): DiscountActivity => ({
    activityId,
    activityName: `活动${activityId}`,
    discountTypeCode: '1',
    maxAvailableAmount: 50,
    ...more,
  });

  // 50 equals the limit and passes. "7.50" is sent as typed, while "12." and ".5" are rewritten as
  // numbers. A lone dot isn't a number, and an empty text is caught before it could count as 0.
  it.each([
    ['50', '50'],
    ['12.', '12'],
    ['.5', '0.5'],
    ['7.50', '7.50'],
    ['50.01', 'discountAmountRange'],
    ['.', 'discountAmountNotEmpty'],
    ['', 'discountAmountNotEmpty'],
    [undefined, 'discountAmountNotEmpty'],
  ])('an amount of "%s" gives %s', (discount, outcome) => {
    const result = withAmount([activity('1', { selected: true })], { activityId: '1', discount });
    // Only one of the two outcomes is ever present, so the same check covers the refusal's key and
    // the amount.
    expect('refusal' in result ? result.refusal : result.activities[0]?.discount).toBe(outcome);
  });

  it('can be taken back, but not chosen, once the order is out of them', async () => {
    const onSelect = vi.fn();
    const unAvailableReason = '商品满 3000 元可用';
    // All three have a reason, but only the second is chosen, so it is the only one that may still
    // be pressed.
    const actInfoList = [
      activity('1', { unAvailableReason }),
      activity('2', { unAvailableReason, selected: true }),
      activity('3', { unAvailableReason, discountTypeCode: '0' }),
    ];
    render(<OrderShopExclusiveDiscountPopup actInfoList={actInfoList} onSelect={onSelect} />);
    // It begins with the list that holds the choice.
    await press1(0);
    // This one is chosen already, so the press goes through to take it back.
    await press1(1);
    fireEvent.click(screen.getByText('异业折扣'));
    await press1(0);
    expect(onSelect.mock.calls).toEqual([[actInfoList[1]]]);
  });

  it('sends the amount of the ticked one, not what was typed for another', async () => {
    const [onChangeDiscount, onSelect, onSubmit] = [vi.fn(), vi.fn(), vi.fn()];
    const props = { onChangeDiscount, onSelect, onSubmit, onlyExclusiveDiscountTab: true };
    // Builds the records as the page would after a tick, with amounts still empty. The first
    // activity belongs to the other tab and must get no field here.
    const list = (ticked: string) => [
      activity('0', { discountTypeCode: '0' }),
      ...['1', '2'].map((id) => activity(id, { selected: id === ticked, discount: '' })),
    ];
    const { rerender } = render(<OrderShopExclusiveDiscountPopup {...props} actInfoList={list('1')} />);
    render(<OverlayHost />);
    const fields = () => screen.getAllByRole<HTMLInputElement>('textbox');
    // Only the ticked activity's field can be typed in.
    expect(fields().map(({ readOnly, placeholder }) => [readOnly, placeholder])).toEqual([
      [false, '优惠金额不超过¥50.00'],
      [true, '优惠金额不超过¥50.00'],
    ]);
    // The letter and the second dot are dropped, which leaves 12.345, and that is cut to two
    // decimals.
    fireEvent.change(fields()[0] as HTMLElement, { target: { value: '1a2.3.45' } });
    expect(fields()[0]?.value).toBe('12.34');
    fireEvent.blur(fields()[0] as HTMLElement);
    // The caller gets a copy of the record with the typed amount in it.
    expect(onChangeDiscount.mock.calls).toEqual([[{ ...activity('1', { selected: true }), discount: '12.34' }]]);

    await press1(1);
    // The record goes out as it was, still unticked; ticking it is the caller's part.
    expect(onSelect.mock.calls).toEqual([[activity('2', { selected: false, discount: '' })]]);
    // Plays the caller's part and moves the tick to the second activity.
    rerender(<OrderShopExclusiveDiscountPopup {...props} actInfoList={list('2')} />);
    await press('确认');
    // The 12.34 was typed for the first activity. The ticked one has no amount, so confirm is
    // refused rather than sending the other's.
    expect(screen.getByRole('alert').textContent).toBe('请输入优惠金额');
    expect(onSubmit).not.toHaveBeenCalled();
  });
});

it('a product gives up its trade-in activity for another', async () => {
  const ladder = (selected: boolean) => [{ id: 1, selected, ladderAmount: 1000, discountAmount: 100 }];
  // A is chosen at the start, with one step in each activity, so box 0 is A's and box 1 is B's.
  const sku = {
    skuUuid: 'a',
    tradeInActivityVoList: [
      { activityCode: 'A', selected: true, ladderList: ladder(true) },
      { activityCode: 'B', ladderList: ladder(false) },
    ],
  };
  const tradeInInfoVo: TradeInInfo = { tradeInActivitySkuVoList: [sku] };
  const pressed: (string | undefined)[] = [];
  render(
    <OrderTradeInPopup
      tradeInInfoVo={tradeInInfoVo}
      onSelect={({ selectedActivityItem }) => pressed.push(selectedActivityItem.activityCode)}
    />,
  );
  // One press makes two reports: A is given up first, then B is taken.
  await press1(1);
  // The records were never updated, so A still counts as chosen and this press reports A alone.
  await press1(0);
  expect(pressed).toEqual(['A', 'B', 'A']);
});
