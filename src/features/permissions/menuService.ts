import { request } from '#/net/request';

/** Codes of the account's favourite menus, for the new home. */
export const queryFavoriteMenu = () =>
  request<{ menuCodes?: string[] }>({ functionId: 'app.homepage.queryFavoriteMenu', method: 'GET', params: {} });

export const updateFavoriteMenu = (params: { menuCodes: string[] }) =>
  request({ functionId: 'app.homepage.updateFavoriteMenu', method: 'POST', params });

/** Codes of the favourite menus within an edition. */
export const queryNewUsualPower = (params: { productAppCode?: string; accountType?: number }) =>
  request<{ moduleAppCodes?: string[] }>({
    functionId: 'app.homepage.queryUsualModules',
    method: 'GET',
    params,
  });

export const updateNewUsualPower = (params: { productAppCode?: string; moduleAppCodes: string[] }) =>
  request({ functionId: 'app.homepage.updateUsualModules', method: 'POST', params });
