/*
 * A required form field that shows the chosen source and opens the picker on a press. The value
 * belongs to the form: the field keeps only whether the picker is open, and reports a confirmed
 * source through onChange.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { useState } from 'react';
import { Text } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { FieldBand } from '../customer/FieldBand';
import { CustomerSourcePicker } from './CustomerSourcePicker';

interface Props {
  list: readonly string[];
  value?: string;
  onChange: (source: string) => void;
}

/** A form's field for where the customer has come from. */
export function CustomerSourceInput({ list, value, onChange }: Props) {
  const s = useStyles();
  const { text3 } = useColors();
  // The picker is mounted only while this is true, so each opening starts from the current value
  // and nothing is left of a cancelled choice.
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <FieldBand title={t('source')} required>
        <KivTouchableOpacity
          role="button"
          aria-haspopup="dialog"
          aria-label={`${t('source')} ${value ?? ''}`}
          isNeedTimeOut={false}
          style={s.line}
          onPress={() => setOpen(true)}
        >
          <Text numberOfLines={1} style={[s.value, !value && s.missing]}>
            {value ?? t('pleaseSelectSource')}
          </Text>
          <Picture source={ChevronDown} size={16} color={text3} />
        </KivTouchableOpacity>
      </FieldBand>
      {isOpen && (
        <CustomerSourcePicker
          list={list}
          value={value}
          onCancel={() => setOpen(false)}
          onConfirm={(source) => {
            setOpen(false);
            // The new source shows only once the form passes it back as value. Cancelling never
            // gets here, so the old one stays.
            onChange(source);
          }}
        />
      )}
    </>
  );
}

/**
 * In the style list missing comes after value, so its colour wins while nothing is chosen.
 */
const useStyles = makeStyles((c) => ({
  line: { height: 48, flexDirection: 'row', alignItems: 'center', gap: 8 },
  value: { flex: 1, fontSize: 16, lineHeight: 24, color: c.text },
  missing: { color: c.text2 },
}));
