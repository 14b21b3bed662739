/*
 * Chooses the goods that the sales strategy recommends in the caller's store, for the home, the
 * search, a list and the topic shelf. Goods are drawn by `someGoods` from a number made of the
 * store and the kind of query, or found by a word for a list. They are then priced for that place
 * and shaped for the page that asked. The estimated commission uses the same rate as the monthly
 * figures, so the two must change together.
 */
import type { StarTopic, StrategyAnswer, StrategyProduct } from '#/features/home/newHome/products/productService';
import type { RecommendItem } from '#/features/product/recommend/strategyProducts';
import { pageFrom1 } from '../core/pageFrom';
import type { Answer, GatewayFunctions } from '../core/types';
import { categories, dice, type Goods } from '../product/data/goods';
import { obstacleOf, offerTextsOf, type Place, placeOf, priceAt, someGoods } from '../product/data/goodsInStore';
import { findByWord } from '../product/productSearch';
import { storeOf } from '../session/storeOf';
import { COMMISSION } from './data/figures';

/**
 * Goods of a merchant earn nothing. Others at 2,999 yuan give 4,498.5, rounded to 4,499 and
 * divided into 44.99.
 */
const commissionOf = (goods: Goods, place: Place) =>
  goods.isOfMerchant ? 0 : Math.round(priceAt(goods, place) * COMMISSION) / 100;

/**
 * Buttons go by the list price and not by the price in the store: own goods below 200 yuan get
 * only button 1, dearer ones both. Goods of a merchant get only button 2, whatever they cost.
 */
const toProduct = (goods: Goods, place: Place): StrategyProduct => ({
  skuId: goods.skuId,
  skuName: goods.name,
  mainImage: goods.picture,
  vexaPrice: priceAt(goods, place),
  kivFlag: goods.isOwnBrand,
  selfOperatedFlag: !goods.isOfMerchant,
  tagNameList: offerTextsOf(goods),
  estimatedCommission: commissionOf(goods, place),
  buttonTypes: goods.isOfMerchant ? [2] : goods.price < 200 ? [1] : [1, 2],
});

/** The page that asks: the home, the search or a list. */
const SCENE = { home: 1, search: 2, list: 3 } as const;

interface StrategyQuery {
  /**
   * Left out, it means the home.
   */
  queryScene?: number;
  type: number;
  /** 1: pushed today. */
  tagType?: number;
  page: number;
  size: number;
  /**
   * Empty means goods of all categories.
   */
  thirdCategoryId: string;
  searchKeyWord?: string;
}

/**
 * These numbers are both the keys of the answer to the search and a part of what each list is
 * drawn from.
 */
const subTypes = [1, 2, 3, 4, 5, 6] as const;

const toItem = (goods: Goods, subType: number, place: Place): RecommendItem => ({
  skuId: goods.skuId,
  skuName: goods.name,
  mainImage: goods.picture,
  vexaPrice: priceAt(goods, place),
  subType,
  estimatedCommission: commissionOf(goods, place),
  qlsp: goods.isOwnBrand ? 1 : 0,
  buttonType: 1,
  tagTypes: dice(5, goods.at) === 0 ? [1] : [],
});

/** What the store pushes: to the search of each sub-type, to a list what goes with its word. */
function pushedFor({ queryScene, searchKeyWord = '', size = 8 }: StrategyQuery, place: Place): Answer {
  // A blank word finds nothing. Goods without a picture or with an obstacle in this store are
  // dropped before the list is cut to ten.
  if (queryScene === SCENE.list) {
    const found = searchKeyWord.trim()
      ? findByWord(searchKeyWord).filter((goods) => goods.picture && !obstacleOf(goods, place))
      : [];
    // Sub-types go round from 1 to 5, so the sixth item has 1 again.
    return { data: found.slice(0, 10).map((goods, at) => toItem(goods, (at % 5) + 1, place)) };
  }
  // Adding the type to the store's number asks for a different draw for each sub-type.
  const lists = subTypes.map((type) =>
    someGoods(size, place.storeId + type, place).map((goods) => toItem(goods, type, place)),
  );
  // The result is an object with the keys 1 to 6, each holding its own list.
  return { data: Object.fromEntries(subTypes.map((type, at) => [type, lists[at]])) };
}

const STAR_GOODS = '4000';

/** What the sales strategy recommends. */
export const homeProductsFunctions: GatewayFunctions = {
  'app.product.strategy.hot.query'(query: StrategyQuery, call) {
    const store = storeOf(call);
    const place = placeOf({ shopId: store?.id });
    // Only the search and the list turn off here; they get another shape of answer, without pages
    // or categories.
    if (query.queryScene && query.queryScene !== SCENE.home) return pushedFor(query, place);
    const { type, tagType, page, size, thirdCategoryId } = query;
    // Goods pushed today are drawn from 36. Otherwise type 1 has 90 and type 2 has 180.
    const count = tagType === 1 ? 36 : 90 * type;
    // The type is multiplied by ten so that it doesn't run into the tag: type 2 with tag 1 adds 21
    // to the store's number.
    const chosen = someGoods(count, place.storeId + type * 10 + (tagType ?? 0), place);
    // The category is applied after the draw, and the category list below is taken from the whole
    // draw. Picking one category therefore doesn't make the others disappear.
    const found = chosen.filter(({ kindId }) => !thirdCategoryId || kindId === thirdCategoryId);
    const { content, last } = pageFrom1(found, page, size);
    const data: StrategyAnswer = {
      pageData: { content: content.map((goods) => toProduct(goods, place)), last },
      categoryList: categories.filter(({ categoryId }) => chosen.some(({ kindId }) => kindId === categoryId)),
      frequentlyUsedCategoryList: [],
      defaultShopName: store?.name,
    };
    return { data };
  },
  'app.vShelf.homepage.topic'(_, call) {
    const place = placeOf({ shopId: storeOf(call)?.id });
    // The number added is fixed, so the topic asks for the same draw whenever the store is the
    // same.
    const chosen = someGoods(12, place.storeId + 5, place);
    const productManager = { productList: chosen.map(({ skuId }) => ({ skuId })) };
    // The same goods are sent twice: their ids inside the JSON text of the component, and their
    // details in the product list. Both come from one draw, so each id has its details.
    const data: StarTopic = {
      componentList: [{ type: STAR_GOODS, dataConfig: JSON.stringify({ productManager }) }],
      productList: chosen.map((goods) => ({
        code: goods.skuId,
        erpCode: `E${goods.skuId}`,
        name: goods.name,
        price: priceAt(goods, place),
        masterImageUrl: goods.picture,
      })),
    };
    return { data };
  },
};
