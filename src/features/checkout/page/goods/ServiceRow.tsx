/*
 * Draws one service of a quick sale as a row: its picture beside the name, the code with the
 * category, and the price with the quantity. It fetches nothing and changes nothing; what shows
 * follows from the one record passed in.
 */
import { Text, View } from 'react-native';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { makeStyles } from '#/components/styles';
import { ExpandableText } from '#/components/text/ExpandableText';
import { Price } from '#/components/text/Price';
import type { QuickService } from '#/features/cart/cartRecords';
import { t } from '#/i18n/i18n';
import { numberFixTwo, times } from '#/shell/utils/amounts';
import { CategoryTag } from './CategoryTag';

/** Work at the customer's home, as part of a quick sale. */
export function ServiceRow({ service }: { service: QuickService }) {
  const s = useStyles();
  // The default replaces an undefined name, not null. The price is tested as a number further
  // down: undefined, null, 0 and '0.00' all show the noPriceYet text, while '12.5' goes through
  // numberFixTwo to Price.
  const { productCode, productName = '', mainImage, categoryName, price, quantity } = service;
  return (
    <View style={s.goods}>
      <GoodsPicture uri={mainImage} isService />
      <View style={s.texts}>
        <ExpandableText content={productName} style={s.name} />
        <View style={s.rowJustifyLeftRightCenter}>
          <Text style={s.fontSubtitle12}>{t('itemCode') + productCode}</Text>
          <CategoryTag name={categoryName} />
        </View>
        <View style={s.rowJustifyLeftRightCenter}>
          {Number(price) ? <Price amount={numberFixTwo(price)} /> : <Text style={s.fontRed14}>{t('noPriceYet')}</Text>}
          <Text style={s.fontSubtitle14}>{times(quantity)}</Text>
        </View>
      </View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  goods: { flexDirection: 'row', gap: 12, padding: 12 },
  texts: { flex: 1, gap: 4 },
  name: { fontSize: 16, lineHeight: 22, color: c.text },
}));
