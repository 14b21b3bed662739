import { Dimensions } from 'react-native';

const DESIGN_WIDTH = 390;
/** From 468 wide a screen shows more instead of larger parts. */
const LARGEST_SCALE = 1.2;
/** What is large enough for a finger stays so on a narrow screen. */
const TOUCH_AREA = 44;

export const scaleOf = (windowWidth: number) => Math.min(windowWidth / DESIGN_WIDTH, LARGEST_SCALE);

export function scaled(size: number, scale: number): number {
  const whole = Math.trunc(size * scale);
  if (size >= TOUCH_AREA && whole < TOUCH_AREA) return TOUCH_AREA;
  // A line of 1 stays visible on a narrow terminal.
  return whole === 0 && size !== 0 ? Math.sign(size) : whole;
}

/** Turns a design size (on a screen 390 wide) into a layout size of this screen. */
export function px2dp(size: number): number {
  return scaled(size, scaleOf(Dimensions.get('window').width));
}
