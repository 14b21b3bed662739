/** How far the review of somebody's identity is. */
export const identityStatusEnum = { AUTHENTICATED: 0, FAILED: 1, UNDER_REVIEW: 2, NOT_AUTHENTICATED: 3 } as const;

/** The account to which commission is paid. */
export interface BankAccount {
  bankCardNo?: string;
  /** The bank. */
  bankAccount?: string;
  bankAccountCode?: string;
  /** Its branch. */
  bankName?: string;
  bankUnionNo?: string;
  provinceCode?: string;
  provinceName?: string;
  cityCode?: string;
  cityName?: string;
}

/** Who gets commission, as on their identity card. */
export interface Person {
  name?: string;
  certificateNo?: string;
  phone?: string;
  /** "YYYY-MM-DD". */
  birthDate?: string;
  address?: string;
}

/** What the company has on file: empty for who has filed nothing. */
export interface PromotionInfo extends Person, BankAccount {
  /** An `identityStatusEnum` value. */
  status?: number;
}

/** What is filed to prove who somebody is. */
export interface Filing extends Person {
  /** One entry for each side of the card: 0 is the front. */
  memberProtocolDTOList: readonly { fileType: 0 | 1; fileName: string; imageId: string }[];
  certificateType: '201';
  shopId: string;
  storeName: string;
  storeCode: string;
}

/** Commission of one month on its way to the account. */
export interface PayOut extends BankAccount {
  requestId: string;
  /** "YYYY-MM". */
  month: string;
  amount: number;
  /** A `payOutStateEnum` value. */
  state: number;
}
export const payOutStateEnum = { TO_PAY: 0, PAID: 1, REFUSED_BY_BANK: 2 } as const;

export interface Region {
  code: string;
  name: string;
}
export interface Bank {
  bankName: string;
  bankCode: string;
}
export interface BankBranch {
  opBankName: string;
  unionNo: string;
}
