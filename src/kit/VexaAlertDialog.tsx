import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { CT_DARK_1, CT_DARK_2, RED_DARK } from './palette';
import { px2dp } from './scale';
import { t } from './texts';
import { mergeStyle, type ThemedProps, withColorTheme } from './theme';
import { VexaDialog, type VexaDialogProps } from './VexaDialog';
import { VexaThemeText } from './VexaThemeText';
import { VexaTouchable } from './VexaTouchable';

const CONFIRM = t('confirm');

export interface VexaAlertDialogProps extends VexaDialogProps {
  /** A function is asked at each drawing. */
  title?: ReactNode | (() => ReactNode);
  okText?: ReactNode;
  okStyle?: StyleProp<TextStyle>;
  footerStyle?: StyleProp<ViewStyle>;
  /** Takes the press of the button in place of `onClose`. */
  onButtonClick?: () => void;
}

/** Tells something, with one button to go on. It goes when `show` turns false. */
function AlertDialog(props: VexaAlertDialogProps & ThemedProps) {
  const { title, okText = CONFIRM, okStyle, footerStyle, onButtonClick, children, colorTheme, ...frame } = props;
  const worded = (content: ReactNode, style: StyleProp<TextStyle>) =>
    typeof content === 'string' ? <VexaThemeText style={style}>{content}</VexaThemeText> : content;
  const heading = typeof title === 'function' ? title() : title;
  const hasHeading = typeof heading === 'string' || Boolean(heading);
  return (
    <VexaDialog accessibilityLabel={typeof heading === 'string' && heading ? heading : undefined} {...frame}>
      {hasHeading && <View style={styles.title}>{worded(heading, words.title)}</View>}
      <View style={[styles.content, Boolean(title) && styles.belowTitle]}>
        {worded(children, mergeStyle(words, 'content', colorTheme))}
      </View>
      <View style={[mergeStyle(styles, 'footer', colorTheme), footerStyle]}>
        <VexaTouchable
          style={styles.button}
          contentContainerStyle={styles.middle}
          onPress={() => (onButtonClick ?? frame.onClose)?.()}
        >
          {worded(okText, [mergeStyle(words, 'ok', colorTheme), okStyle])}
        </VexaTouchable>
      </View>
    </VexaDialog>
  );
}

export const VexaAlertDialog = withColorTheme({ forwardRef: true })(AlertDialog);

const styles = StyleSheet.create({
  title: { paddingVertical: px2dp(18), alignItems: 'center' },
  content: { paddingHorizontal: px2dp(15), paddingVertical: px2dp(20), alignItems: 'center' },
  belowTitle: { paddingTop: 0 },
  footer: { height: px2dp(44), borderTopWidth: 0.5, borderTopColor: '#E2E6EA' },
  footerDark: { borderTopColor: CT_DARK_2 },
  button: { flex: 1 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

const words = StyleSheet.create({
  title: { fontSize: px2dp(15) },
  content: { fontSize: px2dp(12), color: '#212325' },
  contentDark: { color: CT_DARK_1 },
  ok: { color: '#F23030' },
  okDark: { color: RED_DARK },
});
