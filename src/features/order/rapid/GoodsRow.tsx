/*
 * Shows one ordered product with its picture, a name of up to two lines, the price and the
 * quantity. Missing values still leave a full row.
 */
import { Text, View } from 'react-native';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { type Amount, numberFixTwo } from '#/shell/utils/amounts';

interface Props {
  picture?: string;
  name?: string;
  /**
   * Without a price the row shows the amount for 0.
   */
  price?: Amount;
  /**
   * A count of 3 reads "x3"; 0, an empty text or none at all reads "-".
   */
  count?: number | string;
}

/** What was ordered. */
export function GoodsRow({ picture, name, price, count }: Props) {
  const s = useStyles();
  return (
    <View style={s.row}>
      <GoodsPicture uri={picture} />
      <View style={s.words}>
        <Text numberOfLines={2} style={s.fontTitle16}>
          {name}
        </Text>
        <View style={s.rowJustifyLeftRightCenter}>
          <Price size={16} amount={numberFixTwo(price ?? 0)} />
          <Text style={s.fontSubtitle14}>{count ? `x${count}` : '-'}</Text>
        </View>
      </View>
    </View>
  );
}

const useStyles = makeStyles(() => ({
  row: { flexDirection: 'row', gap: 12, paddingVertical: 12 },
  words: { flex: 1, minHeight: 72, justifyContent: 'space-between' },
}));
