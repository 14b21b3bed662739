/*
 * Loads one verification when the component mounts and hands out getDetail for loading it again.
 * Each request takes a check from the shared tracker, and an answer that is no longer the newest
 * is dropped before it touches the state. A failure sets isFailed and shows a toast but leaves the
 * earlier detail in place, so both can be present together.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { toast } from '#/components/common/KivToast';
import { t } from '#/i18n/i18n';
import { newestOnly } from '#/shell/newest';
import type { VerificationDetail, VerificationKey } from '../records';
import { getVerificationDetail } from '../verifyCouponService';

/** One verification as the store knows it now. What is there stays until the next answer. */
export function useVerification({ channelId, verificationId }: VerificationKey) {
  const [detail, setDetail] = useState<VerificationDetail>();
  const [isFailed, setFailed] = useState(false);
  const [requests] = useState(newestOnly);

  async function getDetail(): Promise<void> {
    const isNewest = requests.begin();
    setFailed(false);
    const { success, data, resCodeToMessage } = await getVerificationDetail({ channelId, verificationId });
    if (!isNewest()) return;
    if (success && data) setDetail(data);
    else {
      setFailed(true);
      toast(resCodeToMessage || t('serverError'), 5000);
    }
  }
  const begin = useEffectEvent(() => void getDetail());
  useEffect(() => {
    begin();
    return requests.drop;
  }, [requests]);
  return { detail, isFailed, getDetail };
}
