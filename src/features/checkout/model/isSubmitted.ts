/*
 * Fetches the state of a quotation and tells whether that state counts as submitted.
 */
import { getProvisionalOrderDetail } from '#/features/order/model/orderService';
import { quotationStateEnum } from '#/features/order/rules/quotationStates';
import { covered } from './operate';

const submittedStates: readonly unknown[] = [quotationStateEnum.SUBMITTED, quotationStateEnum.CONVERTING];

/**
 * An undefined state, as `stateOf` gives after a failed request, counts as not submitted.
 */
export const isSubmitted = (state: number | undefined): boolean => submittedStates.includes(state);

/** What has become of a quotation; undefined when nobody can tell. */
export async function stateOf(orderCode: string): Promise<number | undefined> {
  const { success, data } = await covered(() => getProvisionalOrderDetail({ orderCode }));
  return success ? data?.orderState : undefined;
}
