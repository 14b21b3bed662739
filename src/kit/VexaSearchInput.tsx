/*
 * Draws a one-line search box with an icon on the left and a clear button on the right. Typed text
 * runs through one handler, which decides whether the button shows and then calls the caller's
 * `onChangeText`. The button empties the input and takes the same path with an empty text.
 */
import CircleX from 'lucide-react-native/icons/circle-x';
import Search from 'lucide-react-native/icons/search';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type TextInput, type TextStyle, View, type ViewStyle } from 'react-native';
import { VexaDevice } from './device';
import { BG_DARK_3, CT_DARK_1, CT_DARK_2 } from './palette';
import { t } from './texts';
import { concatStyle, mergeStyle, useColorTheme } from './theme';
import { VexaTextInput, type VexaTextInputProps } from './VexaTextInput';
import { VexaTouchable } from './VexaTouchable';

export interface VexaSearchInputHandle {
  /**
   * Null while the input is not mounted, so callers have to check the result.
   */
  getTextInputRef(): TextInput | null;
}

export interface VexaSearchInputProps extends Omit<VexaTextInputProps, 'style' | 'ref'> {
  /** Of the box. */
  style?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  ref?: Ref<VexaSearchInputHandle>;
}

/** A search field on one line, with a mark that empties it. */
export function VexaSearchInput({ style, inputStyle, ref, ...rest }: VexaSearchInputProps) {
  const theme = useColorTheme();
  const input = useRef<TextInput>(null);
  // Seeded from `value`, so a field that starts filled shows its button before anything is typed.
  const [showClearIcon, setShowClearIcon] = useState(Boolean(rest.value));
  useImperativeHandle(ref, () => ({ getTextInputRef: () => input.current }), []);
  const change = (text: string) => {
    setShowClearIcon(text !== '');
    rest.onChangeText?.(text);
  };
  const clear = () => {
    input.current?.clear();
    // Hides the button and tells the caller directly, without relying on `clear` to raise a change
    // event.
    change('');
  };
  // `rest` is spread after the placeholder colour, which a caller may thus replace, but before the
  // role, return key and `onChangeText`, which stay as set here.
  return (
    <View style={concatStyle<ViewStyle>(mergeStyle(styles, 'searchInput', theme), style)}>
      <View pointerEvents="none" style={[styles.floatIcon, styles.searchIcon]}>
        <Search aria-hidden size={getRpx(28)} color="#8C8C8C" />
      </View>
      <VexaTextInput
        placeholderTextColor={theme === 'light' ? '#939393' : CT_DARK_2}
        {...rest}
        ref={input}
        role="searchbox"
        style={concatStyle<TextStyle>(mergeStyle(styles, 'textInput', theme), inputStyle)}
        returnKeyType="search"
        returnKeyLabel="search"
        underlineColorAndroid="transparent"
        showAccessoryView
        onChangeText={change}
      />
      <VexaTouchable
        aria-label={t('clear')}
        aria-hidden={!showClearIcon}
        tabIndex={-1}
        style={[styles.floatIcon, styles.clearIcon, !showClearIcon && styles.hidden]}
        onPress={clear}
      >
        <CircleX aria-hidden size={getRpx(30)} color="#8C8C8C" />
      </VexaTouchable>
    </View>
  );
}

/**
 * Has to stand before `styles`, which calls these while the module loads; the component needs them
 * only when it renders.
 */
const { getRpx, getDpx, getFontSize } = VexaDevice;

/**
 * The side padding equals the icons' width, so text doesn't run under them: of 400, 60 go on each
 * side and 280 remain.
 */
const styles = StyleSheet.create({
  searchInput: {
    flexDirection: 'row',
    height: getRpx(60),
    width: getRpx(400),
    borderRadius: getDpx(8),
    paddingHorizontal: getRpx(60),
    backgroundColor: '#F0F2F5',
  },
  searchInputDark: { backgroundColor: BG_DARK_3 },
  textInput: {
    flex: 1,
    minWidth: 0,
    height: '100%',
    padding: 0,
    fontSize: getFontSize(28),
    borderWidth: 0,
    backgroundColor: '#F0F2F5',
    color: '#232326',
  },
  textInputDark: { backgroundColor: BG_DARK_3, color: CT_DARK_1 },
  floatIcon: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    width: getRpx(60),
    alignItems: 'center',
    justifyContent: 'center',
  },
  searchIcon: { left: 0 },
  clearIcon: { right: 0 },
  hidden: { opacity: 0 },
});
