/*
 * Holds the codes of the channel and of the store's own orders, and turns them into texts, colours
 * and filter choices. For the channel, one table drives the text, the colour, the tabs and whether
 * a pickup code may show, so a new state is added there. Codes come in as unknown and are compared
 * strictly; one that isn't listed gets a fallback instead of an error.
 */
import { type MessageKey, t } from '#/i18n/i18n';
import type { Merchant } from './rapidRecords';

/** State of an order in the channel. */
export const OrderStatusEnum = {
  PENDING_PICK: 25,
  DELIVERING: 30,
  COMPLETED: [40, 50],
  CANCELED: [90, 91],
  ABNORMAL: [-1],
} as const;

/** State of the store's own order behind it. */
export const OrderStatusEnumOld = {
  OUTGOING: 7,
  DELIVERING: 9,
  TO_BE_SELF_PICKED: 33,
  ALREADY_SELF_PICKED: 34,
  COMPLETED: 18,
  CANCELED: -100,
} as const;

/** "TRUE": it can still be claimed. */
export const ClaimFlagEnum = { CAN_CLAIM: 'TRUE', CLAIMED: 'FALSE' } as const;
export const PickupSceneEnum = { SPLIT_CODE: 1 } as const;
export const PageSize = 10;
/**
 * Null is falsy, so the list request leaves the merchant out and covers all of them.
 */
export const ALL_MERCHANT_ID = null;

interface StatusLook {
  id: number;
  codes: readonly number[];
  text: MessageKey;
  color: string;
}
const ORANGE = '#FF5E0D';
/**
 * The ids carry meaning beyond the tabs: isOver takes an id above 2 as finished, so renumbering or
 * inserting a row changes which orders show a code.
 */
const statuses: readonly StatusLook[] = [
  { id: 1, codes: [OrderStatusEnum.PENDING_PICK], text: 'rapidPendingPickup', color: ORANGE },
  { id: 2, codes: [OrderStatusEnum.DELIVERING], text: 'rapidDelivering', color: '#4965F2' },
  { id: 3, codes: OrderStatusEnum.COMPLETED, text: 'rapidCompleted', color: '#28CC28' },
  { id: 4, codes: OrderStatusEnum.CANCELED, text: 'rapidCanceled', color: '#CCCCCC' },
  { id: 5, codes: OrderStatusEnum.ABNORMAL, text: 'rapidAbnormal', color: '#FA2C19' },
];
/**
 * Strict comparison: 25 is found, the text '25' is not.
 */
const lookOf = (status: unknown) => statuses.find(({ codes }) => codes.some((code) => code === status));

export function getOrderStatusText(status: unknown): string {
  const look = lookOf(status);
  return look ? t(look.text) : '';
}
/**
 * An unlisted state has no text but still gets a colour, the same orange as a pending one.
 */
export const getStatusTagBgColor = (status: unknown): string => lookOf(status)?.color ?? ORANGE;

/**
 * Keys are matched without conversion here too, so 7 is found and '7' is not.
 */
const innerTexts: ReadonlyMap<unknown, MessageKey> = new Map([
  [OrderStatusEnumOld.OUTGOING, 'outgoing'],
  [OrderStatusEnumOld.DELIVERING, 'delivering'],
  [OrderStatusEnumOld.TO_BE_SELF_PICKED, 'toBeSelfPicked'],
  [OrderStatusEnumOld.ALREADY_SELF_PICKED, 'alreadySelfPicked'],
  [OrderStatusEnumOld.COMPLETED, 'completed'],
  [OrderStatusEnumOld.CANCELED, 'canceled'],
]);
export function getOrderStatusTextOld(state: unknown): string {
  const text = innerTexts.get(state);
  return text ? t(text) : '';
}

interface StatusTab {
  id: number;
  statusName: string;
  /** The states that it shows; null for all. */
  statusFlag: readonly number[] | null;
}
/**
 * A function rather than a constant, so the names are translated when it is called. The id 0 is
 * free for the first tab because the table starts at 1.
 */
export const getStatusTabConfig = (): StatusTab[] => [
  { id: 0, statusName: t('all'), statusFlag: null },
  ...statuses.map(({ id, codes, text }) => ({ id, statusName: t(text), statusFlag: codes })),
];

/**
 * State 30 has id 2 and is still open; 40 has id 3 and is over. The unlisted 26 counts as 0, hence
 * open.
 */
const isOver = (status: unknown) => (lookOf(status)?.id ?? 0) > 2;
export const shouldShowPickupCodeByStatus = (status: unknown): boolean => !isOver(status);
/** @public */
export const shouldShowPickupCode = (status: unknown, hasPickupCode: boolean): boolean =>
  hasPickupCode && shouldShowPickupCodeByStatus(status);

/**
 * Builds a new array, so the given list stays as it is.
 */
export const getMerchantOptions = (merchants: readonly Merchant[] = []): Merchant[] => [
  { channelMerchantId: ALL_MERCHANT_ID, channelMerchantName: t('rapidAllMerchants') },
  ...merchants,
];

/**
 * The values of the type serve as message keys themselves.
 */
const deliveryTypes = ['rapidDeliveryImmediate', 'rapidDeliveryOnBusiness', 'rapidDeliveryScheduled'] as const;
export function getDeliveryTypeText(type: unknown): string {
  const key = deliveryTypes.find((known) => known === type);
  return key ? t(key) : '';
}
