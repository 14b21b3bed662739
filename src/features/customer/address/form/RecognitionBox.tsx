/*
 * Shows a text box for a pasted address with a button that has it read and, once there is text,
 * one that clears it. It holds no state: text and actions come from the `recognition` object, so
 * filling in the form happens where that object is made.
 */
import { TextInput, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { Recognition } from './useRecognition';

/** Takes name, phone and address in one, and fills in the form. */
export function RecognitionBox({ recognition }: { recognition: Recognition }) {
  const s = useStyles();
  const { text2 } = useColors();
  const { addressText, onChangeText, clearBoard, analysizeAddress } = recognition;
  // Blanks and line breaks alone count as empty: reading is disabled then and the clear button is
  // not shown.
  const isEmpty = !addressText.trim();
  return (
    <View style={s.box}>
      <TextInput
        multiline
        aria-label={t('addressPasteHint')}
        placeholder={t('addressPasteHint')}
        placeholderTextColor={text2}
        value={addressText}
        onChangeText={onChangeText}
        style={s.text}
      />
      <View style={s.buttons}>
        {!isEmpty && (
          <KivButton
            kind="words"
            title={t('clearText')}
            isNeedTimeOut={false}
            hitSlop={4}
            contentContainerStyle={s.button}
            textStyle={s.fontSubtitle14}
            onPress={clearBoard}
          />
        )}
        <KivButton
          kind="second"
          title={t('recognizeAddress')}
          disabled={isEmpty}
          isNeedTimeOut={false}
          hitSlop={4}
          contentContainerStyle={s.button}
          textStyle={s.size14}
          onPress={() => void analysizeAddress()}
        />
      </View>
    </View>
  );
}

/**
 * The buttons are aligned to the end of the row, so the read button stays in place when the clear
 * button appears. With a height of 36 and a `hitSlop` of 4 each can be touched over 44, and the
 * gap of 8 keeps the two areas from overlapping.
 */
const useStyles = makeStyles((c) => ({
  box: { height: 180, padding: 12, gap: 12, backgroundColor: c.card },
  text: {
    height: 100,
    padding: 12,
    borderRadius: 4,
    fontSize: 16,
    lineHeight: 24,
    textAlignVertical: 'top',
    color: c.text,
    backgroundColor: c.field,
  },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 8 },
  button: { height: 36 },
  size14: { fontSize: 14 },
}));
