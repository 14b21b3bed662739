/*
 * Lets one of a sku's own discounts be picked, or all of them declined by a tick box at the foot.
 * The list is split into real offers and the entry that stands for none. The picked offer belongs
 * to the parent, which passes it back as `currentSingleDiscount`, whereas the tick is local state.
 * Confirming joins the two into one promotion request and closes the sheet.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { CheckMark } from '#/components/form/CheckMark';
import { makeStyles } from '#/components/styles';
import { labelled, t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import type { CartInfo, CartProduct, CartPromotion } from '../../cartRecords';
import type { PromotionChange } from '../../model/lineOperations';
import { singleDiscounts } from '../promotions';
import { LineSheet, Option } from './LineSheet';

interface Props {
  visible: boolean;
  onClose?: () => void;
  currentSku?: CartProduct;
  cartInfos: Partial<CartInfo>;
  currentSingleDiscount?: Partial<CartPromotion>;
  changeCurrentSingleDiscount: (discount: CartPromotion) => void;
  /** Id of the promotion that stands for taking part in none. */
  canceled: string | number;
  isNormalModuleEntry: boolean;
  changePromotion?: (change: PromotionChange) => void;
}

/** What requests call the discount on several pieces: taken, or not. */
const TAKEN = 800;

/** The discounts on several pieces of one sku. */
export function SingleProductDiscountModal(props: Props) {
  const { visible, onClose = () => {}, currentSku, cartInfos, currentSingleDiscount = {}, isNormalModuleEntry } = props;
  const s = useStyles();
  // Without a sku, or when `isNormalModuleEntry` is false, the list is empty: no offers, no
  // heading and no tick box.
  const discounts = isNormalModuleEntry && currentSku ? singleDiscounts(currentSku) : [];
  // Compared as strings because `canceled` may be either type: 5 and '5' are the same promotion.
  const isCanceled = ({ promotionId }: CartPromotion) => String(promotionId) === String(props.canceled);
  const cancelEntries = discounts.filter(isCanceled);
  const offers = discounts.filter((discount) => !isCanceled(discount));

  const [isOut, setOut] = useState(false);
  // The sku object itself marks an opening. Hiding the sheet, or a new object for the sku, makes
  // it differ from `known`, and the tick is then read again from the entry's selected state.
  const opening = visible ? currentSku : undefined;
  const [known, setKnown] = useState<CartProduct>();
  if (known !== opening) {
    setKnown(opening);
    setOut(cancelEntries.some(({ promotionSelectState }) => promotionSelectState));
  }

  function confirm(): void {
    if (!currentSku) return;
    const [cancelEntry] = cancelEntries;
    // The parent's current discount becomes the entry for none, so no offer counts as current any
    // longer.
    if (isOut && cancelEntry) props.changeCurrentSingleDiscount(cancelEntry);
    const offer = offers.find(({ promotionId }) => promotionId === currentSingleDiscount.promotionId);
    // Declining sends [-800] without a promotion id. With offer 12 picked it sends [800] and
    // promotion id 12.
    const choice = isOut ? { unitPromotion: [-TAKEN] } : { unitPromotion: [TAKEN], promotionId: offer?.promotionId };
    props.changePromotion?.({
      promotionId: null,
      cartChangePromotionProductRequestData: [{ id: currentSku.id, productType: 1, ...choice }],
    });
    onClose();
  }

  // The tick box shows only if there is exactly one entry for none. While it is ticked, the offers
  // are disabled and unmarked, but the parent still holds the picked one, so removing the tick
  // brings its mark back.
  return (
    <LineSheet
      visible={visible}
      onClose={onClose}
      product={currentSku}
      imgPrefix={cartInfos.imgPrefix}
      code={labelled(t('productCode'))}
      title={offers.length ? t('modifySingleItemDiscount') : undefined}
      foot={
        cancelEntries.length === 1 && (
          <VexaTouchable role="checkbox" aria-checked={isOut} style={s.out} onPress={() => setOut(!isOut)}>
            <CheckMark isTicked={isOut} />
            <Text style={s.fontTitle14}>{t('notParticipateInActivities')}</Text>
          </VexaTouchable>
        )
      }
      onConfirm={confirm}
    >
      <View style={s.offers}>
        {offers.map((offer) => (
          <Option
            key={offer.promotionId}
            text={offer.promotionShortInfo}
            isChosen={!isOut && offer.promotionId === currentSingleDiscount.promotionId}
            disabled={isOut}
            onPress={() => props.changeCurrentSingleDiscount(offer)}
          />
        ))}
      </View>
    </LineSheet>
  );
}

const useStyles = makeStyles(() => ({
  offers: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  out: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
}));
