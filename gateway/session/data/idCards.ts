import { type Staff, staff, staffByPin } from './staff';

/** What stands on the front of an identity card. */
interface IdCard {
  name: string;
  idNum: string;
  /** "YYYY-MM-DD". */
  birth: string;
  address: string;
}

const weights = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];

/** An identity number ends in a digit that proves the others, or in X. */
function withCheckDigit(digits: string): string {
  const sum = weights.reduce((all, weight, at) => all + weight * Number(digits[at]), 0);
  return digits + '10X98765432'[sum % 11];
}

function cardOf({ name, sex }: Pick<Staff, 'name' | 'sex'>, at: number): IdCard {
  const birth = `${1996 - at}-03-${12 + at}`;
  const idNum = withCheckDigit(`330108${birth.replaceAll('-', '')}00${sex === 'MALE' ? 1 : 2}`);
  return { name, idNum, birth, address: `滨江区西兴街道晴川里 ${6 + at} 幢` };
}

/** The card of somebody who doesn't work here. */
export const strangersCard = cardOf({ name: '王小明', sex: 'MALE' }, 15);

export function idCardOf(pin: string | undefined): IdCard {
  const member = staffByPin(pin);
  return member ? cardOf(member, staff.indexOf(member)) : strangersCard;
}
