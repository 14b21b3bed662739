/*
 * Shows a short notice with an icon on a tinted strip, with a default text if the caller gives
 * none. It holds no state, and being memoized it renders again when a prop changes identity, so a
 * style object built inline by the caller undoes the saving.
 */
import { memo } from 'react';
import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { tipIcon } from '#/components/images/orderCheckout';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';

interface Props {
  /** Without it, that a sale takes one main product. */
  textContent?: string;
  /**
   * Placed after the strip's own style, so it wins where both set the same property; textStyles
   * works likewise.
   */
  contentStyles?: StyleProp<ViewStyle>;
  imgStyles?: StyleProp<ViewStyle>;
  textStyles?: StyleProp<TextStyle>;
}

/** A notice of one or two lines. */
export const Tip = memo(function Tip({ textContent, contentStyles, imgStyles, textStyles }: Props) {
  const s = useStyles();
  return (
    <View style={[s.tip, contentStyles]}>
      <View style={imgStyles}>
        <Picture source={tipIcon} size={14} />
      </View>
      <Text numberOfLines={2} style={[s.word, textStyles]}>
        {textContent ?? t('singleMainProductPerOrder')}
      </Text>
    </View>
  );
});

const useStyles = makeStyles((c) => ({
  tip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 12,
    backgroundColor: c.attentionTint,
  },
  word: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: c.attentionText },
}));
