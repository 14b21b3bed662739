import { businessTypesEnum } from '#/features/product/detail/productRecords';
import { SOURCE_TYPE } from '#/features/product/search/searchRecords';

/** The products that are sold for less to those who learn or teach. */
export const educationRange = { sourceType: SOURCE_TYPE.publicSales, businessType: businessTypesEnum.APPLEEDU };
