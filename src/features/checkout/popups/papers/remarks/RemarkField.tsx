/*
 * A controlled input of several lines that keeps only its focus; the text belongs to the owner.
 * Each change is weighed by `changedText`, which is given the typed and the previous text and
 * returns what the field is to hold.
 */
import { useState } from 'react';
import { TextInput, type TextInputProps, View } from 'react-native';
import { makeStyles, useColors } from '#/components/styles';
import { useComposedText } from '../composedText';
import { changedText, type TextRules } from './remark';

interface Props extends Pick<TextInputProps, 'aria-label' | 'placeholder' | 'autoCapitalize' | 'autoCorrect'> {
  value: string;
  rules: TextRules;
  onChangeText: (text: string) => void;
}

/** A text of five lines. */
export function RemarkField({ rules, value, onChangeText, ...props }: Props) {
  const s = useStyles();
  const { text2 } = useColors();
  const [hasFocus, setFocus] = useState(false);
  // A text that becomes too long is refused as a whole, not cut: with a limit of 5, pasting "ef"
  // after "abcd" leaves "abcd". Deleting from "abcdefg" to "abcdef" is accepted although 6 is
  // still over the limit.
  const onChange = useComposedText(value, (typed, previous) => changedText(typed, previous, rules), onChangeText);
  return (
    <View style={[s.frame, hasFocus && s.focused]}>
      <TextInput
        {...props}
        value={value}
        onChange={onChange}
        multiline
        numberOfLines={5}
        placeholderTextColor={text2}
        style={s.field}
        onFocus={() => setFocus(true)}
        onBlur={() => setFocus(false)}
      />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  frame: { borderBottomWidth: 1, borderBottomColor: c.line },
  focused: { borderBottomColor: c.action },
  // The line shows the focus.
  field: {
    height: 128,
    padding: 0,
    fontSize: 16,
    lineHeight: 24,
    textAlignVertical: 'top',
    color: c.text,
    outlineWidth: 0,
  },
}));
