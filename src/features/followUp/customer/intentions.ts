import { type CustomerItemType, CustomerItemTypeEnum, type FollowUpRecord, IntentionTagEnum } from '../followUpRecords';

/** What a customer thinks of buying, one of `IntentionTagEnum`: lists name it otherwise than the detail of a lead. */
export const intentionOf = (type: CustomerItemType, record: FollowUpRecord): number | undefined =>
  type === CustomerItemTypeEnum.list ? record.customerIntentionTag : record.intentionTag;

export const INTERESTED = 1;
export const NOT_REACHED = 4;
export const TO_FOLLOW_UP = 5;

export const intentionName = (intention?: number): string | undefined =>
  Object.values(IntentionTagEnum()).find(({ key }) => key === intention)?.name;

/** Worth another call. */
export const isKeen = (intention?: number): boolean => intention === INTERESTED || intention === TO_FOLLOW_UP;
