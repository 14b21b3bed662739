import { type StyleProp, Text, type TextProps, type TextStyle, type ViewStyle } from 'react-native';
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
  // One text, so that its lines break between words.
  return (
    <Text {...rest} role="img" aria-label={text} style={[textStyle, containerStyle]}>
      {characters.map((character, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a character is its place
        <Text key={place} style={{ color: colors[place] }}>
          {character}
        </Text>
      ))}
    </Text>
  );
}
