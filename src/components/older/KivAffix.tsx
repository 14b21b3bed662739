/*
 * Pins a square over its parent and lets a `Pressable` fill it, so the whole square takes the
 * press and not just what `button` draws.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface KivAffixProps {
  /**
   * Applied after the square's own style, so it can move, resize or recolour it.
   */
  affixStyle?: StyleProp<ViewStyle>;
  button?: ReactNode;
  onPress?: () => void;
}

/** A small button that floats in the lower right corner of its parent. */
export function KivAffix({ affixStyle, button, onPress }: KivAffixProps) {
  return (
    <View style={[styles.box, affixStyle]}>
      <Pressable role="button" style={styles.area} onPress={() => onPress?.()}>
        {button}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { position: 'absolute', right: 30, bottom: 30, width: 40, height: 40, backgroundColor: '#000000' },
  area: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
