/*
 * Tests what becomes of a page while another one is opened above it in an interrupted sale: the
 * lower page must get back its own month, typed text or filing status, and a late save must close
 * only its own pages. Each test starts from the fresh app and the answers set in beforeEach, opens
 * its routes and then puts a page on top with openAbove. Through the shared variables status and
 * save a test changes one answer, or releases it, in the middle of its run.
 */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { bankAccount as account } from '#/../tests/bankAccount';
import { type App, freshApp } from '#/../tests/freshApp';
import { openRoutes } from '#/../tests/openRoutes';
import { press } from '#/../tests/press';
import { navigation, router } from '#/app/router';
import { interruptSale } from '#/features/session/waitingSales';
import { Actions, setActions } from '#/shell/Actions';
import BankCardInfoView from './payOut/account/BankCardInfoView';
import { monthsOnOffer, nameOfMonth } from './performance/months';
import StaffPerformancePage from './performance/StaffPerformancePage';
import StaffRankingPage from './performance/StaffRankingPage';

const SAVE = 'app.commission.payOut.changeAccount';
const [thisMonth = '', lastMonth = ''] = monthsOnOffer();

let app: App;
/**
 * The identity answer reads this at each request and not when the app is built, so a test that
 * changes it alters what the next query reports.
 */
let status: number;
let save: () => void;

beforeEach(() => {
  status = 0;
  // The answer to the save stays pending until a test calls save, which leaves time to open
  // another page meanwhile. A promise runs its function at once, so save is set before the test
  // begins.
  const saved = new Promise<object>((done) => {
    save = () => done({});
  });
  app = freshApp({
    answers: {
      'app.ep.performance.month': ({ month }: { month: string }) => ({ data: { saleAmount: Number(month.slice(5)) } }),
      'app.ep.performance.rank': ({ month }: { month: string }) => ({
        data: [{ staffCode: '1', staffName: `first of ${month}` }],
      }),
      'app.commission.identity.query': () => ({ data: { data: [{ status, ...account }] } }),
      [SAVE]: saved,
    },
  });
  app.dispatch({ type: 'Common/setUserInfo', userInfo: { pin: 'guide' } });
  setActions(router);
});

const routes = {
  StaffPerformancePage,
  StaffRankingPage,
  BankCardInfo: BankCardInfoView,
  // Only a place in the stack here: it renders nothing, so it adds no requests of its own to the
  // recorded calls.
  IdentityAuthentication: () => null,
};
type Route = { name: keyof typeof routes; params?: object };

const open = (...open: Route[]) => openRoutes(routes, ...open);

/** What a notice does. */
async function openAbove({ name, params }: Route): Promise<void> {
  // The interruption must come before the push: the new page then opens in a sale with a state of
  // its own, while the lower one waits in Common.waitingSales.
  act(() => interruptSale());
  await act(async () => navigation.dispatch(StackActions.push(name, params)));
}
const goBack = () => act(async () => Actions.pop());
const names = () => Actions.getCurrentRoutes().map(({ routeName }) => routeName);

test('a month shows its own figures again after another one above it', async () => {
  await open({ name: 'StaffPerformancePage' });
  await press(nameOfMonth(thisMonth));
  await press(nameOfMonth(lastMonth));
  const amount = () => app.getState().StaffPerformance.gmvMonthData.saleAmount;
  // The answers give a month's number as its amount, so a month written 2024-03 comes to 3 and its
  // neighbour to another figure. The month pressed last is the page's own; the page above opens on
  // the other one by itself.
  const [own, other] = [lastMonth, thisMonth].map((month) => Number(month.slice(5)));
  await vi.waitFor(() => expect(amount()).toBe(own));
  await openAbove({ name: 'StaffPerformancePage' });
  await vi.waitFor(() => expect(amount()).toBe(other));
  await goBack();
  await vi.waitFor(() => expect(amount()).toBe(own));
});

test('a ranking shows its own month again after another one above it', async () => {
  const ranking = (month: string): Route => ({ name: 'StaffRankingPage', params: { performanceType: 'gmv', month } });
  await open(ranking(lastMonth));
  const first = () => app.getState().StaffPerformance.rankData[0]?.staffName;
  await vi.waitFor(() => expect(first()).toBe(`first of ${lastMonth}`));
  await openAbove(ranking(thisMonth));
  await vi.waitFor(() => expect(first()).toBe(`first of ${thisMonth}`));
  await goBack();
  await vi.waitFor(() => expect(first()).toBe(`first of ${lastMonth}`));
});

const correction: Route = { name: 'BankCardInfo', params: { pagetype: 'handout', requestId: '7' } };
/**
 * The last text box on the screen is taken, so the form must have been opened as the top page
 * before this is called.
 */
const typeCard = async (value: string) =>
  fireEvent.change((await screen.findAllByRole('textbox')).at(-1) as HTMLElement, { target: { value } });

test('a card number that is typed outlasts another form above it, and what was filed there is known', async () => {
  await open(correction);
  await typeCard('6299');
  await openAbove(correction);
  // The upper form starts from the number on file, 62, and not from the 6299 typed below. Because
  // status changes only after this form has loaded, the 2 expected at the end can come only from a
  // new request.
  await vi.waitFor(() => expect(app.getState().IdentityAuthentication.bankInfo.bankCardNo).toBe('62'));
  status = 2;
  await goBack();
  expect((await screen.findByRole<HTMLInputElement>('textbox')).value).toBe('6299');
  await vi.waitFor(() => expect(app.getState().IdentityAuthentication.promotionInfo.status).toBe(2));
});

test('nobody else finds what was typed in a form below another page', async () => {
  await open(correction);
  await typeCard('6299');
  await openAbove({ name: 'IdentityAuthentication' });
  app.dispatch({ type: 'Common/setUserInfo', userInfo: { pin: 'other' } });
  // The waiting sale holds the form that was typed in. Its account must be emptied by the change
  // of user although another page is the one in front.
  const [below] = app.getState().Common.waitingSales;
  expect(below?.sale.getState().IdentityAuthentication.bankInfo).toEqual({});
});

test('a correction that is saved late closes its own pages, and not the one above them', async () => {
  await open({ name: 'StaffPerformancePage' }, { name: 'IdentityAuthentication' }, correction);
  await press('保存');
  // The save must be on its way before the next page goes on top; otherwise nothing would be left
  // to arrive late.
  await vi.waitFor(() => expect(app.calls.at(-1)?.functionId).toBe(SAVE));
  await openAbove({ name: 'IdentityAuthentication' });
  // Two pages of the same name are open, so names alone would also match if the wrong one had
  // closed; the key tells them apart. Of the four pages open here, the lower
  // IdentityAuthentication and BankCardInfo go, and two are left.
  const top = Actions.getCurrentRoutes().at(-1)?.key;
  await act(async () => save());
  await vi.waitFor(() => expect(names()).toEqual(['StaffPerformancePage', 'IdentityAuthentication']));
  expect(Actions.getCurrentRoutes().at(-1)?.key).toBe(top);
});
