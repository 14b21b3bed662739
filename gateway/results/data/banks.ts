/*
 * Supplies banks, regions and branches for choosing an account. Regions come from the customer
 * area tree, and branches are put together on request from a bank, a city and its districts.
 */
import type { Bank, BankBranch, Region } from '#/features/results/payOut/payOutRecords';
import { areasOf, ROOT } from '../../customer/data/areas';

const names = {
  DZ: '东浙银行',
  JH: '江海银行',
  YS: '云杉银行',
  CH: '长河银行',
  CY: '重阳银行',
  NP: '南屏银行',
  BL: '北岭银行',
  FH: '丰禾农商银行',
  HC: '海潮银行',
  LJ: '临江银行',
  QS: '青石银行',
  QC: '晴川银行',
  SQ: '石桥银行',
  TM: '天目银行',
  XX: '西兴农商银行',
  YZ: '越州银行',
  MZ: '明洲银行',
} as const;

/**
 * The order of `names` matters: branchesOf builds union numbers from the position, so a bank
 * inserted in the middle shifts those after it.
 */
export const banks: readonly Bank[] = Object.entries(names).map(([bankCode, bankName]) => ({ bankName, bankCode }));

/** Banks of the mainland alone pay commission out. */
const ELSEWHERE = '52993';

const regionsOf = (areaId: string): Region[] =>
  areasOf(areaId).map((area) => ({ code: String(area.areaId), name: area.name }));

export const provinces = (): Region[] => regionsOf(ROOT).filter(({ code }) => code !== ELSEWHERE);
export const citiesOf = (provinceCode: string): Region[] => regionsOf(provinceCode);

/** A bank's branches in a city: its own there, and one in each district. */
export function branchesOf(bankName: string, provinceCode: string, cityCode: string): BankBranch[] {
  const at = banks.findIndex((bank) => bank.bankName === bankName);
  const city = citiesOf(provinceCode).find(({ code }) => code === cityCode);
  // The city must lie in the given province, not merely exist.
  if (at < 0 || !city) return [];
  // The first bank with code 330108 gets 100 + 0, then the code, padded to twelve digits:
  // 100330108000.
  return [
    { code: cityCode, name: '分行营业部' },
    ...regionsOf(cityCode).map(({ code, name }) => ({ code, name: `${name}支行` })),
  ].map(({ code, name }) => ({
    opBankName: `${bankName}${city.name}${name}`,
    unionNo: `${100 + at}${code}`.padEnd(12, '0'),
  }));
}
