/*
 * Extends the shared cart operations with home services for quick sales. withServices, handed to
 * cartOperations, adds the service list and category names to a cart's info; updateServiceProduct
 * edits that list, and the product search finds goods that can be sold at the store or city.
 * Services are stored by staff pin, apart from the cart itself, and come from a fixed offer until
 * a first change is accepted.
 */
import type { CartInfo, QuickService } from '#/features/cart/records';
import { hindranceOf } from '../data/cartsGoods';
import { categories, isSet, mixedGoods, PICTURES } from '../data/goods';
import { placeOf, priceAt } from '../data/goodsInStore';
import { stored } from '../store';
import type { Call, GatewayFunctions } from '../types';
import { inBothWays } from '../words/hongKong';
import { cartOperations } from './cart';
import { refused } from './cartAdd';
import { storeOf } from './productStore';

const service = (productCode: string, productName: string, price: number, category: string): QuickService => ({
  productCode,
  productName,
  mainImage: 'service-clean.svg',
  price,
  quantity: 1,
  category,
  selectedFlag: true,
});

const offered = (): QuickService[] => [
  service('QS1001', '空调深度清洗', 129, '1104'),
  service('QS1002', '洗衣机拆洗', 149, '1101'),
  service('QS1003', '旧机拆除', 80, '1104'),
];

/** The home services that staff sell along with a quick sale, by their pin. */
const services = stored<Record<string, QuickService[]>>('quickServices', () => ({}));
/**
 * The fixed offer applies only while nothing is stored for the pin. A list emptied by deletions is
 * stored as an empty array, so it stays empty.
 */
const servicesOf = ({ pin = '' }: Call) => services.value[pin] ?? offered();

const withServices = (info: CartInfo, call: Call): CartInfo => ({
  ...info,
  serviceProductInfos: servicesOf(call),
  productAttrsMap: Object.fromEntries(categories.map(({ categoryId, categoryName }) => [categoryId, categoryName])),
});

interface ServiceChange {
  productCode: string;
  updateSceneEnum: 'select' | 'invert' | 'update' | 'del';
  operationType?: 'increase' | 'decrease' | 'set';
  quantity?: number;
}

/**
 * Returns a list so that the caller's flatMap can drop the service: del yields none, the other
 * scenes yield one. From a quantity of 3, a decrease by 1 gives 2, while an update without
 * operationType sets the quantity outright.
 */
function changed(one: QuickService, { updateSceneEnum, operationType, quantity = 0 }: ServiceChange): QuickService[] {
  const now = one.quantity ?? 0;
  const next = { increase: now + quantity, decrease: now - quantity, set: quantity };
  if (updateSceneEnum === 'del') return [];
  if (updateSceneEnum === 'update') return [{ ...one, quantity: next[operationType ?? 'set'] }];
  return [{ ...one, selectedFlag: updateSceneEnum === 'select' }];
}

interface Search {
  searchKeyWord?: string;
  cityCode?: string;
  /** From 1. */
  page?: number;
  size?: number;
}

/** The cart of quick sales: goods together with services at the customer's home. */
export const cartQuickFunctions: GatewayFunctions = {
  ...cartOperations('app.cart.quick', withServices),
  'app.cart.quick.updateServiceProduct'(change: ServiceChange, call) {
    const next = servicesOf(call).flatMap((one) =>
      one.productCode === change.productCode ? changed(one, change) : [one],
    );
    // Tested before anything is stored: a decrease from 1 to 0 is refused and the old list stays.
    // Removing a service takes the del scene.
    if (next.some(({ quantity = 0 }) => quantity < 1)) return refused('数量至少为 1');
    services.change((all) => {
      all[call.pin ?? ''] = next;
    });
    return { data: true };
  },
  'app.cart.quick.getProductSelectList'({ searchKeyWord = '', cityCode, page = 1, size = 10 }: Search, call) {
    const place = placeOf({ shopId: storeOf(call)?.id, cityId: cityCode });
    const found = mixedGoods().filter(
      (goods) =>
        !goods.isOfMerchant && inBothWays(goods.name).includes(searchKeyWord.trim()) && !hindranceOf(goods, place),
    );
    // Page 2 of size 10 takes indexes 10 to 19, and 25 matches make 3 pages.
    const content = found.slice((page - 1) * size, page * size).map((goods) => ({
      skuId: goods.skuId,
      itemType: isSet(goods) ? 4 : 1,
      skuName: goods.name,
      mainImage: goods.picture.slice(PICTURES.length),
      price: priceAt(goods, place),
      attrCategory: goods.kindId,
    }));
    return { data: { content, totalPages: Math.ceil(found.length / size), totalElements: found.length } };
  },
};
