import { type ShippingEdit, submitShippingInfo } from '../model/orderDeliveryService';
import { type Submission, submit } from '../model/submit';

type Claim = Omit<Submission, 'callback'> & { payload: ShippingEdit; callBack?: Submission['callback'] };

/** The sale counts for whoever claims it first. */
export const claimPerformance = ({ payload, callBack, finishCallback }: Claim): Promise<void> =>
  submit(() => submitShippingInfo(payload), 'rapidClaimSuccess', 'requestFailed', {
    callback: callBack,
    finishCallback,
  });
