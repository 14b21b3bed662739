/*
 * Renders the whole plain home on a fresh app with prepared answers. The first test takes it from
 * failed favourites through the reload button to loaded ones; the second looks at an account
 * without menus.
 */
import { render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { handleModuleGroups } from '#/features/permissions/powerInfoAdapter';
import { AccountTypeEnum } from '#/shell/enums';
import { PlainHomeView as HomeView } from './PlainHomeView';

const menu = (moduleCode: string, moduleName: string, menuRouter: string, more = {}) => ({
  ...{ moduleCode, moduleName, menuRouter, moduleSource: 2 },
  ...more,
});
/**
 * The second group's only menu isn't a tool, so the group ends up empty and its title must not
 * appear among the headings.
 */
const groups = [
  { groupCode: 'sale', groupName: '开单', moduleAppList: [menu('A', '样机', 'ProductListSearch/prototype')] },
  {
    groupCode: 'rights',
    groupName: '通用',
    moduleAppList: [menu('G', '通用权限', 'TYQXCDPZ', { childMenuList: [{ menuCode: 'Y2r6sf' }] })],
  },
];

test('shows the menus that are tools, and tries the favourites again', async () => {
  // Read anew on each request, so flipping it later lets the same app succeed.
  let isDown = true;
  const app = freshApp({
    answers: {
      'app.homepage.queryUsualModules': () =>
        isDown ? { success: false, code: '500' } : { data: { moduleAppCodes: ['A'] } },
      'app.store.getDetail': { data: { id: 1, name: '滨江路店' } },
    },
  });
  app.dispatch({ type: 'PowerInfo/setPowerInfoList', payload: { powerInfoList: handleModuleGroups(groups) } });
  app.dispatch({ type: 'Common/setUserInfo', userInfo: { shopId: 1, accountType: AccountTypeEnum.headquarters } });
  render(<HomeView />);

  // Waits for the shop's name. As a button it also stays out of the headings counted below.
  await screen.findByRole('button', { name: '滨江路店' });
  await screen.findByRole('heading', { name: '常用' });
  expect(screen.getAllByRole('heading').map(({ textContent }) => textContent)).toEqual(['常用', '开单']);
  isDown = false;
  await press('重新加载');
  // Once in its own group and once among the favourites.
  await vi.waitFor(() => expect(screen.getAllByText('样机').length).toBe(2));
});

test('an account without menus is told so', () => {
  freshApp();
  render(<HomeView />);
  // Throws when the text is missing, so no expect is needed.
  screen.getByText('暂无可用功能，请联系店长');
});
