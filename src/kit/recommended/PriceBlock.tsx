/*
 * Draws the line under a product's name: its price, or words in place of it, and at most one
 * addition. `PriceBlock` settles whether there is a price to show, then leaves the rest of the
 * line to `MorePrice`. That picks a second price with its label, the instalment stages or the
 * promotion's unit, by which fields the product has. `isInScene` is passed down just for the
 * label, which is a picture.
 */
import { useState } from 'react';
import { Platform, type StyleProp, Text, type TextStyle, useWindowDimensions, View } from 'react-native';
import { t } from '../texts';
import { mergeStyle, useColorTheme } from '../theme';
import { LazyImage } from './LazyImage';
import { formatPrice, isBlank } from './price';
import type { Ware } from './records';
import { GAP, styles } from './styles';

interface Props {
  ware: Ware;
  isInScene: boolean;
}

/** From here on a price leaves no room for a second one. */
const LONG = 10_000;

/**
 * A hook, so it is called at the top of a component, before any early return. What it gives back
 * is a plain function that may be called anywhere in the render.
 */
const useThemed = () => {
  const theme = useColorTheme();
  return <Name extends keyof typeof styles>(name: Name) =>
    mergeStyle(styles as Record<string, TextStyle>, name, theme) as StyleProp<TextStyle>;
};

/** The price of a product, and what there is to say beside it. */
export function PriceBlock({ ware, isInScene }: Props) {
  const themed = useThemed();
  const { width } = useWindowDimensions();
  const price = formatPrice(ware.vexaPrice);
  // A presale text wins even over a valid price. A price of 0 is still a price: it becomes "0.00"
  // and is shown.
  if (ware.presaleText || price === undefined) {
    return (
      <View style={styles.price}>
        <Text numberOfLines={1} style={[themed('red'), styles.words]}>
          {ware.presaleText || t('no_price')}
        </Text>
      </View>
    );
  }
  // 1299.5 arrives as "1299.50" and falls into "1299" and "50", so that the decimals can be set
  // smaller.
  const [whole, decimals] = price.split('.');
  // The key is tested and not its value, as in `MorePrice`: 12345 beside an `icon3Price` shrinks
  // the line, 9999.99 doesn't.
  const isShrunk = Number(whole) >= LONG && 'icon3Price' in ware;
  // The line is laid out wider and then scaled down, which makes room without new font sizes. In a
  // cell 200 wide it is laid out at 248 and drawn at 198.4, and the origin keeps its left bottom
  // corner in place.
  const shrunk = {
    width: ((width - GAP) / 2) * 1.24,
    transform: [{ scale: 0.8 }],
    transformOrigin: 'left bottom',
  };
  return (
    <View style={[styles.price, isShrunk && shrunk]}>
      <Text style={[themed('red'), Platform.OS === 'ios' ? styles.small : styles.large]}>
        <Text style={styles.small}>¥</Text>
        <Text style={styles.large}>{whole}</Text>
        <Text style={styles.small}>.{decimals}</Text>
      </Text>
      <MorePrice ware={ware} isInScene={isInScene} />
    </View>
  );
}

/** The first of these that a product names stands alone, even if there is nothing to show of it. */
function MorePrice({ ware, isInScene }: Props) {
  const themed = useThemed();
  if ('icon3Price' in ware) return <SecondPrice ware={ware} isInScene={isInScene} />;
  if ('stagesKinds' in ware) return <Stages ware={ware} />;
  if (isBlank(ware.popUnit)) return null;
  return (
    <Text numberOfLines={1} style={[themed('red'), styles.unit]}>
      {ware.popUnit}
    </Text>
  );
}

function SecondPrice({ ware: { icon3Price, priceIcon, priceColor }, isInScene }: Props) {
  const themed = useThemed();
  /** The label that couldn't be had: without it nobody knows whose price this is. */
  const [missing, setMissing] = useState<string>();
  const price = formatPrice(icon3Price);
  // The address that failed is kept rather than a flag, so another label gets its own try.
  if (price === undefined || isBlank(priceIcon) || priceIcon === missing) return null;
  return (
    <View style={styles.second}>
      <Text style={[themed('secondPrice'), priceColor ? { color: `#${priceColor}` } : undefined]}>¥{price}</Text>
      <LazyImage
        uri={priceIcon}
        isInScene={isInScene}
        style={styles.label}
        onError={() => setMissing(priceIcon ?? undefined)}
      />
    </View>
  );
}

function Stages({ ware: { stagesKinds, stageDescription } }: Pick<Props, 'ware'>) {
  const themed = useThemed();
  const kinds = Number.parseInt(String(stagesKinds), 10);
  // Written as a negation because `kinds` is NaN for a missing or unreadable number, and `kinds <
  // 1` would let NaN through.
  if (!(kinds >= 1) || !stageDescription) return null;
  return (
    <View style={styles.stages}>
      <Text style={[themed('red'), styles.stage]}>/</Text>
      <Text style={[themed('red'), styles.stage, styles.period]}>{t('period')}</Text>
      {kinds > 1 && <Text style={themed('rise')}>{t('rise')}</Text>}
      <View style={styles.tag}>
        <View style={themed('notch')} />
        <View style={themed('tagBox')}>
          <Text numberOfLines={1} style={themed('tagText')}>
            {stageDescription}
          </Text>
        </View>
      </View>
    </View>
  );
}
