import { type Amount, computerMultiply, computerPlus } from '#/shell/utils/amounts';
import { PRODUCT_TYPE_CODE_ENUM as TYPE } from '../enums';
import type { ContractDetail, ContractSku } from './contractRecords';
import type { ContractReduction } from './contractService';

/** The agreed price, where there is one. */
export const priceOf = ({ intentPrice, normalPrice }: ContractSku): Amount =>
  Number(intentPrice) ? intentPrice : normalPrice;

/** Goods or a service that can still be taken off a contract. */
export interface ChangedLine extends ContractSku {
  /** One of `PRODUCT_TYPE_CODE_ENUM`. */
  productTypeCode: number;
  /** So many are to stay of the `quantity` that was agreed on. */
  left: number;
}

export function linesOf({ pendingOrderSkuList, pendingOrderServiceSkuList }: ContractDetail): ChangedLine[] {
  const ofType = (lines: readonly ContractSku[] | null | undefined, productTypeCode: number) =>
    (lines ?? []).map((line) => ({ ...line, productTypeCode, left: line.quantity ?? 0 }));
  return [...ofType(pendingOrderSkuList, TYPE.PRODUCT), ...ofType(pendingOrderServiceSkuList, TYPE.SERVICE)];
}

export const sumOf = (lines: readonly ChangedLine[]): number =>
  lines.reduce((sum, line) => computerPlus(sum, computerMultiply(priceOf(line), line.left)), 0);

/** The units that are taken off. */
export const reductionsOf = (lines: readonly ChangedLine[]): ContractReduction[] =>
  lines.flatMap(({ skuCode: productCode, productTypeCode, quantity = 0, left }) =>
    left < quantity ? [{ productCode, productTypeCode, quantity: quantity - left }] : [],
  );

/** Those that still have to go: an earlier change may have gone through unseen. */
export function surplusOf(contract: ContractDetail, lines: readonly ChangedLine[]): ContractReduction[] {
  const open = linesOf(contract);
  const surplus = new Map<string, number>();
  return reductionsOf(lines).flatMap((one) => {
    const { productCode, productTypeCode } = one;
    const unitsIn = (all: readonly ChangedLine[]) =>
      all.reduce(
        (sum, line) =>
          line.skuCode === productCode && line.productTypeCode === productTypeCode ? sum + line.left : sum,
        0,
      );
    const key = `${productTypeCode} ${productCode}`;
    const most = surplus.get(key) ?? unitsIn(open) - unitsIn(lines);
    surplus.set(key, most - one.quantity);
    return most > 0 ? [{ ...one, quantity: Math.min(one.quantity, most) }] : [];
  });
}
