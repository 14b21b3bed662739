import { ActivityIndicator, type ActivityIndicatorProps, StyleSheet } from 'react-native';
import { t } from './texts';

/** A turning ring, in the middle of the room it is given. */
export function VexaLoadingView({ style, color = '#8C8C8C', ...rest }: ActivityIndicatorProps) {
  return <ActivityIndicator aria-label={t('loading')} color={color} {...rest} style={[styles.room, style]} />;
}

const styles = StyleSheet.create({
  room: { alignItems: 'center', justifyContent: 'center' },
});
