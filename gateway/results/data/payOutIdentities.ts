import {
  type BankAccount,
  type Filing,
  identityStatusEnum,
  type Person,
  type PromotionInfo,
} from '#/features/results/payOut/payOutRecords';
import { stored } from '../../core/store';
import { idCardOf } from '../../session/data/idCards';
import { staffByPin } from '../../session/data/staff';

interface Identity extends Person {
  /** When it was filed, in ms: 0 for what was there before the demo began. */
  filedAt: number;
  /** The review finds that it is theirs. */
  isRight: boolean;
  account?: BankAccount;
}

/** How long a review takes, in ms. */
const REVIEW = 5000;
const { AUTHENTICATED, FAILED, UNDER_REVIEW } = identityStatusEnum;

function personOf(pin: string): Person {
  const { name, idNum, birth, address } = idCardOf(pin);
  return { name, certificateNo: idNum, birthDate: birth, address };
}

const account: BankAccount = {
  bankCardNo: '6200000000000002046',
  bankAccount: '东浙银行',
  bankAccountCode: 'DZ',
  bankName: '东浙银行杭州市滨江区支行',
  bankUnionNo: '100133010800',
  provinceCode: '330000',
  provinceName: '浙江省',
  cityCode: '330100',
  cityName: '杭州市',
};

/** By pin and tenant. Managers are through with it, one shopkeeper was refused. */
const identities = stored<Record<string, Identity>>('payOutIdentities', () => ({
  'zhou_yuan F0': { ...personOf('zhou_yuan'), filedAt: 0, isRight: true, account },
  'jiang_yifan F0': { ...personOf('jiang_yifan'), filedAt: 0, isRight: true },
  'fang_qiming F0': { ...personOf('fang_qiming'), filedAt: 0, isRight: false },
}));

function statusOf({ filedAt, isRight }: Identity): number {
  if (Date.now() < filedAt + REVIEW) return UNDER_REVIEW;
  return isRight ? AUTHENTICATED : FAILED;
}

/** What is on file for a staff member, as they see it. */
export function identityOf(owner: string, pin: string): PromotionInfo | undefined {
  const found = identities.value[owner];
  if (!found) return undefined;
  const { filedAt, isRight, account: bank, ...person } = found;
  return { ...person, phone: staffByPin(pin)?.phone, ...bank, status: statusOf(found) };
}

/** Files an identity for review; it passes when what was filed is what stands on the card. */
export function fileIdentity(owner: string, pin: string, filing: Filing): void {
  const { name, certificateNo, birthDate, address } = filing;
  const card = personOf(pin);
  const isRight = name === card.name && certificateNo === card.certificateNo && birthDate === card.birthDate;
  identities.change((all) => {
    all[owner] = {
      name,
      certificateNo,
      birthDate,
      address,
      filedAt: Date.now(),
      isRight,
      account: all[owner]?.account,
    };
  });
}

/** What of a record belongs to the account. */
export function accountOf({ bankCardNo, bankAccount, bankAccountCode, bankName, ...record }: BankAccount): BankAccount {
  const { bankUnionNo, provinceCode, provinceName, cityCode, cityName } = record;
  const bank = { bankCardNo, bankAccount, bankAccountCode, bankName, bankUnionNo };
  return { ...bank, provinceCode, provinceName, cityCode, cityName };
}

export const keepAccount = (owner: string, bank: BankAccount): void =>
  identities.change((all) => {
    const identity = all[owner];
    if (identity) identity.account = bank;
  });
