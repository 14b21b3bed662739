import { handleLocationId } from '#/features/cart/settle/locationId';
import { handleSettleParmasBySmartComfort } from '#/features/cart/settle/smartComfort';
import { isRecycleServiceEnabledByTenant } from '#/features/product/tenant/detailTenant';
import { servedCustomer } from '#/features/session/common/customer';
import { handleSettleParmasByIdentity } from '#/features/session/identity/identityRules';
import { isHKTenant } from '#/i18n/tenant';
import { Global } from '#/shell/Global';
import { getStore } from '#/shell/store';
import { DRONE_REGULATION_REQUIRED_FLAG, isDroneRegulationEnabledByTenant } from '../../model/droneRegulation';
import { invoiceToSend } from '../../model/invoice';
import type { OrderRequest, Settlement, SettleRequest } from '../../records';
import { addressOf } from '../AddressFloor';
import type { Choices } from '../useChoices';

/** Whether the customer can have old goods taken back with this order. */
export const isRecycleOffered = (settlement: Settlement | null): boolean =>
  isRecycleServiceEnabledByTenant() && Boolean(settlement?.recycleSpecificationVo?.tradeInServiceName);

/** The order, as it shows on the page. */
export function orderRequestOf(
  base: SettleRequest,
  settlement: Settlement,
  choices: Choices,
  serviceProtocolVersion?: string,
): OrderRequest {
  const { Common, orderCheck } = getStore().getState();
  const { userInfo, isPublicPin } = Common;
  const customer = servedCustomer({ Common });
  const address = addressOf(orderCheck);
  const skus = Object.values(settlement.skuInfoMap ?? {});
  const partialRemodelSkuIds = Object.keys(choices.remodel).filter(
    (skuId) => choices.remodel[skuId] && settlement.partialRemodelableMap?.[skuId] === true,
  );
  const request: OrderRequest = {
    ...base,
    settleId: settlement.settleId,
    ...(address && { addressId: address.addressId, locationId: handleLocationId(address) }),
    userPinType: isPublicPin ? 1 : 0,
    userName: customer.nickname || address?.name,
    userPhone: customer.mobile || address?.mobile,
    avatar: customer.yunMidImageUrl || '',
    shopGuidePin: userInfo.pin,
    shopGuideName: userInfo.userName,
    paymentPath: Global.isPosDevice ? 4 : 2,
    remarks: orderCheck.remarks,
    invoiceDTO: isPublicPin ? { invoiceType: 0 } : invoiceToSend(orderCheck.invoiceInfo),
    isCorporateTransfer: choices.isCorporateTransfer,
    ...(choices.externalOrderCode && { externalOrderCode: choices.externalOrderCode }),
    ...(serviceProtocolVersion && { serviceProtocolVersion }),
    ...(partialRemodelSkuIds.length > 0 && { partialRemodelSkuIds }),
    ...(isHKTenant() && { skuBasicSpecialMap: orderCheck.skuBasicSpecialMap }),
    ...(isRecycleOffered(settlement) && { recycleFlag: choices.recycleFlag }),
    ...(isDroneRegulationEnabledByTenant() && {
      droneRegulationFlag: skus.some(({ qjglxsp }) => qjglxsp === DRONE_REGULATION_REQUIRED_FLAG),
    }),
  };
  return handleSettleParmasByIdentity(handleSettleParmasBySmartComfort(request, Common.salesScene)) as OrderRequest;
}
