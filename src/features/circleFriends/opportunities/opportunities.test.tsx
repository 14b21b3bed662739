/*
 * Plays the opportunities page and the service behind it against a made-up gateway. The fake list
 * answers from `book` by status alone, and the fake write goes through `mark`, which a test can
 * swap to make a write end badly. Both are set afresh before each test, so a test may change them
 * freely. The first test checks which queries the page sends, the other two what follows when
 * marking does not go smoothly.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { pause, press } from '#/../tests/press';
import { KivToast } from '#/components/dialog/KivToast';
import { OverlayHost } from '#/kit/Portal';
import CircleSolveView from './CircleSolveView';
import type { Opportunity } from './opportunityRecords';
import { updateBusinessStatus } from './opportunityService';

const LIST = 'app.qlf.queryBusinessOpportunity';
const MARK = 'app.qlf.updateBusinessOpportunityStatus';

let app: App;
let book: Opportunity[];
let mark: (query: { id: string }) => object;

/**
 * The list queries sent so far, in order, each cut down to what a user can change. `page` is the
 * gateway's count, which starts at 1.
 */
const asked = () =>
  app.calls
    .filter(({ functionId }) => functionId === LIST)
    .map(({ params: { page, status, consumeStatus, qyName } }) => [page, status, consumeStatus, qyName]);

beforeEach(() => {
  // The name is the id as well, so a test can tell customers apart without further keys.
  const made = (id: string, more: Partial<Opportunity>): Opportunity => ({
    id,
    status: '10',
    customerName: id,
    ...more,
  });
  // Days run over and days just up, a phone as padded text and as a number: the rows have to cope
  // with all of these.
  book = [
    made('苏晚', { leftEffectDays: -3, customerPhone: ' 13900000101 ' }),
    made('陆沉', { leftEffectDays: 0, customerPhone: 61230101, prestoreAmount: 50 }),
    made('岑阳', { status: '20', consumeStatus: '50', leftEffectDays: 4 }),
  ];
  // Reads `book` at the time of the call, so a marked customer moves from the list of status 10 to
  // that of status 20.
  mark = ({ id }) => {
    book = book.map((one) => (one.id === id ? { ...one, status: '20' } : one));
    return {};
  };
  app = freshApp({
    answers: {
      [LIST]: ({ status }) => ({ data: { content: book.filter((one) => one.status === status), totalPages: 1 } }),
      [MARK]: (query) => mark(query),
    },
  });
  playRouter('CircleFriendManage');
});

it('asks for what its tabs, chips and search show', async () => {
  render(<CircleSolveView />);
  await screen.findByText('苏* 139****0101');
  screen.getByText('陆* 61****01');
  // Both -3 and 0 days read as 0, as a count below zero is not shown.
  expect(screen.getAllByText('剩余 0 天')).toHaveLength(2);
  const search = (text: string) => {
    fireEvent.change(screen.getByRole('searchbox'), { target: { value: text } });
    fireEvent.keyDown(screen.getByRole('searchbox'), { key: 'Enter' });
  };
  // The space at the end is dropped and the one inside the name stays, as the second query below
  // shows.
  search('白 俊杰 ');
  await press('已联系');
  await screen.findByText('岑*', { exact: false });
  await press(screen.getByRole('button', { name: '已消费' }));
  search('安晓彤');
  await pause();
  // 岑阳 is still answered, as the fake ignores chip and name, yet the 4 days left must not show for
  // someone already contacted.
  expect(screen.queryByText(/剩余/)).toBeNull();
  // Going to the other tab drops the name that was searched for; the chip and the later search add
  // to what is already asked.
  expect(asked()).toEqual([
    [1, '10', undefined, undefined],
    [1, '10', undefined, '白 俊杰'],
    [1, '20', undefined, undefined],
    [1, '20', '50', undefined],
    [1, '20', '50', '安晓彤'],
  ]);
});

it('loads the list again when a colleague was faster', async () => {
  const said = vi.spyOn(KivToast, 'showString').mockImplementation(() => {});
  render(<OverlayHost />);
  render(<CircleSolveView />);
  await screen.findByText('苏* 139****0101');
  // The first match is the tab, the second the button on the first customer's card.
  const [, contacted] = screen.getAllByText('已联系');
  const keep = mark;
  // The customer is marked, yet the answer is a refusal, as when somebody else got there first.
  mark = (query) => {
    keep(query);
    return { success: false, message: '已联系过该顾客' };
  };
  await press(contacted as HTMLElement);
  await press('确认');
  await vi.waitFor(() => expect(screen.queryByText('苏* 139****0101')).toBeNull());
  expect(said.mock.lastCall?.[0]).toBe('已联系过该顾客');
});

it('sees that a customer was marked whose answer got lost', async () => {
  const keep = mark;
  // The write goes through and only its answer is lost, so success can be known only by looking
  // the customer up among the contacted.
  mark = (query) => {
    keep(query);
    throw new Error('no connection');
  };
  expect(await updateBusinessStatus({ id: '陆沉' })).toMatchObject({ success: true });
});
