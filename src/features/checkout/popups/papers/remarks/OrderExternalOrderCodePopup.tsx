/*
 * A popup with one text field for an order code. The draft lives in local state: it starts from
 * `outValue`, each change passes through the rules in RemarkField before it is stored, and
 * confirming hands it to `onSubmit`. Closing without confirming passes nothing on.
 */
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { PopupFrame } from '#/components/sheet/PopupFrame';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { usePopupStyles } from '../../styleSheet';
import { RemarkField } from './RemarkField';
import { DEFAULT_MAX, type TextRules } from './remark';

interface OrderExternalOrderCodePopupProps extends Partial<TextRules> {
  outValue?: string;
  title?: string;
  /** Label and placeholder of the field. */
  placeholderText?: string;
  onSubmit?: (code: string) => void;
  onHide?: () => void;
}

/** The code that the order has in another system. */
export function OrderExternalOrderCodePopup(props: OrderExternalOrderCodePopupProps) {
  const { checkRule, placeholderText, onSubmit, onHide } = props;
  const s = useStyles();
  const { actions } = usePopupStyles();
  // Title, limit and draft are taken from the first render, so later props do not overwrite what
  // is being typed. With `||` an empty title and a limit of 0 fall back to the defaults, too.
  // `checkRule`, in contrast, is read anew on each render.
  const [title] = useState(props.title || t('remark'));
  const [max] = useState(props.max || DEFAULT_MAX);
  const [innerValue, setInnerValue] = useState(props.outValue ?? '');
  // Without `onSubmit` the popup stays open. The code goes out just as it stands in the field,
  // untrimmed and possibly empty, before the popup is closed.
  const submit = () => {
    if (!onSubmit) return;
    onSubmit(innerValue);
    onHide?.();
  };
  return (
    <PopupFrame isNarrow title={title} onHide={onHide} onConfirm={submit} bodyStyle={actions}>
      <ScrollView automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled" style={s.flex1}>
        <View style={s.bgColorWhite}>
          <View style={s.content}>
            {placeholderText ? <Text style={s.label}>{placeholderText}</Text> : null}
            <RemarkField
              aria-label={placeholderText || title}
              placeholder={placeholderText}
              autoCapitalize="none"
              autoCorrect={false}
              value={innerValue}
              rules={{ max, checkRule }}
              onChangeText={setInnerValue}
            />
          </View>
        </View>
      </ScrollView>
    </PopupFrame>
  );
}

const useStyles = makeStyles((c) => ({
  content: { width: '100%', maxWidth: 560, alignSelf: 'center', padding: 12 },
  label: { marginBottom: 12, fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
}));
