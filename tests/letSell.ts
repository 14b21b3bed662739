/*
 * Writes permissions and a store directly into the application's state, so that tests can sell
 * without a login.
 */
import { ALLOWED_MENU_ROUTERS } from '#/features/permissions/permissions';
import type { MenuGroup } from '#/features/permissions/powerInfoModel';
import { ModuleSourceEnum } from '#/shell/enums';
import { dispatch, getStore } from '#/shell/store';

/** Gives the staff member every menu that sells, and a store unless there is one. */
export function letSell(): void {
  const moduleAppList = Object.values(ALLOWED_MENU_ROUTERS).map((menuRouter) => ({
    menuRouter,
    moduleSource: ModuleSourceEnum.source,
  }));
  const powerInfoList = [{ moduleAppList, children: moduleAppList }] as unknown as readonly MenuGroup[];
  dispatch({ type: 'PowerInfo/updateState', payload: { powerInfoList } });
  const { userInfo } = getStore().getState().Common;
  // The default stands before the spread, so a store already there wins: `shopId` 7 stays 7, while
  // a missing `userInfo` spreads to nothing and leaves 1.
  dispatch({ type: 'Common/updateState', payload: { userInfo: { shopId: 1, ...userInfo } } });
}
