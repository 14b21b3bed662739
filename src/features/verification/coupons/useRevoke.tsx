import { useRef, useState } from 'react';
import { KivDialog } from '#/components/common/KivDialog';
import { t } from '#/i18n/i18n';
import { dispatch } from '#/shell/store';
import type { VerificationKey } from './records';

/** Takes a verification back, once asked and once only. `onEnd` looks at what has become of it. */
export function useRevoke<R extends VerificationKey>(onEnd: (record: R) => void) {
  const [record, setRecord] = useState<R>();
  const isLocked = useRef(false);
  const close = () => setRecord(undefined);

  async function revoke(): Promise<void> {
    close();
    if (!record || isLocked.current) return;
    isLocked.current = true;
    const { channelId, verificationId } = record;
    await dispatch({ type: 'VerifyCoupon/revokeCoupon', params: { channelId, verificationId } });
    isLocked.current = false;
    // Also after a failure: a colleague may have been faster, or only the answer got lost.
    onEnd(record);
  }
  return {
    toCancel: setRecord as (record: R) => void,
    dialog: (
      <KivDialog
        show={Boolean(record)}
        showCloseIcon
        overlayClickable
        titleText={t('tips')}
        contentText={t('confirmCancelVerification')}
        confirmText={t('confirmation')}
        onClose={close}
        onConfirm={() => void revoke()}
      />
    ),
  };
}
