import { dispatch } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { useIsClosed } from '#/shell/useRouteClosed';
import { editTypeEnum } from '../enums';
import { markClaimed } from './markClaimed';

/** Claims the sale for whoever is signed in, and then looks how it stands: a colleague may have been faster. */
export function useClaim(
  type: 'RapidDeliveryOrder/claimPerformance' | 'RapidDeliveryOrderDetailQo/claimPerformance',
  lookAgain: (isDone: boolean) => void,
) {
  const run = useAlone();
  const isClosed = useIsClosed();
  return (orderId: string) =>
    void run(async () => {
      let isDone = false;
      await dispatch({
        type,
        payload: { orderId, editType: editTypeEnum.SOP_CLAIM },
        callBack() {
          isDone = true;
          markClaimed(orderId);
        },
        finishCallback() {
          if (!isClosed.current) lookAgain(isDone);
        },
      });
    });
}
