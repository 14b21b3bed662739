/*
 * Draws one list of serial numbers: the saved ones as plain text with a copy button, and below
 * them the rows being entered as text boxes. It holds no state. Adding, typing and deleting build
 * a new array from rows and hand it to onChange, and the screen changes once the parent passes
 * that array back as rows. Saved numbers stay out of that array, so the parent has to join the two
 * when it saves.
 */
import { Text, TextInput, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { deleteIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { copyToClipboard } from '#/components/text/copyToClipboard';
import { t } from '#/i18n/i18n';

interface Props {
  label: string;
  placeholder: string;
  /** Final: they can only be copied. */
  saved: readonly string[];
  /** What is being entered. */
  rows: readonly string[];
  /**
   * Gets the full new list, not just the change, and the array in rows is left as it was: with
   * ['A', ''], typing B in the second box gives ['A', 'B'].
   */
  onChange: (rows: readonly string[]) => void;
}

/** Serial numbers of one kind. */
export function NumberGroup({ label, placeholder, saved, rows, onChange }: Props) {
  const s = useStyles();
  const colors = useColors();
  // While nothing is saved the last box has to stay, so that there is somewhere to type: one row
  // gives 1 > 1, which is false. With a saved number even a single row can go, as 1 > 0.
  const canDelete = rows.length > (saved.length ? 0 : 1);
  return (
    <View style={s.group}>
      <View style={s.head}>
        <Text style={[s.fontTitle16, s.fontMedium]}>
          {label}
          <Text style={s.fontRed16}>*</Text>
        </Text>
        <KivTouchableOpacity hitSlop={12} isNeedTimeOut={false} onPress={() => onChange([...rows, ''])}>
          <Text style={s.fontRed14}>{`+ ${label}`}</Text>
        </KivTouchableOpacity>
      </View>
      {saved.map((number, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: numbers may repeat and never move
        <View key={place} style={s.row}>
          <Text numberOfLines={1} style={[s.fontTitle16, s.flex1]}>
            {number}
          </Text>
          <KivTouchableOpacity hitSlop={12} timeOut={500} onPress={() => copyToClipboard(number)}>
            <Text style={s.fontRed14}>{t('copy')}</Text>
          </KivTouchableOpacity>
        </View>
      ))}
      {rows.map((text, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: each row is drawn from its text alone
        <View key={place} style={s.row}>
          <TextInput
            aria-label={placeholder}
            placeholder={placeholder}
            placeholderTextColor={colors.text2}
            autoCapitalize="none"
            autoCorrect={false}
            value={text}
            style={s.input}
            onChangeText={(changed) => onChange(rows.map((row, i) => (i === place ? changed : row)))}
          />
          {canDelete && (
            <KivTouchableOpacity
              aria-label={t('delete')}
              hitSlop={12}
              isNeedTimeOut={false}
              onPress={() => onChange(rows.filter((_, i) => i !== place))}
            >
              <Picture source={deleteIcon} size={20} color={colors.text2} />
            </KivTouchableOpacity>
          )}
        </View>
      ))}
    </View>
  );
}

/**
 * The zero minWidth of input lets the box shrink within the row, so the delete button keeps its
 * place.
 */
const useStyles = makeStyles((c) => ({
  group: { gap: 8 },
  head: { height: 24, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  row: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    borderRadius: 4,
    backgroundColor: c.field,
  },
  input: { flex: 1, minWidth: 0, height: 44, fontSize: 16, color: c.text, outlineWidth: 0 },
}));
