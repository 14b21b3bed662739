import type { ScaledSize } from 'react-native';
import { Dimensions as Browser } from 'react-native-web';

type Sizes = { window: ScaledSize; screen: ScaledSize };

/** The device's screen is the page, not the monitor that the browser stands on. */
export const Dimensions = {
  get: (_: keyof Sizes): ScaledSize => Browser.get('window'),
  addEventListener: (type: 'change', listener: (sizes: Sizes) => void) =>
    Browser.addEventListener(type, ({ window }) => listener({ window, screen: window })),
};
