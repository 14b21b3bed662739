/*
 * Draws the secondary button of a panel's footer, with the same 500 ms against double taps as
 * `GradientButton`.
 */
import { KivButton } from '#/components/button/KivButton';
import { makeStyles } from '#/components/styles';

/** Stands beside a `GradientButton`, as high and as wide. */
export function WhiteButton({ title, onPress }: { title: string; onPress?: () => void }) {
  const s = useStyles();
  return (
    <KivButton
      kind="second"
      title={title}
      timeOut={500}
      style={s.flex1}
      contentContainerStyle={s.height40}
      onPress={() => onPress?.()}
    />
  );
}

/**
 * Adds no styles of its own; `flex1` and `height40` come with `makeStyles`.
 */
const useStyles = makeStyles(() => ({}));
