import { promotionTypeEnum } from '#/shell/enums';
import type { CartProduct, CartPromotion } from '../cartRecords';

/** Stands for taking part in none. */
export const NONE = -300;
/** Marks promotions of the new kind, which have a field of their own in requests. */
const NEW_KIND = 1040;

export const isNone = (promotion?: CartPromotion): boolean => Number(promotion?.promotionId) === NONE;
export const isNewKind = ({ tags }: CartPromotion): boolean => Boolean(tags?.includes(NEW_KIND));

type Line = Pick<CartProduct, 'selectPromotionList'>;
const { cashGift, singleItemMultiplePurchase } = promotionTypeEnum;
const ofType = ({ selectPromotionList }: Line, type: number) =>
  (selectPromotionList ?? []).filter(({ promotionType }) => promotionType === type);

/** The promotions of which a line takes part in one. */
export const sumPromotions = ({ selectPromotionList }: Line): readonly CartPromotion[] =>
  (selectPromotionList ?? []).filter(
    ({ promotionType }) => promotionType !== cashGift && promotionType !== singleItemMultiplePurchase,
  );
/** Discounts on several pieces of the sku. */
export const singleDiscounts = (line: Line): readonly CartPromotion[] => ofType(line, singleItemMultiplePurchase);
export const cashGiftOf = (line: Line): CartPromotion | undefined => ofType(line, cashGift)[0];

export const chosenOf = (promotions: readonly CartPromotion[]): CartPromotion | undefined =>
  promotions.find(({ promotionSelectState }) => promotionSelectState);

interface Choice {
  promotionId: string | number | null;
  newManUnitPromotion: string | number | null;
}

/** A chosen promotion as the request names it. Only sales of the normal kind say that the line takes part in none. */
export function promotionChoice(chosen: CartPromotion | undefined, isNormalModuleEntry: boolean): Choice {
  if (!chosen || isNone(chosen))
    return { promotionId: chosen && isNormalModuleEntry ? NONE : null, newManUnitPromotion: null };
  const { promotionId } = chosen;
  return isNewKind(chosen)
    ? { promotionId: null, newManUnitPromotion: promotionId }
    : { promotionId, newManUnitPromotion: null };
}
