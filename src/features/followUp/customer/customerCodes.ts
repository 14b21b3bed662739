import { type MessageKey, t } from '#/i18n/i18n';

const ages: readonly MessageKey[] = ['under15', '16to25', '26to35', '36to45', '46to55', 'over56'];

/** From the best purse on. `buyPowerOf` reads the same code from the poorest on: which is meant, only the gateway tells. */
const buyPowers: readonly MessageKey[] = [
  'frequentLuxuryGoods',
  'highLifeOccHighEndGoods',
  'decentLifeLimitedIncome',
  'averMidLowEndProducts',
  'liveWithinMeansEconomicalPurchases',
];

/** Codes are texts and begin with "1"; a number is none. */
const nameIn = (names: readonly MessageKey[], code: unknown) =>
  t(names.find((_, at) => code === String(at + 1)) ?? 'unrecognized');

export const getAge = (code: unknown): string => nameIn(ages, code);
export const getBuyPower = (code: unknown): string => nameIn(buyPowers, code);
