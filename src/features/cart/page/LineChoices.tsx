/*
 * Shows the chips and rows below a cart line through which its delivery, price and promotions can
 * be changed. Nothing is changed here: a press asks the operations of the cart page's context to
 * open a sheet by name for the id of the product, or to open the gifts of the current promotion.
 * Which parts appear depends on the product alone, except that a negotiation cart keeps just the
 * bargain chip.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import type { CartProduct, CartPromotion } from '../cartRecords';
import { useCartPage } from './CartContext';
import type { SheetName } from './cartOperations';
import { deliveryTexts } from './deliveryTypes';
import { PromotionDiscountFloor } from './PromotionDiscountFloor';
import { cashGiftOf, chosenOf, isNewKind, isNone, singleDiscounts, sumPromotions } from './promotions';

interface ChipProps {
  text: string;
  /** Says what the text is about. */
  label?: string;
  /** Says that there is a choice. */
  icon?: PictureSource;
  onPress: () => void;
}

/** Something about a line that can be changed. */
export function Chip({ text, label, icon = ChevronDown, onPress }: ChipProps) {
  const s = useStyles();
  const colors = useColors();
  // Without a label the aria-label stays undefined and the text speaks for itself. The hit slop
  // adds 8 above and 8 below the 28 high chip, which makes 44 to touch.
  return (
    <VexaTouchable
      aria-label={label && `${label} ${text}`}
      hitSlop={{ top: 8, bottom: 8 }}
      style={s.chip}
      onPress={onPress}
    >
      <Text numberOfLines={1} style={s.word}>
        {text}
      </Text>
      <Picture source={icon} size={14} color={colors.text3} />
    </VexaTouchable>
  );
}

/** How a line gets home, what it costs, and the promotions that it takes part in. */
export function LineChoices({ product }: { product: CartProduct }) {
  const s = useStyles();
  const { operations, isNegotiation, rules } = useCartPage();
  // Calling open('delivery') only builds the press handler. It passes the id and not the product,
  // so the sheet can look up the line as it is later.
  const open = (name: SheetName) => () => operations.openSheet({ name, id: product.id });
  const { deliveryType, availableDeliveryTypes } = product;
  const bargain = rules.isNegotiable(product) ? (
    <Chip text={t('negotiate')} icon={ChevronRight} onPress={open('bargain')} />
  ) : null;
  // Here a line that can't be bargained over shows nothing at all, since bargain is null then.
  if (isNegotiation) return bargain && <View style={s.chips}>{bargain}</View>;

  // Number(null) would be 0 and match a mode with the code 0, so a missing type becomes NaN, which
  // equals no code. A type that arrives as the string '1' still finds the code 1. When nothing
  // matches, the chip falls back to a general text.
  const delivery = deliveryTexts.find(({ code }) => code === Number(deliveryType ?? Number.NaN));
  const isDeliverable = Boolean(availableDeliveryTypes?.length);
  return (
    <>
      {(isDeliverable || bargain) && (
        <View style={s.chips}>
          {isDeliverable && (
            <Chip
              label={t('switchDeliveryMethod')}
              text={t(delivery?.text ?? 'deliveryMode')}
              onPress={open('delivery')}
            />
          )}
          {bargain}
        </View>
      )}
      <Promotions product={product} open={open} />
    </>
  );
}

/**
 * An entry that stands for taking no part gets the app's own wording, whatever short text it
 * carries.
 */
const shownAs = (promotion?: CartPromotion) =>
  isNone(promotion) ? { promotionShortInfo: t('notParticipateInActivities') } : promotion;

function Promotions({ product, open }: { product: CartProduct; open: (name: SheetName) => () => void }) {
  const s = useStyles();
  const { operations } = useCartPage();
  const promotions = sumPromotions(product);
  const discounts = singleDiscounts(product);
  // One cash gift is enough for a row, as the choice is whether to use it. The lists of promotions
  // need at least two entries before there is something to choose.
  const cashGift = cashGiftOf(product);
  // Worked out apart from the length check below, because the gift link has to appear for a chosen
  // promotion with a reward even when it is the only one and gets no row.
  const current = chosenOf(promotions);
  return (
    <>
      {promotions.length > 1 && (
        <PromotionDiscountFloor
          title={t('promotionLabel')}
          checkedPromotion={shownAs(current)}
          canConfirm
          onClick={open('promotion')}
        />
      )}
      {current && isNewKind(current) && current.hasReward && (
        <View style={s.gifts}>
          <GiftLink
            hasGift={Boolean(product.selectedNewManGiftList?.length)}
            onPress={() => void operations.openFullGifts(product, current)}
          />
        </View>
      )}
      {discounts.length > 1 && (
        <PromotionDiscountFloor
          title={t('singleDiscount')}
          checkedPromotion={shownAs(chosenOf(discounts))}
          canConfirm
          onClick={open('singleDiscount')}
        />
      )}
      {cashGift && (
        <PromotionDiscountFloor
          title={t('cashGift')}
          checkedPromotion={{
            promotionShortInfo: cashGift.promotionSelectState ? cashGift.cashGiftMessage : t('noDiscount'),
          }}
          canConfirm
          onClick={open('cashGift')}
        />
      )}
    </>
  );
}

/** The way to the gifts of a promotion. */
export function GiftLink({ hasGift, onPress }: { hasGift: boolean; onPress: () => void }) {
  const s = useStyles();
  const colors = useColors();
  // hasGift changes the wording only; the press does the same in both cases.
  return (
    <KivTouchableOpacity
      timeOut={500}
      hitSlop={{ top: 10, bottom: 10, left: 12, right: 12 }}
      style={s.link}
      onPress={onPress}
    >
      <Text style={s.fontRed14}>{t(hasGift ? 'reclaimGift' : 'receiveGift')}</Text>
      <Picture source={ChevronRight} size={14} color={colors.actionText} />
    </KivTouchableOpacity>
  );
}

/**
 * The maxWidth of the chip and the flexShrink of its word work together: a long text is cut to one
 * line while the icon keeps its place.
 */
const useStyles = makeStyles((c) => ({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    height: 28,
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 2,
    paddingLeft: 8,
    paddingRight: 4,
    borderRadius: 4,
    backgroundColor: c.field,
  },
  word: { flexShrink: 1, fontSize: 12, lineHeight: 18, color: c.text },
  gifts: { alignItems: 'flex-start' },
  link: { flexDirection: 'row', alignItems: 'center', gap: 4 },
}));
