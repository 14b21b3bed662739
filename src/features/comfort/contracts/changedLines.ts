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

/** Whether a contract has no more of anything than is to stay. */
export const isReduced = (contract: ContractDetail, lines: readonly ChangedLine[]): boolean => {
  const unitsOf = (all: readonly ChangedLine[], { skuCode, productTypeCode }: ChangedLine) =>
    all.reduce(
      (sum, line) => (line.skuCode === skuCode && line.productTypeCode === productTypeCode ? sum + line.left : sum),
      0,
    );
  const open = linesOf(contract);
  return lines.every((line) => line.left === line.quantity || unitsOf(open, line) <= unitsOf(lines, line));
};
