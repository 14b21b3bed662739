/*
 * Draws one product of a deposit in an approval: picture, code, name, deposit price, original
 * price and gifts. The discount next to the original price is worked out by discountRatio from the
 * two prices, and both may be missing.
 */
import { Text, View } from 'react-native';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import type { QuotedGoods } from '#/features/approvals/examine/documents';
import { SubRow } from '#/features/checkout/page/SubRows';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { type Amount, computerPlus, numberFixTwo, times } from '#/shell/utils/amounts';
import { parseRecord } from '#/shell/utils/records';
import { DepositTag } from '../DepositTag';

/** How much less than its own price is asked for goods; "0" where one of the two isn't known. */
export function discountRatio(originPrice: Amount, changedPrice: Amount): string {
  // A missing price and a text such as "-" both become NaN here, which the next check catches
  // together with 0.
  const [origin, changed] = [Number(originPrice), Number(changedPrice)];
  // Keeps the division below from running on 0 or NaN. A changed price of 0 counts as not known,
  // so it gives "0" and not 100%.
  if (!origin || !changed) return '0';
  // From 100 to 90: 100 - 90 = 10, 10 / 100 * 100 = 10, shown as "10.00%". A raised price turns
  // negative: 100 to 110 gives "-10.00%".
  return `${numberFixTwo((computerPlus(origin, -changed) / origin) * 100)}%`;
}

/** Goods of a deposit: what they cost, and what is asked for them. */
export function DepositGoods({ goods }: { goods: QuotedGoods }) {
  const s = useStyles();
  const { skuId, skuName, imgPrefix = '', imgUrl, num, depositChangedPrice, depositSkuExtInfo, gifts } = goods;
  // The original price is packed inside depositSkuExtInfo. If no record can be read from it, the
  // empty object leaves originPrice undefined, and the ratio then reads "0" instead of the row
  // failing.
  const { originPrice } = parseRecord<{ originPrice?: string | number }>(depositSkuExtInfo ?? '') ?? {};
  return (
    <View style={s.goods}>
      <GoodsPicture uri={imgUrl ? imgPrefix + imgUrl : undefined} />
      <View style={s.words}>
        {skuId && (
          <Text style={s.fontSubtitle12}>
            {t('itemCode')}
            {skuId}
          </Text>
        )}
        <Text numberOfLines={2} style={s.name}>
          {skuName}
        </Text>
        <View style={s.row}>
          <Price amount={numberFixTwo(depositChangedPrice)} style={s.price} />
          <DepositTag />
          <Text style={s.num}>{times(num)}</Text>
        </View>
        <View style={s.reduction}>
          <Text style={s.origin}>{moneyText(originPrice)}</Text>
          <Text style={s.fontSubtitle14}>
            {t('discountRatio')} {discountRatio(originPrice, depositChangedPrice)}
          </Text>
        </View>
        {gifts?.map((gift, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same gift may come twice
          <SubRow key={at} isGift label={t('gift')} name={gift.skuName} value={times(gift.num)} />
        ))}
      </View>
    </View>
  );
}

/**
 * minWidth 0 lets the text column shrink beside the picture, so a long name is cut after two lines
 * and doesn't widen the row. The quantity takes the rest of its row, which sets it at the right
 * edge.
 */
const useStyles = makeStyles((c) => ({
  goods: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 4 },
  name: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: c.text },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  reduction: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 8 },
  price: { color: c.actionText },
  num: { flex: 1, fontSize: 14, lineHeight: 20, textAlign: 'right', color: c.text2 },
  origin: { fontSize: 14, lineHeight: 20, textDecorationLine: 'line-through', color: c.text2 },
}));
