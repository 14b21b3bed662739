/*
 * Gives the debug panels their common look: four fixed colours, a clock format and small
 * components that draw from one style sheet. Each component fetches that sheet itself through
 * useStyles, so a panel passes in only texts, values and handlers. The sheet is exported too, for
 * panels that lay out their own rows and scroll areas.
 */
import type { ReactNode } from 'react';
import { Text, TextInput, type TextInputProps, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { VexaTouchable } from '#/kit/VexaTouchable';

export const BLUE = '#1890ff';
export const RED = '#f5222d';
export const ORANGE = '#fa8c16';
export const GREEN = '#52c41a';

/** "09:05:03", with milliseconds "09:05:03.007". */
export function formatTime(time: Date, hasMilliseconds = false): string {
  // Hours, minutes and seconds are those of the device's time zone.
  const clock = [time.getHours(), time.getMinutes(), time.getSeconds()].map((part) => String(part).padStart(2, '0'));
  // Three digits keep the fraction true: 7 ms unpadded would give ".7", which reads as 700 ms.
  return clock.join(':') + (hasMilliseconds ? `.${String(time.getMilliseconds()).padStart(3, '0')}` : '');
}

interface ButtonProps {
  text: string;
  /** Fills the button; without it, it is a plain one. */
  color?: string;
  /**
   * The name for screen readers, where the text alone says too little.
   */
  label?: string;
  onPress: () => void;
}

/**
 * The colour decides two things together, the fill and white text; without one both fall back to
 * the theme, so the text stays legible either way.
 */
export function SmallButton({ text, color, label, onPress }: ButtonProps) {
  const s = useStyles();
  return (
    <VexaTouchable aria-label={label} style={[s.button, color && { backgroundColor: color }]} onPress={onPress}>
      <Text style={[s.buttonText, color && s.onColor]}>{text}</Text>
    </VexaTouchable>
  );
}

/** What stands above a panel's list. */
export const Toolbar = ({ children }: { children: ReactNode }) => <View style={useStyles().toolbar}>{children}</View>;

export const Nothing = ({ text }: { text: string }) => <Text style={useStyles().nothing}>{text}</Text>;

/** One topic of a panel. */
export function Group({ title, hint, children }: { title: string; hint?: string; children?: ReactNode }) {
  const s = useStyles();
  return (
    <View style={s.group}>
      <Text style={s.title}>{title}</Text>
      {hint && <Text style={s.hint}>{hint}</Text>}
      {children}
    </View>
  );
}

/** For names and addresses, which no keyboard may correct. */
export function Field({ style, ...props }: TextInputProps) {
  // Props spread after the defaults let a caller replace any of them, such as the aria-label. The
  // style is taken out beforehand, so it adds to the input's look instead of replacing it.
  const s = useStyles();
  return (
    <TextInput
      aria-label={props.placeholder}
      autoCapitalize="none"
      autoCorrect={false}
      placeholderTextColor={s.hint.color}
      {...props}
      style={[s.input, style]}
    />
  );
}

/**
 * The components above may use this constant although it comes later, because they read it only
 * when drawn, after the module has loaded.
 */
export const useStyles = makeStyles((c) => ({
  panel: { padding: 12, gap: 12 },
  group: { padding: 16, gap: 8, borderRadius: 8, backgroundColor: c.card },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: c.text },
  hint: { fontSize: 12, lineHeight: 18, color: c.text2 },
  input: {
    minHeight: 40,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: c.outline,
    borderRadius: 4,
    fontSize: 14,
    color: c.text,
    backgroundColor: c.field,
  },
  resultText: { fontSize: 12, lineHeight: 18, color: c.text, wordBreak: 'break-all' },
  number: { width: 88, textAlign: 'center' },
  list: { height: 144, paddingVertical: 8, lineHeight: 20, textAlignVertical: 'top' },
  toolbar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
    backgroundColor: c.card,
  },
  button: {
    minHeight: 32,
    paddingHorizontal: 10,
    justifyContent: 'center',
    alignItems: 'center',
    borderRadius: 4,
    backgroundColor: c.field,
  },
  buttonText: { fontSize: 12, lineHeight: 18, color: c.text },
  onColor: { color: 'white' },
  nothing: { padding: 48, textAlign: 'center', fontSize: 14, lineHeight: 20, color: c.text2 },
}));
