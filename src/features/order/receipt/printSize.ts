import { PixelRatio } from 'react-native';

const PAPER = 296;
const DESIGN = 380;
const pixelRatio = PixelRatio.get();

/** How large something of the receipt's design is for the printer. */
export const convertPrintSize = (size: number, ratio = pixelRatio): number =>
  Math.floor((size * PAPER * ratio) / DESIGN + 1);
