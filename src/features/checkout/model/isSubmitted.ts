import { getProvisionalOrderDetail } from '#/features/order/shared/model/orderService';
import { quotationStateEnum } from '#/features/order/shared/rules/quotationStates';
import { covered } from './operate';

const submittedStates: readonly unknown[] = [quotationStateEnum.SUBMITTED, quotationStateEnum.CONVERTING];

/** What has become of a quotation; undefined when nobody can tell. */
export async function isSubmitted(orderCode: string): Promise<boolean | undefined> {
  const { success, data } = await covered(() => getProvisionalOrderDetail({ orderCode }));
  return success && data ? submittedStates.includes(data.orderState) : undefined;
}
