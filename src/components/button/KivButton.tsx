import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { VexaButton, type VexaButtonProps } from '#/kit/VexaButton';
import { makeStyles } from '../styles';
import { type PressGuardProps, usePressGuard } from './pressGuard';

export type KivButtonProps = Omit<VexaButtonProps, 'onPress'> &
  PressGuardProps & {
    /** The label; drawn instead of the children. */
    title?: string;
    /** Style of the label, also while disabled. */
    textStyle?: StyleProp<TextStyle>;
    /** Style of the label while disabled. */
    txtStyle?: StyleProp<TextStyle>;
    /** The look of the button in all its states: filled red, outlined, or words alone. */
    kind?: 'main' | 'second' | 'words';
    children?: ReactNode;
  };

/** The application's button: a burst of presses makes one call, and it is grey while disabled. */
export function KivButton({
  title,
  children,
  kind,
  disabled,
  contentContainerStyle,
  textStyle,
  txtStyle,
  isAsync,
  isNeedTimeOut,
  timeOut,
  onPress,
  ...rest
}: KivButtonProps) {
  const s = useStyles();
  const press = usePressGuard({ isAsync, isNeedTimeOut, timeOut, onPress } as PressGuardProps);
  const looks = {
    main: [disabled ? s.btn : s.bgColorRed, s.frame],
    second: [s.frame, s.outlined, disabled && s.faintOutline],
    words: [s.frame, s.bare],
  };
  const labels = { main: s.fontWhite16, second: s.fontTitle16, words: s.fontRed16 };
  const box = kind && looks[kind];
  const label = kind && [labels[kind], s.fontMedium, disabled && kind !== 'main' && s.faint];
  if (disabled) {
    return (
      <VexaButton
        {...rest}
        disabled
        contentContainerStyle={[box ?? s.btn, contentContainerStyle]}
        textStyle={[label ?? s.txt, txtStyle, textStyle]}
      >
        {title || children}
      </VexaButton>
    );
  }
  return (
    <VexaButton
      {...rest}
      onPress={press}
      contentContainerStyle={box ? [box, contentContainerStyle] : contentContainerStyle}
      textStyle={label ? [label, textStyle] : textStyle}
    >
      {title || children}
    </VexaButton>
  );
}

const useStyles = makeStyles((c) => ({
  btn: { backgroundColor: c.off, borderRadius: 3 },
  txt: { color: c.onAction },
  frame: { paddingHorizontal: 16, borderRadius: 4 },
  outlined: { borderWidth: 1, borderColor: c.outline, backgroundColor: c.card },
  faintOutline: { borderColor: c.line },
  bare: { backgroundColor: 'transparent' },
  faint: { color: c.off },
}));
