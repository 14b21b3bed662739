import { request } from '#/net/request';
import type { ThemeImageInfo } from './themeChangeModel';

export interface SkinInUse {
  /** Pictures for menus, by their codes. */
  moduleIconList?: ReadonlyArray<{ moduleCode: string; moduleIcon: string }>;
  extData?: ThemeImageInfo;
  themeBgImage?: string;
}

export interface Skin {
  code: string;
  name: string;
  /** The last day on which it can be used; the default skin stays. */
  endTime?: string;
  themeBgImage: string;
  defaultFlag?: boolean;
  selectedFlag?: boolean;
}

export const userThemeQuery = (params: { appCode: string }) =>
  request<SkinInUse>({ functionId: 'app.base.user.theme.inUse', method: 'GET', params });

export const getThemeList = (params: { appCode: string }) =>
  request<Skin[]>({ functionId: 'app.base.user.theme.list', method: 'GET', params });

export const userThemeSave = (params: { code: string }) =>
  request({ functionId: 'app.base.user.theme.save', method: 'GET', params });
