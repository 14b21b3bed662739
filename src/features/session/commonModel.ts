import { KivLoading } from '#/components/common/KivLoading';
import { toast } from '#/components/common/KivToast';
import { openScanner, type ScanRequest } from '#/features/scan/scanPage';
import { VexaNativeToast } from '#/kit/VexaNativeToast';
import { handleCatchError } from '#/net/errors';
import { Global } from '#/shell/Global';
import { AppLog } from '#/shell/log';
import { defineModel, type Effects, mergeState } from '#/shell/store';
import { extend } from '#/shell/utils';
import type { CustomerInfo, RegionalAddress, ShopInfo, UserInfo } from './records';
import { getBasicInfoByPinWithMask, getStoreDetail, type ShortData, shortDataDecompress } from './sessionService';

/** Products by the name of their group. */
export type IntentionsListInfo = Readonly<Record<string, ReadonlyArray<{ sku: string; num?: number }>>>;

export interface CommonState {
  /** Customer of the sale in progress. */
  currentCpin: string | null;
  /** The store's own customer account, for sales without one. */
  publicPin: string;
  isPublicPin: boolean;
  /** Kind of sale that the menu has begun. */
  businessType: string;
  userInfo: UserInfo;
  /** Empty while there is no store. */
  shopInfo: Partial<ShopInfo>;
  /** The store was looked up for the current staff record. */
  shopInfoLoadFinish: boolean;
  regionalAddress: Partial<RegionalAddress>;
  customerInfo: Partial<CustomerInfo>;
  /** What the code of a tablet or large screen held. */
  scanResultInfo: { scanType?: string; source?: string };
  intentionsListInfo: IntentionsListInfo;
  salesScene: '' | 'opportunitySales' | 'contractSales' | 'quickSales';
  smartContractInfo: { customerInfo?: object; externalOrderCode?: string };
  smartOpportunityInfo: { externalOrderCode?: string };
  /** Whether products show the selling points of the AI. */
  isNewAIHelperFlag: boolean;
  newHomeError: boolean;
}

const state: CommonState = {
  currentCpin: null,
  publicPin: '',
  isPublicPin: false,
  businessType: '',
  userInfo: {},
  shopInfo: {},
  shopInfoLoadFinish: false,
  regionalAddress: {},
  customerInfo: {},
  scanResultInfo: {},
  intentionsListInfo: {},
  salesScene: '',
  smartContractInfo: {},
  smartOpportunityInfo: {},
  isNewAIHelperFlag: true,
  newHomeError: false,
};

const regionOf = (shop: Partial<ShopInfo>): Partial<RegionalAddress> => ({
  provinceId: shop.storeAddressProvince,
  provinceName: shop.storeAddressProvinceName,
  cityId: shop.storeAddressCity,
  cityName: shop.storeAddressCityName,
  countyId: shop.storeAddressCountry,
  countyName: shop.storeAddressCountryName,
  townId: shop.storeAddressStreet || '0',
  townName: shop.storeAddressStreetName || '',
});

const deptNameOf = (path: string | undefined) => path?.split('-').slice(-2).join('-') ?? '';

function showBusy(message: string | undefined): void {
  const text = message || '系统开小差了，请稍后重试～～';
  if (Global.isPosDevice) VexaNativeToast.show(text);
  else toast(text);
}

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

/** Who sells where to whom: what nearly every page reads. */
export const common = defineModel({
  namespace: 'Common',
  state,
  effects: {
    async getUserInfoWithPin({ payload }: { payload: { pin: string } }, { put }: Effects): Promise<void> {
      const { success, data } = await getBasicInfoByPinWithMask({ pin: payload.pin, loadType: 3 });
      if (success) put({ type: 'Common/setCustomerInfo', customerInfo: data ?? {} });
    },

    async getShopInfo(_: object, { put, select }: Effects): Promise<Partial<ShopInfo>> {
      const { shopId } = select((s) => s.Common.userInfo);
      const shopInfo = await loadShop(shopId).catch((error): Partial<ShopInfo> => {
        handleCatchError('Common的getShopInfo方法', error);
        return {};
      });
      // After a change of store meanwhile, the look-up of the new one answers.
      if (select((s) => s.Common.userInfo.shopId) !== shopId) return select((s) => s.Common.shopInfo);
      put({ type: 'Common/updateState', payload: { shopInfo, shopInfoLoadFinish: true } });
      if (shopInfo.id !== undefined) {
        put({ type: 'Common/setRegionalAddress' });
        void put({ type: 'Common/setRenewGpsData', payload: shopInfo });
      }
      return shopInfo;
    },

    /** Trade-in pages begin with the store's region. */
    async setRenewGpsData({ payload: shop }: { payload: Partial<ShopInfo> }, { put }: Effects): Promise<void> {
      const { storeAddressProvinceName: province, storeAddressProvince: provinceRegionCode } = shop;
      const { storeAddressCityName: city, storeAddressCity: cityRegionCode } = shop;
      const { storeAddressCountryName: district, storeAddressCountry: districtRegionCode } = shop;
      if (!province || !provinceRegionCode || !city || !cityRegionCode || !district || !districtRegionCode) return;
      put({
        type: 'oldToNew/setRenewGpsData',
        renewGpsData: {
          province,
          provinceRegionCode,
          city,
          cityRegionCode,
          district,
          districtRegionCode,
          street: shop.storeAddressStreetName,
          streetRegionCode: shop.storeAddressStreet || '',
          latitude: '',
          longitude: '',
        },
      });
    },

    /** The store, loaded when it isn't there yet; an empty record when there is none. */
    async getShopInfoCache(_: object, { put, select }: Effects): Promise<Partial<ShopInfo>> {
      const { shopInfoLoadFinish, userInfo, shopInfo } = select((s) => s.Common);
      if (shopInfoLoadFinish && shopInfo.id !== undefined && shopInfo.id === userInfo.shopId) {
        AppLog.i('getShopInfoCache', '从Common中获取门店信息方法');
        return shopInfo;
      }
      AppLog.i('getShopInfoCache', '去接口请求获取门店信息方法');
      await KivLoading.during(() => put({ type: 'Common/getShopInfo' }));
      return select((s) => s.Common.shopInfo);
    },

    /** Whether the store may sell with the education discount. */
    async getStoreDetail(_: object, { select }: Effects): Promise<boolean | undefined> {
      const storeId = select((s) => s.Common.userInfo.shopId);
      const { success, data } = await KivLoading.during(() => getStoreDetail({ storeId }));
      return success && data ? data.appleEduQualification : false;
    },

    toScanPage: (request: ScanRequest): Promise<void> => openScanner(request),

    /** Shortens a text or gives back what a short code stands for; false when that fails. */
    async shortDataDecompress({ payload }: { payload: ShortData }): Promise<string | object | false | undefined> {
      const { success, data, resCodeToMessage } = await KivLoading.during(() => shortDataDecompress(payload));
      if (success) return data;
      showBusy(resCodeToMessage);
      return false;
    },

    async getIntentionsList(
      { payload }: { payload: { intentionsListInfo: IntentionsListInfo; all: string } },
      { put }: Effects,
    ): Promise<void> {
      const { intentionsListInfo, all } = payload;
      put({ type: 'Common/setIntentionsListInfo', intentionsListInfo });
      const skuIds = (intentionsListInfo[all] ?? []).map(({ sku }) => sku);
      await put({ type: 'productList/getProductList', searchRequest: { skuIds } });
    },

    async clearSmartComfortInfo(_: object, { put }: Effects): Promise<void> {
      put({ type: 'Common/updateState', payload: { salesScene: '', smartContractInfo: {}, smartOpportunityInfo: {} } });
      put({
        type: 'SmartComfortHome/updateState',
        payload: { smartQuickPayInfo: { batchCode: '', quickSaleAddressVo: null, isCanChangeAddress: true } },
      });
    },

    async clearCommonData(_: object, { put }: Effects): Promise<void> {
      AppLog.i('Common', '退出登录,清空Common数据');
      put({ type: 'Common/resetState' });
    },
  },
  reducers: {
    updateState: mergeState<CommonState>,
    /** Nobody signed in, nobody served. */
    resetState: (): CommonState => state,

    setUserInfo(state: CommonState, action: { userInfo: UserInfo }): CommonState {
      const deptNameDisp = deptNameOf(action.userInfo.deptNamePath);
      const userInfo = { ...extend({}, action.userInfo), deptNameDisp };
      Global.userInfo = userInfo;
      return { ...state, userInfo };
    },
    setCurrentCpin: (state: CommonState, { currentCpin }: Pick<CommonState, 'currentCpin'>): CommonState => ({
      ...state,
      currentCpin,
    }),
    setCustomerInfo: (state: CommonState, { customerInfo }: Pick<CommonState, 'customerInfo'>): CommonState => ({
      ...state,
      customerInfo,
    }),
    setIsPublicPin: (state: CommonState, { isPublicPin }: Pick<CommonState, 'isPublicPin'>): CommonState => ({
      ...state,
      isPublicPin,
    }),
    setBusinessType: (state: CommonState, { businessType }: Pick<CommonState, 'businessType'>): CommonState => ({
      ...state,
      businessType,
    }),

    /** The region that a customer chose holds while that customer is served; else it is the store's. */
    setRegionalAddress(
      state: CommonState,
      { address, pageBack = false }: { address?: Partial<RegionalAddress> | null; pageBack?: boolean },
    ): CommonState {
      const region = address && (!pageBack || state.currentCpin) ? address : regionOf(state.shopInfo);
      return { ...state, regionalAddress: { ...region, pageBack } };
    },
    setClearCustomerInfo: (state: CommonState): CommonState => ({
      ...state,
      customerInfo: {},
      currentCpin: null,
      isPublicPin: false,
      regionalAddress: regionOf(state.shopInfo),
    }),

    setScanResultInfo: (state: CommonState, { scanResultInfo }: Pick<CommonState, 'scanResultInfo'>): CommonState => ({
      ...state,
      scanResultInfo,
    }),
    setIntentionsListInfo: (
      state: CommonState,
      { intentionsListInfo }: Pick<CommonState, 'intentionsListInfo'>,
    ): CommonState => ({ ...state, intentionsListInfo }),
    setSalesScene: (state: CommonState, { salesScene }: Pick<CommonState, 'salesScene'>): CommonState => ({
      ...state,
      salesScene,
    }),
    setSmartContractInfo: (
      state: CommonState,
      { smartContractInfo }: Pick<CommonState, 'smartContractInfo'>,
    ): CommonState => ({ ...state, smartContractInfo }),
    setSmartOpportunityInfo: (
      state: CommonState,
      { smartOpportunityInfo }: Pick<CommonState, 'smartOpportunityInfo'>,
    ): CommonState => ({ ...state, smartOpportunityInfo }),
  },
});

declare module '#/shell/store' {
  interface Models {
    Common: typeof common;
  }
}
