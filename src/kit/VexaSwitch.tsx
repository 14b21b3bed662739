/*
 * Draws a track with a knob whose position and colours follow `value`. No state is kept here: a
 * press calls `onChange`, and the look changes only once the owner passes another `value`. The
 * touch area is widened around small tracks.
 */
import type { Ref } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { VexaDevice } from './device';
import { CT_DARK_1, CT_DARK_2, RED_DARK } from './palette';
import { mergeStyle, type ThemedProps, withColorTheme } from './theme';
import { VexaTouchable } from './VexaTouchable';

export interface VexaSwitchProps {
  value?: boolean;
  onChange?: () => void;
  disabled?: boolean;
  /**
   * Wins over a width in `style`, as `height` does over a height there.
   */
  width?: number;
  height?: number;
  style?: StyleProp<ViewStyle>;
  /** Takes the place of the kit's look while on, the knob's place at the end included. */
  activeStyle?: StyleProp<ViewStyle>;
  /** The same while off. */
  inActiveStyle?: StyleProp<ViewStyle>;
  'aria-label'?: string;
  /**
   * Reaches the touchable around the track, not the track itself.
   */
  ref?: Ref<View>;
}

const TOUCH_AREA = 44;
/**
 * What one side lacks to reach 44, never below zero. The default height 30 gives 7 above and
 * below; the default width 50 would give -3 and so gets 0.
 */
const margin = (size: number) => Math.max(0, (TOUCH_AREA - size) / 2);

function Switch(props: VexaSwitchProps & ThemedProps) {
  const { value = false, onChange, disabled = false, width = 50, height = 30, colorTheme } = props;
  const { activeStyle, inActiveStyle, style, ref } = props;
  // A caller's style replaces the kit's whole entry instead of adding to it, so one without
  // `justifyContent` leaves the knob at the start. It also comes last in the track's list and can
  // override the size.
  const place = value ? (activeStyle ?? mergeStyle(styles, 'right', colorTheme)) : (inActiveStyle ?? styles.left);
  // Follows the height alone: 30 gives a round knob of 28, whatever the width.
  const knob = { width: height - 2, height: height - 2 };
  return (
    <VexaTouchable
      ref={ref}
      role="switch"
      aria-checked={value}
      aria-label={props['aria-label']}
      disabled={disabled}
      hitSlop={{ top: margin(height), bottom: margin(height), left: margin(width), right: margin(width) }}
      onPress={() => onChange?.()}
    >
      <View
        style={[
          mergeStyle(styles, 'wrapper', colorTheme),
          style,
          disabled && styles.disabled,
          { width, height },
          place,
        ]}
      >
        <View style={[mergeStyle(styles, 'dot', colorTheme), knob]} />
      </View>
    </VexaTouchable>
  );
}

/** Something that is on or off. It shows what its owner says: a press only asks for the change. */
export const VexaSwitch = withColorTheme({ forwardRef: true })(Switch);

const styles = StyleSheet.create({
  wrapper: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 300,
    borderWidth: VexaDevice.getDpx(1),
    borderColor: '#DDD',
    backgroundColor: '#FFF',
  },
  wrapperDark: { borderColor: CT_DARK_2, backgroundColor: CT_DARK_1 },
  left: { justifyContent: 'flex-start', borderLeftWidth: 0 },
  right: {
    justifyContent: 'flex-end',
    borderRightWidth: 0,
    paddingRight: 1,
    backgroundColor: '#f15353',
    borderColor: '#f15353',
  },
  rightDark: { backgroundColor: RED_DARK, borderColor: RED_DARK },
  disabled: { opacity: 0.3 },
  dot: { borderRadius: 300, backgroundColor: '#FFF', borderWidth: VexaDevice.getDpx(1), borderColor: '#DDD' },
  dotDark: { backgroundColor: CT_DARK_1, borderColor: CT_DARK_2 },
});
