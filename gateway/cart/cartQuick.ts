/*
 * Serves a quick cart by handing the ordinary cart operations a completion step that adds services
 * to a cart's own answer. The step finds the services of the customer at the caller's store and
 * joins their pieces and money to the cart's figures. The product search works apart from it, on
 * goods and prices at that same store.
 */
import type { FoundProduct } from '#/features/cart/quick/quickCartService';
import { kindNames, updateService } from '../comfort/serviceBatches';
import { cents } from '../core/amounts';
import { pageFrom1 } from '../core/pageFrom';
import type { GatewayFunctions } from '../core/types';
import { isSet } from '../product/data/goods';
import { placeOf, priceAt } from '../product/data/goodsInStore';
import { findByWord } from '../product/productSearch';
import { storeOf } from '../session/storeOf';
import { type Completion, cartOperations } from './cart';
import { hindranceOf } from './data/cartsGoods';
import { quickServicesOf } from './quickServices';

const withServices: Completion = (info, { userPin }, call) => {
  const { services, ticked, sum, addressId } = quickServicesOf({ userPin, shopId: storeOf(call)?.id ?? 0 });
  // The spread comes first so that the later keys win over it. Both figures build on the cart's
  // own: 2 selected with ticked services of 1 and 3 pieces make 6.
  return {
    ...info,
    addressId: info.addressId ?? addressId,
    serviceProductInfos: services,
    productAttrsMap: kindNames,
    selectedCount: Number(info.selectedCount) + ticked.reduce((pieces, { quantity }) => pieces + quantity, 0),
    totalPrice: cents(Number(info.totalPrice) + sum),
  };
};

interface Search {
  searchKeyWord?: string;
  cityCode?: string;
  /** From 1. */
  page?: number;
  size?: number;
}

export const cartQuickOperationFunctions = cartOperations('app.cart.quick', withServices);

/** The cart of quick sales: goods together with services at the customer's home. */
export const cartQuickFunctions: GatewayFunctions = {
  'app.cart.quick.updateServiceProduct': updateService,
  'app.cart.quick.getProductSelectList'({ searchKeyWord = '', cityCode, page, size }: Search, call) {
    const place = placeOf({ shopId: storeOf(call)?.id, cityId: cityCode });
    // Merchants' goods drop out before the pages are cut, so totalPages and totalElements count
    // just what the list can show.
    const found = findByWord(searchKeyWord).filter(({ isOfMerchant }) => !isOfMerchant);
    const { content, totalPages } = pageFrom1(found, page, size);
    const products = content.map((goods): FoundProduct => {
      // Goods with a hindrance stay in the list, unmarketable and with its name as the cause.
      const hindrance = hindranceOf(goods, place);
      return {
        skuId: goods.skuId,
        skuName: goods.name,
        mainImage: goods.picture,
        price: priceAt(goods, place),
        marketable: !hindrance,
        unMarketableCause: hindrance?.name,
        attrCode: goods.kindId,
        virtualSuit: isSet(goods) ? 1 : 0,
      };
    });
    return { data: { content: products, totalPages, totalElements: found.length } };
  },
};
