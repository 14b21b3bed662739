import type { MessageKey } from '#/i18n/i18n';
import type { BankAccount } from '../payOutRecords';

/** What an account must have, in the order in which it is told. */
const needed: ReadonlyArray<readonly [problem: MessageKey, ...fields: (keyof BankAccount)[]]> = [
  ['bankCardnotBeEmpty', 'bankCardNo'],
  ['bankCannotBeEmpty', 'bankAccount'],
  ['bankCodeCannotBeEmpty', 'bankAccountCode'],
  ['bankProCitynotBeEmpty', 'provinceCode', 'provinceName', 'cityCode', 'cityName'],
  ['bankBranchCannotBeEmpty', 'bankName'],
  ['unionCodeCannotBeEmpty', 'bankUnionNo'],
];

/** What keeps an account from being saved, or nothing. */
export function accountProblem(account: BankAccount): MessageKey | undefined {
  const isMissing = (field: keyof BankAccount) => (account[field] ?? '') === '';
  const [problem] = needed.find(([, ...fields]) => fields.some(isMissing)) ?? [];
  if (problem) return problem;
  return /^\d{1,19}$/.test(account.bankCardNo ?? '') ? undefined : 'bankCardNumberFormatError';
}
