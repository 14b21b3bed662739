import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { VexaDialog } from '#/kit/VexaDialog';
import { makeStyles } from '../styles';

interface Props {
  show?: boolean;
  children?: ReactNode;
  /** Style of the dimmed layer. */
  style?: StyleProp<ViewStyle>;
  /** Style of the box. */
  dialogStyle?: StyleProp<ViewStyle>;
  /** Takes the system's back press, which does nothing otherwise. */
  onRequestClose?: () => void;
}

/** A plain box above the dimmed screen. */
export function ModalDialog({ style, dialogStyle, ...rest }: Props) {
  const s = useStyles();
  return <VexaDialog {...rest} overlayStyle={style} dialogStyle={[s.dialogWrapper, s.bgColorWhite, dialogStyle]} />;
}

const useStyles = makeStyles(() => ({
  dialogWrapper: { width: 'auto', maxWidth: 432, marginHorizontal: 36, borderRadius: 8 },
}));
