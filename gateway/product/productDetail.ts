/*
 * Answers two gateway calls: the full detail record of one sku, and what is needed to share goods
 * by link and QR code. The detail begins as a record for ordinary goods; a deposit sale or a
 * single piece then lays its own partial record over it, so the order of the spreads decides which
 * value wins. Prices and stock follow the place in the request, while a piece is looked up, and
 * compared with new goods, at the shop itself. An unknown sku gets the same refusal from both
 * calls, and the offers functions share it.
 */
import type { DetailRequest, ShareRequest } from '#/features/product/detail/productDetailService';
import { businessTypesEnum, type ProductDetail, type ProductShare } from '#/features/product/detail/productRecords';
import { isPieceSold } from '../checkout/data/pieceSales';
import { qrPicture } from '../core/qrPicture';
import type { GatewayFunctions } from '../core/types';
import { storeById } from '../session/data/company';
import { brandIdOf, type Goods, goodsBySku, isReduced, isSet, kindOf, PICTURES, variantsOf } from './data/goods';
import {
  DELIVERY,
  forCompanies,
  isForDeposit,
  isSentByMaker,
  listPriceAt,
  type Place,
  placeOf,
  plusPriceAt,
  priceAt,
  stateOf,
} from './data/goodsInStore';
import { promotionsOf } from './data/goodsOffers';
import { type Piece, pieceByCode } from './data/goodsPieces';
import { landingServicesOf, promisesOf, surveyOf } from './data/goodsServices';
import { isCollected } from './productCollection';

/**
 * Returned like any answer, not thrown: callers tell it apart by `success`, which the good answers
 * here leave out.
 */
export const noSuchGoods = { success: false, resCode: 'RA0404', message: '商品不存在或已下架' };

/** `inSale` has the price list of the sale at hand, by which members pay. */
function pricesOf(goods: Goods, place: Place, inSale = place) {
  const skuPrice = listPriceAt(goods, place);
  const salePrice = priceAt(goods, place);
  // The reduction alone decides whether a crossed-out price appears. At a list price of 5000 and a
  // price of 4500, reduced goods get promotionPrice 4500 and lineationPrice 5000; otherwise both
  // are null, even if the two prices differ.
  const hit = isReduced(goods);
  return {
    hit,
    salePrice,
    priceResult: {
      skuPrice,
      promotionPrice: hit ? salePrice : null,
      keplerPrice: priceAt(goods, forCompanies(place)),
      plusPrice: plusPriceAt(goods, inSale),
      lineationPrice: hit ? skuPrice : null,
    },
  };
}

/**
 * Sets drop repeated colours and sizes but keep the order of first appearance. The sku map joins
 * both with a comma, so a white 10kg variant is found under "white,10kg". A pair that no variant
 * has is missing from the map, and of two variants with the same pair the later one stays.
 */
function attributesOf(goods: Goods): ProductDetail['attrResult'] {
  const variants = variantsOf(goods);
  return {
    salePropList: [
      { salePropName: '颜色', salePropValues: [...new Set(variants.map(({ color }) => color))] },
      { salePropName: kindOf(goods).sizeName, salePropValues: [...new Set(variants.map(({ size }) => size))] },
    ],
    skuMap: Object.fromEntries(variants.map(({ color, size, skuId }) => [`${color},${size}`, skuId])),
  };
}

/** The same drawing in front view and in the other colours. */
const picturesOf = (goods: Goods) =>
  [...new Set([goods, ...variantsOf(goods)].map(({ picture }) => picture.slice(PICTURES.length)))]
    .filter(Boolean)
    .map((path) => ({ path, yn: 1 }));

/**
 * Only the selling points are text; the other three fields are paths that carry the sku, so their
 * content is fetched separately.
 */
function textsOf(goods: Goods) {
  const { name } = kindOf(goods);
  return {
    sellingPoints: `${goods.feature}，${goods.size}${name}的热门之选。${goods.brand}整机保修三年，支持以旧换新，送货时可带走旧机。`,
    proDescribes: `/gateway/pages/productIntroduction?skuId=${goods.skuId}`,
    proSpecifications: `/gateway/pages/productSpecifications?skuId=${goods.skuId}`,
    proAfterSale: `/gateway/pages/productPackage?skuId=${goods.skuId}`,
  };
}

/** Samples are taken along; what lies in the central warehouse is brought. */
const waysOf = ({ isClearance, stockKind }: Piece) => [
  ...(stockKind === 1 || !isClearance ? [DELIVERY.pickUp] : []),
  ...(isClearance ? [DELIVERY.home] : []),
];

/**
 * Laid over the record of new goods. The spread is shallow, so `priceResult` is replaced whole and
 * the promotion, company and plus prices of new goods disappear. A piece at 3000 of goods that
 * cost 4500 new shows salePrice 3000 and 4500 crossed out. `waysOf` yields at least one way for
 * any piece, with pick-up first where it is possible, so the first one can be preselected.
 */
const ofPiece = (piece: Piece, isSold: boolean, newPrice: number): Partial<ProductDetail> => ({
  sampleCode: piece.code,
  inventoryType: piece.stockKind,
  hit: false,
  salePrice: piece.price,
  priceResult: { skuPrice: newPrice, lineationPrice: newPrice },
  marketable: !isSold,
  unMarketableCause: isSold ? { code: '27', name: '这件商品已售出' } : null,
  inventory: isSold ? 0 : 1,
  availableDeliveryTypes: waysOf(piece),
  selectedDeliveryType: waysOf(piece)[0],
});

/**
 * Takes the place of any cause that the stock gave, because the deposit record is spread later.
 */
const notForDeposit = { code: '31', name: '不支持发货定金' };

/** Deposit goods bring their promotions along. Returns and subsidies wait for the sale. */
const ofDeposit = (goods: Goods, place: Place): Partial<ProductDetail> => ({
  factoryShip: isSentByMaker(goods) ? 1 : 0,
  ...(!isForDeposit(goods) && { marketable: false, unMarketableCause: notForDeposit }),
  promotionResult: {
    promoInfos: promotionsOf(goods, place, businessTypesEnum.DELIVERYDEPOSIT).filter(
      ({ promotionLabel }) => !promotionLabel,
    ),
  },
  recycleSpecificationVo: null,
});

/**
 * Compares strictly, so the type must already be a number. A missing type turns into NaN and
 * matches neither.
 */
const isOfPieces = (type: unknown) => type === businessTypesEnum.PROTOTYPE || type === businessTypesEnum.CLEARANCE;

export const productDetailFunctions: GatewayFunctions = {
  'app.production.product.queryBySkuId'(request: DetailRequest, { pin }) {
    const goods = goodsBySku(request.skuId);
    if (!goods) return noSuchGoods;
    const place = placeOf(request);
    const { obstacle, deliveryTypes, inventory } = stateOf(goods, place);
    // Its price is that of the store, wherever it goes.
    const store = placeOf({ shopId: request.shopId });
    const isPiece = isOfPieces(Number(request.businessTypes));
    const piece = isPiece ? pieceByCode(request.sampleCode, store) : undefined;
    // Compares objects rather than skus, so both lookups must hand out the same goods object. An
    // unknown code leaves `piece` undefined and is refused here too, as is a piece that belongs to
    // another sku.
    if (isPiece && piece?.goods !== goods) return noSuchGoods;
    // A wish counts only if it is among the ways on offer; otherwise the first way is selected, or
    // null when there is none.
    const wanted = Number(request.selectedDeliveryType ?? -1);
    // Changes the place for the plus price alone; the other prices still use `place`.
    const isForCompanies = Number(request.businessTypes) === businessTypesEnum.ENGINEMACH;
    // The deposit and piece records must stay last, since they replace price, stock and delivery
    // fields set above them. Where their condition fails, the spread gets false or undefined and
    // adds nothing.
    const data: ProductDetail = {
      skuId: goods.skuId,
      skuName: goods.name,
      mainPic: goods.picture.slice(PICTURES.length),
      imagePrefix: PICTURES,
      productDetailImg: picturesOf(goods),
      brandId: brandIdOf(goods),
      thirdCategoryId: goods.kindId,
      itemType: goods.isOwnBrand ? 1 : 0,
      skuType: goods.isOfMerchant ? 1 : 0,
      virtualSuit: isSet(goods),
      collectStatus: isCollected(pin, goods.skuId) ? 1 : 0,
      ...pricesOf(goods, place, isForCompanies ? forCompanies(place) : place),
      marketable: !obstacle,
      unMarketableCause: obstacle ?? null,
      inventory,
      availableDeliveryTypes: deliveryTypes,
      selectedDeliveryType: deliveryTypes.find((type) => type === wanted) ?? deliveryTypes[0] ?? null,
      cacFlag: kindOf(goods).name === '空调',
      attrResult: attributesOf(goods),
      ...promisesOf(goods),
      surveyInfo: surveyOf(goods),
      templateItemNameAndChargeVos: [{ items: landingServicesOf(goods) }],
      ...textsOf(goods),
      ...(Number(request.businessTypes) === businessTypesEnum.DELIVERYDEPOSIT && ofDeposit(goods, place)),
      ...(piece && ofPiece(piece, isPieceSold(piece), priceAt(goods, store))),
    };
    return { data };
  },
  'app.production.product.getSkuShareInfo'({ skuId, skuIdList, shopId, shareWay }: ShareRequest) {
    // A list takes precedence over the single sku. Only its first goods are looked up, shown and
    // priced, but the link names them all, as in "skuId=11,12".
    const skuIds = skuIdList ?? [skuId];
    const goods = goodsBySku(skuIds[0]);
    if (!goods) return noSuchGoods;
    const qrCodeUrl = `https://m.selvo.example/share?skuId=${skuIds.join(',')}&shop=${shopId ?? ''}&way=${shareWay}`;
    // The picture keeps its full path here, hence the empty prefix; the detail record splits the
    // two. The QR code holds the very link that is returned beside it.
    const data: ProductShare = {
      skuId: goods.skuId,
      skuName: goods.name,
      mainPic: goods.picture,
      imagePrefix: '',
      image: `data:image/png;base64,${qrPicture(qrCodeUrl)}`,
      qrCodeUrl,
      shopName: storeById(shopId)?.name,
      vexaPrice: pricesOf(goods, placeOf({ shopId })).salePrice,
      hidePrice: false,
    };
    return { data };
  },
};
