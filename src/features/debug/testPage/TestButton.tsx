/*
 * The blue button of the test page, whose height grows from 40 with a long label.
 */
import { makeStyles } from '#/components/styles';
import { VexaButton } from '#/kit/VexaButton';
import { BLUE } from '../parts';

/**
 * `onPress` may return anything, a promise included. The result is dropped, so an asynchronous
 * handler has to catch its own errors.
 */
export function TestButton({ text, busy, onPress }: { text: string; busy?: boolean; onPress: () => unknown }) {
  const s = useStyles();
  return (
    <VexaButton busy={busy} contentContainerStyle={s.button} textStyle={s.label} onPress={() => void onPress()}>
      {text}
    </VexaButton>
  );
}

const useStyles = makeStyles(() => ({
  button: {
    height: 'auto',
    minHeight: 40,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 4,
    backgroundColor: BLUE,
  },
  label: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: 'white' },
}));
