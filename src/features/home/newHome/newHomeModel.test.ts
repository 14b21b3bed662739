/*
 * Runs the home's model in a fresh app and checks what late, failed and overtaken answers do to
 * its state. The table of answers is built before each test, but its entries for page, figures and
 * position look into `answers` at the moment of the call, so a test can change them between two
 * requests. With a held answer the test decides when a request ends, and can change the user or
 * send another request before that.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { Global } from '#/shell/Global';

const PAGE = 'app.homepage.getPageDetail';
const DASHBOARD = 'app.homepage.queryDataDashboard';
const POSITION = 'app.homepage.getPersonPosition';
const page = { siteCode: 'S', componentList: [{ type: 'banner' }, { type: 'news', sectionCode: 'N' }] };

let app: App;
/** What the gateway answers; a test puts its own in place. */
let answers: Partial<Record<string, () => object | Promise<object>>>;
/** An answer that the test gives when it likes. */
function held() {
  // The promise runs its function at once, so `give` is already the real resolver when it is
  // returned; the empty function only gives the variable a value before that.
  let give = (_: object) => {};
  const promise = new Promise<object>((resolve) => {
    give = resolve;
  });
  return { promise, give };
}
const answer = (id: string, usual: object) => () => answers[id]?.() ?? usual;
const home = () => app.getState().NewHome;
const enter = (userInfo: object) => app.dispatch({ type: 'Common/setUserInfo', userInfo });
const asked = (id: string) => app.calls.filter(({ functionId }) => functionId === id);
const init = () =>
  app.dispatch({ type: 'NewHome/init', payload: { templateType: 'guide', homeTemplateCode: 'ht01', pageCode: 'P' } });

beforeEach(() => {
  answers = {};
  app = freshApp({
    answers: {
      [PAGE]: answer(PAGE, { data: page }),
      [DASHBOARD]: answer(DASHBOARD, { data: {} }),
      [POSITION]: answer(POSITION, { data: { positionCode: '3' } }),
      'app.message.hasUnread': { data: true },
    },
  });
  enter({ pin: 'p', tenantId: 'T', shopId: 1 });
});

test('the page arrives also when the store has changed meanwhile', async () => {
  const late = held();
  answers[PAGE] = () => late.promise;
  await init();
  // `init` doesn't wait for the page. The request must be out before the user changes, or it would
  // start under the new one and the test would prove nothing.
  await vi.waitFor(() => expect(asked(PAGE).length).toBe(1));
  // Only the shop differs, and the page is compared by account, so its answer still counts.
  enter({ pin: 'p', tenantId: 'T', shopId: 2 });
  late.give({ data: page });
  await vi.waitFor(() => expect(home()).toMatchObject({ siteCode: 'S', sectionCodes: 'N', isPageKnown: true }));
  expect(home()).toMatchObject({ apiSections: ['banner', 'news'], loading: false });
});

test('a page that arrives after the sign-out is nobody’s', async () => {
  const late = held();
  answers[PAGE] = () => late.promise;
  await init();
  await vi.waitFor(() => expect(asked(PAGE).length).toBe(1));
  enter({});
  app.dispatch({ type: 'NewHome/resetState' });
  late.give({ data: page });
  // A dropped answer changes nothing that could be waited for, so a short pause gives it time to
  // be handled.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect([home().siteCode, Global.siteCode]).toEqual(['', '']);
});

test.each([
  ['nothing to show', { data: { componentList: null, siteCode: null } }, true, false],
  ['no data', {}, false, true],
  ['a failure', { success: false, code: '500' }, false, true],
])('a page with %s', async (_, given, isPageKnown, newHomeError) => {
  answers[PAGE] = () => given;
  await init();
  // Waits for either outcome, so that a wrong one shows up in the comparison below and not as a
  // timeout.
  await vi.waitFor(() => expect(app.getState().Common.newHomeError || home().isPageKnown).toBe(true));
  expect([home().isPageKnown, app.getState().Common.newHomeError]).toEqual([isPageKnown, newHomeError]);
  expect(home().loading).toBe(false);
});

test('another tenant begins with a home of its own', async () => {
  await init();
  await app.dispatch({ type: 'NewHome/fetchDataDashboard', payload: { needPositionCode: true } });
  await vi.waitFor(() => expect(home().siteCode).toBe('S'));
  // The second page never answers. What is seen afterwards is therefore the reset made by `init`,
  // not something newly loaded.
  answers[PAGE] = () => held().promise;
  enter({ pin: 'p', tenantId: 'U', shopId: 9 });
  await init();
  expect(home()).toMatchObject({ positionCode: undefined, siteCode: '', apiSections: [], dataDashboardRes: null });
});

test('older figures don’t replace newer ones', async () => {
  const old = held();
  answers[DASHBOARD] = () => old.promise;
  const first = app.dispatch({ type: 'NewHome/fetchDataDashboard' });
  // The first request must have reached the held answer before another is put in its place;
  // otherwise both would get the newer figures.
  await vi.waitFor(() => expect(asked(DASHBOARD).length).toBe(1));
  const figures = (saleAmount: number) => ({ homepageDataDashboardRes: { saleAmount } });
  answers[DASHBOARD] = () => ({ data: figures(2) });
  await app.dispatch({ type: 'NewHome/fetchDataDashboard' });
  old.give({ data: figures(1) });
  await first;
  expect(home().dataDashboardRes).toEqual(figures(2));
});

test('a position is looked up once, and again only after a failure', async () => {
  answers[POSITION] = () => ({ success: false, code: '500' });
  const load = () => app.dispatch({ type: 'NewHome/fetchDataDashboard', payload: { needPositionCode: true } });
  await load();
  delete answers[POSITION];
  await load();
  await load();
  // The first load fails to find a position and sends none, the second looks again and finds '3',
  // the third takes it from the state. That makes two look-ups for three requests of figures.
  expect(asked(POSITION).length).toBe(2);
  expect(asked(DASHBOARD).map(({ params }) => params.positionCode)).toEqual([undefined, '3', '3']);
});
