/** A code that an activity prints; each customer gets its coupons once. */
export interface ActivityCoupon {
  couponKey: string;
  name: string;
  /** How many coupons it gives. */
  count: number;
  isOver?: boolean;
}

export const activityCoupons: readonly ActivityCoupon[] = [
  { couponKey: '800100500601', name: '数码焕新礼包', count: 2 },
  { couponKey: '800100500602', name: '开学季配件券', count: 1 },
  { couponKey: '800100500603', name: '春日会员券', count: 1, isOver: true },
];

/** What the code says to a scanner. */
export const scannedActivityCode = ({ couponKey }: ActivityCoupon): string =>
  JSON.stringify({ scanType: '5', content: JSON.stringify({ couponKey }) });
