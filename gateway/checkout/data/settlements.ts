import type { ChosenDelivery } from '#/features/checkout/deliveryRecords';
import { stored } from '../../core/store';

/** The steps that someone has chosen of an activity that a way to pay offers. */
export interface KeptThirdPay {
  activityCode: string;
  ladderIds: string[];
  /** In the newer form. */
  mainActivityCode?: string;
  groupActivityCode?: string;
}

/** What staff have chosen on the way to an order. All sums follow from it and the customer's cart. */
export interface KeptSettlement {
  /** Another one each time something else is shown: who hasn't seen the last one orders nothing. */
  id: string;
  userPin: string;
  settleType: number;
  tenant: string;
  shopId: number;
  /** Of the deposit order that becomes a sale: its goods are settled, no cart's. */
  trialOrderCode?: string;
  /** Province, city, county and town, joined by "-". */
  locationId: string;
  /** Absent as long as the customer has no address: then it is the store's region. */
  addressId?: string;
  coupons: string[];
  deposits: string[];
  /** What the store takes off. */
  dropPrice: number;
  /** A partner's or the store's discount; `amount` is typed. */
  discount?: { activityId: string; amount?: number };
  bundle?: { activityId: string; tierId: string };
  /** By line: the activity and its step. */
  tradeIns: Record<string, { activityCode: string; ladderId: string }>;
  thirdPay: KeptThirdPay[];
  /** The package's key and the ids for single products. */
  rebates: string[];
  /** By line and type of sku: 0 picked up, 1 brought home. */
  shipments: Record<string, number>;
  /** By merchant, "" for the store's own goods. */
  days: Record<string, ChosenDelivery[]>;
  /** What the staff member has seen last: an order is made of just that. */
  shown?: { lines: string[]; sum: number; choices: string; shipments: string };
}

export interface Visit {
  userPin: string;
  settleType: number;
}

/** One settlement for each customer and kind of sale. */
const settlements = stored<Record<string, KeptSettlement>>('settlements', () => ({}));
const serials = stored('settlementSerials', () => ({ last: 60_000 }));

const keyOf = ({ userPin, settleType }: Visit) => `${userPin} ${Number(settleType)}`;

export const settlementBy = (visit: Visit): KeptSettlement | undefined => settlements.value[keyOf(visit)];

/** Questions for days name the sale as the page does: a franchise store settles it as one of its own. */
export const settlementAskedAbout = (visit: Visit): KeptSettlement | undefined =>
  settlementBy(visit) ?? Object.values(settlements.value).findLast(({ userPin }) => userPin === visit.userPin);

type Begun = Pick<KeptSettlement, 'tenant' | 'shopId' | 'locationId' | 'trialOrderCode'> & Visit;

export const nextId = (): string => serials.change((numbers) => `JS${++numbers.last}`);

export function beginSettlement(begun: Begun) {
  const empty = { coupons: [], deposits: [], dropPrice: 0, tradeIns: {}, thirdPay: [], rebates: [], shipments: {} };
  const kept: KeptSettlement = { ...begun, id: '', ...structuredClone(empty), days: {} };
  return keepSettlement(kept);
}

export const keepSettlement = (kept: KeptSettlement): KeptSettlement =>
  settlements.change((all) => {
    all[keyOf(kept)] = kept;
    return kept;
  });

export const dropSettlement = (visit: Visit): void =>
  settlements.change((all) => {
    delete all[keyOf(visit)];
  });
