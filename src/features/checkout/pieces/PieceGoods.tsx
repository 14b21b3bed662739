/*
 * Draws one settled line as a card: item code, the piece itself, then its gifts. All of it is read
 * from `line.product`, whose parts may each be null, so missing data shortens the card or leaves
 * it out.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { ProductBaseComponent } from '#/features/product/floor/ProductBaseComponent';
import { t } from '#/i18n/i18n';
import { productPictures } from '#/shell/config';
import { numberFixTwo, times } from '#/shell/utils/amounts';
import { SubRow } from '../page/SubRows';
import type { SettledLine } from './pieceRecords';

/** The piece that is sold, with what comes with it. */
export function PieceGoods({ line, isClearance }: { line: SettledLine; isClearance: boolean }) {
  const s = useStyles();
  const { mainSku, giftInfoList } = line.product ?? {};
  // A missing product falls back to an empty object above, so it ends here as well, as does a null
  // `mainSku`.
  if (!mainSku) return null;
  const { id, name, promotionPrice, imgUrl, prototypeCode, num } = mainSku;
  const gifts = giftInfoList?.gifts ?? [];
  // The piece's code goes into exactly one of two props, depending on `isClearance`, and the other
  // gets null. The picture prefix is added only when there is an `imgUrl`. Gifts are tested with
  // `length > 0`, because a bare 0 would be rendered as text outside a `Text`.
  return (
    <View style={s.band}>
      {id ? <Text style={s.code}>{t('itemCode') + id}</Text> : null}
      <ProductBaseComponent
        onlyShow
        item={{ name, price: numberFixTwo(promotionPrice), url: imgUrl && productPictures + imgUrl }}
        number={num}
        clearanceCode={isClearance ? prototypeCode : null}
        prototypeCode={isClearance ? null : prototypeCode}
        componentStyle={s.product}
      />
      {gifts.length > 0 && (
        <View style={s.gifts}>
          {gifts.map((gift) => (
            <SubRow key={gift.id} isGift label={t('attachment')} name={gift.name} value={times(gift.num)} />
          ))}
        </View>
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  band: { marginBottom: 12, backgroundColor: c.card },
  code: {
    paddingHorizontal: 12,
    paddingVertical: 8,
    fontSize: 14,
    lineHeight: 20,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
    color: c.text2,
  },
  product: { width: '100%' },
  gifts: {
    gap: 8,
    marginHorizontal: 12,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderTopColor: c.line,
  },
}));
