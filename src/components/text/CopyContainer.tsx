/*
 * Draws a pressable line that hands `copyText` to `copyToClipboard`, which also shows the toast,
 * and then calls `copyCallback`. What is shown and what is copied are separate props, so a
 * shortened title can stand for the full value.
 */
import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { t } from '#/i18n/i18n';
import { KivTouchableOpacity, type KivTouchableOpacityProps } from '../button/KivTouchableOpacity';
import { makeStyles } from '../styles';
import { copyToClipboard } from './copyToClipboard';

type Props = Omit<KivTouchableOpacityProps, 'onPress' | 'isAsync'> & {
  /** The title, where there are no children. */
  text?: string;
  copyText: string;
  /** Shows the "copy" chip. */
  showCopyTip?: boolean;
  copyCallback?: () => void;
  textStyle?: StyleProp<TextStyle>;
  copyWrapStyle?: StyleProp<ViewStyle>;
  copyTextStyle?: StyleProp<TextStyle>;
};

/** A line that copies a text when it is pressed. */
export function CopyContainer({
  text,
  copyText,
  children,
  showCopyTip = true,
  copyCallback,
  style,
  textStyle,
  copyWrapStyle,
  copyTextStyle,
  ...rest
}: Props) {
  const s = useStyles();
  const copy = () => {
    copyToClipboard(copyText);
    copyCallback?.();
  };
  // `rest` comes after `hitSlop` but before `onPress`: a caller may change the touch area, but a
  // press still copies. `text` shows only while `children` is null or undefined.
  return (
    <KivTouchableOpacity
      hitSlop={{ top: 12, bottom: 12 }}
      {...rest}
      onPress={copy}
      style={[s.rowJustifyLeftCenter, showCopyTip && s.pr36, style]}
    >
      {children ?? (
        <Text numberOfLines={1} style={[s.fontTitle22, s.fontBold, s.title, textStyle]}>
          {text}
        </Text>
      )}
      {showCopyTip && (
        <View style={[s.bgColorGray, s.ml4, s.borderRadius2, s.rowJustifyCenter, s.button, copyWrapStyle]}>
          <Text style={[s.fontSubtitle12, copyTextStyle]}>{t('copy')}</Text>
        </View>
      )}
    </KivTouchableOpacity>
  );
}

/**
 * The title shrinks and the chip doesn't, so a long title is cut and "copy" stays readable.
 */
const useStyles = makeStyles(() => ({
  title: { flexShrink: 1 },
  button: { minWidth: 34, height: 20, paddingHorizontal: 4, flexShrink: 0 },
}));
