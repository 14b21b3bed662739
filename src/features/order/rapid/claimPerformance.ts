/*
 * Sends the claim as an order edit through submit, with one message key for success and one for
 * failure.
 */
import type { Effects } from '#/shell/store';
import type { ShippingEdit } from '../model/orderDeliveryService';
import { editOrder } from '../model/shippingEdits';
import { type Submission, submit } from '../model/submit';

/**
 * Callers write callBack where a submission has callback, so the type swaps the names and the
 * function maps them back.
 */
type Claim = Omit<Submission, 'callback'> & { payload: ShippingEdit; callBack?: Submission['callback'] };

/** The sale counts for whoever claims it first. */
export const claimPerformance = ({ payload, callBack, finishCallback }: Claim, tools: Effects): Promise<void> =>
  submit(() => editOrder(payload, tools), 'rapidClaimSuccess', 'requestFailed', {
    callback: callBack,
    finishCallback,
  });
