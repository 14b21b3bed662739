/*
 * Joins a search field to a button, so that one `onSearch` answers both ways of submitting. Typing
 * passes through this component, which keeps a copy of the text and hands it on to `onType`; the
 * keyboard's key reports the text of its own event, the button the copy.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { t } from '#/i18n/i18n';
import { KivButton } from '../button/KivButton';
import { makeStyles } from '../styles';
import { SearchField } from './SearchField';

interface Props {
  placeholder: string;
  /** By the button, and by the keyboard's search key. */
  onSearch: (text: string) => void;
  /** While it is being typed. */
  onType?: (text: string) => void;
}

/** A search field within a page or a sheet, with its button. */
export function SearchBar({ placeholder, onSearch, onType }: Props) {
  const s = useStyles();
  // A press on the button carries no text, hence this copy. Before anything is typed, the button
  // searches for the empty text.
  const [text, setText] = useState('');
  return (
    <View style={s.bar}>
      <SearchField
        placeholder={placeholder}
        maxLength={50}
        style={s.field}
        onChangeText={(typed) => {
          setText(typed);
          onType?.(typed);
        }}
        onSubmitEditing={({ nativeEvent }) => onSearch(nativeEvent.text)}
      />
      <KivButton
        kind="main"
        title={t('search')}
        isNeedTimeOut={false}
        contentContainerStyle={s.button}
        textStyle={s.word}
        onPress={() => onSearch(text)}
      />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  bar: { flexDirection: 'row', gap: 8, padding: 12, backgroundColor: c.card },
  field: { flex: 1, width: 'auto' },
  button: { width: 60, height: 36, paddingHorizontal: 0 },
  word: { fontSize: 14, lineHeight: 20 },
}));
