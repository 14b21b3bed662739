import { type StyleProp, Text, type TextStyle } from 'react-native';
import { makeStyles } from '#/components/styles';
import { intentionName } from './intentions';

interface Props {
  /** One of `IntentionTagEnum`. */
  intentionTag?: number;
  style?: StyleProp<TextStyle>;
}

/** What a customer thinks of buying, as far as that asks for something. */
export function IntentTag({ intentionTag = 0, style }: Props) {
  const s = useStyles();
  const look = { 5: s.toFollowUp, 2: s.noIntention, 1: s.interested }[intentionTag];
  return look ? <Text style={[s.tag, look, style]}>{intentionName(intentionTag)}</Text> : null;
}

// A frame may be as bright as it likes; words in these colours would be hard to read.
const useStyles = makeStyles((c) => ({
  tag: { flexShrink: 0, paddingHorizontal: 3, borderWidth: 1, borderRadius: 2, fontSize: 12, lineHeight: 16 },
  toFollowUp: { borderColor: c.attention, color: c.attentionText },
  noIntention: { borderColor: '#808080', color: c.text2 },
  interested: { borderColor: c.done, color: c.doneText },
}));
