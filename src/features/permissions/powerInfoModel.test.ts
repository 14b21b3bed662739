/*
 * Runs the favourites through a real store with canned server answers and checks both the state
 * and the requests sent. Each test starts an app with three granted menus, A and B in one group
 * and C in another, then dispatches actions as screens do. What is on show is read from
 * usualPower; what was saved is read from the last recorded call. Timing cases hold an answer back
 * to let an edit or a sign-out overtake it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { KivToast } from '#/components/dialog/KivToast';
import { Global } from '#/shell/Global';
import { handleModuleGroups } from './powerInfoAdapter';

const menu = (moduleCode: string, menuRouter = '') => ({ moduleCode, menuRouter, moduleSource: 2 });
/**
 * Covers a known page, an unknown one, a group without modules, and a menu that needs a shop.
 */
const groups = [
  { groupCode: 'sale', moduleAppList: [menu('A', 'ProductListSearch/normal'), menu('B', 'no-such-page')] },
  { groupCode: 'none' },
  { groupCode: 'order', moduleAppList: [{ ...menu('C', 'OrderList'), checkShopFlag: true }] },
];

let toast: ReturnType<typeof vi.spyOn>;
beforeEach(() => {
  // Replaces the real toast, so that messages can be checked without drawing anything.
  toast = vi.spyOn(KivToast, 'showString').mockImplementation(() => {});
});

function start(answers: Record<string, object>): App {
  const app = freshApp({ answers });
  Global.identityInfo.currCode = 'P0010';
  // Menus must be granted before favourites are queried, because saved codes are matched against
  // them.
  app.dispatch({ type: 'PowerInfo/setPowerInfoList', payload: { powerInfoList: handleModuleGroups(groups) } });
  return app;
}
const info = (app: App) => app.getState().PowerInfo;
const shown = (app: App) => info(app).usualPower.map(({ id }) => id);
const saved = (moduleAppCodes: string[]) => ({ 'app.homepage.queryUsualModules': { data: { moduleAppCodes } } });
/**
 * An empty answer stands for success in these tests; a refusal spells out success and code itself.
 */
const updated = { 'app.homepage.updateUsualModules': {} };

/**
 * Queries first, so the favourites are known and a later edit sends only its own update.
 */
async function loaded(codes: string[], answers: object = updated): Promise<App> {
  const app = start({ ...saved(codes), ...answers });
  await app.dispatch({ type: 'PowerInfo/queryUsualPower' });
  return app;
}
const itemOf = (app: App, id: string) => {
  const item = info(app)
    .powerInfoList.flatMap((group) => group.children ?? [])
    .find((child) => child.id === id);
  // Fails at once with the menu's name, instead of passing undefined into an action.
  if (!item) throw new Error(`No menu ${id}`);
  return item;
};

test('menus know what they open', async () => {
  const app = start({});
  // The router 'ProductListSearch/normal' is split: the first part names the route, the second
  // becomes its page parameter.
  expect(itemOf(app, 'A')).toMatchObject({
    routeName: 'ProductListSearch',
    fixObj: { needShop: 0, routerParams: { page: 'normal' } },
  });
  expect(itemOf(app, 'B').routeName).toBeUndefined();
  // Without a known route there are no router parameters, yet the shop mark is still present. It
  // is 0 here because checkShopFlag is missing, and 1 for C.
  expect(itemOf(app, 'B').fixObj).toEqual({ needShop: 0 });
  expect(itemOf(app, 'C').fixObj?.needShop).toBe(1);
  const found = await app.dispatch({ type: 'PowerInfo/queryMenuWithPagePath', payload: { pagePath: 'OrderList' } });
  expect(found?.id).toBe('C');
});

test('favourites keep their saved order; what is no longer granted is left out', async () => {
  const finishCb = vi.fn();
  // 'gone' belongs to no granted menu and has to vanish without disturbing the order of C and A.
  const app = start(saved(['C', 'gone', 'A']));
  await app.dispatch({ type: 'PowerInfo/queryUsualPower', finishCb });
  expect(shown(app)).toEqual(['C', 'A']);
  expect(info(app).usualPower[0]?.hasAuth).toBe(true);
  expect(info(app).usualPowerLoaded).toBe(true);
  expect(finishCb).toHaveBeenCalledOnce();
});

test('the new home has favourites of its own', async () => {
  // Only the newer query has an answer here, so A can show up only if the flag leads to that
  // service.
  const app = start({ 'app.homepage.queryFavoriteMenu': { data: { menuCodes: ['A'] } } });
  Global.newHomeGrayFlag = true;
  await app.dispatch({ type: 'PowerInfo/queryUsualPower' });
  expect(shown(app)).toEqual(['A']);
});

test('adding puts a menu first, once; removing takes it out', async () => {
  const app = await loaded(['C']);
  await app.dispatch({ type: 'PowerInfo/updateUsualPower', payload: { type: 'add', item: itemOf(app, 'A') } });
  expect(app.calls.at(-1)?.params.moduleAppCodes).toEqual(['A', 'C']);
  expect(shown(app)).toEqual(['A', 'C']);
  const calls = app.calls.length;
  await app.dispatch({ type: 'PowerInfo/updateUsualPower', payload: { type: 'add', item: itemOf(app, 'A') } });
  // An unchanged count proves that the second add ended before any request.
  expect(app.calls.length).toBe(calls);
  await app.dispatch({ type: 'PowerInfo/updateUsualPower', payload: { type: 'remove', item: itemOf(app, 'C') } });
  expect(app.calls.at(-1)?.params.moduleAppCodes).toEqual(['A']);
  expect(shown(app)).toEqual(['A']);
});

test('a refused edit changes nothing and says why', async () => {
  const refusal = { success: false, code: '500', message: '菜单已下线' };
  const app = await loaded(['C'], { 'app.homepage.updateUsualModules': refusal });
  await app.dispatch({ type: 'PowerInfo/updateUsualPower', payload: { type: 'add', item: itemOf(app, 'A') } });
  expect(shown(app)).toEqual(['C']);
  expect(toast).toHaveBeenCalledWith(expect.stringContaining('菜单已下线'), 1500, 'center');
});

test('an edit after a failed query never wipes out what is saved', async () => {
  let isDown = true;
  const down = { success: false, code: '500' };
  // A function instead of a fixed answer lets the same app see the service fail first and recover
  // later.
  const app = start({
    'app.homepage.queryUsualModules': () => (isDown ? down : { data: { moduleAppCodes: ['C'] } }),
    ...updated,
  });
  await app.dispatch({ type: 'PowerInfo/queryUsualPower' });
  const add = () =>
    app.dispatch({ type: 'PowerInfo/updateUsualPower', payload: { type: 'add', item: itemOf(app, 'A') } });
  await add();
  // The first add asked for the favourites again, was refused and stopped, so no update may be
  // among the calls.
  expect(app.calls.every(({ functionId }) => functionId === 'app.homepage.queryUsualModules')).toBe(true);
  isDown = false;
  await add();
  // C comes from the repeated query, which now succeeds; without it the update would have sent A
  // alone.
  expect(app.calls.at(-1)?.params.moduleAppCodes).toEqual(['A', 'C']);
});

// The arrow functions delay the use of edit, a constant that is declared further down and could
// not be read yet while this table is built.
test.each<[string, (app: App) => unknown, string[]]>([
  ['an edit', (app) => edit(app, 'B'), ['B', 'A']],
  ['a sign-out', (app) => leave(app), []],
])('favourites asked for before %s come too late', async (_, meanwhile, expected) => {
  // A placeholder until the promise below is created; its executor runs at once and puts the real
  // resolver here.
  let answer = (_: object): void => {};
  const answers = [
    { data: { moduleAppCodes: ['A'] } },
    new Promise<object>((done) => {
      answer = done;
    }),
  ];
  // Each query takes the next answer: the first arrives directly, the second waits until the test
  // releases it.
  const app = start({ ...updated, 'app.homepage.queryUsualModules': () => answers.shift() ?? {} });
  Global.pin = 'p';
  // Makes the favourites known, so the edit in between needs no query of its own.
  await app.dispatch({ type: 'PowerInfo/queryUsualPower' });
  // Not awaited, since its answer is released only after the edit or sign-out is done.
  const late = app.dispatch({ type: 'PowerInfo/queryUsualPower' });
  await meanwhile(app);
  const before = info(app);
  answer({ data: { moduleAppCodes: ['A'] } });
  await late;
  expect(shown(app)).toEqual(expected);
  // Compares the whole state, so the late answer may not touch the saved list or the flags either.
  expect(info(app)).toEqual(before);
});
const edit = (app: App, id: string) =>
  app.dispatch({ type: 'PowerInfo/updateUsualPower', payload: { type: 'add', item: itemOf(app, id) } });
function leave(app: App): void {
  // The pin is part of the list's owner. No edit has moved the counter here, so the changed owner
  // alone makes the late answer unwanted.
  Global.pin = '';
  app.dispatch({ type: 'PowerInfo/clearUsualPower' });
}

test('the workbench saves each menu once and shows them all', async () => {
  const app = await loaded([]);
  const usualPower = ['A', 'C', 'A'].map((id) => itemOf(app, id));
  expect(await app.dispatch({ type: 'PowerInfo/saveWorkbenche', payload: { usualPower } })).toBe(true);
  expect(app.calls.at(-1)?.params.moduleAppCodes).toEqual(['A', 'C']);
  // Only the codes sent are freed of repeats; the list on show stays as the workbench passed it.
  expect(shown(app)).toEqual(['A', 'C', 'A']);
});
