/*
 * Handles three gateway calls that check, price and sell a single piece, found by its code in a
 * store. Each handler looks the piece up again and gives the same refusal when it is missing or
 * sold, so none relies on an earlier call. Settling keeps the customer's delivery wish and returns
 * the trade; ordering writes a quotation and then records the sale with it. That sale record turns
 * away later customers, and it also leads a repeated request back to its order.
 */
import { orderTypeEnum } from '#/features/cart/settle/orderTypes';
import type {
  PieceBinding,
  PieceOrderRequest,
  PieceTrade,
  TradeRequest,
} from '#/features/checkout/pieces/pieceRecords';
import type { InvoiceInfo } from '#/features/checkout/settlementRecords';
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { addressOf } from '../customer/data/customerAddresses';
import { addQuotation, noteOn } from '../order/data/orderQuotations';
import type { SoldLine } from '../order/data/orderRecords';
import { PICTURES } from '../product/data/goods';
import { DELIVERY, placeOf } from '../product/data/goodsInStore';
import { type Piece, pieceByCode } from '../product/data/goodsPieces';
import { workplaceOf } from '../session/data/workplaces';
import { isPieceSold, saleOfPiece, sellPiece } from './data/pieceSales';
import { deliveryOf, giftsOf, keepWish } from './pieceSaleDelivery';

/**
 * A missing address is refused with the same code as a sold piece, so only the message tells the
 * two apart.
 */
const refuse = (message: string): Answer => ({ success: false, code: '2010470', message });
const isGone = refuse('这件商品已售出，请选择其他商品');

const pieceAt = (code: string | null | undefined, shopId: unknown): Piece | undefined =>
  pieceByCode(code, placeOf({ shopId }));

/**
 * Only checks and reserves nothing, so the later calls have to check again.
 */
function bind({ sampleCode, whId }: PieceBinding): Answer {
  const piece = pieceAt(sampleCode, whId);
  return !piece || isPieceSold(piece) ? isGone : { data: true };
}

function tradeOf(piece: Piece, { pin, addressVO }: Pick<TradeRequest, 'pin' | 'addressVO'>): PieceTrade {
  const { goods, code, price } = piece;
  // The picture's prefix is cut off by length alone, so goods.picture has to start with PICTURES.
  const mainSku = {
    id: goods.skuId,
    name: goods.name,
    promotionPrice: price,
    imgUrl: goods.picture.slice(PICTURES.length),
    prototypeCode: code,
    num: 1,
    qjglxsp: '0',
  };
  // Without an address the city passed on is NaN, as Number(undefined) gives that.
  return {
    superCartVo: {
      totalPrice: price,
      productNum: 1,
      productInfos: [{ product: { mainSku, giftInfoList: { gifts: giftsOf(piece) } } }],
    },
    ...deliveryOf(piece, pin, Number(addressVO?.cityId)),
  };
}

function settle(request: TradeRequest): Answer {
  const piece = pieceAt(request.prototypeCode, request.shopId);
  if (!piece || isPieceSold(piece)) return isGone;
  // The wish has to be kept before tradeOf runs, because deliveryOf reads it back from the store;
  // the other way round the answer would show the previous choice.
  if (request.defectiveCalendarReq) keepWish(piece, request.pin, request.defectiveCalendarReq);
  return { data: tradeOf(piece, request) };
}

/** `brought`: the skus that don't wait in the store. */
function linesOf(piece: Piece, brought: ReadonlyArray<string | undefined>): SoldLine[] {
  const { goods, code, price } = piece;
  const main: SoldLine = {
    uuid: code,
    skuId: goods.skuId,
    name: goods.name,
    picture: goods.picture.slice(PICTURES.length),
    price,
    num: 1,
    kind: 'goods',
    isPickedUp: !brought.includes(goods.skuId),
    pieceCode: code,
  };
  // Gift lines put the piece code before the gift's id, so a piece P7 gives P7-410000007, apart
  // from the main line's P7. Their price of 0 keeps the sum of the lines equal to the price of the
  // piece.
  const gifts = giftsOf(piece).map(
    ({ id, name, num }): SoldLine => ({
      uuid: `${code}-${id}`,
      skuId: id,
      name,
      num,
      picture: 'gift.svg',
      price: 0,
      kind: 'gift',
      isPickedUp: !brought.includes(id),
    }),
  );
  return [main, ...gifts];
}

const invoiceOf = (request: PieceOrderRequest): Partial<InvoiceInfo> => ({
  invoiceType: request.invoiceType,
  invoiceTitle: request.invoiceTitle,
  invoiceContent: request.invoiceContent,
  invoicePersonalName: request.invoicePersonalName,
  invoiceCompanyName: request.invoiceCompanyName,
  invoiceTaxpayerCode: request.invoiceTaxpayerCode,
  taxPhone: request.taxPhone,
  taxEmail: request.taxEmail,
});

/** A piece is sold once. Whoever has bought it and asks again finds the same order: the answer was lost on the way. */
function create(request: PieceOrderRequest, { pin: staffPin = '', tenant }: Call): Answer {
  // Nothing in here is awaited, so no other request of this process can run between the check for
  // a sale and the sale itself. An await in between would let two customers buy one piece.
  const { pin: userPin, shopId, addressId, defectiveCalendarReq } = request;
  const piece = pieceAt(request.prototypeCode, shopId);
  const sold = piece && saleOfPiece(piece.code);
  const notes = { remark: request.remarks, invoice: invoiceOf(request) };
  // This has to come before the check for sold pieces, which would refuse the repeated request.
  // Customer and staff member must both match; the notes of the repeat go to the order found.
  if (sold?.userPin === userPin && sold.staffPin === staffPin) return { data: { orderCode: noteOn(sold, notes).code } };
  if (!piece || isPieceSold(piece)) return isGone;
  // Read only for its days, which serve as a fallback below; the city is given as 0.
  const { selectedSettleCalendarVos } = deliveryOf(piece, userPin, 0);
  const brought = defectiveCalendarReq.settleSkuVos
    .filter(({ settleShipmentType }) => settleShipmentType === DELIVERY.home)
    .map(({ itemNum }) => itemNum);
  // One sku to be brought is enough to make the order a delivery that needs an address, even if
  // the rest is picked up.
  const isPickedUp = !brought.length;
  const address = addressOf(userPin, addressId);
  if (!isPickedUp && !address) return refuse('请先选择收货地址');
  const { smallMediumShipmentDate, largeAppliancesShipmentDate, wxlargeAppliancesShipmentDate } = defectiveCalendarReq;
  // The order matters, as the first day left becomes that of the order: with large goods on the
  // 12th and small ones on the 10th, it is the 12th.
  const days = [largeAppliancesShipmentDate, wxlargeAppliancesShipmentDate, smallMediumShipmentDate].filter(
    (day) => day != null,
  );
  // The fallback counts only when the request names no day. Samples have no calendar days either,
  // so their day and time stay undefined.
  const [first = selectedSettleCalendarVos?.[0]] = days;
  const quotation = addQuotation({
    tenant,
    shopId: Number(shopId),
    bStoreId: workplaceOf(staffPin, tenant).bStoreId,
    staffPin,
    userPin,
    settleType: orderTypeEnum.normal,
    kind: piece.isClearance ? 'clearance' : 'sample',
    addressId,
    lines: linesOf(piece, brought),
    total: piece.price,
    off: {},
    freight: 0,
    toPay: piece.price,
    ...(!isPickedUp && { address }),
    day: first?.shipmentDate,
    time: first?.shipmentTime,
    days,
    ...notes,
  });
  // Comes last because the sale is recorded with the finished quotation; a refusal further up
  // leaves the piece for sale.
  sellPiece(piece, quotation);
  return { data: { orderCode: quotation.code } };
}

/** Sells samples and clearance goods piece by piece. */
export const pieceSaleFunctions: GatewayFunctions = {
  'app.maxel.bindSample': bind,
  'app.cart.protTypeC.getProtTypeTradeInfo': settle,
  'app.cart.protTypeC.createProvisOrder': create,
};
