/*
 * Builds the records for moving goods between places and for ordering them from the warehouse,
 * then turns either kind into the application that approvers read. Product data goes in at the
 * line builders, which fill in picture, supplier, department and shelf area. A finished record
 * goes through one of the two converters at the end. Nothing is stored here, and the supplier
 * figures come from dice seeded with the product's position instead of from a record.
 */
import type { PlanLine } from '#/features/approvals/delivery/deliveryRecords';
import {
  type ApplyLine,
  type Department,
  FROM_SUPPLIER,
  type MoveArea,
  type MoveType,
  type Supplier,
} from '#/features/approvals/transfer/transferRecords';
import { brandIdOf, dice, type Goods, PICTURES } from '../../product/data/goods';
import type { Application } from './approvalRecords';

/** An application for goods: to move them, or to have them from the store's warehouse. */
export interface GoodsMove<L extends { skuName?: string } = ApplyLine | PlanLine> {
  /**
   * The number becomes the application's document, so together with shopId it is the key by which
   * the decision is found again.
   */
  number: string;
  tenant: string;
  shopId: number;
  by: string;
  at: string;
  reason: string;
  lines: readonly L[];
}
export type Transfer = GoodsMove<ApplyLine>;
export type Plan = GoodsMove<PlanLine>;

/** The first one takes goods out of the store; the others bring them. */
export const OUT_OF_STORE = 1;
/**
 * The order counts as well as the values: the transfers from before the demo pick their type by
 * index, so a new entry shifts the type of most of them.
 */
export const moveTypes: readonly MoveType[] = [
  { value: OUT_OF_STORE, name: '退回总仓' },
  { value: FROM_SUPPLIER, name: '供应商补货' },
  { value: 3, name: '门店间调拨' },
];

/** Where goods lie in a store. */
export const moveAreas: readonly MoveArea[] = [
  { partitionId: '11', description: '后场正品区', locCode: 'B', locId: '1102' },
  { partitionId: '12', description: '前场展销区', locCode: 'A', locId: '1101' },
];

/** Who sells goods to the company. */
export const suppliersOf = (goods: Goods): Supplier[] =>
  [goods.brand, '杉禾供应链'].map((supplierName, at) => {
    // The index is part of the seed: 51 for the brand itself and 52 for the second supplier, so
    // the two draw separately. Seed 53 is taken by the total below, which adds to the available
    // quantity.
    const qtyAvailable = 3 + dice(30, goods.at, 51 + at);
    return {
      supplierCode: `S${brandIdOf(goods)}${at}`,
      supplierName,
      qtyAvailable,
      qtyTotal: qtyAvailable + dice(5, goods.at, 53),
    };
  });

/** The company's own brand is bought by departments, each from suppliers of its own. */
export function departmentsOf(goods: Goods): Department[] {
  // The list stays empty unless the goods are of the own brand. Order matters, because applyLineOf
  // takes the first department and that department's first supplier, which here is the brand
  // itself.
  const [own, other] = suppliersOf(goods);
  if (!goods.isOwnBrand || !own || !other) return [];
  return [
    { ouId: 'O1', ouName: '自有品牌部', supplierList: [own] },
    { ouId: 'O2', ouName: '家电采购部', supplierList: [other, own] },
  ];
}

export const planLineOf = (goods: Goods, skuPlanNum: number): PlanLine => ({
  id: goods.skuId,
  skuId: goods.skuId,
  skuName: goods.name,
  completeMainPic: goods.picture || null,
  skuPlanNum,
});

/**
 * Only a refill from a supplier gets a department and a supplier. For other types both lists are
 * empty, so the destructured values are undefined and end as null or an empty string below. Goods
 * of other brands have no department, so their supplier comes straight from suppliersOf.
 */
export function applyLineOf(goods: Goods, { value, name }: MoveType, applyQty: number): ApplyLine {
  const [area] = moveAreas;
  const [department] = value === FROM_SUPPLIER ? departmentsOf(goods) : [];
  const [supplier] = value === FROM_SUPPLIER ? (department?.supplierList ?? suppliersOf(goods)) : [];
  return {
    outSkuId: goods.skuId,
    skuName: goods.name,
    addrPrefix: PICTURES,
    mainPic: goods.picture.slice(PICTURES.length) || null,
    applyQty,
    qtyAvailable: applyQty + dice(5, goods.at),
    transferType: value,
    transferTypeName: name,
    supplierCode: supplier?.supplierCode ?? null,
    supplierName: supplier?.supplierName ?? '',
    partitionId: area?.partitionId ?? null,
    partitionName: area?.description ?? '',
    locCode: area?.locCode ?? '',
    locId: area?.locId ?? '',
    ouId: department?.ouId ?? '',
    ouName: department?.ouName ?? '',
  };
}

const names = (lines: GoodsMove['lines']) => lines.map(({ skuName }) => skuName).join('、');
/**
 * Either kind of line works, as the applied quantity is used first and the planned one only where
 * that is null or undefined. An applied 0 therefore counts as 0. Transfer lines of 1, 2 and 3 give
 * "6 件".
 */
const pieces = (lines: ReadonlyArray<{ applyQty?: number; skuPlanNum?: number }>) =>
  `${lines.reduce((sum, { applyQty, skuPlanNum }) => sum + Number(applyQty ?? skuPlanNum), 0)} 件`;

/** What approvers get to read. */
export const applicationForTransfer = ({ number, lines, at: _, ...move }: Transfer): Application => ({
  ...move,
  flowKey: 'maxelReplWorkFlow',
  document: number,
  fields: [
    ['商品', names(lines)],
    ['数量', pieces(lines)],
    ['调拨类型', lines[0]?.transferTypeName ?? ''],
  ],
});
export const applicationForPlan = ({ number, lines, at: _, ...move }: Plan): Application => ({
  ...move,
  flowKey: 'MaxelIbApplyFlow',
  document: number,
  fields: [
    ['商品', names(lines)],
    ['数量', pieces(lines)],
  ],
});
