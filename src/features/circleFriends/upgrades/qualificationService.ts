/*
 * Gathers the server requests for upgrading circle friends. `post` builds a typed function for one
 * endpoint and serves the POST calls, while companies and staff members are fetched with GET
 * through `request` itself. The two paged functions count pages from 0 and promise a `PageAnswer`,
 * so a list can load through them without knowing the endpoint.
 */
import type { PageAnswer } from '#/components/list/recordPages';
import { request } from '#/net/request';
import { getStore } from '#/shell/store';
import type {
  Employee,
  Enterprise,
  Industry,
  Invitation,
  ServicePerson,
  UpgradeApplication,
  UpgradeChoice,
  UpgradeKey,
  UpgradeRow,
} from './upgradeRecords';

/**
 * Named to `request` as numeric fields. The status is compared with `===` in `recommenderRules`,
 * where a string such as `'20'` would equal none of the numbers.
 */
const numKeys = ['applyStatus', 'totalPages'];
/**
 * These ids are typed as strings in the records; as JavaScript numbers they could lose digits
 * above 9007199254740991.
 */
const bigNumKeys = ['qyId', 'processCd', 'industryId', 'enterpriseId', 'id'];

/**
 * Takes the endpoint first and the parameters later. Nothing is sent until the second call, so the
 * constants below are plain functions.
 */
const post =
  <T, P extends object = object>(functionId: string) =>
  (params: P) =>
    request<T>({ functionId, method: 'POST', numKeys, bigNumKeys, params });

export interface UpgradeSearch {
  /** Of the circle friend, or a part of it. */
  phone: string;
  /** False for what still waits for the recommender. */
  recommenderHandled: boolean;
}

const upgradePage = post<
  { totalPages?: number; data?: readonly UpgradeRow[] | null },
  UpgradeSearch & { pageIndex: number }
>('app.qlf.getUpgradeApplies');

/**
 * The server counts from 1, so page 0 asks for `pageIndex` 1. The rows lie one level deeper, in
 * `data.data`, and move to `content`; the rest of the answer passes through. Without data both
 * fields are undefined.
 */
export async function getUpgradeApplies(search: UpgradeSearch, page: number): Promise<PageAnswer<UpgradeRow>> {
  const { data, ...answer } = await upgradePage({ ...search, pageIndex: page + 1 });
  return { ...answer, data: { content: data?.data, totalPages: data?.totalPages } };
}

/** An application, by its circle friend or by the approval that it waits for. */
export const upgradeApplyInfo = post<UpgradeApplication, UpgradeKey | { processCd: string; flowKey: string }>(
  'app.qlf.upgradeApplyInfo',
);

/**
 * Both decisions name the friend by these two ids; the workflow key is not sent with them.
 */
type Friend = Pick<UpgradeKey, 'qyId' | 'qyPin'>;
export const recommenderApprove = post<unknown, Friend & UpgradeChoice & { recommenderRemark: string }>(
  'app.qlf.recommenderApprove',
);
export const recommenderReject = post<unknown, Friend & { rejectMsg: string }>('app.qlf.recommenderReject');

/** Says who will look after a circle friend. */
export const managerApprove = post<unknown, ServicePerson & { processCd: string; qyPin: string }>(
  'app.qlf.managerApprove',
);

/**
 * `null` becomes an empty list, so a caller can go through it unchecked. That holds for a failed
 * answer as well: only its `success` tells a failure from having no industries.
 */
export async function queryAllIndustryInfo() {
  const answer = await post<readonly Industry[] | null>('app.qlf.queryAllIndustryInfo')({});
  return { ...answer, data: answer.data ?? [] };
}

export const queryInvitationCodeAndQRCode = () => post<Invitation>('app.qlf.queryInvitationCodeAndQRCode')({});

/** The companies that work with the store. */
export function queryAllEnterpriseInfo(
  { enterpriseName }: { enterpriseName: string },
  page: number,
): Promise<PageAnswer<Enterprise>> {
  // Read from the store at each call, so every page is asked for with the shop of that moment.
  // Without a shop an empty string is sent.
  const shopId = getStore().getState().Common.userInfo.shopId || '';
  return request({
    functionId: 'app.qlf.enterprise.page',
    method: 'GET',
    numKeys,
    bigNumKeys,
    params: { size: 20, page: page + 1, enterpriseName, shopId },
  });
}

/** A staff member, by their account. */
export const queryUserDetail = (vexaErp: string) =>
  request<Employee>({ functionId: 'app.userInfo.queryUserDetail', method: 'GET', params: { vexaErp } });
