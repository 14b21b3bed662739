import { resolveFirstLetter } from '#/features/session/firstLetter';
import type { Bank } from '../payOutRecords';
import type { BankGroup } from './identityModel';

/** What is read otherwise in names of places. */
const inPlaces = { 重庆: 'C', 长: 'C', 厦门: 'X' };

/** The letter with which the reading of a name begins; "#" where it begins with none. */
const getWordsCode = (name: string): string => resolveFirstLetter(name.trim(), inPlaces);

/** Banks under the letters of their names, in the order in which they came. */
export function groupBanks(banks: readonly Bank[]): BankGroup[] {
  const groups = new Map<string, Bank[]>();
  for (const { bankName, bankCode } of banks) {
    const group = getWordsCode(bankName);
    groups.set(group, [...(groups.get(group) ?? []), { bankName, bankCode }]);
  }
  return [...groups].sort(([one], [other]) => (one < other ? -1 : 1)).map(([group, data]) => ({ group, data }));
}
