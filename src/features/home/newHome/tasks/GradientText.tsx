import { type StyleProp, StyleSheet, Text, type TextProps, type TextStyle, View, type ViewStyle } from 'react-native';
import { type Gradient, gradientColors } from './gradient';

interface Props extends Omit<TextProps, 'style' | 'children'>, Partial<Gradient> {
  text?: string;
  textStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A text whose characters run from one colour to another. */
export function GradientText({
  text = '',
  startColor = 'rgba(73,101,242,1)',
  endColor = 'rgba(255,0,217,1)',
  degree = 155,
  aspectRatio = 6,
  textStyle,
  containerStyle,
  ...rest
}: Props) {
  const characters = Array.from(text);
  const colors = gradientColors(characters.length, { startColor, endColor, degree, aspectRatio });
  return (
    <View role="img" aria-label={text} style={[styles.row, containerStyle]}>
      {characters.map((character, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a character is its place
        <Text key={place} {...rest} style={[textStyle, { color: colors[place] }]}>
          {character}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap' } });
