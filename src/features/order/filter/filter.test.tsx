/*
 * Tests the filter at two levels: the pure rules on plain values, and the whole drawer inside a
 * small page that plays the part of the list. The page tests find elements by their Chinese texts
 * and labels, and judge the outcome by the record that reaches `confirmed`. The clock is fixed
 * before each test, since shortcuts, payment dates and the calendar's last day depend on today.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { Text } from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { pressBack } from '#/../web/backKey';
import { OverlayHost } from '#/kit/Portal';
import { Global } from '#/shell/Global';
import { filterFault, filterRecordOf, noChoices } from './choices';
import type { OrderFilterRecord } from './filterRecords';
import { OrderListFilterDrawer } from './OrderListFilterDrawer';

const confirmed = vi.fn<(filter: OrderFilterRecord) => void>();
const wasReset = vi.fn();

beforeEach(() => {
  // Months count from 0, so this is 10 May 2026, one minute before midnight. Only Date is faked;
  // setTimeout goes on running for real.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 4, 10, 23, 59) });
  freshApp();
  Global.identityInfo.currTenant = 'F0';
  confirmed.mockReset();
  wasReset.mockReset();
});
afterEach(() => void vi.useRealTimers());

// The first two rows sit on either side of the limit, with 60 and 61 days. The last has both
// ranges too long and expects the order time to be named.
test.each([
  ['2026-01-01', '2026-03-02', null, null, undefined],
  ['2026-01-01', '2026-03-03', null, null, 'orderTimeTooLong'],
  [null, null, '2026-01-01', '2026-03-03', 'deliveryTimeTooLong'],
  ['2026-01-01', '2026-03-03', '2026-01-01', '2026-03-03', 'orderTimeTooLong'],
])('orders of %s to %s, delivered %s to %s: %s', (start, end, from, to, fault) => {
  const days = { orderCreateTimeStart: start, orderCreateTimeEnd: end, deliveryDateStart: from, deliveryDateEnd: to };
  expect(filterFault({ ...noChoices, ...days })).toBe(fault);
});

// Typed days win even as "0", which switches the payment dates off in spite of the chosen 30. Text
// that is no number behaves like no choice.
test.each([
  [30, '', '2026-04-10'],
  [null, '20', '2026-04-20'],
  [30, '0', null],
  [null, 'x', null],
  [null, '', null],
] as const)('chosen %s and typed "%s" days ask for payments since %s', (chosen, typed, since) => {
  const days = { alreadySoldNotPickedDays: chosen, alreadySoldNotPickedCustomDays: typed };
  const { orderPayTimeStart, orderPayTimeEnd } = filterRecordOf({ ...noChoices, ...days });
  // `since &&` keeps null for the end as well: both dates are set or neither is.
  expect([orderPayTimeStart, orderPayTimeEnd]).toEqual([since, since && '2026-05-10']);
});

/**
 * Does what the drawer asks of a list: it renders the drawer from the start, keeps the confirmed
 * filter, empties it on reset and does the closing itself.
 */
function Page() {
  const [isOpen, setOpen] = useState(false);
  const [filter, setFilter] = useState<object | null>(null);
  return (
    <>
      <Text onPress={() => setOpen(true)}>筛选</Text>
      <OrderListFilterDrawer
        visible={isOpen}
        orderFilterData={filter}
        orderTagList={[{ tagCode: 'JG', tagName: '局部改造' }]}
        onConfirm={(next) => {
          confirmed(next);
          setFilter(next);
          setOpen(false);
        }}
        onReset={() => {
          wasReset();
          setFilter(null);
        }}
        closeFilterDrawer={() => setOpen(false)}
      />
      <OverlayHost />
    </>
  );
}

/**
 * Undefined as long as nothing has been confirmed.
 */
const last = () => confirmed.mock.lastCall?.[0];
const type = (field: string, text: string) =>
  fireEvent.change(screen.getByLabelText(field, { selector: 'input' }), { target: { value: text } });
const isOn = (name: string) => screen.getByText(name).closest('[role=button]')?.getAttribute('aria-pressed') === 'true';
/**
 * The reset button stands for the open drawer: the next press must wait until it is gone.
 */
const closeBeside = async () => {
  fireEvent.click(screen.getByLabelText('返回'));
  await vi.waitFor(() => expect(screen.queryByText('重置')).toBeNull());
};

test('hands over what is chosen and shows it again, without what was never confirmed', async () => {
  render(<Page />);
  await press('筛选');
  // The shortcut appears for the order time and again for the delivery time; the first match is
  // the order time.
  await press(screen.getAllByText('近 7 天')[0] as HTMLElement);
  await press('对公订单');
  await press('局部改造');
  await press('未回访');
  type('顾客手机号', '138-0013x8000999');
  // Chosen first so that typing afterwards has a chip to switch off.
  await press('近 60 天');
  type('请输入天数', '4x5');
  expect(isOn('近 60 天')).toBe(false);
  await press('确定');
  // Seven days include today, hence 4 to 10 May. The typed "4x5" counts as 45 days, which lead
  // back to 26 March.
  const filter = {
    ...filterRecordOf(noChoices),
    filterFlag: 1,
    orderCreateTimeStart: '2026-05-04',
    orderCreateTimeEnd: '2026-05-10',
    customerPhone: '13800138000',
    isFollowVisited: '0',
    orderPayTimeStart: '2026-03-26',
    orderPayTimeEnd: '2026-05-10',
    orderTagCodes: ['JG'],
  };
  expect(last()).toEqual(filter);

  await press('筛选');
  // Takes the tag off without confirming; it has to be on again at the next opening.
  await press('局部改造');
  await closeBeside();
  await press('筛选');
  expect(isOn('局部改造')).toBe(true);
  await press('确定');
  expect(last()).toEqual(filter);

  await press('筛选');
  await press('重置');
  expect(wasReset).toHaveBeenCalledOnce();
  // Reset leaves the drawer open, so confirming straight away hands over the record of no choices.
  await press('确定');
  expect(last()).toEqual(filterRecordOf(noChoices));
});

test('a range pressed backwards comes out in order; one that is too long is refused and stays', async () => {
  render(<Page />);
  await press('筛选');
  await press(screen.getAllByText('开始时间')[0] as HTMLElement);
  // The later day is pressed first.
  for (const date of ['2026-05-09', '2026-05-03']) fireEvent.click(screen.getByLabelText(date));
  await press('确认');
  expect(screen.getByText('2026-05-03')).toBeTruthy();
  await press('确定');
  expect(last()).toMatchObject({ orderCreateTimeStart: '2026-05-03', orderCreateTimeEnd: '2026-05-09' });

  await press('筛选');
  // The calendar also opens from the end date. From 1 February to 8 May are 96 days, well above
  // the limit.
  await press('2026-05-09');
  fireEvent.click(screen.getByText('2月'));
  fireEvent.click(screen.getByLabelText('2026-02-01'));
  fireEvent.click(screen.getByText('5月'));
  fireEvent.click(screen.getByLabelText('2026-05-08'));
  await press('确认');
  await press('确定');
  expect(screen.getByRole('alert').textContent).toBe('下单时间最多选 60 天，请缩短');
  // The one call is the valid range from before; the refused one never reached the list.
  expect(confirmed).toHaveBeenCalledOnce();
  expect(screen.getByText('2026-02-01')).toBeTruthy();
});

test('the back key closes the calendar alone, and after midnight the new day is on offer', async () => {
  render(<Page />);
  await press('筛选');
  const open = () => press(screen.getAllByText('开始时间')[0] as HTMLElement);
  await open();
  // Only one day is pressed and nothing confirmed, so the back key has to discard it.
  fireEvent.click(screen.getByLabelText('2026-05-08'));
  const isPale = () => screen.getByLabelText('2026-05-11').getAttribute('aria-disabled') === 'true';
  expect(isPale()).toBe(true);
  act(pressBack);
  expect(screen.queryByText('确认')).toBeNull();
  expect(screen.queryByText('2026-05-08')).toBeNull();
  // The clock passes midnight while the drawer stays open. The calendar has to work out today
  // again when it opens, or 11 May would remain disabled.
  vi.setSystemTime(new Date(2026, 4, 11, 0, 1));
  await open();
  expect(isPale()).toBe(false);
  fireEvent.click(screen.getByLabelText('2026-05-11'));
  await press('确认');
  // A single press makes a range of one day, so the date shows as both start and end.
  expect(screen.getAllByText('2026-05-11')).toHaveLength(2);
});

test('goods that wait for their delivery are found by a day to come', async () => {
  render(<Page />);
  await press('筛选');
  // The last start field belongs to the delivery time. Its calendar offers 11 May, which is
  // tomorrow here and is disabled for the order time.
  await press(screen.getAllByText('开始时间').at(-1) as HTMLElement);
  fireEvent.click(screen.getByLabelText('2026-05-11'));
  await press('确认');
  await press('确定');
  expect(last()).toMatchObject({ deliveryDateStart: '2026-05-11', deliveryDateEnd: '2026-05-11' });
});
