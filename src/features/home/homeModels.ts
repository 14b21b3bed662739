import { defineModel, type Effects, mergeState } from '#/shell/store';
import { getHomeData, getWeather, type HomeData, type WeatherInfo } from './homeService';

type HomeViewState = {
  [field in 'monthlyPerformance' | 'unreadMessageNotice' | 'storeMetrics' | 'goldenMonthEvent' | 'commission']:
    | HomeData[field]
    | null;
};

/** The figures of the main editions' home. */
export const homeView = defineModel({
  namespace: 'HomeView',
  state: {
    monthlyPerformance: null,
    unreadMessageNotice: null,
    storeMetrics: null,
    goldenMonthEvent: null,
    commission: {},
  } as HomeViewState,
  effects: {
    async getHomeDataInfo(
      { positionCode, finishCb }: { positionCode?: string | null; finishCb?: () => void },
      { put, select }: Effects,
    ): Promise<void> {
      try {
        const { accountType } = select((s) => s.Common.userInfo);
        const { success, data } = await getHomeData({ accountType, ...(positionCode && { positionCode }) });
        const figures = success && data ? data : {};
        put({
          type: 'HomeView/updateState',
          payload: {
            monthlyPerformance: figures.monthlyPerformance ?? null,
            unreadMessageNotice: figures.unreadMessageNotice ?? null,
            storeMetrics: figures.storeMetrics ?? null,
            goldenMonthEvent: figures.goldenMonthEvent ?? null,
            commission: figures.commission ?? null,
          },
        });
      } finally {
        finishCb?.();
      }
    },
  },
  reducers: {
    updateState: mergeState<HomeViewState>,
  },
});

type EditionHomeState = {
  [field in 'monthlyPerformance' | 'unreadMessageNotice' | 'customerTraffic']: HomeData[field] | null;
};
type EditionHome = 'IndustrialHomeView' | 'OperateHomeView' | 'ShopkeeperHomeView';

/** The figures of an edition that has a home of its own. */
const editionHome = <N extends EditionHome>(namespace: N) =>
  defineModel({
    namespace,
    state: { monthlyPerformance: null, unreadMessageNotice: null, customerTraffic: null } as EditionHomeState,
    effects: {
      async getHomeDataInfo(_action: object, { put, select }: Effects): Promise<void> {
        const { accountType } = select((s) => s.Common.userInfo);
        const { success, data } = await getHomeData({ accountType });
        const figures = success && data ? data : {};
        put({
          type: `${namespace as EditionHome}/updateState`,
          payload: {
            monthlyPerformance: figures.monthlyPerformance ?? null,
            unreadMessageNotice: figures.unreadMessageNotice ?? null,
            customerTraffic: figures.customerTraffic ?? null,
          },
        });
      },
    },
    reducers: {
      updateState: mergeState<EditionHomeState>,
    },
  });

export const industrialHomeView = editionHome('IndustrialHomeView');
export const operateHomeView = editionHome('OperateHomeView');
export const shopkeeperHomeView = editionHome('ShopkeeperHomeView');

interface WeatherState {
  weatherInfo: WeatherInfo | null;
}

export const weather = defineModel({
  namespace: 'Weather',
  state: { weatherInfo: null } as WeatherState,
  effects: {
    async getWeatherInfo({ payload }: { payload: { location: string } }, { put }: Effects): Promise<void> {
      const { success, data } = await getWeather(payload);
      put({ type: 'Weather/updateState', payload: { weatherInfo: (success && data) || null } });
    },
  },
  reducers: {
    updateState: mergeState<WeatherState>,
  },
});

declare module '#/shell/store' {
  interface Models {
    HomeView: typeof homeView;
    IndustrialHomeView: typeof industrialHomeView;
    OperateHomeView: typeof operateHomeView;
    ShopkeeperHomeView: typeof shopkeeperHomeView;
    Weather: typeof weather;
  }
}
