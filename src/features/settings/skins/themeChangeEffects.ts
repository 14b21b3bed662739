/*
 * Loads, lists and saves skins, and lays the one in use over the menus. getTheme dresses the raw
 * menus, gives the favourites the same pictures, and stores the remaining images in ThemeChange.
 * userThemeSave starts it again after a success, so a new skin shows without a restart. Questions
 * may overlap, and requests lets only the newest answer through.
 */
import { toast } from '#/components/dialog/KivToast';
import type { MenuGroup, MenuItem } from '#/features/permissions/powerInfoModel';
import { t } from '#/i18n/i18n';
import { pageCloser } from '#/shell/closePage';
import { getThemeAppCode } from '#/shell/edition';
import { KivLog } from '#/shell/log';
import { newestOnly } from '#/shell/newest';
import type { Effects } from '#/shell/store';
import * as service from './themeService';

/** The menus in the pictures of a skin, the others in their own. */
function dress(groups: readonly MenuGroup[], { moduleIconList }: service.SkinInUse): MenuGroup[] {
  // The first pair with the code wins. Without one the result is undefined, and the menu keeps its
  // own picture.
  const iconOf = ({ moduleCode }: MenuItem) =>
    moduleIconList?.find((pair) => pair.moduleCode === moduleCode)?.moduleIcon;
  return groups.map((group) => ({
    ...group,
    children: (group.children ?? []).map((menu) => ({ ...menu, moduleIcon: iconOf(menu) ?? menu.moduleIcon })),
  }));
}

/** Favourites are menus of their own, with the pictures they had when they were read. */
function dressFavourites(favourites: readonly MenuItem[], groups: readonly MenuGroup[]): MenuItem[] {
  // A favourite points to its menu by powerId, which is matched with the menu's id. One whose menu
  // is gone keeps the picture it has.
  const menus = new Map(groups.flatMap(({ children = [] }) => children.map((menu) => [menu.id, menu])));
  return favourites.map((item) => ({ ...item, moduleIcon: (menus.get(item.powerId) ?? item).moduleIcon }));
}

const requests = newestOnly();

/** Puts the home screens into the skin in use. */
export async function getTheme(_: object, { put, select }: Effects): Promise<void> {
  const isNewest = requests.begin();
  const appCode = getThemeAppCode();
  const { success, data } = await service.userThemeQuery({ appCode });
  // Besides failed or empty answers, this drops one overtaken by a newer question and one asked
  // for an app code that no longer applies.
  if (!success || !data || !isNewest() || getThemeAppCode() !== appCode) return;
  // The menus may have changed since the question.
  const { powerInfoListRawData, usualPower } = select((state) => state.PowerInfo);
  // Built from the raw list: starting from the dressed one would leave the last skin's pictures on
  // menus that the new skin does not name.
  const powerInfoList = dress(powerInfoListRawData, data);
  put({
    type: 'PowerInfo/updateState',
    payload: { powerInfoList, usualPower: dressFavourites(usualPower, powerInfoList) },
  });
  // Empty values are left out, so extData with homepageBgColor '' and topBgImage 'top' stores only
  // topBgImage, and themeBgImage if it has one.
  const images = Object.entries({ ...data.extData, themeBgImage: data.themeBgImage }).filter(([, value]) => value);
  put({ type: 'ThemeChange/setThemeImageInfo', themeImageInfo: Object.fromEntries(images) });
}

export async function getThemeList(): Promise<service.Skin[] | undefined> {
  const { success, data } = await service.getThemeList({ appCode: getThemeAppCode() });
  // Success without data is an empty list; undefined is kept for failure, so the caller can tell
  // them apart.
  if (success) return data ?? [];
  KivLog.w('ThemeChange', '获取主题图标配置列表失败');
  return undefined;
}

export async function userThemeSave(
  { payload, finishCallback }: { payload: string; finishCallback?: () => void },
  { put }: Effects,
): Promise<void> {
  const closePage = pageCloser();
  const { success } = await service.userThemeSave({ code: payload });
  if (!success) {
    toast(t('skinSettingFailed'));
    finishCallback?.();
    return;
  }
  toast(t('skinSettingSuccess'));
  // Not awaited: the page closes while the new skin is still loading.
  put({ type: 'ThemeChange/getTheme' });
  closePage();
}
