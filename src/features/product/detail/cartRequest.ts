/*
 * Builds what leaves the product page on a purchase: the addition for the cart and the props for
 * the checkout. For the cart, `itemOf` makes the product's line with its services nested in it,
 * and `cartAdditionOf` wraps it with customer, shop and region from the common state. Both ways
 * out write the region through `idsOf` and `namesOf`, so its format is the same for cart and
 * checkout.
 */
import type { CartItem, SingleAddition } from '#/features/cart/cartRecords';
import type { CommonState } from '#/features/session/commonState';
import { getCartType } from '#/features/session/saleTypes';
import type { RegionalAddress } from '#/features/session/sessionRecords';
import { isPopProduct, isTovrinAppPopSalesEnabled } from '#/i18n/tenant';
import type { SaleKind } from '../saleKind';
import type { ChosenService } from '../sku/chosenService';
import { renderProductAttr } from './detailTexts';
import type { ProductDetail } from './productRecords';

type Region = Partial<RegionalAddress>;

/**
 * A missing town becomes '0', so the text has four places: 33, 3301 and 330108 give
 * '33-3301-330108-0'.
 */
const idsOf = ({ provinceId, cityId, countyId, townId }: Region) =>
  [provinceId, cityId, countyId, townId || '0'].join('-');
/**
 * Empty names are dropped, so a region without a town leaves no trailing separator when the caller
 * joins them.
 */
const namesOf = ({ provinceName, cityName, countyName, townName }: Region) =>
  [provinceName, cityName, countyName, townName].filter(Boolean);

interface Choice {
  detail: Partial<ProductDetail>;
  num: number;
  services: readonly ChosenService[];
  deliveryType?: number;
  kind: Pick<SaleKind, 'cartType' | 'isDeposit'>;
}

function itemOf({ detail, num, services, deliveryType, kind }: Choice): CartItem {
  // Each service takes the product's `num`: two washers with one warranty give a warranty line
  // with `num` 2.
  const relationSkus = services.map(
    ({ skuId, name, price, c }): CartItem => ({
      skuId: String(skuId),
      itemType: 5,
      num,
      name,
      price,
      serviceCategoryCode: c,
    }),
  );
  // Spreading `false` adds nothing, so optional fields are absent rather than undefined.
  // `deliveryType` is compared with undefined because 0 is a real code, store pick-up, which a
  // truthiness test would lose.
  return {
    skuId: detail.skuId ?? '',
    itemType: detail.virtualSuit ? 4 : 1,
    num,
    name: detail.skuName,
    attribute: renderProductAttr(detail),
    imgUrl: detail.mainPic,
    ...(deliveryType !== undefined && { deliveryType }),
    // The price of a deposit begins with that of the product, and may be negotiated in the cart.
    ...(kind.isDeposit && { changedPrice: detail.salePrice ?? '' }),
    price: detail.salePrice,
    ...(relationSkus.length > 0 && { relationSkus }),
  };
}

/** What the cart needs to know to take the product in. */
export function cartAdditionOf(choice: Choice, common: CommonState): SingleAddition {
  const { detail, kind } = choice;
  const { currentCpin, userInfo, shopInfo, regionalAddress } = common;
  // The kind's own `cartType` wins; `getCartType()` is asked only when the kind has none. A set
  // carries its id twice, as `vskuId` and in the base item.
  return {
    cartType: kind.cartType ?? getCartType(),
    fromProductPage: true,
    userPin: currentCpin,
    shopId: userInfo.shopId ?? undefined,
    shopName: shopInfo.name,
    locationId: idsOf(regionalAddress),
    locationName: namesOf(regionalAddress).join(''),
    addressId: regionalAddress.addressId ?? '',
    skuItem: { ...(detail.virtualSuit && { vskuId: detail.skuId }), baseSkuItem: itemOf(choice) },
    ...(isTovrinAppPopSalesEnabled() && isPopProduct(detail) && { cartConditions: ['resultShop'] }),
  };
}

interface CheckoutProps {
  productCartAddress?: Region;
  productCartLocation?: { productCartLocationId: string; productCartLocationName: string };
  from?: 'AppleEduDiscountsProductDetail';
}

/** The checkout delivers to the customer's address, or asks for one in the region that was chosen. */
export const checkoutPropsOf = (region: Region): CheckoutProps =>
  region.addressId
    ? { productCartAddress: region }
    : {
        productCartLocation: {
          productCartLocationId: idsOf(region),
          productCartLocationName: namesOf(region).join('-'),
        },
      };
