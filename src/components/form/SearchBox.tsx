/*
 * Shows a search box in one of two forms: a button that looks like a field when `searchClickFunc`
 * is given, else a real input. The input tells its owner about typing, submitting, focus and blur
 * through the one callback `searchFunc`, with the text at that moment. That text comes from
 * `searchValue` if the owner keeps it, otherwise from the input's own state.
 */
import Search from 'lucide-react-native/icons/search';
import { useState } from 'react';
import {
  type StyleProp,
  Text,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { t } from '#/i18n/i18n';
import { KivTouchableOpacity } from '../button/KivTouchableOpacity';
import { Picture } from '../images/Picture';
import { makeStyles, useColors } from '../styles';
import { ClearButton } from './ClearButton';

export interface SearchEvent {
  type: 'input' | 'onSubmitEditing' | 'onFocus' | 'onBlur';
  /** The text at this moment. */
  context: string;
}

export interface SearchBoxProps {
  searchFunc?: (event: SearchEvent) => void;
  /**
   * Given, even as an empty text, it decides what the input shows, so the owner must update it on
   * each 'input' event.
   */
  searchValue?: string;
  /** A press on the box opens a search page of its own: nothing is typed here. */
  searchClickFunc?: () => void;
  searchPlaceholder?: string;
  searchMaxLength?: number;
  /**
   * Spread over the input last, so a prop given here replaces the one set by the box: an
   * `onChangeText` of its own would cut off both the state and the 'input' event for typing.
   */
  searchInputProps?: TextInputProps;
  searchStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  autoFocus?: boolean;
}

/** The search box of a page's bar. */
export function SearchBox(props: SearchBoxProps) {
  const { searchClickFunc, searchPlaceholder = t('search'), searchValue, searchStyle, inputStyle } = props;
  const s = useStyles();
  const colors = useColors();
  // The input is a component of its own because its `useState` may not be called on just one side
  // of this branch.
  if (!searchClickFunc) return <EditableSearchBox {...props} />;
  return (
    <KivTouchableOpacity
      role="button"
      aria-label={[searchPlaceholder, searchValue].filter(Boolean).join(' ')}
      timeOut={500}
      style={s.touch}
      onPress={() => searchClickFunc()}
    >
      <View style={[s.box, searchStyle]}>
        <Picture source={Search} size={20} color={colors.text2} />
        <Text numberOfLines={1} style={[s.input, !searchValue && s.placeholder, inputStyle]}>
          {searchValue || searchPlaceholder}
        </Text>
      </View>
    </KivTouchableOpacity>
  );
}

function EditableSearchBox(props: SearchBoxProps) {
  const { searchPlaceholder = t('search'), searchFunc, searchValue } = props;
  const s = useStyles();
  const colors = useColors();
  const [typed, setTyped] = useState('');
  // With `||` an owner that empties `searchValue` would see the typed text return.
  const text = searchValue ?? typed;
  // The default is the text of the last render, which suits focus and blur. Typing and submitting
  // pass their own, as the state is still the old one inside the handler.
  const report = (type: SearchEvent['type'], context = text) => searchFunc?.({ type, context });
  const change = (context: string) => {
    setTyped(context);
    report('input', context);
  };
  return (
    <View style={s.touch}>
      <View style={[s.box, props.searchStyle]}>
        <Picture source={Search} size={20} color={colors.text2} />
        <TextInput
          role="searchbox"
          aria-label={searchPlaceholder}
          placeholder={searchPlaceholder}
          placeholderTextColor={colors.text2}
          returnKeyType="search"
          enterKeyHint="search"
          autoCapitalize="none"
          value={text}
          maxLength={props.searchMaxLength}
          autoFocus={props.autoFocus}
          style={[s.input, s.field, props.inputStyle]}
          onChangeText={change}
          onSubmitEditing={(event) => report('onSubmitEditing', event.nativeEvent.text)}
          onFocus={() => report('onFocus')}
          onBlur={() => report('onBlur')}
          {...props.searchInputProps}
        />
        {text !== '' && <ClearButton onPress={() => change('')} />}
      </View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  touch: { flex: 1, height: 44, justifyContent: 'center' },
  box: {
    height: 36,
    paddingLeft: 10,
    borderRadius: 4,
    backgroundColor: c.search,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
  },
  input: { flex: 1, minWidth: 0, fontSize: 16, lineHeight: 24, color: c.text, outlineWidth: 0 },
  // As high as a touch area, beyond the box.
  field: { height: 44 },
  placeholder: { color: c.text2 },
}));
