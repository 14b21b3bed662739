import { KivLoading } from '#/components/common/KivLoading';
import { toast } from '#/components/common/KivToast';
import { sayFailure } from '#/components/common/sayFailure';
import { t } from '#/i18n/i18n';
import { hasNoAnswer } from '#/net/result';
import { writeOnce } from '#/net/writeOnce';
import { Actions } from '#/shell/Actions';
import type { Effects } from '#/shell/store';
import { isPaid, payAhead } from '../../payAhead';
import { payInfoOf } from '../../payInfoOf';
import * as service from '../depositService';
import type { DepositToSave } from '../records';
import { toDepositList } from './toDepositList';

export { payAhead as Pay } from '../../payAhead';

interface Submission {
  payload: DepositToSave;
  /** Runs in any case: the form may be sent again. */
  finishCallback?: () => void;
}

/** Keeps a deposit and takes the money at once. What isn't paid then waits in the list. */
export async function submitDeposit({ payload, finishCallback }: Submission, tools: Effects): Promise<void> {
  try {
    // Sent again, the same form gives the same deposit.
    const save = () => service.submitDeposit(payload);
    const place = `daily deposit ${payload.formNum}`;
    const answer = await KivLoading.during(() =>
      writeOnce({ place, content: payload, write: save, look: save, isDone: ({ success, data }) => success && data }),
    );
    const { depositNum } = answer.data ?? {};
    if (!answer.success || !depositNum) {
      if (hasNoAnswer(answer)) toast(t('depositUnclear'), 3000);
      else sayFailure(answer, 'requestFailed', 2000);
      return;
    }
    if (!tools.isStillOnTop()) return;
    const payInfo = payInfoOf({ orderNo: depositNum, userOrderPin: payload.customerPin, orderType: 'RCDJ' });
    const callback: Parameters<typeof payAhead>[0]['callback'] = (result) => {
      if (isPaid(result)) Actions.replace({ routeName: 'DepositPayResult' });
      else toDepositList();
    };
    await payAhead({ payload: { payInfo }, callback }, tools);
  } finally {
    finishCallback?.();
  }
}
