import { type ReactNode, useState } from 'react';
import { Text, View } from 'react-native';
import { Picture, type PictureSource } from '../images/Picture';
import { PageFoot } from '../page/PageFoot';
import { makeStyles, useColors } from '../styles';
import { KivButton } from './KivButton';

interface Props {
  title: string;
  /** Stands before the title. */
  icon?: PictureSource;
  disabled?: boolean;
  /** The quieter look: nothing is won by pressing it. */
  isSecond?: boolean;
  /** No wider than a form; else as wide as the columns above it. */
  isNarrow?: boolean;
  /** As long as its promise is open, the button is busy. */
  onPress: () => unknown;
  /** Stands at the left: what it comes to, or what else can be done. */
  children?: ReactNode;
}

/** In ms: a second tap means the same press. */
const SAME_PRESS = 500;

/** The one thing that a page does, at its foot. */
export function FootButton({ title, icon, disabled, isSecond, isNarrow = true, onPress, children }: Props) {
  const s = useStyles();
  const { onAction } = useColors();
  const [busy, setBusy] = useState(false);
  const press = async (open: () => void) => {
    setBusy(true);
    try {
      await onPress();
    } finally {
      setBusy(false);
      setTimeout(open, SAME_PRESS);
    }
  };
  return (
    <PageFoot isNarrow={isNarrow} style={!isNarrow && s.ph24}>
      {children && <View style={s.beside}>{children}</View>}
      <KivButton
        kind={isSecond ? 'second' : 'main'}
        title={icon ? undefined : title}
        disabled={disabled}
        busy={busy}
        isAsync
        style={children ? undefined : s.flex1}
        contentContainerStyle={[s.button, children ? s.narrow : undefined]}
        onPress={(_, open) => void press(open)}
      >
        {icon && !busy && (
          <>
            <Picture source={icon} size={20} color={onAction} />
            <Text style={[s.fontWhite16, s.fontMedium]}>{title}</Text>
          </>
        )}
      </KivButton>
    </PageFoot>
  );
}

const useStyles = makeStyles(() => ({
  button: { height: 48, gap: 4 },
  narrow: { minWidth: 144 },
  beside: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center' },
}));
