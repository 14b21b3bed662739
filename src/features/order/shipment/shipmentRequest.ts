import type { PickupItem, ShipmentRequest } from './shipmentRecords';
import { codeFieldOf, useNormaltempletTypes } from './templates';

export interface CheckedCode {
  /** None when scanning was skipped. */
  data?: string;
  /** "priceTag", "69" or "other". */
  codeType?: string | null;
}

interface Sender {
  tenantId?: string;
  pin?: string;
  goodsCode?: string;
}

/** The request to let an item out, or nothing when the code is that of other goods. */
export function shipmentRequest(
  item: PickupItem,
  { data, codeType }: CheckedCode,
  { tenantId, pin, goodsCode }: Sender,
): ShipmentRequest | undefined {
  const { skuId, itemCount, purchaseOu, vendorCode, templetType } = item;
  const field = codeFieldOf(item, codeType);
  if (field === 'skuId' && data && data !== String(skuId)) return undefined;
  return {
    tenantId,
    ladingCode: goodsCode,
    doCode: item.orderId,
    shipMan: pin,
    shipItemDtos: [
      {
        skuId,
        qty: itemCount,
        shipSkuType: useNormaltempletTypes.includes(templetType) ? 0 : templetType,
        ouId: purchaseOu,
        supplierCode: vendorCode,
        ...(data && { [field]: data }),
      },
    ],
  };
}
