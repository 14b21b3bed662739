/*
 * Serves the list of leads and the choices for filtering it. The tables of sources, documents and
 * intentions become `baseData` once, when the module loads. A search narrows `allLeads` by the raw
 * fields first, turns the rest into shown leads, and then filters by what only those have: the
 * status and the latest visit of each customer. Sorting comes before paging, so the order holds
 * across pages.
 */
import { type Lead, SourceTypeEnum, TrackingPackageStatusEnum } from '#/features/followUp/followUpRecords';
import type { BaseData } from '#/features/followUp/leads/leadSearch';
import { pageFrom1 } from '../core/pageFrom';
import type { GatewayFunctions } from '../core/types';
import { workplaceOf } from '../session/data/workplaces';
import { allLeads, DOCUMENT } from './data/leads';
import { phoneOf, shownLead } from './shownLead';

const { QKZH, ZZQK, ZZYY, YCHF, RCDJ, XSDD, TGYH, XQQK } = SourceTypeEnum;

/**
 * The third entry says which documents a source can have. The number of documents also decides the
 * default intention further down.
 */
const sources: ReadonlyArray<readonly [code: number, name: string, documents: readonly number[]]> = [
  [QKZH, '潜客转化', [DOCUMENT.visit, DOCUMENT.prospects]],
  [ZZYY, '主站预约', [DOCUMENT.visit, DOCUMENT.prospects]],
  [ZZQK, '主站潜客', [DOCUMENT.visit, DOCUMENT.prospects]],
  [TGYH, '套购慧眼', [DOCUMENT.visit, DOCUMENT.prospects]],
  [XQQK, '小区潜客', [DOCUMENT.visit, DOCUMENT.prospects]],
  [XSDD, '销售订单', [DOCUMENT.sale]],
  [RCDJ, '日常订金', [DOCUMENT.sale]],
  [YCHF, '预存回访', [DOCUMENT.sale]],
];
const documents = [
  [DOCUMENT.visit, '到店接待'],
  [DOCUMENT.prospects, '潜客名单'],
  [DOCUMENT.sale, '已购回访'],
] as const;
const intentions = [
  [1, '有意向'],
  [5, '待跟进'],
  [2, '无意向'],
  [3, '反感'],
  [4, '未接通'],
] as const;

/**
 * Takes just the code and the name of each entry, so the longer rows of `sources` fit as well.
 */
const itemsOf = (entries: ReadonlyArray<readonly [code: number, name: string, ...unknown[]]>) =>
  entries.map(([baseDataItemType, baseDataItemName]) => ({ baseDataItemType, baseDataItemName }));

const baseData: BaseData = {
  baseDataList: [
    { baseDataType: 'sourceType', baseDataName: '顾客来源', baseDataItemList: itemsOf(sources) },
    { baseDataType: 'documentType', baseDataName: '单据类型', baseDataItemList: itemsOf(documents) },
    { baseDataType: 'touchStatusType', baseDataName: '顾客意向', baseDataItemList: itemsOf(intentions) },
  ],
  baseDataRelations: Object.fromEntries(
    sources.map(([code, , docTypeCodes]) => {
      const statusTypeCodes = intentions.map(([intention]) => intention);
      // All sources offer the same five intentions. Those with two documents start out with
      // intention 1 chosen, while a sale, with its single document, starts with none.
      return [code, { docTypeCodes, statusTypeCodes, defaultStatusTypeCodes: docTypeCodes.length > 1 ? [1] : [] }];
    }),
  ),
};

interface LeadQuery {
  pageNum?: number;
  pageSize?: number;
  sourceTypeList?: readonly unknown[] | null;
  documentTypeList?: readonly unknown[] | null;
  /**
   * A customer without a visit has no intention, so asking for any number here leaves them out.
   */
  intentionTag?: readonly unknown[] | null;
  statusList?: readonly string[];
  /**
   * Both ends count, compared by the first ten characters of the visit's time, so a plain day is
   * expected. A customer without a visit fails either end; for the later one this needs its own
   * check, since empty text sorts before any day.
   */
  trackReturnTimeStart?: string | null;
  trackReturnTimeEnd?: string | null;
  customerPhone?: string | null;
}

/** None asked for lets everything through. */
const isAmong = (code: number | undefined, asked: readonly unknown[] | null | undefined) =>
  !asked?.length || asked.map(Number).includes(Number(code));

/** Whom staff have to call, and whom they have called. */
export const leadFunctions: GatewayFunctions = {
  'app.leads.basedata': () => ({ data: baseData }),
  'app.leads.queryTrackForPage'(query: LeadQuery, { pin, tenant }) {
    const { shopId } = workplaceOf(pin, tenant);
    // Without a status list nothing matches, because the status is looked up in it directly and
    // not through `isAmong`.
    const { trackReturnTimeStart: start, trackReturnTimeEnd: end, customerPhone, statusList = [] } = query;
    // The page always asks for a source; whoever looks for a number wants the customer, wherever they come from.
    const { sourceTypeList, intentionTag }: LeadQuery = customerPhone ? {} : query;
    // One and the same customer has to fit both the intention and the days, yet the lead is then
    // listed with all its customers. The phone number has to match in full, as `phoneOf` gives it.
    const found = allLeads()
      .filter(
        (lead) =>
          lead.staffPin === pin &&
          lead.tenant === tenant &&
          lead.shopId === shopId &&
          isAmong(lead.sourceType, sourceTypeList) &&
          isAmong(lead.documentType, query.documentTypeList) &&
          (!customerPhone || lead.customers.some((one) => phoneOf(one) === customerPhone)),
      )
      .map(shownLead)
      .filter(
        ({ status, trackDetailItems }) =>
          statusList.includes(status) &&
          trackDetailItems.some(
            ({ customerIntentionTag, trackReturnTime = '' }) =>
              isAmong(customerIntentionTag, intentionTag) &&
              (!start || trackReturnTime.slice(0, 10) >= start) &&
              (!end || (trackReturnTime !== '' && trackReturnTime.slice(0, 10) <= end)),
          ),
      );
    // Whoever has to be called soonest comes first; of those who were called, the newest.
    const isOpen = !statusList.includes(TrackingPackageStatusEnum.complete);
    // Due times are text from the largest unit down, so comparing them as text puts the earliest
    // first. `toSorted` is stable, so leads due at the same time stay in the order of `allLeads`,
    // newest first.
    const byUrgency = (one: Lead, other: Lead) => String(one.expireTime).localeCompare(String(other.expireTime));
    const { content, totalPages } = pageFrom1(
      isOpen ? found.toSorted(byUrgency) : found,
      query.pageNum,
      query.pageSize,
    );
    return { data: { list: content, totalPage: totalPages } };
  },
};
