/*
 * Checks the offers of ways to pay: the texts of tiers and days, the presses that the popup passes
 * on, and the tree helpers behind a choice. The tree tests share one fixture, `main`, in which the
 * chosen step and the recommended step of an activity differ, so a mix-up of the two shows in the
 * ids. The helpers are called directly; the popup itself is rendered in a single test.
 */
import { render, screen, within } from '@testing-library/react';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import type { MainActivity, ThirdPayActivity } from '../../thirdPayRecords';
import { OrderThirdPayPopup } from './OrderThirdPayPopup';
import { formatDateDisplay, ladderText, proposeGroup, proposeLadder, updateTreeSelection } from './thirdPayTree';

// `void` drops the result, since Vitest takes a function returned from a hook for a clean-up.
beforeEach(() => void freshApp());

const boxes = () => screen.getAllByRole('checkbox');
const press1 = (at: number) => press(boxes()[at] as HTMLElement);

describe('offers of ways to pay', () => {
  const ladder = { id: 1, ladderAmount: 1000, discountAmount: 50, limitDiscountAmount: 0 };

  it.each([
    [1, 0, '满 1000 元减 50 元'],
    [2, 30, '满 1000 元享 50 折，最多优惠 30 元'],
  ])('of type %i with a limit of %i say "%s"', (discountType, limitDiscountAmount, text) => {
    // Type 1 takes an amount off, and its limit of 0 adds no text. Type 2 shows 50 unchanged
    // before 折, as the Chinese wording does no arithmetic on it.
    expect(ladderText({ activityCode: 'A', discountType }, { ...ladder, limitDiscountAmount })).toBe(text);
  });

  it('leaves steps that are not open to the order alone', async () => {
    const activity: ThirdPayActivity = {
      activityCode: 'A',
      ladderList: [ladder, { ...ladder, id: 2, selected: true, readOnly: true, unAvailableReason: '金额未达到' }],
    };
    const onSelect = vi.fn();
    render(<OrderThirdPayPopup thirdPayInfoVo={{ availableActivityVoList: [activity] }} onSelect={onSelect} />);
    expect(within(boxes()[1] as HTMLElement).getByText('金额未达到')).toBeTruthy();
    await press1(1);
    await press1(0);
    await press1(0);
    // Exactly one call is expected: the press on the read-only step adds none, and the two presses
    // on the open step give one together.
    expect(onSelect.mock.calls).toEqual([[{ selectedItem: activity, selectedLadderItem: ladder }]]);
  });

  // Months count from 0 in `Date`, so 4 is May. Text of digits alone is read as milliseconds,
  // while other text comes back as it is.
  it.each([
    [new Date(2024, 4, 1, 12).getTime(), '2024年05月01日'],
    [String(new Date(2024, 10, 30, 12).getTime()), '2024年11月30日'],
    ['2024-05-01', '2024-05-01'],
    [undefined, ''],
  ])('show the day %s as "%s"', (time, text) => expect(formatDateDisplay(time)).toBe(text));

  // `steps(1, 2)` gives step 1 as chosen and step 2 as recommended.
  const steps = (selected: number, best: number) =>
    [1, 2].map((id) => ({ id, selected: id === selected, bestRecommendation: id === best }));
  const main: MainActivity = {
    mainActivityCode: 'M',
    selected: true,
    groupActivityVoList: [
      { groupActivityCode: 'empty', selected: true, activityVoList: [] },
      {
        groupActivityCode: 'G',
        activityVoList: [
          { activityCode: 'A', ladderList: steps(1, 2) },
          { activityCode: 'B', ladderList: steps(2, 1) },
        ],
      },
    ],
  };
  /** The ladders of a proposal, by activity. */
  const ladders = (proposal: MainActivity[] | null) =>
    proposal?.[0]?.groupActivityVoList?.[0]?.activityVoList?.map(({ ladderList }) => ladderList?.map(({ id }) => id));

  it('count as chosen where one of their steps is', () => {
    const [worked] = updateTreeSelection([main]);
    // The empty group loses its `selected: true`, because `some` on an empty list is false. Group
    // G gains it from step 1 of activity A.
    expect(worked?.groupActivityVoList?.map(({ selected }) => selected)).toEqual([false, true]);
    const [none] = updateTreeSelection([
      { ...main, groupActivityVoList: [{ groupActivityCode: 'empty', activityVoList: [] }] },
    ]);
    expect(none?.selected).toBe(false);
  });

  it('are proposed by group or by step', () => {
    const [, group] = main.groupActivityVoList ?? [];
    const activity = group?.activityVoList?.[0];
    if (!group || !activity) throw new Error('no group');
    // The recommended steps are taken, 2 of A and 1 of B, although 1 and 2 are the chosen ones.
    expect(ladders(proposeGroup(main, group))).toEqual([[2], [1]]);
    expect(proposeGroup(main, { ...group, selected: true })).toBeNull();
    // A gets the step asked for, while B keeps its chosen step 2. Asking for A's chosen step 1
    // still yields a proposal, unlike a group that is already chosen.
    expect(ladders(proposeLadder(main, group, activity, { id: 2 }))).toEqual([[2], [2]]);
    expect(ladders(proposeLadder(main, group, activity, { id: 1 }))).toEqual([[1], [2]]);
  });
});
