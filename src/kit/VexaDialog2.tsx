import { memo } from 'react';
import { PixelRatio, StyleSheet, useWindowDimensions } from 'react-native';
import { BG_DARK_2, CT_DARK_2 } from './palette';
import { mergeStyle, type ThemedProps, withColorTheme } from './theme';
import { VexaDialog, type VexaDialogProps } from './VexaDialog';

export interface VexaDialog2Props extends Omit<VexaDialogProps, 'overlayPressedStyle' | 'animationType'> {
  /** Of the dimmed screen, in place of the usual one. */
  overlaycolor?: string;
}

/** A bare box, as wide as the screen allows, that is there at once: all that stands in it is the caller's. */
const Dialog2 = memo(function Dialog2(props: VexaDialog2Props & ThemedProps) {
  const { overlaycolor: backgroundColor, overlayStyle, dialogStyle, colorTheme, ...frame } = props;
  const { width } = useWindowDimensions();
  return (
    <VexaDialog
      overlayClickable
      dismiss={false}
      {...frame}
      animationType="none"
      overlayStyle={[
        mergeStyle(styles, 'overlay', colorTheme),
        backgroundColor ? { backgroundColor } : null,
        overlayStyle,
      ]}
      overlayPressedStyle={styles.overlay}
      dialogStyle={[mergeStyle(styles, 'box', colorTheme), { width: Math.round(width * 0.8) }, dialogStyle]}
    />
  );
});

export const VexaDialog2 = withColorTheme({ forwardRef: true })(Dialog2);

const styles = StyleSheet.create({
  overlay: { backgroundColor: 'rgba(0,0,0,0.5)' },
  overlayDark: { backgroundColor: 'rgba(0,0,0,0.9)' },
  box: { borderWidth: 1 / PixelRatio.get(), borderRadius: 8, backgroundColor: '#FFF', borderColor: '#848689' },
  boxDark: { backgroundColor: BG_DARK_2, borderColor: CT_DARK_2 },
});
