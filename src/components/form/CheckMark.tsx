/*
 * Draws a round mark in one of its states from two flags, and keeps no state of its own.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { checkedIcon } from '../images/icons';
import { Picture } from '../images/Picture';
import { makeStyles, useColors } from '../styles';

export interface CheckMarkProps {
  /**
   * Off wins over ticked: its colours come later in the style array, and the icon is left out, so
   * a mark with both flags looks like any other that is off.
   */
  isTicked: boolean;
  /** It can't be ticked. */
  isOff?: boolean;
  /**
   * Comes last in the array, so it overrides the size and colours of every state.
   */
  style?: StyleProp<ViewStyle>;
}

/** The round mark of a choice; whoever is pressed tells it to screen readers. */
export function CheckMark({ isTicked, isOff, style }: CheckMarkProps) {
  const s = useStyles();
  const { onAction } = useColors();
  return (
    <View style={[s.mark, isTicked && s.ticked, isOff && s.off, style]}>
      {isTicked && !isOff && <Picture source={checkedIcon} size={14} color={onAction} />}
    </View>
  );
}

/**
 * The radius is half of the 20 by 20 size; a caller that changes the size has to change the radius
 * too.
 */
const useStyles = makeStyles((c) => ({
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
