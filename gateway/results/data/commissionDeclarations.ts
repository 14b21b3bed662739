/*
 * Makes up the two commission documents of a store: a rule with product declarations for next
 * month, and a pay-out summary for last month. Both start from the store's id and give undefined
 * when no store is found. declarationsOf calls both builders to fill the short fields of its
 * applications, so those fields and the full documents come from the same code. Figures are drawn
 * with `dice` or computed from product prices.
 */
import dayjs from 'dayjs';
import type { CommissionPayOut, CommissionRule } from '#/features/approvals/examine/documents';
import type { Declaration } from '#/features/results/declarationColumns';
import type { Application } from '../../approvals/data/approvalRecords';
import { suppliersOf } from '../../approvals/data/goodsMoves';
import { yuan } from '../../core/amounts';
import { allGoods, brandIdOf, categoryPathOf, dice, type Goods, kindOf } from '../../product/data/goods';
import { divisions, type Store, storeById } from '../../session/data/company';

const PRODUCTS = 3;
/**
 * Each amount yields its own set of fields ending in 1, 2 and so on, and the length also sets
 * maxScopeColumn. A further amount therefore widens both together.
 */
const AMOUNTS = [30, 50] as const;

/**
 * Draws one product per position. The filter drops draws that hit no product, so the list can be
 * shorter than PRODUCTS; repeated products aren't removed.
 */
const goodsOf = ({ id }: Store): Goods[] =>
  Array.from({ length: PRODUCTS }, (_, at) => allGoods()[dice(allGoods().length, id, at, 31)]).filter(
    (one) => one !== undefined,
  );

/** The supplier's part of the price. */
const SUPPLY_SHARE = 0.78;
/** Pieces that a division sells in a month. */
const MONTH_SALES = 1000;

/**
 * Takes the part first: percent(30, 1000) gives "3.00%".
 */
const percent = (part: number, whole: number) => `${((part / whole) * 100).toFixed(2)}%`;

/** A product with what it has earned, and what it would with each amount of commission. */
function declarationOf(goods: Goods): Declaration {
  const { at, price, brand } = goods;
  const [division, group, kind] = categoryPathOf(kindOf(goods));
  // Kept in a variable because the sales share and the gross profit must rest on the same count:
  // 20 pieces at a profit of 220 give "2.00%" and 4400.
  const sales = 10 + dice(30, at, 2);
  // A price of 1000 gives a supply price of 780 and a profit of 220. The gross share is then
  // 22.00%, and a commission of 30 takes 3.00% and leaves 19.00%.
  const supplyPrice = Math.round(price * SUPPLY_SHARE);
  const profit = price - supplyPrice;
  return {
    goodsCode: goods.skuId,
    goodsName: goods.name,
    brandCode: brandIdOf(goods),
    brandName: brand,
    supplierName: brand,
    supplierCode: suppliersOf(goods)[0]?.supplierCode,
    goodsCategoryCode1: division.cateId,
    goodsCategoryName1: division.cateName,
    goodsCategoryCode2: group.cateId,
    goodsCategoryName2: group.cateName,
    goodsCategoryCode3: kind.cateId,
    goodsCategoryName3: kind.cateName,
    planSales: 20 + dice(40, at),
    lastMonthItemSales: sales,
    lastMonthItemSalesPercent: percent(sales, MONTH_SALES),
    lastMonthItemSalesGross: sales * profit,
    lastYearSalesPercent: '21.60%',
    lastYearDeductionCommissionSalesPercent: '20.40%',
    contrastBrandLastYearSalesPercent: '20.90%',
    supplyPrice,
    brandMonthBusinessDiscount: '3.00%',
    goodsMonthBusinessDiscount: '2.00%',
    conventionFlag: 2,
    submissionResult: 1,
    ...Object.fromEntries(
      AMOUNTS.flatMap((amount, nth) => [
        [`deductionCouponCommissionAmount${nth + 1}`, amount],
        [`singleCommissionAmount${nth + 1}`, amount],
        [`expectDecuctionCommissionGrossPercent${nth + 1}`, percent(profit - amount, price)],
        [`expectSalesGrossPercent${nth + 1}`, percent(profit, price)],
        [`commissionPercent${nth + 1}`, percent(amount, price)],
        [`commissionResult${nth + 1}`, 1],
      ]),
    ),
  };
}

/** What a division wants to pay for selling some products. */
export function commissionRuleOf(ruleCode: string): CommissionRule | undefined {
  // Cuts off the two-letter prefix that declarationsOf puts before the shop id: "YJ1001" becomes
  // "1001". A change to the prefix's length there has to be matched here.
  const store = storeById(ruleCode.slice(2));
  if (!store) return undefined;
  // The rule covers the whole next calendar month. dayjs clamps the day when adding a month, so
  // from 31 January this still reaches February and not March.
  const start = dayjs().add(1, 'month').startOf('month');
  return {
    ruleName: '新品首销激励',
    ruleDesc:
      '新品上市首月，按台计佣。退货的商品扣回佣金，样机和出清商品不参加。达到当月计划销量的门店，超出部分按第二档计佣。',
    startTime: start.format('YYYY-MM-DD'),
    endTime: start.endOf('month').format('YYYY-MM-DD'),
    branchRelations: [{ branchName: divisions[store.divisionCode]?.name ?? '' }],
    maxScopeColumn: AMOUNTS.length,
    declarations: goodsOf(store).map(declarationOf),
  };
}

const lastMonth = () => dayjs().subtract(1, 'month').format('YYYY-MM');

/** What a store wants to pay out for the last month. */
export function commissionPayOutOf(shopId: number): CommissionPayOut | undefined {
  const store = storeById(shopId);
  if (!store) return undefined;
  const items = ['单品佣金', '套购佣金', '服务佣金'].map((typeName, at) => ({
    typeName,
    commissionAmount: 1200 + dice(4000, shopId, at, 33),
  }));
  // The total is summed from the items just drawn, so the two can't disagree.
  return {
    storeName: store.name,
    branchName: divisions[store.divisionCode]?.name,
    summaryDate: lastMonth(),
    totalAmount: items.reduce((sum, { commissionAmount }) => sum + commissionAmount, 0),
    commissionCollectItems: items,
  };
}

/** What a store has declared, and how many minutes ago. */
export function declarationsOf({
  id: shopId,
  tenantId: tenant,
}: Store): Array<Omit<Application, 'by'> & { ago: number }> {
  // This code is both the document number and the key by which commissionRuleOf finds the store
  // again.
  const ruleCode = `YJ${shopId}`;
  // The builders may return undefined, so the fallbacks keep these text fields strings.
  const { ruleName = '', startTime = '' } = commissionRuleOf(ruleCode) ?? {};
  const { totalAmount, summaryDate = '' } = commissionPayOutOf(shopId) ?? {};
  return [
    {
      tenant,
      shopId,
      ago: 420,
      flowKey: 'commissionReportFlow',
      document: ruleCode,
      keys: { ruleCode },
      fields: [
        ['规则名称', ruleName],
        ['生效日期', startTime],
      ],
    },
    {
      tenant,
      shopId,
      ago: 480,
      flowKey: 'salesCommissionFlow',
      document: `FF${shopId}`,
      fields: [
        ['佣金月份', summaryDate],
        ['佣金合计', yuan(totalAmount)],
      ],
    },
  ];
}
