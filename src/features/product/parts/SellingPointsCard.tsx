/*
 * Shows a product's selling points on a tinted card, cut to two lines until the arrow is pressed.
 * The text with its header and the arrow are two separate touchables side by side: one calls
 * onPress, the other just flips the state that sets the number of lines. If the arrow lay inside
 * the first, opening the text could also trigger onPress.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import Sparkles from 'lucide-react-native/icons/sparkles';
import { useState } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { PurpleGround, usePurple } from './purple';

interface Props {
  /**
   * Unknown on purpose of type: what isn't a string is treated as no text.
   */
  sellingPoints?: unknown;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
}

/** What speaks for a product, in two lines until it is opened. */
export function SellingPointsCard({ sellingPoints, style, onPress }: Props) {
  const [isExpanded, setExpanded] = useState(false);
  const s = useStyles();
  const { word } = usePurple();
  // " 安静 " becomes "安静", while blanks alone become an empty string and the card vanishes. The
  // hooks stand above that return because they must run in each render.
  const text = typeof sellingPoints === 'string' ? sellingPoints.trim() : '';
  if (!text) return null;
  return (
    <View style={[s.card, style]}>
      <PurpleGround kind="tint" />
      <VexaTouchable disabled={!onPress} role={onPress ? 'button' : 'none'} onPress={() => onPress?.()}>
        <View style={s.header}>
          <Picture source={Sparkles} size={16} color={word} />
          <Text style={[s.title, { color: word }]}>{t('aiSellingPoints')}</Text>
        </View>
        <Text numberOfLines={isExpanded ? undefined : 2} style={[s.fontTitle14, s.mt4]}>
          {text}
        </Text>
      </VexaTouchable>
      <VexaTouchable
        aria-label={t(isExpanded ? 'showLessText' : 'showWholeText')}
        aria-expanded={isExpanded}
        hitSlop={8}
        style={s.toggle}
        onPress={() => setExpanded(!isExpanded)}
      >
        <Picture source={isExpanded ? ChevronUp : ChevronDown} size={16} color={word} />
      </VexaTouchable>
    </View>
  );
}

/**
 * The toggle covers 6 + 28 = 34 from the card's right edge, 22 of it inside the padding of 12. The
 * header's margin of 32 keeps the title clear of it.
 */
const useStyles = makeStyles(() => ({
  card: { padding: 12, borderRadius: 8, overflow: 'hidden' },
  header: { flexDirection: 'row', alignItems: 'center', marginRight: 32 },
  title: { marginLeft: 4, fontSize: 14, lineHeight: 20, fontWeight: '600' },
  toggle: {
    position: 'absolute',
    top: 6,
    right: 6,
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
  },
}));
