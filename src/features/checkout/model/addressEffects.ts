import { sayFailure } from '#/components/dialog/sayFailure';
import { handleLocationId } from '#/features/cart/settle/locationId';
import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import { addressText } from '#/features/customer/address/addressText';
import { sensitiveInfoDecrypt } from '#/features/customer/auth/sensitiveInfo';
import { isHKTenant } from '#/i18n/tenant';
import { hasNoAnswer } from '#/net/result';
import type { Effects } from '#/shell/store';
import type { DeliveryPlan } from '../deliveryRecords';
import { querySalesReceiptInfo } from '../receiptService';
import type { SettleRequest } from '../settlementRecords';
import * as service from './checkoutService';
import { type SettleCallbacks, tellShortage } from './loadEffects';
import { covered, operate, settleParams } from './operate';
import { isNothingToSell, sayRefusal } from './refusal';
import { saveSettle } from './settlementEffects';

const noPlan: DeliveryPlan = {
  smallMediumVO: null,
  largeAppliancesVO: null,
  kivLargeAppliancesVO: null,
  kivFactoryDirectVO: null,
};

interface AddressChange extends SettleCallbacks {
  params: SettleRequest;
  address: CustomerAddress;
  /** Asks for the days of delivery, too. */
  updateDeliveryInfo?: boolean;
  /** Runs in every case. */
  finishCallback?: () => void;
}

/** Settles the order for another address. */
export async function changeAddress(change: AddressChange, tools: Effects): Promise<void> {
  const { put, select } = tools;
  const { address, updateDeliveryInfo, finishCallback } = change;
  const { checkAddress, isUseShopAddress, isUseDefault, invoiceInfo } = select((s) => s.orderCheck);
  const before = { checkAddress, isUseShopAddress, isUseDefault, invoiceInfo };
  put({ type: 'orderCheck/setDestination', address });
  put({ type: 'address/setUseAddress', address });
  // Until the answer is here, the sum is that of the old address.
  put({ type: 'orderCheck/setOutdated', isOutdated: true });
  const locationId = handleLocationId(address);
  const params = { ...change.params, locationId, addressVO: address, addressId: address.addressId };
  await operate({
    tools,
    finishCallback,
    call: () => service.changeAddress(settleParams(params, tools)),
    succeed: async (data) => {
      const { salesScene, currentCpin: pin } = select((s) => s.Common);
      if (salesScene === 'quickSales')
        put({ type: 'SmartComfortHome/setSmartQuickPayInfo', smartQuickPayInfo: { quickSaleAddressVo: address } });
      if (pin) void put({ type: 'orderCheck/saveReceiptByAddress', addressId: address.addressId, pin });
      // The days of the old address count no longer.
      put({ type: 'orderCheck/setDeliveryPlan', plan: noPlan });
      await saveSettle({ data, isForAddress: true }, tools);
      if (updateDeliveryInfo) void put({ type: 'orderCheck/queryAllDeliveryInfo', settleData: params, locationId });
      tellShortage(data, change);
    },
    fail: (answer) => {
      if (hasNoAnswer(answer)) {
        // The earlier address stays, and before an order is made of it, the gateway settles it once more.
        sayFailure(answer, 'systemErrorPleaseTryAgainLater');
        // Unless it was corrected: an order names only its number, and the goods go where that leads now.
        if (address.addressId !== checkAddress?.addressId) {
          put({ type: 'orderCheck/setSettlement', fields: before });
          put({ type: 'address/setUseAddress', address: checkAddress ?? {} });
        }
        put({ type: 'orderCheck/setOutdated', isOutdated: true });
        return;
      }
      if (!isNothingToSell(answer))
        put({ type: 'ProductCart/setCustomerAddress', customerAddress: address.fullAddress || addressText(address) });
      if (sayRefusal(answer, change)) return;
      // Nothing goes there: the pages below stay with the earlier address.
      put({ type: 'orderCheck/setDestination', address: checkAddress });
      change.closePage?.();
    },
  });
}

/** Hong Kong: receipts are made out to the address that the goods go to. */
export async function saveReceiptByAddress(
  { addressId, pin }: { addressId?: string; pin: string },
  { put, select }: Effects,
): Promise<void> {
  if (!isHKTenant() || !addressId) return;
  await covered(async () => {
    const { data: receipt } = await querySalesReceiptInfo({ customerPin: pin });
    const { code, emailEncrypt } = receipt ?? {};
    // The public customer's e-mail is a stranger's.
    const isPublicPin = select((s) => s.Common.isPublicPin);
    const plain = emailEncrypt && !isPublicPin ? (await sensitiveInfoDecrypt({ emailEncrypt })).data : undefined;
    const payload = {
      addressId,
      saveSceneType: 1 as const,
      pin,
      ...(code && { code }),
      ...(isPublicPin && { email: '' }),
      ...(plain?.email && { email: plain.email }),
    };
    await put({ type: 'EditSalesReceipt/submitReceiptInfo', payload });
  });
}
