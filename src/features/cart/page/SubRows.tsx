/*
 * Lists under a product what comes with it, each as a SubRow with tag, name and number. Services
 * come first, then ordinary gifts together with those chosen from a promotion. What isGone finds
 * among the gaps is marked as out of stock, and a service in that state can be deleted on its own.
 * DeleteButton is shared with the rows for products and sets.
 */
import Trash from 'lucide-react-native/icons/trash-2';
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { withCurrency } from '#/i18n/moneyText';
import { times } from '#/shell/utils/amounts';
import type { CartProduct, UnusableProduct } from '../cartRecords';
import { useCartPage } from './CartContext';
import { isGone } from './cartRows';

interface Props {
  product: CartProduct;
  /** How many sets there are of which the product is part. */
  sets?: number;
  /**
   * Nothing here means that no service or gift is marked as out.
   */
  gaps?: readonly UnusableProduct[] | null;
}

/**
 * The gift type that is tagged as an attachment; each other type counts as a gift.
 */
const ATTACHMENT = 1;

/** What comes with a product: services, gifts and attachments. */
export function SubRows({ product, sets = 1, gaps }: Props) {
  const { operations } = useCartPage();
  const { serviceSkuList, giftList, selectedNewManGiftList } = product;
  // Either list may be null. Both are drawn alike, so they are joined before the rows are made.
  const gifts = [...(giftList ?? []), ...(selectedNewManGiftList ?? [])];
  return (
    <>
      {(serviceSkuList ?? []).map(({ id, skuId, name, price, num }) =>
        isGone(gaps, skuId, 5) ? (
          <SubRow key={id} label={t('server')} name={name} value={times(num)} isOut>
            <DeleteButton name={name} onPress={() => operations.deleteCart({ serveIdList: [id] })} />
          </SubRow>
        ) : (
          <SubRow key={id} label={t('server')} name={name} value={`${withCurrency(price)} ${times(num * sets)}`} />
        ),
      )}
      {gifts.map(({ skuId, name, num, type }) => {
        // Converted first, so that "1" and 1 both match. A missing type becomes NaN or 0 and is
        // tagged as a gift.
        const isAttachment = Number(type) === ATTACHMENT;
        return (
          <SubRow
            key={`gift ${skuId}`}
            label={t(isAttachment ? 'attachment' : 'gift')}
            isGift={!isAttachment}
            name={name}
            value={times(num * sets)}
            isOut={isGone(gaps, skuId)}
          />
        );
      })}
    </>
  );
}

interface RowProps {
  label: string;
  isGift?: boolean;
  name?: string;
  value: string;
  isOut?: boolean;
  children?: ReactNode;
}

/**
 * The number to show arrives as finished text. For gifts and for services still to be had it is
 * multiplied by the sets: 2 per set in 3 sets is shown as 6.
 */
function SubRow({ label, isGift, name, value, isOut, children }: RowProps) {
  const s = useStyles();
  return (
    <View style={s.row}>
      <Text style={[s.tag, isGift ? s.giftTag : s.plainTag]}>{label}</Text>
      <Text numberOfLines={2} style={[isOut ? s.fontSubtitle14 : s.fontTitle14, s.flex1]}>
        {name}
      </Text>
      {isOut && <Text style={[s.tag, s.outTag]}>{t('outOfStock')}</Text>}
      <Text style={s.fontSubtitle14}>{value}</Text>
      {children}
    </View>
  );
}

/**
 * The name is part of the label, so that a screen reader can tell several such buttons apart. The
 * box of 20 with a hitSlop of 12 on each side gives 44 to press.
 */
export function DeleteButton({ name, onPress }: { name?: string; onPress: () => void }) {
  const s = useStyles();
  const colors = useColors();
  return (
    <KivTouchableOpacity aria-label={`${t('delete')} ${name ?? ''}`} hitSlop={12} style={s.delete} onPress={onPress}>
      <Picture source={Trash} size={16} color={colors.text2} />
    </KivTouchableOpacity>
  );
}

/**
 * The gift tag has a border of 1, which React Native counts within the height: 18 less 2 leaves
 * the line height of 16. Its border colour appends 80 as alpha, so actionText has to be a
 * six-digit hex colour.
 */
const useStyles = makeStyles((c) => ({
  row: { minHeight: 20, flexDirection: 'row', alignItems: 'center', gap: 8 },
  tag: { height: 18, paddingHorizontal: 4, fontSize: 12, lineHeight: 18, fontWeight: '500', borderRadius: 2 },
  plainTag: { color: c.text2, backgroundColor: c.field },
  giftTag: { height: 18, lineHeight: 16, borderWidth: 1, borderColor: `${c.actionText}80`, color: c.actionText },
  outTag: { color: c.attentionText, backgroundColor: c.attentionTint },
  delete: { width: 20, height: 20, alignItems: 'center', justifyContent: 'center' },
}));
