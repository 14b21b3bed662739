import type { PageAnswer } from '#/components/list/recordPages';
import { request } from '#/net/request';
import type { Amount } from '#/shell/utils/amounts';
import { ownCircle } from '../servicer';

/** What came of customers whom friends have sent to the store, and of sales through links of theirs. */
export interface Achievement {
  drainageSaleAmount?: Amount;
  drainageSaleQuantity?: Amount;
  /** Both count only what is valid. */
  commissionAmount?: Amount;
  orderNum?: Amount;
}

export interface FriendAchievement extends Achievement {
  qyId: string;
  qyPin?: string;
  qyName?: string;
}

/** A sale to a customer whom a friend has sent. */
export interface BroughtOrder {
  orderNum: string;
  productName?: string;
  saleAmount?: Amount;
  saleQuantity?: number;
  paymentDate?: string;
  /** 0: the first that this customer has bought. */
  orderType?: number;
}

/** A sale through a friend's link. */
export interface LinkOrder {
  orderId: string;
  skuName?: string;
  price?: Amount;
  skuNum?: number;
  commissionAmount?: Amount;
  validCode?: number;
  validCodeName?: string;
}

/** Both days count; they are "YYYY-MM-DD". */
export interface Days {
  startDate: string;
  endDate: string;
}
export type FriendDays = Days & Pick<FriendAchievement, 'qyId' | 'qyPin'>;

const SIZE = 10;
/** In sums `orderNum` counts orders; figures may be texts. */
const bigNumKeys = ['qyId', 'orderNum', 'orderId'];

const get = <T>(functionId: string, params: object, numKeys?: readonly string[]) =>
  request<T>({ functionId, method: 'GET', params, numKeys, bigNumKeys });

type Page<R> = Promise<PageAnswer<R>>;

// Calls about sent customers name the staff member; those about links never do.
export const getCircleAchievementsList = ({ startDate, endDate }: Days, page: number): Page<FriendAchievement> =>
  get('app.qlf.queryQySalesPage', { page, size: SIZE, startDate, endDate, ...ownCircle() });

export const getQySalesPage = ({ startDate, endDate }: Days, page: number): Page<FriendAchievement> =>
  get('app.qlf.cps.qySalesPage', { page, size: SIZE, startDate, endDate });

export const getCircleAchievementSummary = ({ startDate, endDate }: Days) =>
  get<Achievement>('app.qlf.performanceSummary', { startDate, endDate, ...ownCircle() });

export const getCpsPerformanceSummary = ({ startDate, endDate }: Days) =>
  get<Achievement>('app.qlf.cps.performanceSummary', { startDate, endDate });

export const getCircleAchievementsListDetail = (
  { qyId, startDate, endDate }: FriendDays,
  page: number,
): Page<BroughtOrder> =>
  get('app.qlf.queryQySalesDetailPage', { qyId, page, size: SIZE, startDate, endDate, ...ownCircle() }, [
    'orderType',
    'saleQuantity',
  ]);

export const getQySalesDetailPage = ({ qyId, qyPin, startDate, endDate }: FriendDays, page: number): Page<LinkOrder> =>
  get('app.qlf.cps.qySalesDetailPage', { qyId, qyPin, page, size: SIZE, startDate, endDate }, ['validCode', 'skuNum']);
