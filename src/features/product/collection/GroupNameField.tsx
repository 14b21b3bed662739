/*
 * Draws the input for a group's name, shared by the panel that creates a group and the dialog that
 * renames one. The caller holds the text; the clear button reports an empty string through the
 * same `onChange`.
 */
import { KivInputItem } from '#/components/form/KivInputItem';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';

/**
 * In characters, for new names and changed ones alike.
 */
const LONGEST = 10;

interface Props {
  value: string;
  onChange: (name: string) => void;
}

export function GroupNameField({ value, onChange }: Props) {
  const s = useStyles();
  const colors = useColors();
  return (
    <KivInputItem
      autoFocus
      aria-label={t('groupName')}
      placeholder={t('inputGroupName')}
      placeholderTextColorCss={colors.text2}
      inputStyleCss={s.input}
      maxLength={LONGEST}
      value={value}
      clear
      clearClick={() => onChange('')}
      style={s.flex1}
      onChange={onChange}
    />
  );
}

const useStyles = makeStyles(() => ({
  // The line tells where the focus is.
  input: { outlineWidth: 0 },
}));
