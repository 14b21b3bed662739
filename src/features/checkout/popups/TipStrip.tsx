import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { Picture } from '#/components/common/Picture';
import { makeStyles } from '#/components/common/styles';
import { tipIcon } from '#/components/images/orderCheckout';

/** A notice in orange; without a text there is none. */
export function TipStrip({ text, style }: { text?: string | null; style?: StyleProp<ViewStyle> }) {
  const s = useStyles();
  return text ? (
    <View style={[s.strip, style]}>
      <Picture source={tipIcon} size={14} />
      <Text numberOfLines={2} style={s.text}>
        {text}
      </Text>
    </View>
  ) : null;
}

const useStyles = makeStyles((c) => ({
  strip: {
    minHeight: 30,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    paddingVertical: 5,
    backgroundColor: c.attentionTint,
  },
  text: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: c.attentionText },
}));
