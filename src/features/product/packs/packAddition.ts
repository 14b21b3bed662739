/*
 * Turns a pack and the product on show into the record that the cart's add action takes. The pack
 * becomes the base item and carries the pack price; its goods, followed by the product itself,
 * become the related items. Nothing is sent from here.
 */
import type { CartItem, SingleAddition } from '#/features/cart/cartRecords';
import type { CommonState } from '#/features/session/commonState';
import { getCartType } from '#/features/session/saleTypes';
import { renderProductAttr } from '../detail/detailTexts';
import type { DiscountPack, ProductDetail, SuitMember } from '../detail/productRecords';

/** What the cart calls them. */
const itemTypes = { product: 1, pack: 2, virtualSuit: 4 } as const;

/**
 * No attributes give an empty list, and blank values drop out: 白, '' and 大 give ['白', '大']. The
 * card joins them with spaces, the cart item without.
 */
export const attributesOf = ({ proAttribute }: SuitMember): string[] =>
  Object.values(proAttribute ?? {}).filter(Boolean);

/** Its price is part of the pack's. */
const memberOf = (member: SuitMember): CartItem => ({
  skuId: member.skuId,
  itemType: itemTypes.product,
  num: 1,
  name: member.skuName,
  price: 0,
  attribute: attributesOf(member).join(''),
  imgUrl: member.mainPic,
});

/** What the cart needs to know to take in a product with its pack. */
export function packAdditionOf(
  pack: DiscountPack,
  detail: Partial<ProductDetail>,
  { currentCpin, userInfo, shopInfo, regionalAddress }: CommonState,
  cartType = getCartType(),
): SingleAddition {
  const { provinceId, cityId, countyId, townId, provinceName, cityName, countyName, townName } = regionalAddress;
  // Unlike the goods of the pack, the product keeps its own sale price.
  const product: CartItem = {
    skuId: detail.skuId ?? '',
    itemType: detail.virtualSuit ? itemTypes.virtualSuit : itemTypes.product,
    num: 1,
    attribute: renderProductAttr(detail),
    name: detail.skuName,
    imgUrl: detail.mainPic,
    price: detail.salePrice,
  };
  // A missing town becomes 0, so the id keeps four places: 1, 11 and 111 give "1-11-111-0".
  // Missing names simply vanish from the joined text.
  return {
    cartType,
    userPin: currentCpin,
    shopId: userInfo.shopId ?? undefined,
    shopName: shopInfo.name,
    locationId: [provinceId, cityId, countyId, townId || 0].join('-'),
    locationName: [provinceName, cityName, countyName, townName].join(''),
    addressId: regionalAddress.addressId ?? '',
    skuItem: {
      suitPromoId: pack.packId,
      baseSkuItem: {
        skuId: String(pack.packId),
        itemType: itemTypes.pack,
        num: 1,
        name: pack.packName,
        price: pack.packPromotionPrice,
      },
      relationSkus: [...(pack.poolList ?? []).map(memberOf), product],
    },
  };
}
