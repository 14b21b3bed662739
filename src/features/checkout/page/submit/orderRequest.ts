import { handleLocationId } from '#/features/cart/settle/locationId';
import { isRecycleServiceEnabledByTenant } from '#/features/product/tenant/detailTenant';
import { servedCustomer } from '#/features/session/customer';
import { isHKTenant } from '#/i18n/tenant';
import { Global } from '#/shell/Global';
import type { RootState } from '#/shell/store';
import { DRONE_REGULATION_REQUIRED_FLAG, isDroneRegulationEnabledByTenant } from '../../model/droneRegulation';
import { invoiceToSend } from '../../model/invoice';
import { settleParams } from '../../model/operate';
import type { OrderRequest, Settlement, SettleRequest } from '../../settlementRecords';
import { addressOf } from '../AddressFloor';
import type { CommonOrder } from '../terms';
import type { Choices } from '../useChoices';

/** Whether the customer can have old goods taken back with this order. */
export const isRecycleOffered = (settlement: Settlement | null): boolean =>
  isRecycleServiceEnabledByTenant() && Boolean(settlement?.recycleSpecificationVo?.tradeInServiceName);

/** What an order says, whatever is sold. */
export function commonOrderOf(
  base: SettleRequest,
  { Common, orderCheck: checkout }: RootState,
  { settleId }: Settlement,
  serviceProtocolVersion?: string,
): CommonOrder {
  const customer = servedCustomer({ Common });
  const address = addressOf(checkout);
  return {
    ...base,
    settleId,
    ...(address && { addressId: address.addressId, locationId: handleLocationId(address) }),
    userPinType: Common.isPublicPin ? 1 : 0,
    userName: customer.nickname || address?.name,
    userPhone: customer.mobile || address?.mobile,
    avatar: customer.yunMidImageUrl || '',
    shopGuideName: Common.userInfo.userName,
    paymentPath: Global.isPosDevice ? 4 : 2,
    remarks: checkout.remarks,
    ...(serviceProtocolVersion && { serviceProtocolVersion }),
  };
}

/** The order, as it shows on the page. */
export function orderRequestOf(
  base: SettleRequest,
  state: RootState,
  settlement: Settlement,
  choices: Choices,
  serviceProtocolVersion?: string,
): OrderRequest {
  const { Common, orderCheck } = state;
  const { userInfo, isPublicPin } = Common;
  const skus = Object.values(settlement.skuInfoMap ?? {});
  const partialRemodelSkuIds = Object.keys(choices.remodel).filter(
    (skuId) => choices.remodel[skuId] && settlement.partialRemodelableMap?.[skuId] === true,
  );
  const request: OrderRequest = {
    ...commonOrderOf(base, state, settlement, serviceProtocolVersion),
    shopGuidePin: userInfo.pin,
    invoiceDTO: isPublicPin ? { invoiceType: 0 } : invoiceToSend(orderCheck.invoiceInfo),
    isCorporateTransfer: choices.isCorporateTransfer,
    ...(choices.externalOrderCode && { externalOrderCode: choices.externalOrderCode }),
    ...(partialRemodelSkuIds.length > 0 && { partialRemodelSkuIds }),
    ...(isHKTenant() && { skuBasicSpecialMap: orderCheck.skuBasicSpecialMap }),
    ...(isRecycleOffered(settlement) && { recycleFlag: choices.recycleFlag }),
    ...(isDroneRegulationEnabledByTenant() && {
      droneRegulationFlag: skus.some(({ qjglxsp }) => qjglxsp === DRONE_REGULATION_REQUIRED_FLAG),
    }),
  };
  return settleParams(request, { select: (selector) => selector(state) }) as OrderRequest;
}
