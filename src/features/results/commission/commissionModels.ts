/*
 * Holds the store models behind the commission pages: summary, month, daily list, irregular
 * records, pay-outs and rules. Effects ask commissionService and put the answer into the state
 * through a reducer. Lists that grow page by page share pageEffect, which reads the rows already
 * there and dispatches them with the new ones. Except for the rules, each effect drops an answer
 * that is overtaken or no longer belongs to whoever asked, and each model has a resetState that
 * listPages dispatches by its namespace.
 */
import { sayFailure } from '#/components/dialog/sayFailure';
import { t } from '#/i18n/i18n';
import { defineModel, dispatch, type Effects, keeping } from '#/shell/store';
import * as service from '../commissionService';
import {
  askingAlone,
  firstPage,
  type PageEffect,
  type PageQuery,
  type Paging,
  pageEffect,
  type Rows,
  SHOWN,
} from './listPages';

type Query = { payload: object };

interface SalesTab {
  value: number;
  name: string;
}
/** Its name is that of the language in which it is read. */
const firstTab: SalesTab = {
  value: 1,
  // A getter, so the name is translated at each read. Copying the tab with a spread would fix it
  // in the language of that moment; keep passing the object itself.
  get name() {
    return t('salesCommission');
  },
};

/**
 * Both the first state and what resetState returns, so reducers must build new objects and never
 * change this one.
 */
const personnel = { ...firstPage, pageData: {}, yesterdaySale: [] as Rows, loading: false, tabSale: firstTab };
type Personnel = typeof personnel;
/**
 * Made once for each kind of request, outside the effect: made inside, every call would count as
 * the newest, and shared between effects, one request would void another's answer.
 */
const askSummary = askingAlone();
const loadYesterday: PageEffect = pageEffect(
  service.queryCommisProfi,
  (state) => state.PersonnelCommision.yesterdaySale,
  (yesterdaySale, paging) =>
    dispatch({ type: 'PersonnelCommision/setYesterdaySale', payload: { yesterdaySale, ...paging } }),
);

const keep = keeping<Personnel>();

/** A staff member's commission, and what came in each day. */
const personnelCommision = defineModel({
  namespace: 'PersonnelCommision',
  state: personnel,
  effects: {
    async getPageData({ payload }: Query, { put }: Effects): Promise<void> {
      // Has to come before the await, as it notes who asks and which request is the newest.
      const isWanted = askSummary();
      const { success, data } = await service.queryStaffProfiSummary(payload);
      // A failed summary is dropped without a message, and the earlier pageData stays.
      if (success && data && isWanted()) put({ type: 'PersonnelCommision/setPageData', pageData: data });
    },
    async getYesterdaySale(query: PageQuery, tools: Effects): Promise<void> {
      await loadYesterday(query, tools);
      // Runs after a failed answer too, since pageEffect reports the failure and returns normally;
      // otherwise the page would go on loading.
      tools.put({ type: 'PersonnelCommision/setLoading', loading: false });
    },
  },
  reducers: {
    setPageData: keep('pageData'),
    // Rows and paging arrive in one payload and are merged in one step, so the page number never
    // disagrees with the rows.
    setYesterdaySale: (
      state: Personnel,
      { payload }: { payload: Pick<Personnel, 'yesterdaySale'> & Paging },
    ): Personnel => ({ ...state, ...payload }),
    setLoading: keep('loading'),
    setTabSale: keep('tabSale'),
    resetState: () => personnel,
  },
});

const month = { ...firstPage, listData: {} };
type Month = typeof month;
const askMonth = askingAlone();

/** What a month's commission consists of. */
const commisionDetail = defineModel({
  namespace: 'CommisionDetail',
  state: month,
  effects: {
    async getCurMonthList({ payload }: Query, { put }: Effects): Promise<void> {
      const isWanted = askMonth();
      const answer = await service.queryStaffCommissionItem(payload);
      // Asked before success is looked at, so an overtaken request that failed shows no message
      // either.
      if (!isWanted()) return;
      if (!answer.success) return sayFailure(answer, undefined, SHOWN);
      put({ type: 'CommisionDetail/setCurMonthList', payload: { listData: answer.data ?? {} } });
    },
  },
  reducers: {
    // Takes only listData from the payload; the paging fields keep their first values in this
    // model.
    setCurMonthList: (state: Month, { payload }: { payload: Pick<Month, 'listData'> }): Month => ({
      ...state,
      listData: payload.listData,
    }),
    resetState: () => month,
  },
});

const list = { ...firstPage, listData: [] as Rows };
type List = typeof list;
/**
 * Generic so that a state with more fields than a list keeps them: for the daily model, tabSale
 * survives each new page.
 */
const setList = <S extends List>(state: S, { payload }: { payload: List }): S => ({ ...state, ...payload });

const daily = { ...list, tabSale: firstTab };
type Daily = typeof daily;
/**
 * Asks the same service as yesterday's sale but has its own rows and its own request counter, so
 * the two don't disturb each other.
 */
const getdaySale: PageEffect = pageEffect(
  service.queryCommisProfi,
  (state) => state.DailyCommisionDetail.listData,
  (listData, paging) => dispatch({ type: 'DailyCommisionDetail/setListData', payload: { listData, ...paging } }),
);

/** Commission day by day. */
const dailyCommisionDetail = defineModel({
  namespace: 'DailyCommisionDetail',
  state: daily,
  effects: { getdaySale },
  reducers: {
    setListData: setList<Daily>,
    setTabSale: keeping<Daily>()('tabSale'),
    resetState: () => daily,
  },
});

/**
 * Page 1 replaces the rows and later pages are added behind them; page 2 with 10 rows after a page
 * of 10 leaves 20.
 */
const getListData: PageEffect = pageEffect(
  service.queryAbnormalList,
  (state) => state.SiXDailyAbnormalityCommisionDetail.listData,
  (listData, paging) =>
    dispatch({ type: 'SiXDailyAbnormalityCommisionDetail/setListData', payload: { listData, ...paging } }),
);

/** Records of commission with which something is wrong. */
const abnormalCommision = defineModel({
  namespace: 'SiXDailyAbnormalityCommisionDetail',
  state: list,
  effects: { getListData },
  reducers: { setListData: setList<List>, resetState: () => list },
});

const askPayOuts = askingAlone();

/** What was paid out, and what is on its way. */
const handOutDetail = defineModel({
  namespace: 'HandOutDetail',
  state: list,
  effects: {
    async getCurYearList({ payload }: Query, { put }: Effects): Promise<void> {
      const isWanted = askPayOuts();
      const answer = await service.queryStaffPayItem(payload);
      if (!isWanted()) return;
      if (!answer.success) return sayFailure(answer, undefined, SHOWN);
      // Here the paging stands beside data in the answer, not inside it. Fields that are absent
      // fall back to the first page: an answer with only total 12 gives page 1, size 10, total 12.
      const { pageNum, pageSize, total, pages, lastFlag } = { ...firstPage, ...(answer as Partial<Paging>) };
      // Picked one by one, so that success, data and the rest of the answer don't end up in the
      // state.
      const paging = { pageNum, pageSize, total, pages, lastFlag };
      // The rows replace the earlier ones whichever page was asked for; unlike in pageEffect,
      // nothing is added behind them.
      put({ type: 'HandOutDetail/setCurYearList', payload: { listData: answer.data ?? [], ...paging } });
    },
  },
  reducers: { setCurYearList: setList<List>, resetState: () => list },
});

interface Rules {
  /**
   * Begins as an empty array, then holds whatever came as data, which may be undefined, so readers
   * must cope with both.
   */
  rulesData: object | undefined;
}

/** How commission is reckoned. */
const commisionRules = defineModel({
  namespace: 'CommisionRules',
  state: { rulesData: [] } as Rules,
  effects: {
    async getRulesData({ payload }: { payload: Parameters<typeof service.queryRulesDetail>[0] }, { put }: Effects) {
      const { data } = await service.queryRulesDetail(payload);
      put({ type: 'CommisionRules/setRulesData', rulesData: data });
    },
  },
  reducers: { setRulesData: (_: Rules, { rulesData }: Rules): Rules => ({ rulesData }) },
});

/**
 * The const assertion keeps this a tuple in which each model has its own type, instead of an array
 * of their union.
 */
export const commissionModels = [
  personnelCommision,
  commisionDetail,
  dailyCommisionDetail,
  abnormalCommision,
  handOutDetail,
  commisionRules,
] as const;

/**
 * Merges these models into the store's own Models interface. Each key must equal the namespace of
 * its model, and a new model needs an entry here as well as in the list above.
 */
declare module '#/shell/store' {
  interface Models {
    PersonnelCommision: typeof personnelCommision;
    CommisionDetail: typeof commisionDetail;
    DailyCommisionDetail: typeof dailyCommisionDetail;
    SiXDailyAbnormalityCommisionDetail: typeof abnormalCommision;
    HandOutDetail: typeof handOutDetail;
    CommisionRules: typeof commisionRules;
  }
}
