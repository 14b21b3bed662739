/*
 * Turns the chosen goods, the warranty and the proof pictures into the payload of a bind request.
 * Each line is mapped from the fields of its channel to common names, then stripped of missing
 * values; pictures are reduced to their stored addresses. It is pure mapping and checks nothing,
 * so the caller has to make sure beforehand that the request is complete.
 */
import type {
  BindMethod,
  BindRequest,
  BoundSku,
  BoundWarranty,
  ProofImage,
  ProofKind,
  SelectedLine,
} from './bindingRecords';

/**
 * Another bizCode, or none, gives undefined, and the field is then left out. The 0 for B1
 * survives, because present drops undefined and null but not other falsy values.
 */
const orderTypes: Partial<Record<string, number>> = { B1: 0, B4: 2 };
const OTHER_CHANNEL = 1;

function skuOf(line: SelectedLine, { pin, payTime }: BoundWarranty, bindMethod: BindMethod): BoundSku {
  const common = { mainSkuName: line.skuName, mainSkuImgUrl: line.imgUrl, mainSkuPin: pin };
  if (bindMethod === 'phone')
    return {
      ...common,
      mainSkuOrderNo: line.dispatcherOrderSN,
      mainSkuCode: line.skuCode,
      mainSkuSaleQuantity: line.quantity,
      mainSkuSaleAmount: line.totalAmount,
      mainSkuOrderType: OTHER_CHANNEL,
      mainSkuPayTime: payTime ?? undefined,
    };
  // A realPrice that is missing, zero or not readable as a number gives way to vexaPrice: "0.00"
  // becomes 0, which is falsy.
  return {
    ...common,
    mainSkuOrderNo: line.orderNo,
    mainSkuCode: line.skuId,
    mainSkuSaleQuantity: line.itemCount,
    mainSkuSaleAmount: Number(line.realPrice) ? line.realPrice : line.vexaPrice,
    mainSkuOrderType: orderTypes[line.bizCode ?? ''],
    mainSkuUuid: line.skuUuid,
    mainSkuPayTime: line.payTime,
  };
}

/** What is missing is left out. */
const present = (sku: BoundSku): BoundSku =>
  Object.fromEntries(Object.entries(sku).filter(([, value]) => value !== undefined && value !== null));

/**
 * Pictures with an empty ossUrl are skipped, so the list can be shorter than the one shown.
 */
const addressesOf = (images: readonly ProofImage[]) => images.map(({ ossUrl }) => ossUrl).filter(Boolean);

interface Binding extends Record<ProofKind, readonly ProofImage[]> {
  warrantyOrder: BoundWarranty;
  selectedProducts: readonly SelectedLine[];
}

export function bindRequestOf(binding: Binding, bindMethod: BindMethod): BindRequest {
  const { warrantyOrder, selectedProducts, invoiceImage, productImage, otherImage } = binding;
  return {
    docId: warrantyOrder.orderId,
    mainSku: selectedProducts.map((line) => present(skuOf(line, warrantyOrder, bindMethod))),
    invoiceImage: addressesOf(invoiceImage),
    mainSkuImage: addressesOf(productImage),
    otherImage: addressesOf(otherImage),
  };
}
