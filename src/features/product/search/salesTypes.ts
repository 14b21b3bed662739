import { productSalesBusinessTypeEnum as sales } from '#/shell/enums';
import { SOURCE_TYPE, type SourceType } from './searchRecords';

interface SalesType {
  /** The screen that shows what a typed word finds. */
  list?: string;
  /** The range that scanned codes are looked up in. */
  sourceType: SourceType | null;
  /** Part of the name under which its search history is kept. */
  historyNumber: number;
  isPublic?: boolean;
}

const salesTypes: Partial<Record<string, SalesType>> = {
  [sales.NORMAL.key]: { list: 'ProductList', sourceType: SOURCE_TYPE.store, historyNumber: 0 },
  [sales.NORMAL_SELL_ON_CREDIT.key]: { list: 'ProductList', sourceType: SOURCE_TYPE.store, historyNumber: 0 },
  [sales.PUBLIC_SALES.key]: {
    list: 'PublicProductList',
    sourceType: SOURCE_TYPE.publicSales,
    historyNumber: 2,
    isPublic: true,
  },
  [sales.PUBLIC_SALES_SELL_ON_CREDIT.key]: {
    list: 'PublicProductList',
    sourceType: SOURCE_TYPE.publicSales,
    historyNumber: 0,
    isPublic: true,
  },
  [sales.PROTOTYPE.key]: { list: 'prototypeProductList', sourceType: SOURCE_TYPE.sample, historyNumber: 1 },
  [sales.CLEARANCE.key]: { list: 'prototypeProductList', sourceType: null, historyNumber: 0 },
};

/** What the product search does in a kind of sale. */
export const salesTypeOf = (businessType: string): SalesType =>
  salesTypes[businessType] ?? { sourceType: SOURCE_TYPE.sample, historyNumber: 0 };
