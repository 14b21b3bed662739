import type { Dispatch } from '#/shell/store';
import { editTypeEnum } from '../../enums';
import type { MasterOrderDetail, MasterOrderLine } from '../../orderRecords';

/** Serial numbers of a line, as they are sent. */
interface LineNumbers {
  sns?: readonly string[] | null;
  externalSns?: readonly string[] | null;
}

export interface OrderOfNumbers {
  /** Loads the order again; nothing when that fails, which the user is told. */
  queryMasterOrderDetail: () => Promise<MasterOrderDetail | undefined>;
  dispatch: Dispatch;
}

export const filledOf = (numbers?: readonly string[] | null): readonly string[] => (numbers ?? []).filter(Boolean);

/**
 * Saves what staff have entered. A save carries the numbers of the whole order, so it begins with the order as it is
 * now: a colleague may have entered some as well. Answers whether they are saved.
 */
export async function saveNumbers(
  { queryMasterOrderDetail, dispatch }: OrderOfNumbers,
  numbersOf: (line: MasterOrderLine) => LineNumbers,
): Promise<boolean> {
  const order = await queryMasterOrderDetail();
  if (!order) return false;
  let isSaved = false;
  await dispatch({
    type: 'OrderManage/submitShippingInfo',
    params: {
      orderId: order.orderId,
      editType: editTypeEnum.SHANTOU_SUBSIDY_SN,
      skuItems: (order.customerOrderSubs ?? []).map((line) => ({
        skuId: line.skuId,
        skuUuid: line.skuUuid,
        ...numbersOf(line),
      })),
    },
    callBack() {
      isSaved = true;
      void queryMasterOrderDetail();
    },
  });
  return isSaved;
}
