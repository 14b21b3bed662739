import { Dimensions } from 'react-native';
import { px2dp } from './scale';

/** Measures of this device. The kit's own sizes are written on a doubled scale: `getRpx(80)` is 40 in the design. */
export const VexaDevice = {
  getRpx: (size: number): number => px2dp(size / 2),
  /** For border widths and corner radii, on the plain scale. */
  getDpx: (size: number): number => px2dp(size),
  getFontSize: (size: number): number => px2dp(size / 2),
  get width(): number {
    return Dimensions.get('window').width;
  },
  get height(): number {
    return Dimensions.get('window').height;
  },
};
