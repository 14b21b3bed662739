import dayjs from 'dayjs';
import type { CommissionPayOut, CommissionRule } from '#/features/approvals/shared/examine/documents';
import type { Application } from '../../approvals/data/approvalRecords';
import { allGoods, brandIdOf, dice, type Goods } from '../../product/data/goods';
import { divisions, type Store, storeById } from '../../session/data/company';

const PRODUCTS = 3;
const AMOUNTS = [30, 50] as const;

const goodsOf = ({ id }: Store): Goods[] =>
  Array.from({ length: PRODUCTS }, (_, at) => allGoods()[dice(allGoods().length, id, at, 31)]).filter(
    (one) => one !== undefined,
  );

/** What a division wants to pay for selling some products. */
export function commissionRuleOf(ruleCode: string): CommissionRule | undefined {
  const store = storeById(ruleCode.slice(2));
  if (!store) return undefined;
  const start = dayjs().add(1, 'month').startOf('month');
  return {
    ruleName: '新品首销激励',
    ruleDesc:
      '新品上市首月，按台计佣。退货的商品扣回佣金，样机和出清商品不参加。达到当月计划销量的门店，超出部分按第二档计佣。',
    startTime: start.format('YYYY-MM-DD'),
    endTime: start.endOf('month').format('YYYY-MM-DD'),
    branchRelations: [{ branchName: divisions[store.divisionCode]?.name ?? '' }],
    maxScopeColumn: AMOUNTS.length,
    declarations: goodsOf(store).map((one) => ({
      goodsCode: one.skuId,
      goodsName: one.name,
      brandCode: brandIdOf(one),
      brandName: one.brand,
      supplierName: one.brand,
      planSales: 20 + dice(40, one.at),
      lastMonthItemSales: 10 + dice(30, one.at, 2),
      conventionFlag: 2,
      submissionResult: 1,
      ...Object.fromEntries(
        AMOUNTS.flatMap((amount, at) => [
          [`singleCommissionAmount${at + 1}`, amount],
          [`commissionPercent${at + 1}`, `${((amount / one.price) * 100).toFixed(2)}%`],
          [`commissionResult${at + 1}`, 1],
        ]),
      ),
    })),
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
  const ruleCode = `YJ${shopId}`;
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
        ['佣金合计', `¥${Number(totalAmount).toFixed(2)}`],
      ],
    },
  ];
}
