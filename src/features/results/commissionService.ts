import type {
  CommissionPayOut,
  CommissionRule,
  DiscountAudit,
  PartnerDiscount,
} from '#/features/approvals/examine/documents';
import type { Decision, FlowDetail } from '#/features/approvals/flow/flowRecords';
import type { TarnRequest } from '#/net/exchange';
import { request } from '#/net/request';
import { version } from '#/shell/config';
import { formText } from '#/shell/http';
import type { Bank, BankAccount, BankBranch, Filing, PayOut, PromotionInfo, Region } from './payOut/payOutRecords';

type Keys = Pick<TarnRequest, 'numKeys' | 'bigNumKeys'>;

/** Calls a gateway function with what it is given. */
const ask =
  <T, P extends object = object>(functionId: string, keys?: Keys) =>
  (params: P) =>
    request<T>({ functionId, ...keys, params });

/** Numbers that are only read and written: some are too long for a number. */
const accountKeys = ['bankCardNo', 'bankUnionNo', 'bankAccountCode', 'provinceCode', 'cityCode'];

export interface PageRequest {
  /** 1 is the first. */
  page: number;
  [condition: string]: unknown;
}
/** Rows of a page. */
interface CommissionPage {
  content?: readonly object[];
  number?: number;
  size?: number;
  totalElements?: number;
  totalPages?: number;
  last?: boolean;
}
const askPage = (functionId: string) =>
  ask<CommissionPage, PageRequest>(functionId, { numKeys: ['number', 'size', 'totalElements', 'totalPages'] });

export const queryStaffProfiSummary = ask<object>('app.commission.staff.summary');
export const queryCommisProfi = askPage('app.commission.staff.daily');
export const queryAbnormalList = askPage('app.commission.staff.abnormal');
export const queryStaffCommissionItem = ask<object>('app.commission.staff.items');
/** How many there are stands beside the list. */
export const queryStaffPayItem = ask<readonly PayOut[]>('app.commission.payOut.list', {
  numKeys: ['state', 'amount'],
  bigNumKeys: accountKeys,
});

interface RuleRequest {
  goodsCode: string;
  /** The lowest category. */
  productCategory: string;
  brandCode: string;
  storeId: number | string;
}
/** What staff earn with a product; no data where no rule is for it. */
export const queryRulesDetail = ask<object, RuleRequest>('app.commission.rule.queryDetail');

/** An approval on its way from step to step. */
export const queryMyApplyList = (params: { keyWord: string; flowKey?: string }) =>
  request<FlowDetail>({
    functionId: 'app.workFlow.queryWorkFlowInfo',
    method: 'GET',
    bigNumKeys: ['instanceId', 'flowKeyUniqueId'],
    params,
  });
export const updateFlow = (params: Decision) =>
  request({ functionId: 'app.workFlow.flowPassOrReject', method: 'POST', params });

/** What is to be approved. */
export const queryCommissionRuleApprove = ask<CommissionRule, { ruleCode: string }>('app.commission.approval.rule');
export const queryCommissionPayApprove = ask<{ data?: CommissionPayOut }, { instanceId: string; queryType: 2 }>(
  'app.commission.approval.payOut',
);
export const queryAuditDetail = ask<DiscountAudit, { tmpOrderCode: string }>('app.commission.approval.discount');
export const queryDifferentBusinesses = ask<PartnerDiscount, { tmpOrderCode: string }>(
  'app.commission.approval.partnerDiscount',
  { numKeys: ['quantity'] },
);

interface OfStore {
  storeCodeList: readonly [departmentCode: string];
  shopIdList: readonly [shopId: number] | null;
}
export const queryPromotionInfo = ask<{ data?: readonly PromotionInfo[] }, OfStore>('app.commission.identity.query', {
  numKeys: ['status'],
  bigNumKeys: [...accountKeys, 'certificateNo'],
});
export const sendRealNameVerify = ask<unknown, Filing>('app.commission.identity.file');

export const queryAllBank = ask<readonly Bank[]>('app.commission.bank.list', { bigNumKeys: ['bankCode'] });
interface BranchSearch {
  provinceCode: string;
  cityCode: string;
  /** The bank's name, or a part of the branch's. */
  opBankName: string;
  page?: number;
  size?: number;
}
export const queryBankUnionInfo = ask<readonly BankBranch[], BranchSearch>('app.commission.bank.branches', {
  bigNumKeys: ['unionNo'],
});
export const queryAllProvince = ask<readonly Region[]>('app.commission.region.provinces', { bigNumKeys: ['code'] });
export const queryAllFirstLevelCity = ask<readonly Region[], { parentCode: string }>('app.commission.region.cities', {
  bigNumKeys: ['code'],
});

export const saveBankCardInfo = ask<unknown, BankAccount & { name?: string; certificateNo?: string }>(
  'app.commission.account.save',
);
export const modifyCommisPayInfo = ask<unknown, BankAccount & { requestId: string }>(
  'app.commission.payOut.changeAccount',
);
export const queryBankCardInfo = ask<BankAccount, { certificateNo: string }>('app.commission.account.query');

/** Reads a card off its photo. */
const readCard = <T>(url: string, card: object) =>
  request<T>({
    sys: 'kivfileUpload',
    method: 'post',
    hostType: 'fileUploadHostUrl',
    url,
    bigNumKeys: ['idNum', 'imageId', 'cardNo'],
    data: formText({ body: JSON.stringify({ ...card, version }) }),
  });

export interface IdCardPhoto {
  /** Base64, without what a data address begins with. */
  imageBase64?: string;
  pin: string;
  cardSide: 'FRONT' | 'BACK';
}
/** What stands on one side of an identity card; the fields of the other side are empty. */
interface IdCardReading {
  idNum?: string;
  name?: string;
  birth?: string;
  address?: string;
  authority?: string;
  /** The photo as it was kept. */
  imageId?: string;
}
export const idCardDiscern = (card: IdCardPhoto) => readCard<IdCardReading>('/ocr/idCard', card);
export const getBankCard = (card: { imageBase64: string }) => readCard<{ cardNo?: string }>('/ocr/BankCard', card);

/** Keeps the photo of a card as a file. */
export const uploadFile = (photo: { fileName: string; path: string }) =>
  request<{ businessNo?: string; accessUrl?: string }>({
    sys: 'fileUpload',
    url: '/commission/idCard',
    name: 'imageFile',
    mimeType: 'image/jpeg',
    ...photo,
  });
