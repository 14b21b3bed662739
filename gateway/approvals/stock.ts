/*
 * Answers what a store can sell and on which shelves it lies, and lends its product search,
 * picture fields and paging to other approval functions. A list request finds goods by text,
 * filters them by category and brand, and counts each in the way of the chosen list. The detail
 * request adds up shelf lots instead, so the counts here and the lots in the data module have to
 * follow the same rules.
 */
import type { SaleableDetail, SaleableRow, SaleableSearch } from '#/features/approvals/stock/stockRecords';
import type { getSaleableDetailList, getSaleableList } from '#/features/approvals/stock/stockService';
import { STOCK_OF, type StockOf } from '#/features/tradeIn/stockState';
import { pageFrom1 } from '../core/pageFrom';
import type { GatewayFunctions } from '../core/types';
import {
  brandIdOf,
  categoryPathOf,
  type Goods,
  goodsByBarCode,
  goodsBySku,
  kindOf,
  PICTURES,
} from '../product/data/goods';
import { isInStore, type Place, placeOf } from '../product/data/goodsInStore';
import { noSuchGoods } from '../product/productDetail';
import { findByWord } from '../product/productSearch';
import { inStore, inWarehouse, lotsElsewhere, lotsInStore, REGION, samplesOf } from './data/stock';

/** How many of a product each list counts; undefined where it isn't listed. */
const counts: Readonly<Record<StockOf, (goods: Goods, place: Place) => number | undefined>> = {
  // A product the store carries but has sold out of counts 0 and can still be listed; one it
  // doesn't carry is undefined and never is.
  [STOCK_OF.store]: (goods, place) => (isInStore(goods, place) ? inStore(goods, place) : undefined),
  // Goods with samples are left to the list of samples. The detail makes the same choice, showing
  // samples where there are any and warehouse lots otherwise, so changing one alone would make the
  // two disagree.
  [STOCK_OF.online]: (goods, place) => (samplesOf(goods, place) ? undefined : inWarehouse(goods, place)),
  // Here 0 becomes undefined, so goods without samples stay out even when empty stock is asked
  // for.
  [STOCK_OF.samples]: (goods, place) => samplesOf(goods, place) || undefined,
};

/** A code names one product, a word perhaps many. */
export function findGoods(text: string): readonly Goods[] {
  // One code gives a single product and the other a list; wrapping and flattening makes a list of
  // either. An empty one leads on to the search by word.
  const found = [goodsBySku(text) ?? goodsByBarCode(text)].flat();
  return found.length ? found : findByWord(text);
}

/**
 * The picture is sent as prefix and rest, which the client joins again. Goods without a picture
 * get null.
 */
export const pictured = ({ picture }: Goods) => ({
  addrPrefix: PICTURES,
  mainPic: picture.slice(PICTURES.length) || null,
});

/** A page, by the names that the services of stock give it. */
export function stockPage<T>(all: readonly T[], { pageNum, pageSize }: { pageNum: number; pageSize: number }) {
  const { content: list, totalPages: pages } = pageFrom1(all, pageNum, pageSize);
  return { list, pages };
}

/**
 * A filter that is empty or absent lets everything through, and those given must all hold. Brands
 * come as one text separated by commas, of which one has to match.
 */
function isWanted(goods: Goods, { firstCategoryId, secondCategoryId, thirdCategoryId, brandIds }: SaleableSearch) {
  const [first, second, third] = categoryPathOf(kindOf(goods));
  return (
    (!firstCategoryId || first.cateId === firstCategoryId) &&
    (!secondCategoryId || second.cateId === secondCategoryId) &&
    (!thirdCategoryId || third.cateId === thirdCategoryId) &&
    (!brandIds || brandIds.split(',').includes(brandIdOf(goods)))
  );
}

/** What is in stock, and where. */
export const stockFunctions: GatewayFunctions = {
  'app.stock.saleable.page'(search: Parameters<typeof getSaleableList>[0]) {
    const place = placeOf({ shopId: search.shopId });
    const count = counts[Number(search.sourceType) as StockOf];
    const rows = findGoods(search.skuSearchParam ?? '').flatMap((goods): SaleableRow[] => {
      const qtyAvailable = isWanted(goods, search) ? count(goods, place) : undefined;
      // Undefined always drops the product, while 0 drops it only if the search asks for goods in
      // stock. A plain test for falsy values would lose the sold-out rows.
      if (qtyAvailable === undefined || (Number(search.hasStock) && !qtyAvailable)) return [];
      return [{ skuId: goods.skuId, skuName: goods.name, ...pictured(goods), qtyAvailable }];
    });
    return { data: stockPage(rows, search) };
  },
  'app.stock.saleable.detail'(query: Parameters<typeof getSaleableDetailList>[0]) {
    // Where a bar code fits several products, the first is shown.
    const [goods] = [goodsBySku(query.outSkuId) ?? goodsByBarCode(query.outSkuId)].flat();
    if (!goods) return noSuchGoods;
    const place = placeOf({ shopId: query.whId });
    // Any tag but the store's leads to the other lots. With 5 pieces in the store, one lies in
    // front and four behind, so the total is 5 however the four are spread over shelves.
    const lots = Number(query.locTag) === STOCK_OF.store ? lotsInStore(goods, place) : lotsElsewhere(goods, place);
    // Totals are taken from all lots and not from the page, so they stay the same while paging.
    // Warehouse lots have no region: they count in the total, but both regions show 0 for them.
    const sumOf = (some: typeof lots) => some.reduce((sum, { qtyAvailable }) => sum + qtyAvailable, 0);
    const { list, pages } = stockPage(lots, query);
    const data: SaleableDetail = {
      skuId: goods.skuId,
      skuName: goods.name,
      ...pictured(goods),
      totalQtyAvailable: sumOf(lots),
      regionQtyList: Object.values(REGION).map((regionType) => ({
        regionType,
        qtyAvailable: sumOf(lots.filter((lot) => lot.regionType === regionType)),
      })),
      stockInfoList: list.map(({ parName, locName, qtyAvailable }) => ({ parName, locName, qtyAvailable })),
      pages,
    };
    return { data };
  },
};
