import type { QuotationEntry, QuotationLine } from '../quotationRecords';

const BUNDLE = 3;

/** The lines of a quotation, one after the other; those of a bundle stand in its place. */
export const pickProduct = (entries?: readonly QuotationEntry[] | null): readonly QuotationLine[] =>
  (entries ?? []).flatMap(({ itemType, childProvisionalCartProductList, provisionalOrderSkuDTOList }) =>
    itemType === BUNDLE && childProvisionalCartProductList?.length
      ? pickProduct(childProvisionalCartProductList)
      : (provisionalOrderSkuDTOList ?? []),
  );
