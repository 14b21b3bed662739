import { useState } from 'react';
import { KivButton } from './KivButton';
import { PageFoot } from './PageFoot';
import { makeStyles } from './styles';

interface Props {
  title: string;
  disabled?: boolean;
  /** The quieter look: nothing is won by pressing it. */
  isSecond?: boolean;
  /** As long as its promise is open, the button is busy. */
  onPress: () => unknown;
}

/** In ms: a second tap means the same press. */
const SAME_PRESS = 500;

/** The one thing that a page does, at its foot. */
export function FootButton({ title, disabled, isSecond, onPress }: Props) {
  const s = useStyles();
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
    <PageFoot>
      <KivButton
        kind={isSecond ? 'second' : 'main'}
        title={title}
        disabled={disabled}
        busy={busy}
        isAsync
        style={s.flex1}
        contentContainerStyle={s.button}
        onPress={(_, open) => void press(open)}
      />
    </PageFoot>
  );
}

const useStyles = makeStyles(() => ({
  button: { width: '100%', maxWidth: 536, height: 48, alignSelf: 'center' },
}));
