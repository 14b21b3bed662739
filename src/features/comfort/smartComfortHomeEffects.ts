import { KivLoading } from '#/components/dialog/KivLoading';
import { sayFailure } from '#/components/dialog/sayFailure';
import * as service from './quick/batchService';

interface NewBatch {
  params: { customerPin: string };
  successCallBack: (batch: { batchCode?: string; newFlag?: boolean }) => void;
}

/** Takes up a customer's quick sale, or begins one. */
export async function addCustomerBatch({ params, successCallBack }: NewBatch): Promise<void> {
  const answer = await KivLoading.during(() => service.addCustomerBatch(params));
  if (answer.success && answer.data) successCallBack(answer.data);
  else sayFailure(answer, 'callFailed');
}

interface BatchCheck {
  /** The batch, and the fields of the address that it is to go to. */
  params: { batchCode: string };
  successCallBack?: () => void;
  /** Runs in every case. */
  finishCallBack?: () => void;
}

/** Whether the goods of a quick sale can go to an address; says why not. */
export async function checkBatch({ params, successCallBack, finishCallBack }: BatchCheck): Promise<boolean> {
  try {
    const answer = await KivLoading.during(() => service.checkBatch(params));
    if (answer.success) successCallBack?.();
    else sayFailure(answer, 'callFailed');
    return answer.success;
  } finally {
    finishCallBack?.();
  }
}
