import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, type TextStyle, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { t } from '#/i18n/i18n';
import { VexaText } from '#/kit/VexaText';
import { KivTouchableOpacity } from '../button/KivTouchableOpacity';
import { closeIcon } from '../images/icons';
import { Picture } from '../images/Picture';
import { makeStyles } from '../styles';

/** What a dialog says and offers. */
export interface DialogContentProps {
  /** Called by the cancel button, by the close icon and by the system's back. */
  onClose?: () => void;
  onConfirm?: () => void;
  showTitleArea?: boolean;
  titleText?: string;
  /** Stands in place of the title's text. */
  titleElement?: ReactNode;
  titleTextStyle?: StyleProp<TextStyle>;
  contentText?: string;
  /** Stands in place of the message's text. */
  contentElement?: ReactNode;
  contentBoxStyle?: StyleProp<ViewStyle>;
  contentTextStyle?: StyleProp<TextStyle>;
  bottomBoxStyle?: StyleProp<ViewStyle>;
  /** Leaves out the cancel button. */
  onlyConfirm?: boolean;
  cancelText?: string;
  cancelBoxStyle?: StyleProp<ViewStyle>;
  cancelTextStyle?: StyleProp<TextStyle>;
  confirmText?: string;
  confirmBoxStyle?: StyleProp<ViewStyle>;
  confirmTextStyle?: StyleProp<TextStyle>;
}

/** The sheet of the dialogs. */
export const useKivDialogStyles = makeStyles(() => ({
  closeIcon: { position: 'absolute', right: 16, top: 16 },
  btnSizeCommon: { width: 120, height: 40 },
  width318: { width: 318 },
  width480: { width: 480 },
}));

interface TextBlockProps {
  text?: string;
  element?: ReactNode;
  style: StyleProp<ViewStyle>;
  textStyle: StyleProp<TextStyle>;
}

export function DialogTitle({ text = '', element, style, textStyle }: TextBlockProps) {
  return (
    <View style={style}>
      {element ?? (
        <VexaText role="heading" style={textStyle}>
          {text}
        </VexaText>
      )}
    </View>
  );
}

/** The message; a long one scrolls, so that the buttons stay on the screen. */
export function DialogMessage({ text = '', element, style, textStyle }: TextBlockProps) {
  const { height } = useWindowDimensions();
  return (
    <View style={style}>
      {element ?? (
        <ScrollView style={{ maxHeight: height / 2 }}>
          <VexaText style={textStyle}>{text}</VexaText>
        </ScrollView>
      )}
    </View>
  );
}

export function DialogCloseIcon({ onPress }: { onPress?: () => void }) {
  const s = useKivDialogStyles();
  return (
    <KivTouchableOpacity aria-label={t('close')} hitSlop={16} style={s.closeIcon} onPress={onPress}>
      <Picture source={closeIcon} size={16} />
    </KivTouchableOpacity>
  );
}

export interface ConfirmOptions {
  title?: string;
  content?: string;
  confirm?: string;
  /** By default the dialog stays up: who takes the answer calls `hide`. */
  onConfirm?: () => void;
}

export interface CommonOptions extends ConfirmOptions {
  cancel?: string;
  /** By default the dialog goes. */
  onCancel?: () => void;
}

/** The properties of the ready-made dialogs. */
export const commonProps = (options: CommonOptions, hide: () => void): DialogContentProps => ({
  titleText: options.title ?? t('tips'),
  contentText: options.content ?? t('content'),
  cancelText: options.cancel ?? t('cancel'),
  confirmText: options.confirm ?? t('confirmation'),
  onClose:
    options.onCancel ??
    (() => {
      console.log('点击取消按钮');
      hide();
    }),
  onConfirm: options.onConfirm ?? (() => console.log('点击确认按钮，要关闭KivDialog请调用KivDialog.hide()')),
});
