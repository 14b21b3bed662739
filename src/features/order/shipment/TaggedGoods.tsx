/*
 * Words the name, type tag and origin of one product, so that the row of an order and the popup
 * for confirming show goods alike.
 */
import { type StyleProp, Text, type TextStyle, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { PickupItem } from './shipmentRecords';
import type { FontStyle } from './templates';

interface Props {
  name: string;
  fontStyle?: FontStyle;
  style?: StyleProp<TextStyle>;
}

/** The name of goods behind the tag of their type. */
export function TaggedGoods({ name, fontStyle, style }: Props) {
  const s = useStyles();
  // The tag is a Text inside the Text, so the name flows on behind it and the limit of three lines
  // covers both. The non-breaking spaces widen the coloured ground of the tag, as padding is not
  // dependable on nested text.
  return (
    <Text numberOfLines={3} style={[s.name, style]}>
      {fontStyle && (
        <>
          <Text style={[s.tag, { backgroundColor: fontStyle.backgroundColor, color: fontStyle.color }]}>
            {`\u00a0${t(fontStyle.text)}\u00a0`}
          </Text>{' '}
        </>
      )}
      {name}
    </Text>
  );
}

/** Who bought the goods in, and from whom. */
export function Origin({ item: { purchaseOu, vendorCode } }: { item: PickupItem }) {
  const s = useStyles();
  // An empty View would still take a gap in the columns that hold Origin, so nothing at all is
  // returned.
  if (!purchaseOu && !vendorCode) return null;
  return (
    <View>
      {purchaseOu ? <Text style={s.fontSubtitle12}>{t('purchaseDepartment') + purchaseOu}</Text> : null}
      {vendorCode ? <Text style={s.fontSubtitle12}>{t('supplier') + vendorCode}</Text> : null}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  name: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: c.text },
  tag: { fontSize: 12, fontWeight: '500', borderRadius: 2 },
}));
