/*
 * Builds the question for new delivery days after the way of one sku has changed; sending it is
 * left to the caller. The goods, the settlement and the customer are read from the store at the
 * time of the call, so the new way, which isn't in the goods yet, comes in through the option.
 */
import { handleLocationId } from '#/features/cart/settle/locationId';
import { levelOfCustomer } from '#/features/session/customer';
import { getStore } from '#/shell/store';
import { type DeliveryQuestion, dateActivityOf } from '../model/deliveryEffects';
import { deliveryKinds, skusOf } from '../model/deliveryKinds';
import { withPopDeliveryQueryParams } from '../model/merchantDelivery';
import type { CheckoutModel } from '../page/useCheckout';
import type { SettleRequest } from '../settlementRecords';
import { shipmentOf } from './chosenDelivery';
import type { ShipmentOption } from './ExpressSku';
import type { StoreId } from './goodsOfSeller';

/** Asks when goods can come once one of them reaches the customer in another way. */
export function questionFor(
  model: CheckoutModel,
  { skuId, skuType, shipmentSelect, type: kind }: ShipmentOption,
  request: Partial<SettleRequest>,
  storeId: StoreId,
): DeliveryQuestion | undefined {
  const { Common, [model]: state } = getStore().getState();
  const { orderCheck: settlement, checkAddress } = state;
  if (!settlement) return undefined;
  const { currentCpin } = Common;
  const { goods, skus, choice } = deliveryKinds[kind];
  const address = checkAddress ?? settlement.addressVO;
  // Matches id and type together, so that a gift with the same id as the product keeps its own
  // way.
  const list = skusOf(kind, state[choice]).map((sku) => ({
    ...sku,
    url: sku.imgUrl,
    shipmentSelect: sku.skuId === skuId && sku.skuType === skuType ? shipmentSelect : shipmentOf(sku),
  }));
  // `request` is spread first, so the fields named here win over its own. Only the goods of the
  // kind concerned are added.
  const question: DeliveryQuestion = {
    settleVO: {
      ...request,
      userPin: currentCpin ?? '',
      skuInfoMap: settlement.skuInfoMap,
      locationId: address ? handleLocationId(address) : undefined,
      [goods]: { pageNum: 1, pageSize: 180, [skus]: list },
    },
    get311CalendarRequest: {
      pin: currentCpin,
      ...levelOfCustomer({ Common }),
      address,
    },
    shopId: settlement.shopId,
    mainActivityVo: dateActivityOf(settlement),
  };
  return withPopDeliveryQueryParams(question, { storeId, popAppliancesMap: settlement.popAppliancesMap });
}
