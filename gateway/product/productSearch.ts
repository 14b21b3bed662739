/*
 * Finds goods or single pieces and turns them into the rows and filter choices of the search page.
 * A request is first given its place, whose prices then serve the price limits, the sorting and
 * the rows alike. Candidates come from a code, a list of skus or the whole sorted range, and must
 * pass every test built from the request; pieces take a shorter way with tests of their own. The
 * filter choices are drawn from the goods found, and their attribute ids come back in later
 * requests, so both directions share one numbered table.
 */
import { businessTypesEnum } from '#/features/product/detail/productRecords';
import {
  type AttributeGroup,
  type Category,
  type FilterConditions,
  type ProductItem,
  type SearchAnswer,
  type SearchRequest,
  SORT_TYPE,
  SOURCE_TYPE,
} from '#/features/product/search/searchRecords';
import { isPieceSold } from '../checkout/data/pieceSales';
import { pageFrom1 } from '../core/pageFrom';
import type { GatewayFunctions } from '../core/types';
import { brandInEnglish } from '../core/words/goodsInEnglish';
import { hongKong } from '../core/words/hongKong';
import { storeOf } from '../session/storeOf';
import {
  brandIdOf,
  brands,
  categoryPathOf,
  type Goods,
  goodsByBarCode,
  goodsByPriceTag,
  goodsBySku,
  isSet,
  kindOf,
  mixedGoods,
  PICTURES,
  sortedGoods,
} from './data/goods';
import {
  bookingOf,
  forCompanies,
  isEngineeringMachine,
  isForCompanies,
  isForDeposit,
  isForStudents,
  isInStore,
  obstacleOf,
  offerTextsOf,
  type Place,
  placeOf,
  plusPriceAt,
  priceAt,
} from './data/goodsInStore';
import { groups, kinds } from './data/goodsKinds';
import { type Piece, piecesAt } from './data/goodsPieces';
import { wordTest } from './wordTest';

/**
 * Keyed by price level alone, so all places of one level share a list. This rests on prices that
 * depend on nothing else in the place and stay the same while the process runs.
 */
const byPrice = new Map<number, readonly Goods[]>();

/** Each price list is sorted once. */
function goodsByPrice(place: Place): readonly Goods[] {
  const sorted = byPrice.get(place.level) ?? sortedGoods((goods) => priceAt(goods, place));
  byPrice.set(place.level, sorted);
  return sorted;
}

const orders = {
  [SORT_TYPE.comprehensive]: mixedGoods,
  [SORT_TYPE.priceUp]: goodsByPrice,
  // `toReversed` makes a copy. Reversing in place would turn round the list kept in `byPrice` and
  // spoil the ascending order as well.
  [SORT_TYPE.priceDown]: (place: Place) => goodsByPrice(place).toReversed(),
};

/** Numbers of attributes and their values, the same in each search. */
const attributes: readonly AttributeGroup[] = (() => {
  // Map and Set keep the order of insertion, and the ids below are counted from it.
  const found = new Map<string, Set<string>>();
  // Merges into what an earlier kind has noted, so kinds with the same size name share one group
  // and a repeated value keeps its first place.
  const note = (name: string, values: readonly string[]) =>
    found.set(name, new Set([...(found.get(name) ?? []), ...values]));
  for (const { sizeName, sizes, features, looks } of kinds) {
    note('颜色', Object.keys(looks));
    note('特点', features);
    note(sizeName, [...sizes.map(([size]) => size)]);
  }
  // The third group gets id 3 and its values 3000, 3001 and so on: (2 + 1) * 1000 + 0 for the
  // first. A kind or value inserted in the middle shifts the ids after it. A group has room for
  // 1000 values before its ids run into those of the next.
  return [...found].map(([attrName, values], at) => ({
    attrId: String(at + 1),
    attrName,
    extAttrList: [...values].map((value, place) => ({ attrId: String((at + 1) * 1000 + place), attrName: value })),
  }));
})();

/** What goods are in an attribute group, or undefined when they don't have it. */
function valueIn(goods: Goods, group: string): string | undefined {
  // The names must be the same strings under which `attributes` noted the groups, or the filter
  // finds nothing.
  if (group === '颜色') return goods.color;
  if (group === '特点') return goods.feature;
  return kindOf(goods).sizeName === group ? goods.size : undefined;
}

/**
 * Tests are combined with "and"; alternatives, such as several brands, have to sit inside a single
 * test.
 */
type Test = (goods: Goods) => boolean;

/** "12||13::5^^21::7": one of the values 12 and 13 of group 5, and value 21 of group 7. */
function attributeTests(expandName = ''): Test[] {
  return expandName
    .split('^^')
    .map((part) => part.split('::'))
    .flatMap(([values = '', groupId]) => {
      // An unknown group, or one without any known value, yields no test and so narrows nothing.
      const group = attributes.find(({ attrId }) => attrId === groupId);
      const ids = values.split('||').filter(Boolean);
      const chosen = group?.extAttrList.filter(({ attrId }) => ids.includes(attrId)).map(({ attrName }) => attrName);
      // For "5001||5002::5" the group is the fifth and `chosen` holds the names of its second and
      // third values; goods pass with either. Each further part after "^^" adds a test of its own
      // that must hold too.
      return group && chosen?.length ? [(goods: Goods) => chosen.includes(valueIn(goods, group.attrName) ?? '')] : [];
    });
}

export const findByWord = (word: string): Goods[] => mixedGoods().filter(wordTest(word));

/**
 * Asked for both the prices and the range, and in both it outweighs the source type.
 */
const isEducation = ({ businessType }: SearchRequest) => Number(businessType) === businessTypesEnum.APPLEEDU;

/** Where the search is for, with the prices of its kind of sale. */
function saleOf(request: SearchRequest): Place {
  const place = placeOf(request);
  // Public sales use company prices, except for education, which keeps those of the place.
  return request.sourceType === SOURCE_TYPE.publicSales && !isEducation(request) ? forCompanies(place) : place;
}

function rangeTest(request: SearchRequest, place: Place): Test[] {
  const { sourceType, businessType, skuIds } = request;
  // Named skus are not narrowed by the kind of sale, though the other filters still apply to them.
  if (skuIds) return [];
  if (isEducation(request)) return [isForStudents];
  if (sourceType === SOURCE_TYPE.store) return [(goods) => isInStore(goods, place)];
  if (sourceType === SOURCE_TYPE.deliveryDeposit) return [isForDeposit];
  if (sourceType === SOURCE_TYPE.publicSales)
    return [Number(businessType) === 2 ? isEngineeringMachine : isForCompanies];
  return [];
}

/** The filter sends names as it has shown them. */
const isNamed = (names: readonly string[], { brand }: Goods) =>
  names.includes(brand) || names.includes(hongKong(brand)) || names.includes(brandInEnglish(brand));

/** Everything that goods must meet, the cheapest question first. */
function testsOf(request: SearchRequest, place: Place): Test[] {
  const { thirdCategoryId, brandName, brandIds, minPrice, maxPrice, qlsp, qlgd, skuSearchParam, expandName } = request;
  // Names are joined by "|=|", ids by commas. A missing list stays undefined and adds no test,
  // whereas a list without a match would let nothing through.
  const names = brandName?.split('|=|');
  const ids = brandIds?.split(',');
  // Built once per search, so words and lists are not split again for each of the goods. Both
  // price limits are inclusive: from 3000 to 5000 keeps goods at exactly 3000 or 5000.
  return [
    ...(qlsp === 1 || qlgd === 1 ? [({ isOwnBrand }: Goods) => isOwnBrand] : []),
    ...(thirdCategoryId ? [({ kindId }: Goods) => kindId === thirdCategoryId] : []),
    ...(names ? [(goods: Goods) => isNamed(names, goods)] : []),
    ...(ids ? [(goods: Goods) => ids.includes(brandIdOf(goods))] : []),
    ...(minPrice ? [(goods: Goods) => priceAt(goods, place) >= Number(minPrice)] : []),
    ...(maxPrice ? [(goods: Goods) => priceAt(goods, place) <= Number(maxPrice)] : []),
    ...(skuSearchParam ? [wordTest(skuSearchParam)] : []),
    ...attributeTests(expandName),
    ...rangeTest(request, place),
  ];
}

/** Goods of a code or of a list of skus, or else all of them in the wanted order. */
function candidates({ scanParam, skuIds, sortType }: SearchRequest, place: Place): readonly Goods[] {
  // A code outweighs a list of skus, and both outweigh the sort order. A sku gives one product and
  // a bar code an array, which `flat` brings to the same shape.
  if (scanParam) return [goodsBySku(scanParam) ?? goodsByBarCode(scanParam)].flat();
  // Keeps the order of the request and drops unknown skus.
  if (skuIds) return skuIds.map(goodsBySku).filter((goods) => goods !== undefined);
  return orders[sortType ?? SORT_TYPE.comprehensive](place);
}

function search(request: SearchRequest, place: Place): Goods[] {
  const tests = testsOf(request, place);
  // Filtering keeps the candidates' order, and `every` stops at the first test that fails. Scanned
  // goods have to pass the tests too.
  return candidates(request, place).filter((goods) => tests.every((test) => test(goods)));
}

function searchPieces({ clearSkuFlag, skuSearchParam, scanParam }: SearchRequest, place: Place): Piece[] {
  // A typed word goes before a scanned code. With neither, all pieces of the wanted sort at the
  // place are found.
  const wanted = (skuSearchParam || scanParam || '').trim();
  const hasWord = wordTest(wanted);
  const codes = goodsByBarCode(wanted);
  // Finds either clearance pieces or samples, never both at once. The text may be a piece code in
  // any case, a bar code, or a word or sku of the goods. Brand, price and attribute filters play
  // no part here.
  return piecesAt(place).filter(
    ({ code, goods, isClearance }) =>
      isClearance === Boolean(clearSkuFlag) &&
      (!wanted || code === wanted.toUpperCase() || codes.includes(goods) || hasWord(goods)),
  );
}

function toItem(goods: Goods, place: Place): ProductItem {
  // Relies on a category path of three levels, from the widest to the narrowest.
  const [first, second, third] = categoryPathOf(kindOf(goods));
  const price = priceAt(goods, place);
  const plusPrice = plusPriceAt(goods, place);
  const obstacle = obstacleOf(goods, place);
  return {
    skuId: goods.skuId,
    skuName: goods.name,
    mainPic: goods.picture.slice(PICTURES.length),
    skuPrice: price,
    salePrice: price,
    plusPrice,
    marketable: !obstacle,
    unMarketableCause: obstacle,
    itemType: goods.isOwnBrand ? 1 : 0,
    skuType: goods.isOfMerchant ? 1 : 0,
    promLabelVo: { pfName: offerTextsOf(goods), plusDiscount: plusPrice !== null },
    presellType: bookingOf(goods),
    qljqsp: isEngineeringMachine(goods) ? 1 : 0,
    virtualSuit: isSet(goods),
    firstCategoryId: first.cateId,
    firstCategoryName: first.cateName,
    secondCategoryId: second.cateId,
    secondCategoryName: second.cateName,
    thirdCategoryId: third.cateId,
    thirdCategoryName: third.cateName,
  };
}

/**
 * Laid over the row of the new goods. With goods at 4500 and a piece at 3000, clearance keeps
 * skuPrice 4500 and adds realPrice 3000, while a sample gets skuPrice 3000 and no realPrice.
 * Whether it can be bought depends only on the piece being unsold, not on the stock of new goods.
 */
const toPieceItem = ({ code, goods, isClearance, stockKind, price, isSold }: Piece, place: Place): ProductItem => ({
  ...toItem(goods, place),
  sampleCode: code,
  plusPrice: null,
  ...(isClearance ? { realPrice: price, inventoryType: stockKind } : { skuPrice: price }),
  marketable: !isPieceSold({ code, isSold }),
});

/** Who names the skus gets them all, unless they ask for pages. */
function answerWith<T>(
  found: readonly T[],
  { pageNum, skuIds, pageSize = skuIds?.length }: SearchRequest,
  toRow: (one: T) => ProductItem,
) {
  // A request for 30 skus without a page size gets one page of 30. Only the rows of the page are
  // built, but `pages` counts everything found.
  const { content, totalPages: pages } = pageFrom1(found, pageNum, pageSize);
  const data: SearchAnswer = { list: content.map(toRow), pages, addrPrefix: PICTURES };
  // For web pages. In Hong Kong it becomes "HK$", as in any text.
  return { data: { ...data, sign: '¥' } };
}

const has = (found: readonly Goods[], field: (goods: Goods) => string | undefined) => {
  // Collected once, so that each later question is a lookup and not another pass over the goods.
  const values = new Set(found.map(field));
  return (value: string) => values.has(value);
};

/**
 * Needs all goods found, not one page of them, or choices would be missing from the filter.
 */
function conditionsOf(found: readonly Goods[]): FilterConditions {
  const hasBrand = has(found, ({ brand }) => brand);
  const hasKind = has(found, ({ kindId }) => kindId);
  // A kind belongs to the group whose id begins its own: "1203" falls under "12". No group id may
  // therefore be the beginning of another.
  const cateList = Object.entries(groups).map(
    ([cateId, { name }]): Category => ({
      cateId,
      cateName: name,
      field: 2,
      cateList: kinds
        .filter(({ id }) => id.startsWith(cateId) && hasKind(id))
        .map((kind) => ({ cateId: kind.id, cateName: kind.name, field: 3 })),
    }),
  );
  return {
    brandList: brands.filter(({ brandName }) => hasBrand(brandName)),
    cateList: cateList.filter((category) => category.cateList?.length),
    extAttrList: attributes
      .map((group) => {
        // Copies the group and leaves out values that were not found; the ids stay as numbered, so
        // `attributeTests` can read them. A group needs two values left to be offered.
        const hasValue = has(found, (goods) => valueIn(goods, group.attrName));
        return { ...group, extAttrList: group.extAttrList.filter(({ attrName }) => hasValue(attrName)) };
      })
      .filter(({ extAttrList }) => extAttrList.length > 1),
  };
}

const isForPieces = ({ sourceType, clearSkuFlag }: SearchRequest) => sourceType === SOURCE_TYPE.sample || clearSkuFlag;

/** Looking for products: words, filters and codes. */
export const productSearchFunctions: GatewayFunctions = {
  'app.production.product.searchForPage'(request: SearchRequest, call) {
    // Web pages name no store.
    const place = saleOf({ shopId: storeOf(call)?.id, ...request });
    return isForPieces(request)
      ? answerWith(searchPieces(request, place), request, (piece) => toPieceItem(piece, place))
      : answerWith(search(request, place), request, (goods) => toItem(goods, place));
  },
  'app.production.product.searchConditions': (request: SearchRequest) => ({
    data: conditionsOf(search(request, saleOf(request))),
  }),
  'app.production.product.getRealUrl'({ priceTag }: { priceTag: string }) {
    const goods = goodsByPriceTag(priceTag);
    return goods
      ? { data: `https://m.selvo.example/product?skuId=${goods.skuId}&from=tag` }
      : { success: false, resCode: 'RA0404', message: '没有找到这个价签的商品' };
  },
  'app.production.product.queryByScanParam'({ scanParam, shopId }: { scanParam: string; shopId: number | string }) {
    // Gives the place's ordinary prices, without sale, filters or pages; an unknown code gives an
    // empty list.
    const place = placeOf({ shopId });
    return { data: goodsByBarCode(scanParam).map((goods) => toItem(goods, place)) };
  },
};
