import { type StyleProp, StyleSheet } from 'react-native';

/** One style made of all given ones; a later one wins, an empty one adds nothing. */
export const concatStyle = <S extends object>(...styles: StyleProp<S>[]): S => StyleSheet.flatten(styles) as S;
