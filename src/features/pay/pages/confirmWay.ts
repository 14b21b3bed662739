import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { dispatch } from '#/shell/store';
import { type Obstacle, obstacleTo } from '../obstacle';
import type { PayPageInfo } from '../payRecords';
import type { PayWay } from '../payService';

/** The user has been told why it isn't confirmed. */
type Outcome = 'confirmed' | Obstacle['outcome'];

async function confirm(payInfo: PayPageInfo, payload: PayWay, isWanted: () => boolean): Promise<Outcome> {
  const obstacle = await obstacleTo(payInfo);
  // Whoever has left the payment doesn't want the money any more.
  if (!isWanted()) return 'refused';
  if (obstacle) {
    toast(obstacle.text, 3000);
    return obstacle.outcome;
  }
  let outcome: Outcome = 'refused';
  const callback = () => {
    outcome = 'confirmed';
  };
  await dispatch({ type: 'Pay/confirmTppPayWay', payload, pin: payInfo.userOrderPin, callback });
  return outcome;
}

let isConfirming = false;

/** Settles how an order is paid. One way at a time: answers nothing while another is on its way. */
export async function confirmWay(
  payInfo: PayPageInfo,
  payload: PayWay,
  isWanted: () => boolean,
): Promise<Outcome | undefined> {
  if (isConfirming) return undefined;
  isConfirming = true;
  return KivLoading.during(() => confirm(payInfo, payload, isWanted)).finally(() => {
    isConfirming = false;
  });
}
