/*
 * Draws a multiline input with a running count such as 12/200 under it. The text lives with the
 * parent: each change goes out through `onChange`, and field and count move on only when the new
 * `value` comes back.
 */
import { type StyleProp, Text, TextInput, View, type ViewStyle } from 'react-native';
import { makeStyles, useColors } from '../styles';

interface Props {
  label: string;
  placeholder: string;
  maxLength: number;
  value: string;
  editable?: boolean;
  style?: StyleProp<ViewStyle>;
  onChange: (text: string) => void;
}

/** Several lines of text, with their length in the corner. */
export function RemarkBox({ label, maxLength, value, style, onChange, ...field }: Props) {
  const s = useStyles();
  const { text2 } = useColors();
  return (
    <View style={[s.box, style]}>
      <TextInput
        aria-label={label}
        multiline
        maxLength={maxLength}
        placeholderTextColor={text2}
        value={value}
        {...field}
        style={s.text}
        onChangeText={onChange}
      />
      <Text style={s.count}>
        <Text style={s.typed}>{value.length}</Text>
        {`/${maxLength}`}
      </Text>
    </View>
  );
}

/**
 * The 26 of bottom padding keep the text clear of the count, which takes 18 of line height from 6
 * above the edge, so 24 in all.
 */
const useStyles = makeStyles((c) => ({
  box: { height: 142, paddingBottom: 26, borderRadius: 4, backgroundColor: c.field },
  text: {
    flex: 1,
    paddingTop: 12,
    paddingBottom: 0,
    paddingHorizontal: 12,
    fontSize: 16,
    lineHeight: 24,
    textAlignVertical: 'top',
    color: c.text,
    outlineWidth: 0,
  },
  count: { position: 'absolute', right: 12, bottom: 6, fontSize: 12, lineHeight: 18, color: c.text2 },
  typed: { color: c.actionText },
}));
