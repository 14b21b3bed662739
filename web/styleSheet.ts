import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';
import { StyleSheet as Whole } from 'react-native-web';

type Styles = Record<string, ViewStyle | TextStyle | ImageStyle>;

/** Turns an entry into rules of the page when it is first read: a start reads few of the styles that it loads. */
function create(styles: Styles): Styles {
  const sheet: Styles = {};
  for (const [name, style] of Object.entries(styles)) {
    Object.defineProperty(sheet, name, {
      configurable: true,
      enumerable: true,
      get() {
        const value = Whole.create({ style }).style;
        Object.defineProperty(sheet, name, { value, enumerable: true });
        return value;
      },
    });
  }
  return sheet;
}

export const StyleSheet = { ...Whole, create };
