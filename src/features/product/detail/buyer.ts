import type { CommonState } from '#/features/session/commonState';

/** Who buys where: prices, stock and offers depend on it. `none` stands for what the region doesn't say. */
export function buyerOf({ currentCpin, regionalAddress }: CommonState, none = '0') {
  const { provinceId, cityId, countyId, townId } = regionalAddress;
  return {
    pin: currentCpin || '',
    provinceId: provinceId || none,
    cityId: cityId || none,
    countyId: countyId || none,
    townId: townId || none,
  };
}

/** The same as a text, to be compared. */
export const buyerKeyOf = (common: CommonState): string => Object.values(buyerOf(common)).join(' ');
