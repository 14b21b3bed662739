/*
 * Draws a white icon on a translucent circle, with a dot on it if asked, and passes presses on to
 * the caller.
 */
import { View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';

interface Props {
  icon: PictureSource;
  /**
   * Not drawn but read out by screen readers, as the button shows no text.
   */
  label: string;
  /** Something is new behind it. */
  hasDot?: boolean;
  onPress: () => void;
}

/** A round button of the home's dark head. */
export function RoundButton({ icon, label, hasDot, onPress }: Props) {
  const s = useStyles();
  // With 4 added on each side, the circle of 40 can be hit on an area of 48 by 48.
  return (
    <KivTouchableOpacity aria-label={label} hitSlop={4} style={s.round} onPress={onPress}>
      <Picture source={icon} size={20} color="white" />
      {hasDot && <View testID="unreadDot" style={s.dot} />}
    </KivTouchableOpacity>
  );
}

const useStyles = makeStyles((c) => ({
  round: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.16)',
  },
  dot: { position: 'absolute', top: 3, right: 3, width: 8, height: 8, borderRadius: 4, backgroundColor: c.mark },
}));
