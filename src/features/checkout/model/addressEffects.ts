import { handleLocationId } from '#/features/cart/settle/locationId';
import type { CustomerAddress } from '#/features/customer/address/records';
import { sensitiveInfoDecrypt } from '#/features/customer/auth/sensitiveInfo';
import { isHKTenant } from '#/i18n/tenant';
import type { Effects } from '#/shell/store';
import type { SettleRequest } from '../records';
import * as service from './checkoutService';
import { refuseSettlement, type SettleCallbacks, tellShortage } from './loadEffects';
import { covered, operate, sayFailure, settleParams } from './operate';
import { querySalesReceiptInfo, updateSalesReceiptInfo } from './receiptService';
import { saveSettle } from './settlementEffects';

interface AddressChange extends SettleCallbacks {
  params: SettleRequest;
  address: CustomerAddress;
  /** Asks for the days of delivery, too. */
  updateDeliveryInfo?: boolean;
  /** Runs in every case. */
  finishCallback?: () => void;
}

const textOf = (address: CustomerAddress) =>
  address.fullAddress ||
  [address.provinceName, address.cityName, address.countyName, address.townName, address.addressDetail].join('');

/** Settles the order for another address. */
export async function changeAddress(change: AddressChange, tools: Effects): Promise<void> {
  const { put, select } = tools;
  const { address, updateDeliveryInfo, finishCallback } = change;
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
      if (salesScene === 'quickSales') {
        const { smartQuickPayInfo } = select((s) => s.SmartComfortHome);
        const payload = { smartQuickPayInfo: { ...smartQuickPayInfo, quickSaleAddressVo: address } };
        put({ type: 'SmartComfortHome/updateState', payload });
      }
      if (pin) void put({ type: 'orderCheck/saveReceiptByAddress', addressId: address.addressId, pin });
      await saveSettle({ data }, tools);
      if (updateDeliveryInfo) void put({ type: 'orderCheck/queryAllDeliveryInfo', settleData: params, locationId });
      tellShortage(data, change);
    },
    fail: (answer) =>
      refuseSettlement(answer, change, () =>
        put({ type: 'ProductCart/setCustomerAddress', customerAddress: textOf(address) }),
      ),
  });
}

/** Hong Kong: receipts are made out to the address that the goods go to. */
export async function saveReceiptByAddress({ addressId, pin }: { addressId?: string; pin: string }): Promise<void> {
  if (!isHKTenant() || !addressId) return;
  const result = await covered(async () => {
    const { data: receipt } = await querySalesReceiptInfo({ customerPin: pin });
    const { code, emailEncrypt } = receipt ?? {};
    const plain = emailEncrypt ? (await sensitiveInfoDecrypt({ emailEncrypt })).data : undefined;
    return updateSalesReceiptInfo({
      addressId,
      saveSceneType: 1,
      pin,
      ...(code && { code }),
      ...(plain?.email && { email: plain.email }),
    });
  });
  if (!result.success) sayFailure(result);
}
