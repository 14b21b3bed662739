/*
 * Plays the appointment pages against a gateway that lives in memory. `book` is what that gateway
 * holds: the list request reads it, and `update` decides how a change is answered. Tests swap
 * `update` or edit `book` to act as a colleague, a refusal or a lost connection, then check the
 * screen, the toasts in `said` or the requests made. Everything is set up afresh before each test.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { pause, press } from '#/../tests/press';
import { KivDialog } from '#/components/dialog/KivDialog';
import { KivToast } from '#/components/dialog/KivToast';
import { type Appointment, saveRemark, updateAppointment } from './appointmentService';
import SkuLeadSalesTrafficView from './SkuLeadSalesTrafficView';
import { groupsOf, useAppointments } from './useAppointments';

const LIST = 'app.goodsSub.recordList';
const UPDATE = 'app.goodsSub.updateGoodsSub';

let app: App;
/**
 * Stands for the server's side; the app sees a change here only by asking again.
 */
let book: Appointment[];
let said: string[];
/** Lets the number for a customer arrive. */
let arrive: () => void;
interface Change {
  subId: string;
  subscribeStatus?: number;
}
/**
 * Answers a change; `keep` unless a test puts something else here.
 */
let update: (change: Change) => object;

/**
 * Stores a change as the gateway would. It makes new objects, so appointments that were taken from
 * `book` earlier keep their old status.
 */
const keep = ({ subId, ...change }: Change) => {
  book = book.map((one) => (one.id === subId ? { ...one, ...change } : one));
  return {};
};
const asked = (functionId: string) => app.calls.filter((call) => call.functionId === functionId);

beforeEach(() => {
  said = [];
  // With pages of 10, these 45 make four full pages and a half one, all waiting to be called.
  book = Array.from({ length: 45 }, (_, at) => ({
    id: `${at}`,
    userName: `顾客 ${at}`,
    subscribeStatus: 1,
    phoneEncrypt: `sealed ${at}`,
    subscribeTime: '2026-03-05 09:30:00',
    arrivedTime: '2026-03-07',
  }));
  update = keep;
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void said.push(text));
  app = freshApp({
    answers: {
      // Filters before it cuts the page, so people move up once somebody before them is called.
      // Pages count from 1 here: page 2 is `slice(10, 20)`.
      [LIST]({ page, pageSize, subscribeStatusList }) {
        const found = book.filter(({ subscribeStatus }) => subscribeStatusList.includes(subscribeStatus));
        const rows = found.slice((page - 1) * pageSize, page * pageSize);
        return { data: { rows, pages: Math.ceil(found.length / pageSize) } };
      },
      // Wrapped in a function, so that an `update` set later in a test is the one that gets
      // called.
      [UPDATE]: (change) => update(change),
      'app.leads.getPrivacyNum': () =>
        new Promise((resolve) => {
          // The request stays open until the test calls `arrive`, which settles the latest one.
          arrive = () => resolve({ data: { dataType: 0, privacyNum: '17000000001' } });
        }),
    },
  });
  app.dispatch({ type: 'Common/updateState', payload: { userInfo: { pin: 'lin_xia', shopId: 1001 } } });
  playRouter('SkuLeadSalesTrafficView');
});

it('puts appointments under the time that the list goes by', () => {
  const made = (id: string, subscribeTime: string, arrivedTime?: string) => ({ id, subscribeTime, arrivedTime });
  // The second has no arrival time, so it is left out of the first order and appears in the
  // second.
  const all = [made('1', '2026-03-05', '2026-03-07'), made('2', '2026-03-05'), made('3', '2026-03-04', '2026-03-07')];
  const shown = (order: number) =>
    groupsOf(all, order).map(({ time, recordList }) => [time, ...recordList.map(({ id }) => id)]);
  expect(shown(1)).toEqual([['2026-03-07', '1', '3']]);
  expect(shown(2)).toEqual([
    ['2026-03-05', '1', '2'],
    ['2026-03-04', '3'],
  ]);
});

it('forgets nobody who has to be called, however many of them are called while the list loads', async () => {
  const { result } = renderHook(useAppointments);
  await act(() => result.current.ask({ isWaiting: true }));
  const next = async () => {
    const before = result.current.records.length;
    act(() => result.current.onLoadMore());
    await vi.waitFor(() => expect(result.current.records.length).toBeGreaterThan(before));
  };
  await next();
  // Twenty are loaded and twelve of them get called, so `load` goes back 1 + floor(12 / 10) = 2
  // pages. Asking for the third page alone would skip 20 to 33, who have moved up by fourteen with
  // the colleague's two.
  for (const one of result.current.records.slice(3, 15)) {
    keep({ subId: one.id, subscribeStatus: 2 });
    act(() => result.current.change(one, { subscribeStatus: 2 }));
  }
  // Two more by a colleague.
  for (const subId of ['0', '1']) keep({ subId, subscribeStatus: 2 });
  while (result.current.records.length < 45) await next();
  expect(result.current.records.map(({ id }) => id)).toEqual(book.map(({ id }) => id));
  // Somebody called stays in view with the new status, although the search is for those waiting.
  expect(result.current.records[3]?.subscribeStatus).toBe(2);
});

it('keeps a remark that was refused, and loads the list again when the appointment has changed meanwhile', async () => {
  render(<SkuLeadSalesTrafficView />);
  await screen.findByText('顾客 0');
  const write = async (text: string) => {
    fireEvent.change(await screen.findByRole('textbox'), { target: { value: text } });
    await press('保存');
  };
  const [remark] = await screen.findAllByText('备注');
  await press(remark as HTMLElement);
  update = () => ({ success: false, code: '9', message: '暂不可用' });
  await write(' 周末  来店 ');
  await vi.waitFor(() => expect(said).toEqual(['暂不可用']));
  // The query collapses runs of spaces before comparing, hence one space here. The check of the
  // request below sees that both inner spaces were kept.
  expect(screen.getByDisplayValue('周末 来店')).toBeTruthy();

  update = () => {
    // Gone from the gateway before the refusal, so only a reloaded list can lose the card.
    book = book.slice(1);
    return { success: false, code: '1003', message: '预约已取消' };
  };
  await act(() => new Promise((resolve) => setTimeout(resolve, 2000)));
  await press('保存');
  await vi.waitFor(() => expect(screen.queryByText('顾客 0')).toBeNull());
  // The panel holds its own appointment, so it outlives the card.
  expect(screen.getByDisplayValue('周末 来店')).toBeTruthy();
  expect(asked(UPDATE)[0]?.params).toMatchObject({
    subId: '0',
    subscribeStatus: 1,
    remark: '周末  来店',
    shopId: 1001,
  });
});

it("lets no number arrive above the next customer's name", async () => {
  const dialogs = vi.spyOn(KivDialog, 'show').mockImplementation(() => {});
  render(<SkuLeadSalesTrafficView />);
  const [first, second] = (await screen.findAllByText('拨打电话')) as [HTMLElement, HTMLElement];
  await press(first);
  await press('立即拨打');
  await vi.waitFor(() => expect(asked('app.leads.getPrivacyNum')).toHaveLength(1));
  // Opening the panel for the second customer has to cancel the first request, which is still
  // open.
  await press(second);
  arrive();
  // Gives the late number time to do harm; without the pause the next check would pass too early.
  await pause();
  expect(dialogs).not.toHaveBeenCalled();
  await press('立即拨打');
  await vi.waitFor(() => expect(asked('app.leads.getPrivacyNum')).toHaveLength(2));
  arrive();
  await vi.waitFor(() => expect(dialogs).toHaveBeenCalledOnce());
});

it('saves a remark beside the mark that a colleague has set meanwhile', async () => {
  // Taken before the colleague's mark, so `one` still says 1. The first try is refused with 1001,
  // the lookup finds 2, and the second try sends the remark with that.
  const [one] = book as [Appointment];
  keep({ subId: one.id, subscribeStatus: 2 });
  update = (change) =>
    change.subscribeStatus === 2 ? keep(change) : { success: false, code: '1001', message: '预约状态已变化' };
  expect(await saveRemark(one, '周末来店')).toMatchObject({ success: true, data: { subscribeStatus: 2 } });
  expect(book[0]).toMatchObject({ subscribeStatus: 2, remark: '周末来店' });
});

it('sees on whichever page that a change was kept whose answer got lost', async () => {
  update = (change) => {
    // The change is stored and only then does the answer fail, so success can be told only by
    // looking it up.
    keep(change);
    throw new Error('no connection');
  };
  const change = { subscribeStatus: 1, remark: '周末来店' };
  expect(await updateAppointment('27', change)).toMatchObject({ success: true });
  // One write, not repeated. Number 27 is on the third page of ten, so the lookup asks for three
  // pages.
  expect([asked(UPDATE).length, asked(LIST).length]).toEqual([1, 3]);
});
