/*
 * Loads a channel order into the detail model and tells the caller. A claimed order is also marked
 * in the list, before the check for newer requests, since that fact holds whichever order is on
 * show.
 */
import { sayFailure } from '#/components/dialog/sayFailure';
import type { ServiceResult } from '#/net/result';
import { newestOnly } from '#/shell/newest';
import type { Effects } from '#/shell/store';
import { markClaimed } from './markClaimed';
import { ClaimFlagEnum } from './rapidEnums';
import type { ChannelOrder } from './rapidRecords';
import { getTakeOutOrderDetail } from './rapidService';

export { claimPerformance } from './claimPerformance';

interface DetailLoad {
  payload: { channelOrderId: string };
  /** Gets nothing when it failed. */
  callBack?: (answer?: ServiceResult<ChannelOrder>) => void;
}
/**
 * Shared between calls, so that a later request can outdate an earlier one.
 */
const details = newestOnly();

export async function getOrderDetail({ payload, callBack }: DetailLoad, { put }: Effects): Promise<void> {
  const isNewest = details.begin();
  const answer = await getTakeOutOrderDetail(payload);
  // The list below needs to know, even when the order's page has closed meanwhile.
  if (answer.data?.claimFlag === ClaimFlagEnum.CLAIMED) markClaimed(answer.data.innerOrderId);
  // An outdated answer ends here without a message, a change of the detail or a callBack.
  if (!isNewest()) return;
  if (!answer.success) {
    sayFailure(answer, 'requestFailed');
    callBack?.();
    return;
  }
  // A success without data empties the detail, so the previous order doesn't linger.
  put({ type: 'RapidDeliveryOrderDetailQo/setOrderDetail', payload: answer.data ?? {} });
  callBack?.(answer);
}
