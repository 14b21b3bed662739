/*
 * Saves a visit behind a loading sign, then either thanks and calls back or tells why it failed.
 */
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import type { Effects } from '#/shell/store';
import { sayWhy } from '../sayWhy';
import * as service from './visitService';

interface VisitToSave {
  params: service.TrackingVisit;
  /** The lead of this customer. */
  trackCode: string;
  /** It is noted. */
  callBack?: () => void;
}

export async function saveTrackingVisit(
  { params, trackCode, callBack }: VisitToSave,
  { select }: Effects,
): Promise<void> {
  const items = select((state) => state.trackingDetail.trackingDetail.trackDetailItems);
  // Read before writing: a changed `trackReturnTime` is what later shows that the visit arrived.
  // Undefined when the loaded lead lacks this customer.
  const before = items?.find(({ id }) => id === params.trackDetailId);
  const answer = await KivLoading.during(() => service.saveTrackingVisit(params, { trackCode, before }));
  if (answer.success) {
    toast(t('submitSuccess'), 2000);
    callBack?.();
  } else {
    sayWhy(answer);
  }
}
