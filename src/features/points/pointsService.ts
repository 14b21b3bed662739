import type { RecordsPage } from '#/components/list/recordPages';
import { sentLength } from '#/net/exchange';
import { ContentTypeEnum } from '#/net/headers';
import { request } from '#/net/request';
import type { ServiceResult } from '#/net/result';
import { FLOW_TYPE_INCENTIVE, type FlowType, PAGE_SIZE } from './constants';
import { type MonthKey, monthOf } from './monthKey';
import type {
  Appeal,
  Colleague,
  Deduction,
  Grant,
  OperationSummary,
  Period,
  PointsRecord,
  PointsRule,
  ProblemEntry,
} from './pointsRecords';

const numKeys = [
  ...['points', 'status', 'isAppealed', 'remainingGrant', 'positivePointsTotal', 'negativePointsTotal'],
  ...['year', 'month', 'totalPoints', 'isConfirmed', 'canConfirm', 'directionCode'],
];

/** Some are too long for a number. */
const bigNumKeys = ['flowId', 'summaryCode', 'ruleCode', 'detailCode', 'itemId', 'pid'];

const post =
  <T, P extends object>(functionId: string) =>
  (params: P) =>
    request<T>({
      functionId,
      method: 'POST',
      header: { 'Content-Type': ContentTypeEnum.json },
      numKeys,
      bigNumKeys,
      params,
    });

interface Flow {
  flowList?: readonly PointsRecord[] | null;
}

/** A short page is the last one. Records without a number may read alike, so their place tells them apart. */
function asPage<T extends Flow>(answer: ServiceResult<T>, page: number): ServiceResult<T & RecordsPage<PointsRecord>> {
  const records = answer.data?.flowList ?? [];
  const content = records.map((record, at) => ({ ...record, rowKey: record.flowId ?? `${page}/${at}` }));
  return { ...answer, data: { ...(answer.data as T), content, last: sentLength(records) < PAGE_SIZE } };
}

interface Page {
  page: number;
  pageSize: number;
}
type FlowQuery = Page & Partial<Period> & { detailScene: 1; storeCode?: string; detailCodes?: readonly string[] };

/** The cards that a store has granted, and how many are left. */
export const queryPointsFlowList = post<Flow & { remainingGrant?: number }, FlowQuery>('app.points.flow.list');
const queryDeductFlowList = post<Flow, Page & Period>('app.points.deduct.flow.list');

interface Account extends Flow {
  positivePointsTotal?: number;
  negativePointsTotal?: number;
}
type AccountQuery = Page & { flowType: FlowType; year?: number; month?: number };

const queryPointsAccount = post<Account, AccountQuery>('app.points.account');

export interface OwnQuery {
  flowType: FlowType;
  monthKey: MonthKey;
}

/** One page of the staff member's own records; pages count from 0 here, and from 1 at the gateway. */
export async function queryOwnRecords({ flowType, monthKey }: OwnQuery, page: number) {
  const answer = await queryPointsAccount({ flowType, page: page + 1, pageSize: PAGE_SIZE, ...monthOf(monthKey) });
  const { positivePointsTotal, negativePointsTotal } = answer.data ?? {};
  const total = (flowType === FLOW_TYPE_INCENTIVE ? positivePointsTotal : negativePointsTotal) ?? 0;
  return { ...asPage(answer, page), total };
}

interface StoreQuery extends Period {
  storeCode?: string;
  detailCodes: readonly string[];
}

export const queryIssueRecords = async (query: StoreQuery, page: number) =>
  asPage(await queryPointsFlowList({ detailScene: 1, ...query, page: page + 1, pageSize: PAGE_SIZE }), page);

export const queryDeductRecords = async ({ startTime, endTime }: Period, page: number) =>
  asPage(await queryDeductFlowList({ startTime, endTime, page: page + 1, pageSize: PAGE_SIZE }), page);

export const grantPoints = post<unknown, Grant>('app.points.grant');
export const deductCreate = post<unknown, Deduction>('app.points.deduct.create');
export const appealPoints = post<unknown, Appeal>('app.points.appeal.create');

export const queryPointsRuleList = post<{ list?: readonly PointsRule[] }, { directionCode: number }>(
  'app.points.rule.list',
);
export const queryPointsRuleDetailList = post<{ list?: readonly ProblemEntry[] }, { ruleCode: string }>(
  'app.points.rule.detail.list',
);

/** Suggests a reason for what was chosen, going by the pictures. */
export const suggestReason = post<{ reason?: string }, { detailCode: string; evidenceAttachments: readonly string[] }>(
  'app.points.reason.suggest',
);

const queryOperations = post<{ list?: readonly OperationSummary[] }, object>('app.points.commission.performance.list');
export const queryBasicOperationList = () => queryOperations({});
export const confirmBasicOperation = post<unknown, { summaryCode: string }>('app.points.commission.confirm');

export const queryUserRoles = () =>
  request<{ roleList?: ReadonlyArray<{ roleCode?: string }> }>({ functionId: 'app.base.user.roles', method: 'GET' });

interface StaffQuery {
  name?: string;
  /** The account. */
  vexaErp?: string;
}

/** A page of the store's staff. Unless it is told to be the last one, more may follow. */
async function getStaffPage(who: StaffQuery, page: number): Promise<ServiceResult<RecordsPage<Colleague>>> {
  const answer = await request<RecordsPage<Colleague>>({
    functionId: 'app.staff.page',
    method: 'GET',
    params: { ...who, page: page + 1, size: PAGE_SIZE, currentShopFlag: true },
  });
  const { last, content } = answer.data ?? {};
  return { ...answer, data: { ...answer.data, last: last ?? !content?.length } };
}

/** Words in Latin letters that are no account here. */
const names = new Set<string>();

/** Finds colleagues by account or name; `vexaErp` tells a known one from others of that name. */
export async function queryStaffPage({ word, vexaErp }: { word: string; vexaErp?: string }, page: number) {
  if (vexaErp) return getStaffPage({ name: word, vexaErp }, page);
  if (page === 0) names.delete(word);
  if (/^[\w.-]+$/.test(word) && !names.has(word)) {
    const found = await getStaffPage({ vexaErp: word }, page);
    if (page > 0 || !found.success || found.data?.content?.length) return found;
    names.add(word);
  }
  return getStaffPage(word ? { name: word } : {}, page);
}
