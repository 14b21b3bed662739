/*
 * Draws picture, name, note and estimated price of an old product from its props alone. Everything
 * but the name may be missing, so callers can pass fields of a half-filled record as they are.
 */
import { Text, View } from 'react-native';
import { no_product_img } from '#/components/images/icons';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import type { Amount } from '#/shell/utils/amounts';
import { TradeInSign } from '../TradeInSign';

interface Props {
  name: string;
  /**
   * An empty text takes up no line, just like a missing one.
   */
  note?: string;
  /**
   * Null, undefined and '' all lead to the trade-in sign, which is given the picture's size of 72
   * so that the words beside it do not shift.
   */
  imageUrl?: string | null;
  /**
   * Only null and undefined count as no price; 0 is passed on as '0', which a plain truth test
   * would lose.
   */
  price?: Amount;
}

/** The old product that an order is about, and what it may bring. */
export function ProductBand({ name, note, imageUrl, price }: Props) {
  const s = useStyles();
  return (
    <View style={s.band}>
      {imageUrl ? (
        <View style={s.ground}>
          <VexaImage source={{ uri: imageUrl }} placeholder={no_product_img} style={s.img72} />
        </View>
      ) : (
        <TradeInSign size={72} />
      )}
      <View style={s.words}>
        <Text numberOfLines={2} style={s.name}>
          {name}
        </Text>
        {note ? (
          <Text numberOfLines={1} style={s.fontSubtitle14}>
            {note}
          </Text>
        ) : null}
        <View style={s.price}>
          <Text style={s.fontSubtitle14}>{t('estimatedRecyclePrice')}</Text>
          <Price amount={price === null || price === undefined ? undefined : String(price)} style={s.fontRed20} />
        </View>
      </View>
    </View>
  );
}

/**
 * The words are at least as high as the picture, and the price row grows into what is left, so
 * under a short name the price still sits at the bottom.
 */
const useStyles = makeStyles((c) => ({
  band: { flexDirection: 'row', gap: 12, padding: 12, backgroundColor: c.card },
  ground: { width: 72, height: 72, borderRadius: 4, backgroundColor: c.field, overflow: 'hidden' },
  words: { flex: 1, minHeight: 72, gap: 2 },
  name: { fontSize: 16, lineHeight: 22, fontWeight: '500', color: c.text },
  price: { flexGrow: 1, flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
}));
