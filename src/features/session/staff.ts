import { KivLoading } from '#/components/dialog/KivLoading';
import { sayFailure } from '#/components/dialog/sayFailure';
import { handleCatchError } from '#/net/errors';
import { allSales } from '#/shell/allSales';
import { Global } from '#/shell/Global';
import { AppLog } from '#/shell/log';
import type { Effects } from '#/shell/store';
import { extend } from '#/shell/utils';
import type { CommonState } from './commonState';
import { recycleRegionOf } from './recycleRegion';
import type { ShopInfo, UserInfo } from './sessionRecords';
import { getStoreDetail } from './sessionService';

const deptNameOf = (path: string | undefined) => path?.split('-').slice(-2).join('-') ?? '';

async function loadShop(shopId: unknown): Promise<Partial<ShopInfo>> {
  if (typeof shopId !== 'number') {
    AppLog.i('getShopInfo', '门店id为空-清除门店数据');
    return {};
  }
  const { success, data } = await getStoreDetail({ storeId: shopId });
  if (success && data) {
    AppLog.i('getShopInfo', '获取门店信息方法成功');
    return data;
  }
  AppLog.i('getShopInfo', '获取门店信息方法失败-清除门店数据');
  return {};
}

/** A notice may have begun sales before anybody knew where the store is: their goods go there, too. */
function giveRegions(): void {
  for (const { dispatch, getState } of allSales())
    if (!getState().Common.regionalAddress.provinceId) dispatch({ type: 'Common/setRegionalAddress' });
}

export const staffEffects = {
  async getShopInfo(_: object, { put, select }: Effects): Promise<Partial<ShopInfo>> {
    const { shopId } = select((s) => s.Common.userInfo);
    const shopInfo = await loadShop(shopId).catch((error): Partial<ShopInfo> => {
      handleCatchError('Common的getShopInfo方法', error);
      return {};
    });
    // After a change of store meanwhile, the look-up of the new one answers.
    if (select((s) => s.Common.userInfo.shopId) !== shopId) return select((s) => s.Common.shopInfo);
    put({
      type: 'Common/updateState',
      payload: { shopInfo, shopInfoLoadFinish: true, publicPin: shopInfo.publicPin ?? '' },
    });
    if (shopInfo.id !== undefined) {
      put({ type: 'Common/setRegionalAddress' });
      giveRegions();
    }
    void put({ type: 'Common/setRenewGpsData', payload: shopInfo });
    return shopInfo;
  },

  /** Trade-in pages begin with the store's region. */
  async setRenewGpsData({ payload: shop }: { payload: Partial<ShopInfo> }, { put }: Effects): Promise<void> {
    put({ type: 'oldToNew/setRenewGpsData', renewGpsData: recycleRegionOf(shop) });
  },

  /** The store, loaded when it isn't there yet; an empty record when there is none. `isQuiet`: nothing covers the page. */
  async getShopInfoCache({ isQuiet }: { isQuiet?: boolean }, { put, select }: Effects): Promise<Partial<ShopInfo>> {
    const { shopInfoLoadFinish, userInfo, shopInfo } = select((s) => s.Common);
    if (shopInfoLoadFinish && shopInfo.id !== undefined && shopInfo.id === userInfo.shopId) {
      AppLog.i('getShopInfoCache', '从Common中获取门店信息方法');
      return shopInfo;
    }
    AppLog.i('getShopInfoCache', '去接口请求获取门店信息方法');
    const load = () => put({ type: 'Common/getShopInfo' });
    await (isQuiet ? load() : KivLoading.during(load));
    return select((s) => s.Common.shopInfo);
  },

  /** Whether the store may sell with the education discount; nothing where that can't be known, which is said. */
  async getStoreDetail(_: object, { select, isStillOnTop }: Effects): Promise<boolean | undefined> {
    const storeId = select((s) => s.Common.userInfo.shopId);
    const answer = await KivLoading.during(() => getStoreDetail({ storeId }));
    if (answer.success) return answer.data?.appleEduQualification === true;
    if (isStillOnTop()) sayFailure(answer, 'queryFailed');
    return undefined;
  },
};

export const staffReducers = {
  setUserInfo(state: CommonState, action: { userInfo: UserInfo }): CommonState {
    const deptNameDisp = deptNameOf(action.userInfo.deptNamePath);
    const userInfo = { ...extend({}, action.userInfo), deptNameDisp };
    Global.userInfo = userInfo;
    return { ...state, userInfo };
  },
};
