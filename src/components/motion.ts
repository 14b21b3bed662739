import { AccessibilityInfo, Easing } from 'react-native';

/** How everything that moves begins and ends. */
export const curve = Easing.bezier(0.2, 0, 0, 1);

let isReduced = false;
const setReduced = (value: boolean) => {
  isReduced = value;
};
AccessibilityInfo.isReduceMotionEnabled().then(setReduced);
AccessibilityInfo.addEventListener('reduceMotionChanged', setReduced);

/** The user wants nothing to slide; fades remain. */
export const isMotionReduced = (): boolean => isReduced;
