import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { type ReactNode, useState } from 'react';
import { Text, TextInput, type TextInputProps, View } from 'react-native';
import { t } from '#/i18n/i18n';
import { KivTouchableOpacity } from '../button/KivTouchableOpacity';
import { errorIcon } from '../images/icons';
import { Picture } from '../images/Picture';
import { makeStyles, useColors } from '../styles';

interface RowProps {
  label: string;
  /** Marks the label. */
  isRequired?: boolean;
  /** Nothing follows that a line would divide it from. */
  isLast?: boolean;
}

interface FormRowProps extends RowProps, Omit<TextInputProps, 'style' | 'children'> {
  /** What is wrong with what was entered. */
  error?: string;
  /** Stands between the label and the field. */
  children?: ReactNode;
  /** Stands behind the field. */
  extra?: ReactNode;
}

function Mark() {
  return <Text style={useStyles().fontSubtitle12}>{'  *'}</Text>;
}

/** A field of a form behind its label. */
export function FormRow({ label, isLast, isRequired, error, children, extra, ...field }: FormRowProps) {
  const s = useStyles();
  const { text2 } = useColors();
  const { multiline } = field;
  const [hasFocus, setFocus] = useState(false);
  return (
    <>
      <View style={[s.line, multiline && s.tall, isLast && s.last, (hasFocus || error) && s.marked]}>
        <Text style={[s.label, multiline ? s.atTop : s.ofLine, isRequired && s.required]}>
          {label}
          {isRequired && <Mark />}
        </Text>
        {children}
        <TextInput
          aria-label={label}
          aria-invalid={Boolean(error)}
          placeholderTextColor={text2}
          {...field}
          onFocus={(event) => {
            setFocus(true);
            field.onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocus(false);
            field.onBlur?.(event);
          }}
          style={[s.field, multiline && s.lines]}
        />
        {extra}
      </View>
      {error ? <FormError text={error} /> : null}
    </>
  );
}

interface ChoiceRowProps extends RowProps {
  /** What is chosen. */
  value?: string;
  /** Of the value, where it says something by itself. */
  color?: string;
  placeholder?: string;
  /** Opens the choice; without it the row only tells the value. */
  onPress?: () => void;
}

/** A value that is chosen elsewhere, behind its label. */
export function ChoiceRow(props: ChoiceRowProps) {
  const { label, isLast, isRequired, value, color, placeholder = t('pleaseSelect'), onPress } = props;
  const s = useStyles();
  const { text3 } = useColors();
  const shown = value || (onPress ? placeholder : '--');
  const content = (
    <>
      <Text style={[s.label, isRequired && s.required]}>
        {label}
        {isRequired && <Mark />}
      </Text>
      <Text style={[s.value, value ? color && { color } : s.missing]}>{shown}</Text>
      {onPress && <Picture source={ChevronRight} size={16} color={text3} />}
    </>
  );
  const line = [s.line, s.choice, isLast && s.last];
  if (!onPress) return <View style={line}>{content}</View>;
  return (
    <KivTouchableOpacity aria-label={`${label} ${shown}`} isNeedTimeOut={false} style={line} onPress={onPress}>
      {content}
    </KivTouchableOpacity>
  );
}

/** Says below a field what is wrong with it. */
function FormError({ text }: { text: string }) {
  const s = useStyles();
  const { actionText } = useColors();
  return (
    <View role="alert" style={s.error}>
      <Picture source={errorIcon} size={14} color={actionText} />
      <Text style={s.fontRed12}>{text}</Text>
    </View>
  );
}

const LABEL = 96;

const useStyles = makeStyles((c) => ({
  line: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    marginLeft: 12,
    paddingRight: 12,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  tall: { height: 104 },
  last: { borderBottomColor: 'transparent' },
  marked: { borderBottomColor: c.action },
  label: { width: LABEL, paddingRight: 8, fontSize: 16, lineHeight: 24, color: c.text2 },
  atTop: { alignSelf: 'flex-start', paddingTop: 12 },
  // The mark has room in front of the field.
  required: { width: LABEL + 8, marginRight: -8 },
  ofLine: { paddingVertical: 8 },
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
  lines: { paddingVertical: 12, lineHeight: 24, textAlignVertical: 'top' },
  missing: { color: c.text2 },
  choice: { paddingVertical: 11 },
  value: { flex: 1, fontSize: 16, lineHeight: 24, color: c.text },
  error: { flexDirection: 'row', gap: 4, marginLeft: LABEL + 12, paddingRight: 12, paddingVertical: 8 },
}));
