/*
 * Offers two choices about one line: which promotion it takes part in, and whether its cash gift
 * is taken. Both sheets keep a provisional choice through `useChoice` and turn it into a
 * `changePromotion` request on confirming. They stay mounted while hidden, so the choice has to be
 * reset by hand when they open.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { labelled, t } from '#/i18n/i18n';
import type { CartProduct } from '../../cartRecords';
import type { PromotionChange } from '../../model/lineOperations';
import { cashGiftOf, chosenOf, isNone, promotionChoice, sumPromotions } from '../promotions';
import { LineSheet, Option } from './LineSheet';

interface Props {
  visible: boolean;
  onClose: () => void;
  product?: CartProduct;
  imgPrefix?: string;
  changePromotion: (change: PromotionChange) => void;
}

/** The choice made in a sheet; each opening begins with what holds. */
function useChoice<T>(visible: boolean, current: T): [T, (choice: T) => void] {
  // The initial value counts only at mounting, so the switch of `visible` below sets it again,
  // both on opening and on closing. A change of `current` while the sheet is open leaves the
  // user's choice alone.
  const [choice, choose] = useState(current);
  const [wasVisible, setWasVisible] = useState(visible);
  if (wasVisible !== visible) {
    setWasVisible(visible);
    choose(current);
  }
  return [choice, choose];
}

/** The promotion in which a line takes part. */
export function PromotionSheet({ isNormalModuleEntry, ...props }: Props & { isNormalModuleEntry: boolean }) {
  const { visible, onClose, product, changePromotion } = props;
  const s = useStyles();
  const promotions = product ? sumPromotions(product) : [];
  // Only the id is kept, not the promotion, so the choice still matches when the list is built
  // anew at the next render.
  const [chosenId, choose] = useChoice(visible, chosenOf(promotions)?.promotionId);

  function confirm(): void {
    // Looked up again in the present list: if the chosen promotion has gone, or none was chosen,
    // no request is made and the sheet just closes.
    const chosen = promotions.find(({ promotionId }) => promotionId === chosenId);
    if (product && chosen) {
      const { promotionId, newManUnitPromotion } = promotionChoice(chosen, isNormalModuleEntry);
      changePromotion({
        promotionId,
        cartChangePromotionProductRequestData: [{ id: product.id, productType: 1, newManUnitPromotion }],
      });
    }
    onClose();
  }

  return (
    <LineSheet {...props} code={t('itemCode')} title={t('switchPromotion')} onConfirm={confirm}>
      <View role="radiogroup" aria-label={t('switchPromotion')} style={s.options}>
        {promotions.map((promotion) => (
          <Option
            key={promotion.promotionId}
            isWide
            text={isNone(promotion) ? t('notParticipateInActivities') : promotion.promotionShortInfo}
            isChosen={promotion.promotionId === chosenId}
            onPress={() => choose(promotion.promotionId)}
          />
        ))}
      </View>
    </LineSheet>
  );
}

/** Money that the customer is given for a sku, and may leave. */
export function CashGiftSheet(props: Props) {
  const { visible, onClose, product, changePromotion } = props;
  const s = useStyles();
  const gift = product && cashGiftOf(product);
  // `Boolean` makes a missing gift count as not taken, so one of the two options is always marked.
  const [isTaken, take] = useChoice(visible, Boolean(gift?.promotionSelectState));

  function confirm(): void {
    // The answer lies in the sign: taken sends '600', left sends '-600', with no promotion id. The
    // request goes out even if the choice is the same as on opening.
    if (product)
      changePromotion({
        promotionId: null,
        cartChangePromotionProductRequestData: [
          { id: product.id, productType: 1, unitPromotion: [isTaken ? '600' : '-600'] },
        ],
      });
    onClose();
  }

  return (
    <LineSheet {...props} code={labelled(t('productDetail'))} title={t('switchDiscount')} onConfirm={confirm}>
      <View role="radiogroup" aria-label={t('switchDiscount')} style={s.options}>
        <Option isWide text={gift?.cashGiftMessage} isChosen={isTaken} onPress={() => take(true)} />
        <Option isWide text={t('noDiscount')} isChosen={!isTaken} onPress={() => take(false)} />
      </View>
    </LineSheet>
  );
}

/**
 * The options here are wide, so wrapping puts them one below the other.
 */
const useStyles = makeStyles(() => ({
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
}));
