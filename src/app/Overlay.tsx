import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';

interface Props {
  onClose?: () => void;
  /** Whether a tap on the dimmed area closes the layer. */
  overlayClickable?: boolean;
  renderContent?: () => ReactNode;
}

/** A dimmed layer above everything, its content in the middle. */
export function Overlay({ onClose, overlayClickable = false, renderContent }: Props) {
  return (
    <Pressable style={styles.layer} onPress={overlayClickable ? onClose : undefined}>
      {renderContent?.()}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    zIndex: 2000,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
});
