/*
 * Plays the way of a gift receipt from the scanner to the success page, with answers set for each
 * function of the gateway and a played router whose list of routes shows where the user ends. The
 * views and effects run together, so a test checks the calls sent, the texts in the fields and the
 * messages said. Most answers come at once; where order matters, a test holds the answer back and
 * gives it by hand.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { KivToast } from '#/components/dialog/KivToast';
import type { ScanResult } from '#/features/scan/scanPage';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import GiftVerificationView from './form/GiftVerificationView';
import type { ReceiptForm } from './giftRecords';
import VerificationListView from './records/VerificationListView';

const FORM = 'app.store.gift.receiveForm.info';
const CARD = 'app.store.gift.info';
const VERIFY = 'app.store.gift.verify';

/**
 * Two units with `cardManage` make two fields. The umbrella has no `cardManage` and makes none, so
 * fields 0 and 1 both belong to 'K'.
 */
const cards = { giftCode: 'K', giftName: '购物卡', giftType: '1', receiveNum: 2, cardManage: true };
const umbrella = { giftCode: 'U', giftName: '雨伞', giftType: '2', receiveNum: 1 };
const form: ReceiptForm = { receiveFormNum: '7', verifyStatus: 'UNVERIFIED', giftList: [cards, umbrella] };

let said: string[];
beforeEach(() => {
  // Emptied before each test, since some count the messages.
  said = [];
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void said.push(text));
});

/** What the scan page hands on that was opened last. */
const reader = () => {
  // The scan page may be opened by push or by replace, so the calls of both are searched.
  const opened = [...vi.mocked(Actions.push).mock.calls, ...vi.mocked(Actions.replace).mock.calls]
    .map(([target]) => target)
    .findLast(({ routeName }) => routeName === 'ScanPage');
  const { scanCallback } = (opened?.props ?? {}) as { scanCallback: (result: ScanResult) => void };
  return scanCallback;
};
// `reader` reads the recorded calls of both, so the spies must be in place before a test opens a
// scanner.
beforeEach(() => {
  vi.spyOn(Actions, 'push');
  vi.spyOn(Actions, 'replace');
});
/**
 * Waits 20 ms of real time inside `act`, so that pending answers and the drawing they cause are
 * done before a test looks.
 */
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)));

describe('the scanner of receipts', () => {
  const hub = 'MarketingActivitiesVerification';

  // The empty answer succeeds but has no `receiveFormNum`, so it is treated like a failed one: the
  // scanner stays and one message is said.
  it.each<[string, object, string]>([
    ['one to verify', { data: form }, 'GiftVerification'],
    [
      'one that is verified',
      { data: { ...form, verifyStatus: 'VERIFIED', verificationId: '1' } },
      'VerificationDetail',
    ],
    ['an empty answer', { data: {} }, 'ScanPage'],
    ['an unknown one', { success: false }, 'ScanPage'],
  ])('for %s', async (_, answer, page) => {
    const app = freshApp({ answers: { [FORM]: answer } });
    const routes = playRouter('HomeView', hub);
    await app.dispatch({ type: 'GiftVerification/toGiftScanPage' });
    reader()({ data: '7' });
    await settle();
    expect([routes, said.length]).toEqual([['HomeView', page], page === 'ScanPage' ? 1 : 0]);
  });

  it('changes no other page once it was left', async () => {
    const app = freshApp({ answers: { [FORM]: { data: form } } });
    const routes = playRouter('HomeView', hub);
    await app.dispatch({ type: 'GiftVerification/toGiftScanPage' });
    reader()({ data: '7' });
    // The lookup is under way but not yet answered here. When the answer comes, the page on top is
    // no longer the scanner, so `isWanted` gives false and nothing opens.
    Actions.replace({ routeName: 'VerificationList' });
    await settle();
    expect(routes).toEqual(['HomeView', 'VerificationList']);
  });
});

describe('a receipt', () => {
  const fields = () => screen.getAllByRole<HTMLInputElement>('textbox');
  const texts = () => fields().map(({ value }) => value);
  const type = (at: number, value: string) => fireEvent.change(fields()[at] as HTMLInputElement, { target: { value } });
  const named = (name: string) => screen.getByRole('button', { name });
  const leave = (at: number) => fireEvent.blur(fields()[at] as HTMLInputElement);

  function open(answers: Parameters<typeof freshApp>[0] = {}) {
    const app = freshApp(answers);
    const routes = playRouter('HomeView', 'GiftVerification');
    render(<GiftVerificationView form={form} />);
    return { ...app, routes };
  }

  it('is verified with a card for each unit, once', async () => {
    // Replaced once the write is asked for; calling it then lets the held answer through.
    let answer = () => {};
    const later = () =>
      new Promise<object>((resolve) => {
        answer = () => resolve({});
      });
    const { calls, routes } = open({ answers: { [CARD]: {}, [VERIFY]: later } });
    type(0, 'a');
    await press('立即核销');
    // One field is still empty, so the button is disabled. Typing alone sends no check either;
    // that happens on leaving a field.
    expect(calls).toEqual([]);
    // The blank in front must arrive as it is, because this form doesn't ask for trimming.
    type(1, ' b');
    await press('立即核销');
    // Falls while the first write still waits for its answer, and must not send a second.
    await press('立即核销');
    answer();
    await settle();
    expect(calls.filter(({ functionId }) => functionId === VERIFY).map(({ params }) => params)).toEqual([
      {
        receiveFormNum: '7',
        giftList: [
          { giftCode: 'K', cardNums: ['a', ' b'], num: 2 },
          { giftCode: 'U', cardNums: [], num: 1 },
        ],
      },
    ]);
    expect(routes).toEqual(['HomeView', 'VerifySuccess']);
  });

  it.each([
    ['gone through', 'VERIFIED', 'VerifySuccess'],
    ['not gone through', 'UNVERIFIED', 'GiftVerification'],
  ])('whose answer got lost is looked up: %s', async (_, verifyStatus, page) => {
    // The write throws, so its outcome is unknown, and the receipt is looked up to decide.
    // VERIFIED counts as success; UNVERIFIED leaves the form open.
    const { routes } = open({
      answers: {
        [CARD]: {},
        [FORM]: { data: { ...form, verifyStatus } },
        [VERIFY]: () => {
          throw new Error('The line is cut');
        },
      },
    });
    type(0, 'a');
    type(1, 'b');
    await press('立即核销');
    await settle();
    expect(routes.at(-1)).toBe(page);
  });

  it('that was verified unseen takes no other cards, and says so', async () => {
    // Stands for the connection: the first write cuts it, so the lookup that follows fails too,
    // and the test restores it by hand.
    let isLineUp = true;
    const { calls, dispatch } = freshApp({
      answers: {
        [FORM]() {
          if (!isLineUp) throw new Error('The line is cut');
          return { data: { ...form, verifyStatus: 'VERIFIED' } };
        },
        [VERIFY]() {
          if (calls.filter(({ functionId }) => functionId === VERIFY).length > 1) return { success: false };
          isLineUp = false;
          throw new Error('The line is cut');
        },
      },
    });
    const verify = (card: string) => {
      const giftList = [{ giftCode: 'K', cardNums: [card] }];
      return dispatch({ type: 'GiftVerification/toGiftVerify', payload: { receiveFormNum: '8', giftList } });
    };
    // Neither the write nor the lookup got through, so nothing proves that the gifts went out.
    expect(await verify('a')).toBe(false);
    isLineUp = true;
    // The receipt now reads VERIFIED, but card 'b' was not part of the first attempt. Giving true
    // would claim that 'b' went out.
    expect(await verify('b')).toBe(false);
  });

  it('loses a refused card, but nothing typed meanwhile', async () => {
    // Collects the refusals, so that both checks stay open until the second field has changed.
    const answers: Array<() => void> = [];
    const refuse = () => new Promise<object>((resolve) => answers.push(() => resolve({ success: false })));
    open({ answers: { [CARD]: refuse } });
    type(0, 'a');
    type(1, 'b');
    leave(0);
    leave(1);
    await settle();
    // The check under way is for 'b'. Once it is refused, the field holds 'bb', which differs, so
    // it stays; field 0 still holds 'a' and is emptied.
    type(1, 'bb');
    for (const answer of answers) answer();
    await settle();
    expect(texts()).toEqual(['', 'bb']);
  });

  it('keeps a card whose check got no answer', async () => {
    // Without an answer `getGiftInfo` gives undefined, and `checkCard` empties a field on false
    // alone. The failure is still said once.
    const cut = () => {
      throw new Error('The line is cut');
    };
    open({ answers: { [CARD]: cut } });
    type(0, 'a');
    leave(0);
    await settle();
    expect([texts(), said.length]).toEqual([['a', ''], 1]);
  });

  it('takes a scanned card and closes the scanner; a refused one leaves it open', async () => {
    const { routes } = open({
      answers: { [CARD]: ({ cardNum }: { cardNum: string }) => ({ success: cardNum === 'good' }) },
    });
    type(1, 'typed');
    // Labels count from 1, so this is the field at index 1, which already holds 'typed'.
    await press(named('扫码 2'));
    reader()({ data: 'bad' });
    await settle();
    // A refused scan empties the field, even of what was typed before.
    expect([texts(), routes.at(-1)]).toEqual([['', ''], 'ScanPage']);
    // The same open scanner reads again, since it was asked for with `scanOnce: false`.
    reader()({ data: 'good' });
    await settle();
    expect([texts(), routes]).toEqual([
      ['', 'good'],
      ['HomeView', 'GiftVerification'],
    ]);
  });

  it.each([
    [false, 'ScanPage'],
    [true, 'MarketingActivitiesVerification'],
  ])('leads back; on a terminal (%s) to %s', async (isPosDevice, page) => {
    const { routes } = open();
    Global.isPosDevice = isPosDevice;
    await press(named('返回'));
    await settle();
    // The receipt's page is gone from the list, so going back from the new page leads to HomeView
    // and not to the old form.
    expect(routes).toEqual(['HomeView', page]);
  });

  it('gives way to the entry page where a link names only the menu', () => {
    freshApp();
    const routes = playRouter('HomeView', 'GiftVerification');
    // `render` runs the effects before it returns, so the change of page can be checked without
    // waiting.
    render(<GiftVerificationView />);
    expect(routes).toEqual(['HomeView', 'MarketingActivitiesVerification']);
  });
});

it('loads the records anew by a press on the chosen tab, with what the search holds', async () => {
  // An empty last page leaves nothing more to load, so each call comes from opening the list or
  // pressing the tab.
  const { calls } = freshApp({
    answers: { 'app.store.gift.verification.page': { data: { content: [], last: true } } },
  });
  playRouter('HomeView', 'VerificationList');
  render(<VerificationListView />);
  await settle();
  fireEvent.change(screen.getByRole('searchbox'), { target: { value: '7' } });
  // This tab is already chosen, as `queryScene` 1 in both calls shows, so the press reloads
  // instead of switching.
  fireEvent.click(screen.getByRole('tab', { name: '个人核销' }));
  // Both loads ask for page 1: the list counts from 0, and the service adds one. Exactly two calls
  // also show that typing '7' loaded nothing by itself.
  await waitFor(() =>
    expect(calls.map(({ params }) => params)).toEqual([
      { queryScene: 1, searchKeyWord: '', page: 1 },
      { queryScene: 1, searchKeyWord: '7', page: 1 },
    ]),
  );
});
