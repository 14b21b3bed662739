import type { Bank } from '../records';
import type { BankGroup } from './identityModel';

const LETTERS = 'ABCDEFGHJKLMNOPQRSTWXYZ';
/** By their reading, the first characters of each of these letters. */
const FIRST = '阿八嚓哒妸发旮哈讥咔垃妈拏噢妑七呥仨他穵夕丫帀';
/** Characters that are read otherwise in names of places. */
const inPlaces: ReadonlyArray<readonly [begin: string, letter: string]> = [
  ['重庆', 'C'],
  ['长', 'C'],
  ['厦门', 'X'],
];

const byReading = new Intl.Collator('zh-Hans-CN');

/** The letter with which the reading of a name begins; "#" where it begins with none. */
export function getWordsCode(name: string): string {
  const [first = ''] = name.trim();
  if (/[a-z]/i.test(first)) return first.toUpperCase();
  const place = inPlaces.find(([begin]) => name.startsWith(begin));
  if (place) return place[1];
  if (!/[\u4e00-\u9fff]/.test(first)) return '#';
  return LETTERS[[...FIRST].findLastIndex((character) => byReading.compare(first, character) >= 0)] ?? '#';
}

/** Banks under the letters of their names, in the order in which they came. */
export function groupBanks(banks: readonly Bank[]): BankGroup[] {
  const groups = new Map<string, Bank[]>();
  for (const { bankName, bankCode } of banks) {
    const group = getWordsCode(bankName);
    groups.set(group, [...(groups.get(group) ?? []), { bankName, bankCode }]);
  }
  return [...groups].sort(([one], [other]) => (one < other ? -1 : 1)).map(([group, data]) => ({ group, data }));
}
