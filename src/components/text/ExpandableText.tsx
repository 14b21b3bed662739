import { useState } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';

interface Props {
  content: string;
  /** How much of it shows at first. */
  numberOfLines?: number;
  style?: StyleProp<TextStyle>;
  /** Lies over `style` while all of it shows. */
  expandedStyle?: StyleProp<TextStyle>;
}

/** A text of a few lines; a press shows all of it, the next one a few lines again. */
export function ExpandableText({ content, numberOfLines = 2, style, expandedStyle }: Props) {
  const [isExpanded, setExpanded] = useState(false);
  return (
    <Text
      numberOfLines={isExpanded ? undefined : numberOfLines}
      style={[style, isExpanded && expandedStyle]}
      onPress={() => setExpanded(!isExpanded)}
    >
      {content}
    </Text>
  );
}
