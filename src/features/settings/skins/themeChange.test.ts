/*
 * Checks the skin effects against a fresh app whose server answers are played. Menus go in through
 * setMenus, each with a picture named own- and its code, so iconsOf shows whether a menu wears the
 * skin or its own picture. The tests cover dressing and undressing, answers that arrive in the
 * wrong order, and what a saved or refused choice does to the toast, the open pages and the next
 * request.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { KivToast } from '#/components/dialog/KivToast';
import { handleModuleGroups } from '#/features/permissions/powerInfoAdapter';
import type { SkinInUse } from './themeService';

/**
 * Code A is listed twice and the first entry wins, so second must never show. The empty
 * homepageBgColor must be missing from the stored images.
 */
const skin: SkinInUse = {
  moduleIconList: [
    { moduleCode: 'A', moduleIcon: 'skin-a' },
    { moduleCode: 'A', moduleIcon: 'second' },
  ],
  extData: { homepageBgColor: '', topBgImage: 'top' },
  themeBgImage: 'ground',
};

const setMenus = (app: App, codes: readonly string[]) => {
  const moduleAppList = codes.map((moduleCode) => ({
    moduleCode,
    moduleName: moduleCode,
    moduleIcon: `own-${moduleCode}`,
  }));
  // The group without a moduleAppList ends up with no children, hence the trailing empty list in
  // the expected pictures.
  const powerInfoList = handleModuleGroups([{ groupCode: 'g', moduleAppList }, { groupCode: 'empty' }]);
  app.dispatch({ type: 'PowerInfo/setPowerInfoList', payload: { powerInfoList } });
};
const iconsOf = (app: App) =>
  app.getState().PowerInfo.powerInfoList.map(({ children }) => children?.map(({ moduleIcon }) => moduleIcon));

let open: readonly string[];
beforeEach(() => {
  open = playRouter('PersonalCenter', 'ThemeSkinChange');
});

test('a skin dresses menus and favourites, the next one begins from their own pictures', async () => {
  const answers = { 'app.base.user.theme.inUse': { data: skin } as { data?: SkinInUse } };
  const app = freshApp({ answers });
  setMenus(app, ['A', 'B']);
  const [group] = app.getState().PowerInfo.powerInfoList;
  app.dispatch({ type: 'PowerInfo/updateModelUsualPower', payload: { usualPower: group?.children } });
  await app.dispatch({ type: 'ThemeChange/getTheme' });
  expect(iconsOf(app)).toEqual([['skin-a', 'own-B'], []]);
  expect(app.getState().PowerInfo.usualPower.map(({ moduleIcon }) => moduleIcon)).toEqual(['skin-a', 'own-B']);
  expect(app.getState().ThemeChange.themeImageInfo).toEqual({ topBgImage: 'top', themeBgImage: 'ground' });

  // An answer without data changes nothing: the menus keep the skin they have.
  answers['app.base.user.theme.inUse'] = {};
  await app.dispatch({ type: 'ThemeChange/getTheme' });
  expect(iconsOf(app)).toEqual([['skin-a', 'own-B'], []]);

  // Here data is present but empty, which is a skin that brings no pictures. A goes back to own-A
  // because dressing starts from the raw menus, not from those already dressed.
  answers['app.base.user.theme.inUse'] = { data: {} };
  await app.dispatch({ type: 'ThemeChange/getTheme' });
  expect(iconsOf(app)).toEqual([['own-A', 'own-B'], []]);
  expect(app.getState().ThemeChange.themeImageInfo).toEqual({});
});

test('a late answer dresses the menus of now, and gives way to a newer one', async () => {
  const waiting: Array<(answer: { data: SkinInUse }) => void> = [];
  const app = freshApp({
    answers: { 'app.base.user.theme.inUse': () => new Promise((answer) => waiting.push(answer)) },
  });
  setMenus(app, ['A']);
  const first = app.dispatch({ type: 'ThemeChange/getTheme' });
  const second = app.dispatch({ type: 'ThemeChange/getTheme' });
  // Both questions must be waiting before either is answered, or the order below could not be
  // turned round.
  await vi.waitFor(() => expect(waiting).toHaveLength(2));
  // The menus change while the answers are out, so C must appear although it was unknown when the
  // questions were asked.
  setMenus(app, ['C', 'A']);
  waiting[1]?.({ data: skin });
  await second;
  // The older question is answered last and with an empty skin. Were it taken, A would fall back
  // to own-A.
  waiting[0]?.({ data: {} });
  await first;
  expect(iconsOf(app)).toEqual([['own-C', 'skin-a'], []]);
});

test.each([
  { success: true, left: ['PersonalCenter'], said: '主题已更换', isFreed: false },
  { success: false, left: ['PersonalCenter', 'ThemeSkinChange'], said: '主题更换失败，请重试', isFreed: true },
])('a choice that is kept ($success) says so', async ({ success, left, said, isFreed }) => {
  const toast = vi.spyOn(KivToast, 'showString');
  const app = freshApp({ answers: { 'app.base.user.theme.save': { success }, 'app.base.user.theme.inUse': {} } });
  const finishCallback = vi.fn();
  await app.dispatch({ type: 'ThemeChange/userThemeSave', payload: 'spring', finishCallback });
  expect(toast.mock.lastCall?.[0]).toBe(said);
  expect(open).toEqual(left);
  // Only a refused choice frees the buttons, since a kept one closes the page.
  expect(finishCallback).toHaveBeenCalledTimes(isFreed ? 1 : 0);
  const asked = ['app.base.user.theme.save', ...(success ? ['app.base.user.theme.inUse'] : [])];
  // The theme is asked for again without the save waiting for it, so that call may come a little
  // later.
  await vi.waitFor(() => expect(app.calls.map(({ functionId }) => functionId)).toEqual(asked));
  toast.mockRestore();
});
