import type { SvgProps } from 'react-native-svg';
import { unstable_createElement as createElement } from 'react-native-web';

/** What `react-native-svg` is in a browser, which draws these by itself. */
export const Circle = 'circle';
export const ClipPath = 'clipPath';
export const Defs = 'defs';
export const Ellipse = 'ellipse';
export const G = 'g';
export const Line = 'line';
export const LinearGradient = 'linearGradient';
export const Path = 'path';
export const Polyline = 'polyline';
export const Rect = 'rect';
export const Stop = 'stop';
export const Text = 'text';

/** The drawing itself has the styles and names of a view. */
export const Svg = (props: SvgProps) => createElement('svg', props);
export default Svg;
