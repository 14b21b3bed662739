/*
 * Submits an order of services through writeOnce and gives it the means to find that order again.
 * The lookup takes the contract's orders, and one counts as this order if it still waits for
 * payment and holds the same services in the same quantities.
 */
import { numberOf } from '#/features/order/list/masterOperations';
import type { MasterOrderRow } from '#/features/order/orderRecords';
import { writeOnce } from '#/net/writeOnce';
import { queryOrderPage } from '../../contracts/contractService';
import { serviceOrderStatusEnum } from '../../enums';
import { submitServiceGoodsOrder } from '../serviceGoodsService';
import type { ServiceSettlement } from '../serviceOrderRecords';

/**
 * Sorted, so the order of lines does not matter: B with 1 and A with 2 give "A,2;B,1" either way
 * round.
 */
const unitsOf = (lines: ReadonlyArray<readonly [string | undefined, number | undefined]>): string =>
  lines
    .map((line) => line.join())
    .sort()
    .join(';');

const isOf =
  ({ skuList }: ServiceSettlement) =>
  ({ orderState, customerOrderSubs }: MasterOrderRow): boolean =>
    orderState === serviceOrderStatusEnum.PENDING_PAYMENT &&
    unitsOf((customerOrderSubs ?? []).map(({ skuId, itemCount }) => [String(skuId), itemCount])) ===
      unitsOf(skuList.map(({ skuCode, skuQuantity }) => [skuCode, skuQuantity]));

/** Orders services of a contract, once: while one order waits for its money, the contract gives no other. */
export const orderServices = (params: ServiceSettlement) =>
  writeOnce({
    place: `services of contract ${params.externalOrderCode}`,
    content: params,
    write: () => submitServiceGoodsOrder(params),
    look: () =>
      queryOrderPage({
        pageNum: 1,
        pageSize: 10,
        bizCodeList: ['B3'],
        externalOrderCode: params.externalOrderCode,
      }),
    // Gives undefined when no order matches, and otherwise the number in the same shape as the
    // answer to saving.
    isDone({ data }) {
      const order = data?.orderList?.find(isOf(params));
      return order && { orderId: numberOf(order) };
    },
  });
