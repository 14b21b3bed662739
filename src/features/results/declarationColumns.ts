import { type MessageKey, t } from '#/i18n/i18n';

/** A declaration as the approval hands it over. */
export type Declaration = Readonly<Record<string, unknown>>;

export interface Column {
  title: string;
  text: (record: Declaration) => string;
  /** Names are cut after the third line. */
  isName?: boolean;
}

const written = (value: unknown) => (value === undefined || value === null ? '' : String(value));

const plain = (key: MessageKey, field: string): Column => ({ title: t(key), text: (record) => written(record[field]) });

/** A number that stands for a text. Any other value, also the same number as a text, stands for none. */
const named = (title: string, field: string, names: Readonly<Record<number, MessageKey>>): Column => ({
  title,
  text(record) {
    const value = record[field];
    const key = typeof value === 'number' ? names[value] : undefined;
    return key ? t(key) : '';
  },
});

const goodsName = (): Column => ({ ...plain('goodsName', 'goodsName'), isName: true });

/** Of pay-outs: one row for each declaration. */
export const payOutColumns = (): Column[] => [
  named(t('auditStatus'), 'auditStatus', { 0: 'underReview', 1: 'withdraw', 2: 'rejectSimple', 3: 'hasApproved' }),
  plain('approvalProcessID', 'instanceId'),
  plain('applicantPin', 'applyUserPin'),
  plain('applicantName', 'applyUserName'),
  plain('applicationTimeCol', 'applyDate'),
  plain('yearMonthDes', 'summaryDate'),
  plain('divisionCode', 'branchCode'),
  plain('divisionName', 'branchName'),
  plain('storeCode', 'storeCode'),
  plain('storeName', 'storeName'),
  plain('totalAmountMoney', 'totalAmount'),
];

/** Of one store's pay-out: what it consists of. */
export const commissionTypeColumns = (): Column[] => [
  plain('commissionTypeCode', 'typeCode'),
  plain('commissionTypeName', 'typeName'),
  plain('commissionTypeAmount', 'commissionAmount'),
];

/** Of a commission rule: its products. `divisions` are those that carry it out. */
export const productColumns = (divisions: string): Column[] => [
  plain('productCode', 'goodsCode'),
  goodsName(),
  plain('brandCode', 'brandCode'),
  plain('brandName', 'brandName'),
  plain('supplierName', 'supplierName'),
  plain('supplierCode', 'supplierCode'),
  { title: t('implementingDiv'), text: () => divisions },
  plain('categoryCode', 'goodsCategoryCode1'),
  plain('categoryName', 'goodsCategoryName1'),
  plain('subCategoryCode', 'goodsCategoryCode2'),
  plain('subCategoryName', 'goodsCategoryName2'),
  plain('subSubCategoryCode', 'goodsCategoryCode3'),
  plain('subSubCategoryName', 'goodsCategoryName3'),
  plain('salesVolumeThirtyDays', 'lastMonthItemSales'),
  plain('salesPerThirtyDays', 'lastMonthItemSalesPercent'),
  plain('grossThirtyDays', 'lastMonthItemSalesGross'),
  plain('plannedSalesQuantity', 'planSales'),
  plain('brandLastYear', 'lastYearDeductionCommissionSalesPercent'),
  plain('lastYearGrossProfitRate', 'lastYearSalesPercent'),
  plain('benchmarkProfitRate', 'contrastBrandLastYearSalesPercent'),
  plain('supPrice', 'supplyPrice'),
  plain('brandMonPercentage', 'brandMonthBusinessDiscount'),
  plain('productMonDiscount', 'goodsMonthBusinessDiscount'),
  named(t('MDFSettlementMethod'), 'contractOutMdfType', { 1: 'supplyPrice', 2: 'sellingPrice' }),
  plain('outMDFPercentage', 'contractOutMdf'),
  plain('outMDFAmount', 'contractOutMdfAmount'),
  named(t('newProMark'), 'conventionFlag', { 1: 'newProduct', 2: 'firstSaleNewProduct', 3: 'conCompanyIssued' }),
];

/** Each scope's figures; the number of the scope goes behind title and field. */
const scopeFigures = [
  ['disCommissionPrice', 'deductionCouponCommissionAmount'],
  ['commissAmount', 'singleCommissionAmount'],
  ['expProfitRate', 'expectDecuctionCommissionGrossPercent'],
  ['expSalesProfitRate', 'expectSalesGrossPercent'],
  ['commissionPercentage', 'commissionPercent'],
] as const;

const scopeColumns = (scope: number): Column[] => [
  ...scopeFigures.map(([key, field]) => ({ ...plain(key, field + scope), title: t(key) + scope })),
  named(`${t('commisstAppliVS')}${scope}${t('standard')}`, `commissionResult${scope}`, {
    1: 'meetStandard',
    2: 'withinTwentyPer',
    3: 'excTwentyPer',
  }),
];

/** Of a commission rule: what it comes to in each of its scopes. */
export function scopeResultColumns(maxScopeColumn: unknown): Column[] {
  const count = Math.max(0, Number.parseInt(String(maxScopeColumn), 10) || 0);
  return [
    plain('productCode', 'goodsCode'),
    goodsName(),
    ...Array.from({ length: count }, (_, at) => scopeColumns(at + 1)).flat(),
    named(t('submissionJudgment'), 'submissionResult', { 0: 'noNeedToSubmit', 1: 'meet', 2: 'notMeet' }),
    plain('remark', 'remark'),
  ];
}
