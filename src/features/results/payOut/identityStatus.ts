/*
 * Translates the status number of a record into an icon and a text for display. The table holds
 * message keys, and statusOf translates them at each call, not when the module loads.
 */
import type { PictureSource } from '#/components/images/Picture';
import * as PayOutImages from '#/components/images/payOut';
import { type MessageKey, t } from '#/i18n/i18n';
import { identityStatusEnum, type PromotionInfo } from './payOutRecords';

export interface Status {
  icon?: PictureSource;
  text: string;
}

const { AUTHENTICATED, FAILED, UNDER_REVIEW, NOT_AUTHENTICATED } = identityStatusEnum;

const statuses: Readonly<Partial<Record<number, readonly [icon: PictureSource, text: MessageKey]>>> = {
  [AUTHENTICATED]: [PayOutImages.done_white, 'authenticated'],
  [FAILED]: [PayOutImages.error_white, 'authenticationFailed'],
  [UNDER_REVIEW]: [PayOutImages.tips_white, 'underReview'],
  [NOT_AUTHENTICATED]: [PayOutImages.error_white, 'notAuthenticated'],
};

/** How far somebody's identity is; nothing for a status that isn't known. */
export function statusOf({ status = NOT_AUTHENTICATED }: PromotionInfo): Status | undefined {
  // A record without a status counts as NOT_AUTHENTICATED by the default above; a number outside
  // the table leaves both parts undefined, and the result is undefined.
  const [icon, text] = statuses[status] ?? [];
  return text && { icon, text: t(text) };
}
