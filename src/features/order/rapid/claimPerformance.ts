import { KivLoading } from '#/components/common/KivLoading';
import { toast } from '#/components/common/KivToast';
import { t } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';
import { sayFailure } from '../model/ask';
import { type ShippingEdit, submitShippingInfo } from '../model/orderDeliveryService';

interface Claim {
  payload: ShippingEdit;
  callBack?: (answer: ServiceResult) => void;
  /** Runs in every case. */
  finishCallback?: () => void;
}

/** The sale counts for whoever claims it first. */
export async function claimPerformance({ payload, callBack, finishCallback }: Claim): Promise<void> {
  try {
    const answer = await KivLoading.during(() => submitShippingInfo(payload));
    if (!answer.success) return sayFailure(answer, 'requestFailed');
    toast(t('rapidClaimSuccess'));
    callBack?.(answer);
  } finally {
    finishCallback?.();
  }
}
