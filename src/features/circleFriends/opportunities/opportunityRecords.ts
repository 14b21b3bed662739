/** How an opportunity stands. */
export const statusEnum = { waiting: '10', contacted: '20' } as const;

/** What has become of the prepayment. */
export const consumeStatusEnum = { notConsumed: '40', consumed: '50', expired: '60' } as const;

/** A customer who has paid ahead through a circle friend. */
export interface Opportunity {
  id: string;
  skuId?: string;
  /** One of `statusEnum`. */
  status?: string;
  /** One of `consumeStatusEnum`. */
  consumeStatus?: string;
  leftEffectDays?: number;
  customerName?: string;
  customerPhone?: string | number;
  customerPhoneEncry?: string;
  qyName?: string;
  activityName?: string;
  /** In yuan. */
  prestoreAmount?: string | number;
}

export interface OpportunityFilter {
  /** One of `statusEnum`. */
  status: string;
  /** One of `consumeStatusEnum`; `null` for all. */
  consumeStatus?: string | null;
  /** A circle friend's name. */
  qyName?: string;
}
