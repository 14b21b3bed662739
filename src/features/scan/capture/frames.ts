import { px2dp } from '#/components/styles';
import type { MessageKey } from '#/i18n/i18n';

// The design of the fixed frames, on a screen 390 wide.
export const MASK_COLOR = 'rgba(26, 26, 26, 0.5)';
export const TOP_MASK_HEIGHT = 88;
export const TITLE_ROW_HEIGHT = 34;
export const SMALL_FRAME_WIDTH = 116;
export const SMALL_FRAME_HEIGHT = 316;
export const SIDE_PADDING = 16;
export const GAP = 6;
export const ROW_GAP = 12;
export const LARGE_FRAME_WIDTH = 358;
export const LARGE_FRAME_HEIGHT = 190;

/** What the frames need, with the title below them and the button at the foot. */
const DESIGN = { width: 390, height: 794 };

export interface Size {
  width: number;
  height: number;
}
export interface Rectangle extends Size {
  x: number;
  y: number;
}
/** A part that is cut out of a picture. */
export interface CropRectangle {
  x: number;
  y: number;
  w: number;
  h: number;
}

export type FrameKey = 'topLeft' | 'topMid' | 'topRight' | 'bottom';
/** In pixels of a picture. */
export type FrameCoords = Partial<Record<FrameKey, Rectangle>>;

/** The four things in the photo: the names that the check knows them by, and their titles. */
export const frameKinds = {
  topLeft: { type: 'BeijingTime', title: 'fourInOneFrameBeijingTime' },
  topMid: { type: 'MobileDeviceActivationPhoto', title: 'fourInOneFramePhoneActivation' },
  topRight: { type: 'ShoppingVoucher', title: 'fourInOneFrameShoppingVoucher' },
  bottom: { type: 'PackagingBox', title: 'fourInOneFrameOuterPackaging' },
} as const satisfies Record<FrameKey, { type: string; title: MessageKey }>;
export const frameKeys = Object.keys(frameKinds) as FrameKey[];

/** Where one of the things is, as `processParam` "cr/width/height/x/y" in pixels. */
export interface CropInstruction {
  Type: (typeof frameKinds)[FrameKey]['type'];
  processParam: string;
}

export const instructionFor = (key: FrameKey, { width, height, x, y }: Rectangle): CropInstruction => ({
  Type: frameKinds[key].type,
  processParam: `cr/${width}/${height}/${x}/${y}`,
});

/** The area of a screen that the fixed frames fill: on wide ones a column in the middle. */
export const frameArea = ({ width, height }: Size): Size => ({
  width: Math.min(width, (height * DESIGN.width) / DESIGN.height),
  height,
});

/** Turns a design size into one of an area, so that all frames have room in it. */
export function unitsOf({ width, height }: Size): (size: number) => number {
  const fit = Math.min(width / px2dp(DESIGN.width), height / px2dp(DESIGN.height));
  return (size) => px2dp(size) * fit;
}

/** The fixed frames in an area. */
export function fixedFrames(area: Size): Record<FrameKey, Rectangle> {
  const unit = unitsOf(area);
  const small = { width: unit(SMALL_FRAME_WIDTH), height: unit(SMALL_FRAME_HEIGHT) };
  const y = unit(TOP_MASK_HEIGHT) + unit(TITLE_ROW_HEIGHT);
  const left = (nth: number) => unit(SIDE_PADDING) + nth * (small.width + unit(GAP));
  const large = { width: unit(LARGE_FRAME_WIDTH), height: unit(LARGE_FRAME_HEIGHT) };
  return {
    topLeft: { x: left(0), y, ...small },
    topMid: { x: left(1), y, ...small },
    topRight: { x: left(2), y, ...small },
    bottom: { x: (area.width - large.width) / 2, y: y + small.height + unit(ROW_GAP), ...large },
  };
}

/** The fixed frames in a picture that covers the area, as a camera's does. */
export function calculateFramePositions(view: {
  imageWidth: number;
  imageHeight: number;
  screenWidth: number;
  screenHeight: number;
}): CropInstruction[] {
  const { imageWidth, imageHeight, screenWidth, screenHeight } = view;
  const imageRatio = imageWidth / imageHeight;
  const isWider = imageRatio > screenWidth / screenHeight;
  const scaledWidth = isWider ? screenHeight * imageRatio : screenWidth;
  const offsetX = isWider ? (scaledWidth - screenWidth) / 2 : 0;
  const offsetY = isWider ? 0 : (screenWidth / imageRatio - screenHeight) / 2;
  const factor = imageWidth / scaledWidth;
  const frames = fixedFrames({ width: screenWidth, height: screenHeight });
  return frameKeys.map((key) => {
    const { x, y, width, height } = frames[key];
    return instructionFor(key, {
      width: Math.round(width * factor),
      height: Math.round(height * factor),
      x: Math.round((x + offsetX) * factor),
      y: Math.round((y + offsetY) * factor),
    });
  });
}

export const convertAdjustableFramesToProcessParams = (coords?: FrameCoords | null): CropInstruction[] =>
  frameKeys.flatMap((key) => {
    const frame = coords?.[key];
    return frame ? [instructionFor(key, frame)] : [];
  });
