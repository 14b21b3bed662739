import { View } from 'react-native';
import { CheckMark, type CheckMarkProps } from '#/components/form/CheckMark';
import { makeStyles } from '#/components/styles';
import { VexaTouchable } from '#/kit/VexaTouchable';

interface EdgeProps extends Omit<CheckMarkProps, 'style'> {
  label?: string;
  /** Height of what the mark stands beside. */
  height: number;
  onPress: () => void;
}

/** The left edge of a row, all of which belongs to its check mark. */
export function CheckEdge({ label, height, onPress, ...mark }: EdgeProps) {
  const s = useStyles();
  return (
    <VexaTouchable
      role="checkbox"
      aria-label={label}
      aria-checked={mark.isTicked && !mark.isOff}
      disabled={mark.isOff}
      style={s.edge}
      onPress={onPress}
    >
      <View style={[s.beside, { height }]}>
        <CheckMark {...mark} />
      </View>
    </VexaTouchable>
  );
}

const useStyles = makeStyles(() => ({
  edge: { width: 44, paddingLeft: 12 },
  beside: { justifyContent: 'center' },
}));
