/*
 * Keeps the figures of the home screens and the weather in store models, each filled by an effect
 * that asks the service and puts the answer into the state. The home models number their questions
 * through one helper, which decides whether an answer may still be put. Leaving the workplace
 * resets a model and voids the questions on their way. Callers read the result from the state, as
 * the effects return nothing.
 */
import { defineModel, dispatch, type Effects, mergeState } from '#/shell/store';
import { getHomeData, getWeather, type HomeData, type WeatherInfo } from './homeService';
import { keptWithWorkplace } from './workplace';

type EditionHome = 'IndustrialHomeView' | 'OperateHomeView' | 'ShopkeeperHomeView';

/**
 * Keeps the figures of a home with those whom they belong to. The answer tells whether figures are wanted: still by the
 * same, and no newer ones there. A failure counts only for the newest question.
 */
function figuresOfOne(namespace: 'HomeView' | EditionHome) {
  // `newest` is the number of the last question asked, `answered` that of the last one accepted.
  // Both only grow, and `answered` never passes `newest`.
  let newest = 0;
  let answered = 0;
  const keep = keptWithWorkplace(() => {
    // Raising `answered` to `newest` voids all questions already sent; without it a late answer
    // would fill the state that is emptied here with figures of the former workplace.
    answered = newest;
    dispatch({ type: `${namespace}/resetState` });
  });
  return (): ((figures: HomeData | undefined) => boolean) => {
    const request = ++newest;
    keep();
    return (figures) => {
      // Say questions 1 and 2 are out. If 2 is accepted first, 1 is refused, as 1 <= 2. If 1 fails
      // first, it is refused, as 1 < 2; if it brings figures, they show until 2 replaces them.
      // Accepting moves `answered` on, so ask just once for each answer.
      if (request <= answered || (!figures && request < newest)) return false;
      answered = request;
      return true;
    };
  };
}

type HomeViewState = {
  [field in 'monthlyPerformance' | 'unreadMessageNotice' | 'storeMetrics' | 'goldenMonthEvent' | 'commission']:
    | HomeData[field]
    | null;
} & {
  /** By whose figures the staff member goes; undefined before the first answer. */
  positionCode: string | null | undefined;
  /** How the last question ended; undefined until it has. */
  outcome: 'done' | 'failed' | undefined;
};

/**
 * `commission` starts as an empty record, while a load that brings none sets null; `totalOf` reads
 * both as '0.00'. A reset returns this same object, so it must not be changed in place.
 */
const noFigures: HomeViewState = {
  monthlyPerformance: null,
  unreadMessageNotice: null,
  storeMetrics: null,
  goldenMonthEvent: null,
  commission: {},
  positionCode: undefined,
  outcome: undefined,
};
const askHomeView = figuresOfOne('HomeView');

/** The figures of the main editions' home. */
export const homeView = defineModel({
  namespace: 'HomeView',
  state: noFigures,
  effects: {
    async getHomeDataInfo(
      { positionCode, finishCb }: { positionCode?: string | null; finishCb?: () => void },
      tools: Effects,
    ): Promise<void> {
      const { put, select } = tools;
      try {
        const isWanted = askHomeView();
        // A past failure is taken back while the new question runs. 'done' stays, so a reload
        // leaves the figures and their outcome in view.
        if (select((s) => s.HomeView.outcome) === 'failed') {
          put({ type: 'HomeView/updateState', payload: { outcome: undefined } });
        }
        const { accountType } = select((s) => s.Common.userInfo);
        // Spreading a null, undefined or empty code adds nothing, so the parameter is left out
        // rather than sent empty.
        const { success, data } = await getHomeData({ accountType, ...(positionCode && { positionCode }) });
        const known = success && data ? data : undefined;
        if (!isWanted(known)) return;
        const figures = known ?? {};
        // Every field is written, with null for what the answer lacks, because a merge would
        // otherwise keep the value of an earlier answer.
        put({
          type: 'HomeView/updateState',
          payload: {
            monthlyPerformance: figures.monthlyPerformance ?? null,
            unreadMessageNotice: figures.unreadMessageNotice ?? null,
            storeMetrics: figures.storeMetrics ?? null,
            goldenMonthEvent: figures.goldenMonthEvent ?? null,
            commission: figures.commission ?? null,
            positionCode,
            outcome: known ? 'done' : 'failed',
          },
        });
      } finally {
        // Runs on a dropped answer and on an error too, so a caller that waits for the end of the
        // load is told in each case.
        finishCb?.();
      }
    },
  },
  reducers: {
    updateState: mergeState<HomeViewState>,
    resetState: (): HomeViewState => noFigures,
  },
});

type EditionHomeState = {
  [field in 'monthlyPerformance' | 'unreadMessageNotice' | 'customerTraffic']: HomeData[field] | null;
};
const noEditionFigures: EditionHomeState = {
  monthlyPerformance: null,
  unreadMessageNotice: null,
  customerTraffic: null,
};

/** The figures of an edition that has a home of its own. */
function editionHome<N extends EditionHome>(namespace: N) {
  // Called once for each namespace, so that the homes count their questions apart and a load of
  // one can't void that of another.
  const ask = figuresOfOne(namespace);
  return defineModel({
    namespace,
    state: noEditionFigures,
    effects: {
      async getHomeDataInfo(_action: object, tools: Effects): Promise<void> {
        const isWanted = ask();
        const { accountType } = tools.select((s) => s.Common.userInfo);
        const { success, data } = await getHomeData({ accountType });
        const known = success && data ? data : undefined;
        // No outcome is kept here: after a failure and after an answer without figures the state
        // is the same, all null.
        if (!isWanted(known)) return;
        const figures = known ?? {};
        tools.put({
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
      resetState: (): EditionHomeState => noEditionFigures,
    },
  });
}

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
      // These questions are not numbered: of two that are out together, the last to arrive stays,
      // and a failure clears the weather.
      const { success, data } = await getWeather(payload);
      put({ type: 'Weather/updateState', payload: { weatherInfo: (success && data) || null } });
    },
  },
  reducers: {
    updateState: mergeState<WeatherState>,
  },
});

/**
 * Merges the models into the store's own type, which gives selectors such as `(s) =>
 * s.HomeView.outcome` their types.
 */
declare module '#/shell/store' {
  interface Models {
    HomeView: typeof homeView;
    IndustrialHomeView: typeof industrialHomeView;
    OperateHomeView: typeof operateHomeView;
    ShopkeeperHomeView: typeof shopkeeperHomeView;
    Weather: typeof weather;
  }
}
