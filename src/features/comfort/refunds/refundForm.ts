import type { ChosenArea } from '#/components/area/areaRecords';
import type { RefundSkuInfo } from '#/features/order/list/toRefund';
import type { MessageKey } from '#/i18n/i18n';
import type { BankBranch } from '../contracts/contractRecords';
import type { RefundAccount, RefundApplication, RefundPreview } from '../contracts/contractService';
import { servicePayWayEnum } from '../enums';

/** Where a bank keeps the account. */
export interface BankArea {
  province: ChosenArea;
  city: ChosenArea;
}

/** What staff fill in for a refund. */
export interface RefundForm {
  refundSkuCount: number;
  refundReason: string;
  area?: BankArea;
  /** With the city in which it was found. */
  branch?: BankBranch & { cityCode: string };
  bankAccountName: string;
  bankCardNumber: string;
}

/** Only what was transferred goes back to a bank account that has to be named. */
export const isTransferred = ({ refundPayType }: RefundSkuInfo): boolean =>
  refundPayType === servicePayWayEnum.BankTransferPay;

/** The chosen branch, as long as it lies in the chosen city. */
export const branchOf = ({ area, branch }: RefundForm): BankBranch | undefined =>
  branch && branch.cityCode === area?.city.value ? branch : undefined;

function accountOf(form: RefundForm): RefundAccount {
  const { bankName = '', opBankName: branchName = '', cnapsNo: bankCode = '' } = branchOf(form) ?? {};
  return {
    bankName,
    branchName,
    bankCode,
    bankAccountName: form.bankAccountName.trim(),
    bankProvince: form.area?.province.name ?? '',
    bankCity: form.area?.city.name ?? '',
    bankCardNumber: form.bankCardNumber,
  };
}

const needed: ReadonlyArray<readonly [keyof RefundAccount, MessageKey]> = [
  ['bankCity', 'bankProCitynotBeEmpty'],
  ['bankCode', 'bankBranchCannotBeEmpty'],
  ['bankAccountName', 'enterAccountName'],
  ['bankCardNumber', 'enterBankAccount'],
];

/** What is still to be filled in, or nothing. */
export function gapIn(sku: RefundSkuInfo, form: RefundForm): MessageKey | undefined {
  if (!form.refundReason) return 'selectRefundReason';
  if (!isTransferred(sku)) return undefined;
  const account = accountOf(form);
  return needed.find(([field]) => !account[field])?.[1];
}

const lineOf = ({ skuId, skuUuid }: RefundSkuInfo) => ({ skuId: String(skuId ?? ''), skuUuid: skuUuid ?? '' });

export const applicationOf = (sku: RefundSkuInfo, form: RefundForm): RefundApplication => ({
  ...lineOf(sku),
  orderId: sku.orderIdStr,
  refundPayType: sku.refundPayType ?? '',
  customerPin: sku.customerPin ?? '',
  refundSkuCount: form.refundSkuCount,
  refundReason: form.refundReason,
  ...(isTransferred(sku) && accountOf(form)),
});

/** The same, as the preview of its approval wants it. */
export function previewOf(sku: RefundSkuInfo, form: RefundForm): RefundPreview {
  const { bankAccountName: accountName, ...account } = accountOf(form);
  return {
    orderId: sku.orderIdStr,
    refundPayType: isTransferred(sku) ? 1 : 0,
    refundSkuList: [{ ...lineOf(sku), refundNum: form.refundSkuCount }],
    ...(isTransferred(sku) && { ...account, accountName }),
  };
}
