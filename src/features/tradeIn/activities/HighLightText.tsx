import { type StyleProp, Text, type TextStyle } from 'react-native';
import { makeStyles } from '#/components/styles';

interface Props {
  /** What is looked for, to the letter. */
  mateText?: string;
  innerText?: string;
  highLightStyle?: StyleProp<TextStyle>;
  style?: StyleProp<TextStyle>;
}

/** A text with the first place where a word occurs in red. */
// biome-ignore lint/performance/useDomNodeTextContent: a property of its own, of no node
export function HighLightText({ mateText = '', innerText = '', highLightStyle, style }: Props) {
  const s = useStyles();
  const at = mateText ? innerText.indexOf(mateText) : -1;
  if (at < 0) return <Text style={style}>{innerText}</Text>;
  return (
    <Text style={style}>
      {innerText.slice(0, at)}
      <Text style={[s.found, highLightStyle]}>{mateText}</Text>
      {innerText.slice(at + mateText.length)}
    </Text>
  );
}

const useStyles = makeStyles((c) => ({ found: { color: c.deep } }));
