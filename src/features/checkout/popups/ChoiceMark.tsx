/*
 * Draws a round mark in three looks: filled with a tick when chosen, muted with a tick when it
 * can't be chosen, and an empty ring otherwise. It takes no presses itself; the control around it
 * does.
 */
import { View } from 'react-native';
import { checkedIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';

interface Props {
  isChosen?: boolean | null;
  /** It can't be chosen. */
  isOff?: boolean | null;
}

/** Shows whether something is chosen; whoever is pressed tells it to screen readers. */
export function ChoiceMark({ isChosen, isOff }: Props) {
  const s = useStyles();
  const colors = useColors();
  // Chosen wins over off, so a fixed choice still looks chosen. When neither applies, the style
  // entry is false, null or undefined, which React Native skips.
  return (
    <View style={[s.mark, isChosen ? s.chosen : isOff && s.off]}>
      {(isChosen || isOff) && (
        <Picture source={checkedIcon} size={12} color={isChosen ? colors.onAction : colors.text3} />
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  mark: {
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: c.text3,
    borderRadius: 9,
  },
  chosen: { borderColor: c.action, backgroundColor: c.action },
  off: { borderColor: c.outline, backgroundColor: c.field },
}));
