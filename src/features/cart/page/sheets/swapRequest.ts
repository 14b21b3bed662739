/*
 * Builds the data with which a cart line is swapped, and the price that goes with the question for
 * its services. Lines of a set and single lines are described differently: a set is sent whole,
 * with the set itself as base item and its members as related skus, while a single line becomes
 * the sku from the loaded details. Everything here is computed from the arguments, without
 * touching the store.
 */
import { renderProductAttr } from '#/features/product/detail/detailTexts';
import type { ProductDetail } from '#/features/product/detail/productRecords';
import type { ChosenService } from '#/features/product/sku/chosenService';
import { promotionTypeEnum } from '#/shell/enums';
import { type Amount, computerMultiply } from '#/shell/utils/amounts';
import { type CartItem, type CartProduct, type CartSkuItem, cartItemTypes } from '../../cartRecords';
import type { FoundLine } from '../cartRows';

/**
 * The panel's short field `c` becomes `serviceCategoryCode`, the reverse of what `boughtServices`
 * does.
 */
const itemOf = (service: ChosenService, num: number): CartItem => ({
  skuId: String(service.skuId),
  itemType: cartItemTypes.service,
  num,
  name: service.name,
  price: service.price,
  serviceCategoryCode: service.c,
});

/**
 * Unlike `itemOf`, it keeps the count that each service already has.
 */
const servicesOf = ({ serviceSkuList }: CartProduct): readonly CartItem[] =>
  (serviceSkuList ?? []).map(({ skuId, num, name, price, serviceCategoryCode }) => ({
    skuId,
    itemType: cartItemTypes.service,
    num,
    name,
    price,
    serviceCategoryCode,
  }));

/** The services of a line, as the panel marks them. */
export const boughtServices = ({ serviceSkuList }: CartProduct): readonly ChosenService[] =>
  (serviceSkuList ?? []).map(({ skuId, name, price, serviceCategoryCode }) => ({
    skuId,
    name,
    price,
    c: serviceCategoryCode,
    // Delivery and installation alone have no category.
    ...(!serviceCategoryCode && { type: 'landingMatch' }),
  }));

/** What takes a line's place: another sku, or the same with other services. In a set only services change. */
export function swapOf(
  { product: line, suit }: Pick<FoundLine, 'product' | 'suit'>,
  detail: Partial<ProductDetail>,
  services: readonly ChosenService[],
): CartSkuItem {
  // Each service is counted like the line: 3 pieces get 3 of each chosen service.
  const chosen = services.map((service) => itemOf(service, line.num));
  // The details are not used in this branch. In a set of A and B where B is the line, B gets the
  // chosen services and A is sent with those it has. If nothing is chosen, B gets an empty list.
  if (suit) {
    const { suitId, num, name, price, productSets } = suit;
    return {
      suitPromoId: suitId,
      baseSkuItem: { skuId: suitId, itemType: cartItemTypes.suit, num, name, price },
      relationSkus: (productSets ?? []).map((member) => ({
        skuId: member.skuId,
        itemType: cartItemTypes.product,
        num: member.num,
        name: member.name,
        price: member.price,
        attribute: member.attribute,
        imgUrl: member.imgUrl,
        relationSkus: member.id === line.id ? chosen : servicesOf(member),
      })),
    };
  }
  // A virtual suit also names its id as `vskuId` and has its own item type. Without chosen
  // services `relationSkus` is left out altogether. An absent sku id becomes '', which `SkuSheet`
  // tests before it sends anything.
  return {
    ...(detail.virtualSuit && { vskuId: detail.skuId }),
    baseSkuItem: {
      skuId: detail.skuId ?? '',
      itemType: detail.virtualSuit ? cartItemTypes.virtualSuit : cartItemTypes.product,
      num: line.num,
      name: detail.skuName,
      attribute: renderProductAttr(detail),
      imgUrl: detail.mainPic,
      price: detail.salePrice,
      ...(chosen.length > 0 && { relationSkus: chosen }),
    },
  };
}

/** The price on which services are reckoned: without the cash gifts that are chosen. */
export function mainSkuPriceOf({ showPrice, selectPromotionList }: CartProduct): number {
  // Sums are made in thousandths and divided once at the end, as adding decimal fractions directly
  // can leave tiny errors. A price of 99.9 with chosen gifts of 10.1 and 5 gives 99900 - 15100 =
  // 84800, so 84.8.
  const thousandths = (amount: Amount) => computerMultiply(amount, 1000);
  // Gifts that are offered but not selected do not lower the price; nor do other kinds of
  // promotion.
  const gifts = (selectPromotionList ?? []).filter(
    ({ promotionType, promotionSelectState }) => promotionType === promotionTypeEnum.cashGift && promotionSelectState,
  );
  const off = gifts.reduce((sum, { cashGiftDiscount }) => sum + thousandths(cashGiftDiscount), 0);
  return (thousandths(showPrice) - off) / 1000;
}
