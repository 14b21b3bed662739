import { useState } from 'react';
import { Text, TextInput, type TextInputProps, View } from 'react-native';
import { makeStyles, useColors } from '#/components/styles';
import { isMasked } from '#/shell/utils';
import { useComposedText } from '../composedText';
import { anyText } from './entries';
import { type InvoiceForm, useEntry, useForm } from './form';

type TextName = { [N in keyof InvoiceForm]: InvoiceForm[N] extends string ? N : never }[keyof InvoiceForm];

interface FieldProps extends Pick<TextInputProps, 'placeholder' | 'keyboardType' | 'autoCapitalize' | 'autoCorrect'> {
  name: TextName;
  label: string;
  /** What becomes of a typed text. */
  entry?: typeof anyText;
  /** Part of the mailing data, which are the delivery address's until something else is typed. */
  isMailing?: boolean;
}

/** A labelled field of the form. */
export function EntryRow(props: FieldProps) {
  const s = useStyles();
  const [hasFocus, setFocus] = useState(false);
  return (
    <View style={[s.line, hasFocus && s.focused]}>
      <Text numberOfLines={2} style={s.label}>
        {props.label}
      </Text>
      <Field {...props} setFocus={setFocus} />
    </View>
  );
}

/** The only thing that a letter draws. */
function Field(props: FieldProps & { setFocus: (hasFocus: boolean) => void }) {
  const { name, label, entry = anyText, isMailing, setFocus, ...input } = props;
  const s = useStyles();
  const { text2 } = useColors();
  const form = useForm();
  const value = useEntry(name);
  const onChange = useComposedText(value, entry, (text) => {
    if (text !== value) form.change({ [name]: text, ...(isMailing && { notCheckAddress: true }) });
  });
  return (
    <TextInput
      {...input}
      aria-label={label}
      placeholderTextColor={text2}
      value={value}
      // A masked number can only be replaced as a whole.
      selectTextOnFocus={isMasked(value)}
      style={s.field}
      onChange={onChange}
      onFocus={() => setFocus(true)}
      onBlur={() => setFocus(false)}
    />
  );
}

const useStyles = makeStyles((c) => ({
  line: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginLeft: 12,
    paddingRight: 12,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  focused: { borderBottomColor: c.action },
  label: { width: 100, fontSize: 16, lineHeight: 24, color: c.text2 },
  // The line shows the focus.
  field: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    paddingVertical: 0,
    fontSize: 16,
    color: c.text,
    outlineWidth: 0,
  },
}));
