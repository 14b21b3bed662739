import { handleLocationId, isSameLocation } from '#/features/cart/settle/locationId';
import { deliveryDepositTypes } from '#/features/cart/settle/orderTypes';
import type { AddressBook, CustomerAddress } from '#/features/customer/address/addressRecords';
import { getAddress } from '#/features/customer/address/addressService';
import { triggerCpsAllianceLinkForSkuInfos } from '#/features/product/commission/allianceLinks';
import { shouldPassUnplOnCheckout } from '#/features/product/commission/cpsRules';
import { levelOfCustomer } from '#/features/session/customer';
import type { ServiceResult } from '#/net/result';
import type { Effects } from '#/shell/store';
import type { ChangedSettlement, Settlement, SettleRequest, Shortage } from '../settlementRecords';
import * as service from './checkoutService';
import { covered, sameCheckout, settleParams } from './operate';
import { type RefusalCallbacks, sayRefusal } from './refusal';
import { saveSettle } from './settlementEffects';
import { shopAddressOf } from './shopAddress';

/** What the page says of a settlement that can't be shown as it is. */
export interface SettleCallbacks extends RefusalCallbacks {
  /** Some goods can't be sold, or a new address has changed services. */
  callBack?: (shortage: Shortage) => void;
}

/** By customer. */
const clearing = new Map<string, Promise<unknown>>();
export const gatewayCleared = (userPin: string): Promise<unknown> | undefined => clearing.get(userPin);

/** The gateway forgets a settlement. The next one waits for that. */
async function clearAtGateway(params: Pick<SettleRequest, 'settleType' | 'userPin'>, tools: Effects): Promise<void> {
  const all = Promise.all([gatewayCleared(params.userPin), service.clearOrder(settleParams(params, tools))]);
  clearing.set(params.userPin, all);
  await all;
}

/** Closes a checkout, here at once and then at the gateway. */
export async function clearOrder(
  { params }: { params: Pick<SettleRequest, 'settleType'> & Partial<Pick<SettleRequest, 'userPin'>> },
  tools: Effects,
): Promise<void> {
  const { put, select } = tools;
  const { currentCpin, userInfo } = select((s) => s.Common);
  const userPin = params.userPin ?? currentCpin;
  put({ type: 'orderCheck/initCheckInfo' });
  put({ type: 'address/setUseAddress', address: {} });
  // Whoever has signed out can ask the gateway for nothing.
  if (userPin && userInfo.pin) await clearAtGateway({ settleType: params.settleType, userPin }, tools);
}

/** The public customer's addresses are strangers'. */
async function addressBookOf(pin: string, { select }: Effects): Promise<AddressBook> {
  if (select((s) => s.Common.isPublicPin)) return { addAddressPermission: true };
  return (await getAddress({ pin })).data ?? {};
}

export const shortageOf = ({ cartVO, serviceChangeList, changedServiceList }: ChangedSettlement): Shortage => ({
  unusableProducts: cartVO?.unusableProducts ?? [],
  serviceChangeList: serviceChangeList ?? changedServiceList ?? [],
});

/** Says what can't be sold and what has changed. False when there is nothing to say. */
export function tellShortage(settlement: ChangedSettlement, { callBack }: SettleCallbacks): boolean {
  const shortage = shortageOf(settlement);
  const isShort = shortage.unusableProducts.length > 0 || shortage.serviceChangeList.length > 0;
  if (isShort) callBack?.(shortage);
  return isShort;
}

const isUsual = ({ addressDefault, effectiveFlag }: CustomerAddress) =>
  addressDefault === true && effectiveFlag === true;

/** Credits the sale to the staff member while they look through it: the order doesn't wait for that. */
function creditAffiliate({ skuInfoMap }: Settlement, settleType: number, { put, select }: Effects): void {
  const skus = skuInfoMap ?? {};
  if (
    deliveryDepositTypes.includes(settleType) ||
    !shouldPassUnplOnCheckout(
      select((s) => s.Common.businessType),
      settleType,
      skus,
    )
  )
    return;
  void triggerCpsAllianceLinkForSkuInfos(
    Object.entries(skus).map(([skuId, facts]) => ({ ...facts, skuId })),
    put,
  );
}

interface Load extends SettleCallbacks {
  params: SettleRequest;
  /** The address that the cart goes to. */
  cartAddress?: CustomerAddress | null;
  /** The cart's region: province, city, county and town, joined by "-". */
  productCartLocationId?: string;
  /** The goods go to another region than the cart's. */
  showDialogCallBack?: (addresses: readonly CustomerAddress[]) => void;
  /** Asks for the days of delivery, too. */
  updateDeliveryInfo?: boolean;
}

/** Opens a checkout: finds the address and settles the customer's cart. */
export async function getOrderCheck(load: Load, tools: Effects): Promise<void> {
  const { put, select } = tools;
  const { params, cartAddress, productCartLocationId, updateDeliveryInfo } = load;
  put({ type: 'orderCheck/initCheckInfo' });
  const isOpen = sameCheckout(tools);
  const { settleType, userPin } = params;
  // Nothing is chosen yet, whatever another checkout of the customer has left at the gateway.
  if (userPin) void clearAtGateway({ settleType, userPin }, tools);

  const [answer, locationId] = await covered(async () => {
    const isKnown = put({ type: 'Common/hasCustomerInfo' });
    const [book] = await Promise.all([addressBookOf(userPin, tools), gatewayCleared(userPin)]);
    // Companies buy on other terms, which only their record tells.
    const isWhoever = (await isKnown) || select((s) => s.Common.isPublicPin);
    if (!isOpen()) return [];
    if (!isWhoever) return [{ success: false } as ServiceResult<Settlement>];
    const userAddressList = book.addressList ?? [];
    const addAddressPermission = book.addAddressPermission ?? false;
    put({ type: 'orderCheck/setAddressBook', addAddressPermission, userAddressList });
    // Product pages pass on the region alone, not whom the goods are for.
    const known = cartAddress && userAddressList.find(({ addressId }) => addressId === cartAddress.addressId);
    const address = known ?? cartAddress ?? userAddressList.find(isUsual) ?? null;
    put({ type: 'orderCheck/setDestination', address, isUseDefault: !cartAddress && address !== null });
    if (address) put({ type: 'address/setUseAddress', address });
    const addressVO = address ?? shopAddressOf(select((s) => s.Common.shopInfo));
    const location = handleLocationId(addressVO);
    const buyer = { ...params, ...select(levelOfCustomer) };
    const request = settleParams({ ...buyer, locationId: location, addressVO }, tools);
    return [await service.getOrderCheck(request), location] as const;
  });
  if (!answer || !isOpen()) return;
  if (!answer.success || !answer.data) {
    if (!sayRefusal(answer, load)) load.closePage?.();
    return;
  }

  await saveSettle({ data: answer.data }, tools);
  creditAffiliate(answer.data, params.settleType, tools);
  if (updateDeliveryInfo) void put({ type: 'orderCheck/queryAllDeliveryInfo', settleData: params, locationId });
  if (tellShortage(answer.data, load)) return;
  const isOtherRegion = productCartLocationId && !isSameLocation(productCartLocationId, locationId);
  if (isOtherRegion && !select((s) => s.orderCheck.isUseShopAddress)) {
    void put({
      type: 'address/getNewAddress',
      callBack: (addresses) => isOpen() && load.showDialogCallBack?.(addresses),
    });
  }
}

/** Opens the checkout in which a deposit order becomes a sale: the order says what it is about, and where that goes. */
export async function getToSaleOrderCheck(
  { params, ...callbacks }: Pick<Load, 'params'> & RefusalCallbacks,
  tools: Effects,
): Promise<void> {
  tools.put({ type: 'orderCheck/initCheckInfo' });
  const isOpen = sameCheckout(tools);
  const { settleType, userPin } = params;
  const answer = await covered(async () => {
    await clearAtGateway({ settleType, userPin }, tools);
    return service.getOrderCheck(settleParams(params, tools));
  });
  if (!isOpen()) return;
  if (!answer.success || !answer.data) {
    if (!sayRefusal(answer, callbacks)) callbacks.closePage?.();
    return;
  }
  tools.put({ type: 'orderCheck/setDestination', address: answer.data.addressVO ?? null });
  await saveSettle({ data: answer.data }, tools);
}
