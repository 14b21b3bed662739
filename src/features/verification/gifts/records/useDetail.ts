/*
 * Loads a verification when the component mounts, and again whenever `load` is called. Each
 * request first registers as the newest, and an answer that has been overtaken is left aside
 * before it touches any state.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { toast } from '#/components/common/KivToast';
import { t } from '#/i18n/i18n';
import { newestOnly } from '#/shell/newest';
import type { GiftVerificationDetail } from '../giftRecords';
import { queryGiftVerificationDetail } from '../giftService';

/** One verification: what is known of it, or whether that failed. */
export function useDetail(verificationId: string) {
  const [detail, setDetail] = useState<GiftVerificationDetail>();
  const [isFailed, setFailed] = useState(false);
  const [requests] = useState(newestOnly);

  async function load(): Promise<void> {
    const isNewest = requests.begin();
    setFailed(false);
    const { success, data, resCodeToMessage } = await queryGiftVerificationDetail({ verificationId });
    if (!isNewest()) return;
    // A success without data counts as a failure. A failure leaves an earlier detail in place, so
    // both can be set at once.
    if (success && data) return setDetail(data);
    setFailed(true);
    toast(resCodeToMessage || t('queryFailed'));
  }
  // The effect event lets the effect call the current `load` without depending on it; otherwise
  // each render would start a request.
  const begin = useEffectEvent(() => void load());
  useEffect(() => {
    begin();
    return requests.drop;
  }, [requests]);
  return { detail, isFailed, load };
}
