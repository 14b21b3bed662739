/** How staff have to do with a circle friend: they look after the friend, or have won the friend for the circle. */
export const circleFriendTypeEnum = { myServed: 1, myRecommend: 2 } as const;

/** Somebody who sends customers to the store. */
export interface Friend {
  qyId: string;
  qyPin: string;
  qyName?: string;
  /** "1" before the upgrade. */
  qyType?: string;
  qyTypeName?: string;
  /** As it may be shown. */
  mobile?: string;
  industry?: string;
  /** -1 has never begun, 0 rests, 1 is active. */
  activityFlag?: number;
  customerPhoneEncrypt?: string;
}

/** Friends whose names begin with the same letter. */
export interface FriendGroup {
  group?: string | null;
  qyInfoList?: readonly Friend[] | null;
}

/** How active the friends of a list are; shares with their percent sign. */
export interface FriendActivity {
  totalQuantity?: number;
  activePercent?: string;
  inactivePercent?: string;
  inactivatedPercent?: string;
}

/** One friend with what came of them in a period. Sums and times as the gateway writes them. */
export interface FriendDetail {
  qyId?: string;
  qyName?: string;
  lastLoginTime?: string;
  drainageSaleAmount?: string;
  drainageSaleQuantity?: string;
  prestoreOrderQuantity?: string;
  enterpriseName?: string;
  industry?: string;
  registerTime?: string;
  upgradeTime?: string;
  recommenderName?: string;
  recommenderPhone?: string;
  recommenderShopName?: string;
}

/** Which friend, and which days. */
export interface FriendPeriod {
  qyId: string;
  qyPin: string;
  /** "YYYY-MM-DD". */
  startDate: string;
  endDate: string;
}
