/*
 * Draws one line of a form: a label, optional content after it and a text input that takes the
 * remaining width. The input's own props pass straight through, while the row keeps track of the
 * focus to colour the line below it.
 */
import { type ReactNode, useState } from 'react';
import { Text, TextInput, type TextInputProps, View } from 'react-native';
import { makeStyles, useColors } from '#/components/common/styles';

/**
 * `style` is left out because the row decides the input's look itself, from `multiline` and
 * `editable`.
 */
interface Props extends Omit<TextInputProps, 'style' | 'children'> {
  label: string;
  /** Stands between the label and the field. */
  children?: ReactNode;
}

/** A labelled field of the form. */
export function FormRow({ label, children, ...field }: Props) {
  const s = useStyles();
  const { text2 } = useColors();
  const { multiline, editable } = field;
  const [hasFocus, setFocus] = useState(false);
  return (
    <View style={[s.line, multiline && s.tall, hasFocus && s.focused]}>
      <Text style={[s.label, multiline && s.atTop]}>{label}</Text>
      {children}
      <TextInput
        aria-label={label}
        placeholderTextColor={text2}
        {...field}
        onFocus={(event) => {
          // These handlers come after the spread props and so replace the caller's, which
          // therefore have to be called from here.
          setFocus(true);
          field.onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocus(false);
          field.onBlur?.(event);
        }}
        style={[s.field, multiline && s.lines, editable === false && s.fixed]}
      />
    </View>
  );
}

/**
 * `focused` stands after `tall` in the row's style list, so its colour wins over the transparent
 * line of a multiline row.
 */
const useStyles = makeStyles((c) => ({
  line: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    marginLeft: 12,
    paddingRight: 12,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  tall: { height: 104, borderBottomColor: 'transparent' },
  focused: { borderBottomColor: c.action },
  label: { width: 88, fontSize: 16, lineHeight: 24, color: c.text2 },
  atTop: { alignSelf: 'flex-start', paddingTop: 13 },
  // The line below tells where the focus is.
  field: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    paddingVertical: 0,
    fontSize: 16,
    color: c.text,
    outlineWidth: 0,
  },
  lines: { paddingVertical: 13, lineHeight: 24, textAlignVertical: 'top' },
  fixed: { color: c.text2 },
}));
