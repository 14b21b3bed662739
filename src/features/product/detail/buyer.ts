import type { CommonState } from '#/features/session/common/commonModel';

/** Who buys where: prices, stock and offers depend on it. */
export function buyerOf({ currentCpin, regionalAddress }: CommonState) {
  const { provinceId, cityId, countyId, townId } = regionalAddress;
  return {
    pin: currentCpin || '',
    provinceId: provinceId || '0',
    cityId: cityId || '0',
    countyId: countyId || '0',
    townId: townId || '0',
  };
}

/** The same as a text, to be compared. */
export const buyerKeyOf = (common: CommonState): string => Object.values(buyerOf(common)).join(' ');
