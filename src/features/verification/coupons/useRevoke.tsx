import { useState } from 'react';
import { KivDialog } from '#/components/dialog/KivDialog';
import { t } from '#/i18n/i18n';
import { dispatch } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import type { VerificationKey } from './couponRecords';

/** Takes a verification back, once asked and once only. `onEnd` looks at what has become of it. */
export function useRevoke<R extends VerificationKey>(onEnd: (record: R, isRevoked: boolean) => void) {
  const [record, setRecord] = useState<R>();
  const alone = useAlone();
  const close = () => setRecord(undefined);

  async function revoke(): Promise<void> {
    close();
    if (!record) return;
    const { channelId, verificationId } = record;
    await alone(async () => {
      const isRevoked = await dispatch({ type: 'VerifyCoupon/revokeCoupon', params: { channelId, verificationId } });
      // Also after a failure: a colleague may have been faster, or only the answer got lost.
      onEnd(record, isRevoked === true);
    });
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
