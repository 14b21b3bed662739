import type { AlreadySoldNotPickedDayEnum, AlreadySoldNotPickedTaskEnum } from '../enums';

type ValueOf<T> = T[keyof T];
export type VisitState = ValueOf<typeof AlreadySoldNotPickedTaskEnum>;
export type WaitingDays = ValueOf<typeof AlreadySoldNotPickedDayEnum>;

/** What the filter drawer hands over. What nobody has chosen is null or empty. Dates are "YYYY-MM-DD". */
export interface OrderFilterRecord {
  /** 1: orders of companies. */
  filterFlag: number | null;
  orderCreateTimeStart: string | null;
  orderCreateTimeEnd: string | null;
  customerPhone: string;
  customerAreaCode: string;
  receipientPhone: string;
  receipientAreaCode: string;
  deliveryDateStart: string | null;
  deliveryDateEnd: string | null;
  isFollowVisited: VisitState | null;
  orderPayTimeStart: string | null;
  orderPayTimeEnd: string | null;
  orderTagCodes: readonly string[];
}
