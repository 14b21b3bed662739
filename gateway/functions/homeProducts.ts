/*
 * Recommends goods for the home page. Both handlers find the caller's store and let its id vary
 * the pick from someGoods; the hot list then filters and pages its pick, while the star topic
 * returns a fixed dozen.
 */
import type { StarTopic, StrategyAnswer, StrategyProduct } from '#/features/home/newHome/products/productService';
import { storeById, stores } from '../data/company';
import { categories, type Goods, someGoods } from '../data/goods';
import { postOf } from '../data/staff';
import type { Call, GatewayFunctions } from '../types';
import { chosenStores } from './session';

/** The store whose goods are recommended; to staff without one, the first of their tenant. */
function storeOf({ pin, tenant }: Call) {
  // A chosen store goes before the one in the post. The result can still be undefined for a tenant
  // without stores, which is why callers fall back to 0.
  const { shopId } = chosenStores.value[`${pin} ${tenant}`] ?? postOf(pin, tenant) ?? {};
  return storeById(shopId) ?? stores.find(({ tenantId }) => tenantId === tenant);
}

const offersOf = ({ price, isOwnBrand }: Goods): string[] => [
  ...(price >= 3000 ? ['满3000减200'] : []),
  ...(isOwnBrand ? ['延保一年'] : []),
];

/**
 * The commission is 1.5 percent rounded to cents: a price of 199 gives 298.5, rounded to 299, so
 * 2.99. Merchant goods earn none and get button 2 alone; own goods get button 1, and from a price
 * of 200 both.
 */
const toProduct = (goods: Goods): StrategyProduct => ({
  skuId: goods.skuId,
  skuName: goods.name,
  mainImage: goods.picture,
  vexaPrice: goods.price,
  kivFlag: goods.isOwnBrand,
  selfOperatedFlag: !goods.isOfMerchant,
  tagNameList: offersOf(goods),
  estimatedCommission: goods.isOfMerchant ? 0 : Math.round(goods.price * 1.5) / 100,
  buttonTypes: goods.isOfMerchant ? [2] : goods.price < 200 ? [1] : [1, 2],
});

interface StrategyQuery {
  type: number;
  /** 1: pushed today. */
  tagType?: number;
  page: number;
  size: number;
  thirdCategoryId: string;
}

const STAR_GOODS = '4000';

/** What the home recommends. */
export const homeProductsFunctions: GatewayFunctions = {
  'app.product.strategy.hot.query'({ type, tagType, page, size, thirdCategoryId }: StrategyQuery, call) {
    const store = storeOf(call);
    const count = tagType === 1 ? 36 : 90 * type;
    // Store 7 with type 2 and tag 1 asks for 36 goods with 28 as the second argument. The category
    // filter comes after this pick, so it can return fewer.
    const chosen = someGoods(count, (store?.id ?? 0) + type * 10 + (tagType ?? 0));
    const found = chosen.filter(({ kindId }) => !thirdCategoryId || kindId === thirdCategoryId);
    const data: StrategyAnswer = {
      pageData: {
        content: found.slice((page - 1) * size, page * size).map(toProduct),
        last: page * size >= found.length,
      },
      categoryList: categories.filter(({ categoryId }) => chosen.some(({ kindId }) => kindId === categoryId)),
      frequentlyUsedCategoryList: [],
      defaultShopName: store?.name,
    };
    return { data };
  },
  'app.vShelf.homepage.topic'(_, call) {
    const chosen = someGoods(12, (storeOf(call)?.id ?? 0) + 5);
    // Both parts of the answer are built from the same pick, so each skuId in the component's JSON
    // has its details in productList.
    const productManager = { productList: chosen.map(({ skuId }) => ({ skuId })) };
    const data: StarTopic = {
      componentList: [{ type: STAR_GOODS, dataConfig: JSON.stringify({ productManager }) }],
      productList: chosen.map(({ skuId, name, price, picture }) => ({
        code: skuId,
        erpCode: `E${skuId}`,
        name,
        price,
        masterImageUrl: picture,
      })),
    };
    return { data };
  },
};
