/*
 * Draws a pressable column with a round icon field and a label of at most two lines. It keeps no
 * state: the caller supplies the picture, the words and the action.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';

interface Props {
  icon: PictureSource;
  label: string;
  /**
   * Applied after the button's own style, so it wins where both set the same property.
   */
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** One way to the customer: an icon above its name. */
export function ShareButton({ icon, label, style, onPress }: Props) {
  const s = useStyles();
  return (
    <KivTouchableOpacity timeOut={500} style={[s.button, style]} onPress={onPress}>
      <View style={s.icon}>
        <Picture source={icon} size={24} />
      </View>
      <Text numberOfLines={2} style={[s.fontTitle12, s.textCenter]}>
        {label}
      </Text>
    </KivTouchableOpacity>
  );
}

/**
 * The radius of 24 is half of 48, which makes the icon's field a circle.
 */
const useStyles = makeStyles((c) => ({
  button: { width: 80, alignItems: 'center', gap: 8, paddingVertical: 4, borderRadius: 4 },
  icon: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: c.field,
  },
}));
