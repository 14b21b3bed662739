/*
 * Draws the small text labels on products. Every export is a `Tag` with a fixed kind, a Chinese
 * word and an English one; the kind picks the colours and `isChinese` picks the word. Plain and
 * Hong Kong exports come in pairs that share kind and English text, so they differ only where
 * Chinese is shown.
 */
import { Text, View } from 'react-native';
import { isChinese } from '#/i18n/i18n';
import { makeStyles } from '../styles';
import type { DrawingProps } from './Picture';

interface TagProps extends DrawingProps {
  /**
   * Names two styles at once: `offer` uses `offer` for the box and `offerWord` for the text, so a
   * new kind needs both.
   */
  kind: 'own' | 'offer' | 'fact';
  word: string;
  en: string;
}

/**
 * A label on a product, `size` high and as wide as its word. Which Chinese word is shown follows the tenant, as on the
 * price labels in its stores, and not the language of the person who looks.
 */
function Tag({ size = 18, kind, word, en }: TagProps) {
  const s = useStyles();
  const height = Number(size);
  return (
    <View style={s.row}>
      <View style={[s.tag, s[kind], { height, paddingHorizontal: height / 4 }]}>
        <Text numberOfLines={1} style={[s.word, s[`${kind}Word`], { fontSize: height / 1.5, lineHeight: height - 2 }]}>
          {isChinese() ? word : en}
        </Text>
      </View>
    </View>
  );
}

export const OwnGoods = (props: DrawingProps) => <Tag {...props} kind="own" word="自营" en="Own goods" />;
export const OwnGoodsHK = (props: DrawingProps) => <Tag {...props} kind="own" word="自營" en="Own goods" />;
export const MarketGoods = (props: DrawingProps) => <Tag {...props} kind="own" word="商场自营" en="Mall goods" />;
export const MarketGoodsHK = (props: DrawingProps) => <Tag {...props} kind="own" word="商場自營" en="Mall goods" />;
export const PickUp = (props: DrawingProps) => <Tag {...props} kind="fact" word="自提" en="Pickup" />;
/**
 * The Hong Kong word is a different one here, not the same word in traditional characters.
 */
export const PickUpHK = (props: DrawingProps) => <Tag {...props} kind="fact" word="自取" en="Pickup" />;
export const EducationPrice = (props: DrawingProps) => <Tag {...props} kind="offer" word="教育优惠" en="Education" />;
export const EducationPriceHK = (props: DrawingProps) => <Tag {...props} kind="offer" word="教育優惠" en="Education" />;
export const NewPrice = (props: DrawingProps) => <Tag {...props} kind="offer" word="新价" en="New price" />;
export const NewPriceHK = (props: DrawingProps) => <Tag {...props} kind="offer" word="新價" en="New price" />;
export const FansPrice = (props: DrawingProps) => <Tag {...props} kind="offer" word="粉丝价" en="Fan price" />;
export const FansPriceHK = (props: DrawingProps) => <Tag {...props} kind="offer" word="粉絲價" en="Fan price" />;

/**
 * `80` is appended as a hex alpha, about half opaque, so `actionText` must be a six-digit hex
 * colour. `own` and `fact` give the border the colour of their fill, which hides it but keeps all
 * kinds equally large.
 */
const useStyles = makeStyles((c) => ({
  tag: { justifyContent: 'center', borderRadius: 2, borderWidth: 1 },
  word: { fontWeight: '500' },
  own: { backgroundColor: c.tint, borderColor: c.tint },
  ownWord: { color: c.deep },
  offer: { borderColor: `${c.actionText}80` },
  offerWord: { color: c.actionText },
  fact: { backgroundColor: c.field, borderColor: c.field },
  factWord: { color: c.text2 },
}));
