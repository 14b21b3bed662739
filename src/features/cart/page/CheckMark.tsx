/*
 * Draws the round tick of a row and a touchable strip around it that acts as its checkbox.
 * CheckEdge keeps the label, height and press for itself and hands the rest to CheckMark, so what
 * is seen and what is announced come from the same two flags. Neither holds state: a tick changes
 * only when the parent passes a new isTicked.
 */
import { View } from 'react-native';
import { Picture } from '#/components/common/Picture';
import { makeStyles, useColors } from '#/components/common/styles';
import { checkedIcon } from '#/components/images/icons';
import { VexaTouchable } from '#/kit/VexaTouchable';

interface MarkProps {
  isTicked: boolean;
  /** It can't be ticked. */
  isOff?: boolean;
}

export function CheckMark({ isTicked, isOff }: MarkProps) {
  const s = useStyles();
  const colors = useColors();
  // Off wins over ticked: its style comes last and the icon is left out, so a mark with both flags
  // looks empty.
  return (
    <View style={[s.mark, isTicked && s.ticked, isOff && s.off]}>
      {isTicked && !isOff && <Picture source={checkedIcon} size={14} color={colors.onAction} />}
    </View>
  );
}

interface EdgeProps extends MarkProps {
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

const useStyles = makeStyles((c) => ({
  edge: { width: 44, paddingLeft: 12 },
  beside: { justifyContent: 'center' },
  mark: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: c.text3,
    borderRadius: 10,
  },
  ticked: { borderColor: c.action, backgroundColor: c.action },
  off: { borderColor: c.outline, backgroundColor: c.field },
}));
