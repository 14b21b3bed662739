import type { ImageResizeMode, ImageStyle, StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { BG_DARK_3 } from '../palette';
import { useColorTheme } from '../theme';
import { VexaImage } from '../VexaImage';

interface Props {
  uri: string | null | undefined;
  /** Whether it is on the screen. Elsewhere it costs no memory. */
  isInScene: boolean;
  style: StyleProp<ImageStyle>;
  resizeMode?: ImageResizeMode;
  onError?: () => void;
}

/** A picture while it is on the screen, and a plain box of its size before and after. */
export function LazyImage({ uri, isInScene, style, resizeMode = 'contain', onError }: Props) {
  const isDark = useColorTheme() === 'dark';
  if (!isInScene) return <View style={[style as StyleProp<ViewStyle>, isDark ? styles.dark : styles.light]} />;
  return <VexaImage source={{ uri: uri ?? '' }} resizeMode={resizeMode} style={style} onError={onError} />;
}

const styles = StyleSheet.create({
  light: { backgroundColor: '#E5E5E5' },
  dark: { backgroundColor: BG_DARK_3 },
});
