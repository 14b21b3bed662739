/*
 * Plays the follow-up panel against a fake gateway. The stored visits live in `visits`, and the
 * two answer functions read and write them while `said` gathers the toasts. A test swaps those
 * functions midway to lose an answer, hold it back or let it fail, then checks what was sent,
 * shown and said.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { pause, press } from '#/../tests/press';
import { KivToast } from '#/components/dialog/KivToast';
import { CustomOpenBorder } from './CustomOpenBorder';
import type { Visit, VisitRecord } from './followUpService';

const LOOK = 'app.leads.queryTrackContent';
const NOTE = 'app.leads.addTrack';

let app: App;
let said: string[];
let visits: Record<string, Visit[]>;
let look: (businessNo: string) => object | Promise<object>;
let note: (record: VisitRecord) => object;

/**
 * Stores a visit as the gateway would, newest first. The id is the count before it, so the first
 * visit of a document gets '0' and the next '1', and a new one differs from those already known.
 */
const keep = ({ businessNo, intentionTag, content, shopGuideName }: VisitRecord) => {
  const before = visits[businessNo] ?? [];
  visits[businessNo] = [{ id: `${before.length}`, intentionTag, trackContent: content, shopGuideName }, ...before];
  return {};
};
/**
 * Only the calls that write, since looking for visits goes through the same list.
 */
const sent = () => app.calls.filter(({ functionId }) => functionId === NOTE);

beforeEach(() => {
  [said, visits] = [[], {}];
  // A document without visits answers with null data, not with an empty list.
  look = (businessNo) => ({ data: visits[businessNo] ? { trackList: visits[businessNo] } : null });
  note = keep;
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void said.push(text));
  // The arrows read `look` and `note` at each call, so a test can replace them after the app was
  // made.
  app = freshApp({ answers: { [LOOK]: ({ businessNo }) => look(businessNo), [NOTE]: (record) => note(record) } });
  app.dispatch({ type: 'Common/updateState', payload: { userInfo: { pin: 'lin_xia', userName: '林夏' } } });
  playRouter('MasterOrderDetail');
});

const onHide = vi.fn();
const panel = (businessNo: string | undefined, customerName = 'sealed') => (
  <CustomOpenBorder
    show={businessNo !== undefined}
    params={{ businessNo: businessNo ?? '', documentTypeList: [2], sourceTypeList: [5] }}
    customOpenBorderInfo={{ customerName, shownName: '苏*', customerPin: 'su_wan' }}
    onHide={onHide}
  />
);

/** A button that was pressed takes no other press for a moment. */
const buttonRests = () => act(() => new Promise((resolve) => setTimeout(resolve, 600)));

it('notes a visit once, though its answer gets lost', async () => {
  render(panel('31'));
  await press('保存');
  await press('拨打电话');
  expect([said, sent()]).toEqual([['请选择顾客意向', '暂无顾客手机号'], []]);
  await press('待跟进');
  fireEvent.change(screen.getByLabelText('备注'), { target: { value: '周末来店' } });
  fireEvent.change(screen.getByLabelText('备注'), { target: { value: '周末来店😀' } });

  // Neither the answer arrives nor what would show the visit.
  const seen = look;
  const down = () => {
    throw new Error('no connection');
  };
  // The visit is stored, but whoever sent it sees only an error.
  note = (record) => {
    keep(record);
    return down();
  };
  look = down;
  await buttonRests();
  await press('保存');
  // Two messages came before anything was sent, so two more are due by now.
  await vi.waitFor(() => expect(said).toHaveLength(4));
  expect(onHide).not.toHaveBeenCalled();
  // Now the stored visit can be found: its id '0' wasn't known before, and its intention and text
  // match. The second press must therefore close the panel without a second write.
  look = seen;
  await buttonRests();
  await press('保存');
  await vi.waitFor(() => expect(onHide).toHaveBeenCalled());
  expect(sent().map(({ params }) => params)).toMatchObject([
    { sourceType: 5, customerName: 'sealed', intentionTag: 5, content: '周末来店', businessNo: '31' },
  ]);
});

it('shows only what was asked for last, closes when that fails, and asks for a name that nobody knows', async () => {
  const late: ((answer: object) => void)[] = [];
  look = () => new Promise((resolve) => late.push(resolve));
  const { rerender } = render(panel('31'));
  await vi.waitFor(() => expect(late).toHaveLength(1));
  rerender(panel(undefined));
  rerender(panel('32', ''));
  await vi.waitFor(() => expect(late).toHaveLength(2));
  // The answer for '31' comes when the panel already asks for '32', so it must neither show its
  // visit nor end the waiting.
  late[0]?.({ data: { trackList: [{ id: '1', trackContent: '别人的记录' }] } });
  await pause();
  expect(screen.queryByText('保存')).toBeNull();
  late[1]?.({ data: null });
  await press('有意向');
  expect(screen.queryByText('别人的记录')).toBeNull();
  await press('保存');
  expect(said).toEqual(['请输入顾客姓名']);

  // The mock is shared by both tests and keeps its calls, which would spoil the count below.
  onHide.mockClear();
  look = () => ({ success: false, message: '暂不可用' });
  rerender(panel(undefined));
  rerender(panel('33'));
  await vi.waitFor(() => expect(onHide).toHaveBeenCalledOnce());
});
