import { KivLoading } from '#/components/common/KivLoading';
import { sayFailure } from '#/components/common/sayFailure';
import { request } from '#/net/request';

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
    const { success, resCodeToMessage } = await KivLoading.during(() =>
      request({ sys: 'tarnGW', url: 'app.sch.stagingBatch.check', method: 'POST', data: params }),
    );
    if (success) successCallBack?.();
    else sayFailure({ resCodeToMessage }, 'callFailed');
    return success;
  } finally {
    finishCallBack?.();
  }
}
