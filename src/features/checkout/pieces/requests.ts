/*
 * Builds the requests for selling a single piece from the piece itself and the checkout state in
 * the store: one to settle it, one to order it. Both spread the same base out of saleOf. The
 * delivery inside them comes in one shape from two sources: deliveryOf reads a settlement,
 * markedDelivery reads the marks in the Distribution state, and both let datesOf sort the calendar
 * days by piece type. Nothing here dispatches or changes the store, and the state is read at the
 * moment of the call, so build a request right before it is sent.
 */
import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import { t } from '#/i18n/i18n';
import { getStore } from '#/shell/store';
import { chosenFor, shipmentOf } from '../delivery/chosenDelivery';
import { deliveryKinds, pieceTypeEnum, skusOf } from '../model/deliveryKinds';
import { DRONE_REGULATION_REQUIRED_FLAG, isDroneRegulationEnabledByTenant } from '../model/droneRegulation';
import { invoiceToSend } from '../model/invoice';
import { shopAddressOf } from '../model/shopAddress';
import {
  businessTypeEnum,
  type PieceDay,
  type PieceDelivery,
  type PieceForSale,
  type PieceOrderRequest,
  type PieceTrade,
  pieceOrderTypes,
  type TradeRequest,
} from './pieceRecords';

/**
 * Reads the store afresh at each call, so a request doesn't carry state from an earlier render.
 */
const state = () => getStore().getState();

/** A single piece, and whether it is sold off: otherwise it is a sample. */
export interface Piece {
  piece: PieceForSale;
  isClearance: boolean;
}

/**
 * The part that settlement and order have in common. A missing customer pin goes out as an empty
 * string. `as const` keeps the literal types, so `prototype` is 0 | 1 and not just a number.
 */
function saleOf({ piece, isClearance }: Piece) {
  const { currentCpin, userInfo } = state().Common;
  return {
    pin: currentCpin ?? '',
    shopId: userInfo.shopId,
    sourceId: 2,
    prototype: isClearance ? 0 : 1,
    skuId: piece.skuId,
    num: 1,
    prototypeCode: piece.sampleCode,
    prototypeNum: piece.prototypeType,
    vendorCode: piece.vendorCode,
    vendorName: piece.vendorName,
  } as const;
}

/**
 * The address is a parameter and isn't read from the store, because a change of address settles
 * for the new one while the store may still hold the old one. With null, `addressId` is undefined
 * and `addressVO` null. Without a delivery the key `defectiveCalendarReq` is absent, as spreading
 * undefined adds nothing.
 */
export const tradeRequestOf = (
  sale: Piece,
  address: CustomerAddress | null,
  defectiveCalendarReq?: PieceDelivery,
): TradeRequest => ({
  ...saleOf(sale),
  businessType: sale.isClearance ? businessTypeEnum.CLEARANCE : null,
  addressId: address?.addressId,
  addressVO: address,
  ...(defectiveCalendarReq && { defectiveCalendarReq }),
});

/**
 * All three date keys are present in the result, with null for a piece type that has no day; if a
 * type occurs twice, the first day counts. The extra freight is repeated as `shipmentFreight`: one
 * SMALL day with an `addFreight` of 30 gives a small date with a `shipmentFreight` of 30, and null
 * for the other two.
 */
function datesOf(days: readonly PieceDay[] | null | undefined): Omit<PieceDelivery, 'settleSkuVos'> {
  const dayOf = (pieceType: number) => {
    const day = days?.find((one) => one.pieceType === pieceType);
    return day ? { ...day, shipmentFreight: day.addFreight } : null;
  };
  return {
    smallMediumShipmentDate: dayOf(pieceTypeEnum.SMALL),
    largeAppliancesShipmentDate: dayOf(pieceTypeEnum.LAGER),
    wxlargeAppliancesShipmentDate: dayOf(pieceTypeEnum.KIVLAGER),
  };
}

/** The delivery that a settlement has. */
export function deliveryOf(trade: PieceTrade | null): PieceDelivery {
  // Without a settlement this still returns a complete object: no skus and three null dates.
  const { smallMediumVo, largeAppliancesVo, kivLargeAppliancesVo } = trade ?? {};
  const skus = [smallMediumVo, largeAppliancesVo, kivLargeAppliancesVo].flatMap((goods) => goods?.superSkuVos ?? []);
  // Entries whose id isn't a non-empty string are dropped before the mapping, so they don't reach
  // the request.
  return {
    settleSkuVos: skus
      .filter(({ id }) => typeof id === 'string' && id !== '')
      .map(({ itemNum, selectedShipmentType, promiseType }) => ({
        itemNum,
        settleShipmentType: selectedShipmentType,
        pieceType: promiseType,
      })),
    ...datesOf(trade?.selectedSettleCalendarVos),
  };
}

/** The delivery as it is marked on the delivery page. */
export function markedDelivery(): PieceDelivery {
  const { orderCheck, selectSmallVo, selectLagVo, selectKivLagVo } = state().Distribution;
  const choices = { selectSmallVo, selectLagVo, selectKivLagVo };
  // Here the piece type comes from the kind under which a sku was marked, and `skuId` goes out as
  // `itemNum`; deliveryOf takes both from the settlement's own sku instead.
  const settleSkuVos = (['S', 'L', 'KivL'] as const).flatMap((kind) => {
    const { choice, pieceType } = deliveryKinds[kind];
    const skus = skusOf(kind, choices[choice]);
    return skus.map((sku) => ({ itemNum: sku.skuId, settleShipmentType: shipmentOf(sku), pieceType }));
  });
  // Takes the days that belong to the current marks, with the days of the order check as the
  // second source; a null there is passed on as undefined.
  const { days } = chosenFor(choices, orderCheck?.selectedSettleCalendarVos ?? undefined);
  return { settleSkuVos, ...datesOf(days) };
}

/** The order, as it shows on the page. */
export function orderRequestOf(sale: Piece): PieceOrderRequest {
  const { Common, OrderSettlement } = state();
  // The delivery of the order is read from this settlement and not from the marks, so a newly
  // marked delivery has to be settled before it can be ordered.
  const { settlementObj, settleAddress, remarks } = OrderSettlement;
  const invoice = invoiceToSend(OrderSettlement.invoiceInfo);
  // Needed just for the drone flag, which is true as soon as one product requires it. Without a
  // settlement there are no lines and the flag is false; for a tenant without the regulation the
  // key is left out.
  const lines = settlementObj?.superCartVo?.productInfos ?? [];
  return {
    ...saleOf(sale),
    shopGuideName: Common.userInfo.userName,
    shopGuideCode: null,
    addressId: settleAddress?.addressId,
    paymentPath: 2,
    fare: 0,
    invoiceType: invoice.invoiceType,
    invoiceTitle: invoice.invoiceTitle,
    invoiceContent: invoice.invoiceContent,
    invoiceCompanyName: invoice.invoiceCompanyName,
    invoiceTaxpayerCode: invoice.invoiceTaxpayerCode,
    invoicePersonalName: invoice.invoicePersonalName || t('individual'),
    taxPhone: invoice.taxPhone,
    taxEmail: invoice.taxEmail,
    areaCode: OrderSettlement.invoiceInfo.areaCode,
    remarks,
    itemType: sale.piece.itemType,
    orderType: sale.isClearance ? pieceOrderTypes.clearance : pieceOrderTypes.sample,
    userPinType: Common.isPublicPin ? 1 : 0,
    defectiveCalendarReq: deliveryOf(settlementObj),
    shopAddressVO: shopAddressOf(Common.shopInfo),
    ...(isDroneRegulationEnabledByTenant() && {
      droneRegulationFlag: lines.some(({ product }) => product?.mainSku?.qjglxsp === DRONE_REGULATION_REQUIRED_FLAG),
    }),
  };
}
