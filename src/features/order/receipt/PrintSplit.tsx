/*
 * Draws a dashed black line over the full width; a given `style` comes last and so wins over the
 * defaults.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';

/** A dashed line on paper. */
export const PrintSplit = ({ style, ...rest }: ViewProps) => <View {...rest} style={[styles.line, style]} />;

const styles = StyleSheet.create({
  line: { width: '100%', borderTopWidth: 1, borderStyle: 'dashed', borderColor: '#000000' },
});
