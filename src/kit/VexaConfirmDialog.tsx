/*
 * Draws a question with two answers inside VexaDialog and passes each press on to the caller.
 * Neither button hides the dialog: it stays until the caller turns `show` false, so a caller that
 * forgets this leaves it standing. All props but the question, `onConfirm` and the theme travel on
 * to VexaDialog in `frame`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, type TextStyle, View } from 'react-native';
import { CT_DARK_1 } from './palette';
import { px2dp } from './scale';
import { t } from './texts';
import { mergeStyle, type ThemedProps, withColorTheme } from './theme';
import { VexaButton } from './VexaButton';
import { VexaDialog, type VexaDialogProps } from './VexaDialog';
import { VexaThemeText } from './VexaThemeText';

interface VexaConfirmDialogProps extends VexaDialogProps {
  /** The user agrees; the dialog goes when `show` turns false. */
  onConfirm?: () => void;
  /** What is asked: a sentence, or content of the caller's own. */
  children?: ReactNode;
}

/** Asks for a yes or a no. Cancelling, and the system's back, call `onClose`. */
function ConfirmDialog({ onConfirm, children, colorTheme, ...frame }: VexaConfirmDialogProps & ThemedProps) {
  // One plain string gets the centred, themed text and also names the dialog for screen readers.
  // Text mixed with an expression arrives as an array, so it counts as the caller's own content
  // and gives no name.
  const isSentence = typeof children === 'string';
  // `frame` is spread last, so a caller's own `onRequestClose` or `accessibilityLabel` replaces
  // the one given here. Without this `onRequestClose`, back would do nothing by default, as
  // `dismiss` follows `overlayClickable`, which is false.
  return (
    <VexaDialog
      onRequestClose={frame.onClose}
      accessibilityLabel={isSentence ? (children as string) : undefined}
      {...frame}
    >
      <View style={styles.content}>
        {isSentence ? (
          <VexaThemeText style={mergeStyle(styles, 'sentence', colorTheme)}>{children}</VexaThemeText>
        ) : (
          children
        )}
      </View>
      <View style={styles.buttons}>
        <VexaButton
          style={styles.button}
          contentContainerStyle={mergeStyle<TextStyle>(styles, 'cancel', colorTheme)}
          textStyle={mergeStyle(styles, 'cancelText', colorTheme)}
          onPress={() => frame.onClose?.()}
        >
          {t('cancel')}
        </VexaButton>
        <VexaButton
          style={styles.button}
          contentContainerStyle={mergeStyle<TextStyle>(styles, 'confirm', colorTheme)}
          textStyle={styles.confirmText}
          onPress={() => onConfirm?.()}
        >
          {t('confirm')}
        </VexaButton>
      </View>
    </VexaDialog>
  );
}

export const VexaConfirmDialog = withColorTheme({ forwardRef: true })(ConfirmDialog);

/**
 * Shared by both buttons, so their words stay equally tall. `as const` keeps '500' and 'center' as
 * literals, which the style types need.
 */
const label = { fontSize: px2dp(16), lineHeight: px2dp(24), fontWeight: '500', textAlign: 'center' } as const;

const styles = StyleSheet.create({
  content: { padding: px2dp(24) },
  sentence: { fontSize: px2dp(16), lineHeight: px2dp(24), color: '#262626', textAlign: 'center' },
  sentenceDark: { color: CT_DARK_1 },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: px2dp(24), paddingBottom: px2dp(24) },
  button: { width: px2dp(120) },
  cancel: { borderWidth: 1, borderColor: '#E1240B' },
  cancelDark: { borderColor: '#FF6B57' },
  cancelText: { ...label, color: '#E1240B' },
  cancelTextDark: { color: '#FF6B57' },
  confirm: { backgroundColor: '#E1240B' },
  confirmDark: { backgroundColor: '#C81F0A' },
  confirmText: { ...label, color: '#FFF' },
});
