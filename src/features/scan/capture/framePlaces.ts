/*
 * Lays out the adjustable frames on a shown picture and converts them to and from its pixels.
 * Places count from the corner of the picture, while the calculator works with points of the
 * screen, so the offset of its layout is subtracted on the way to the screen and added on the way
 * back. The calculator should be initialized first: without a layout the shown size counts as 0.
 */
import { px2dp } from '#/components/styles';
import {
  type FrameCoords,
  type FrameKey,
  frameKeys,
  GAP,
  LARGE_FRAME_HEIGHT,
  LARGE_FRAME_WIDTH,
  type Rectangle,
  type Size,
  SMALL_FRAME_HEIGHT,
  SMALL_FRAME_WIDTH,
} from './frames';
import type { ImageLayoutCalculator } from './ImageLayoutCalculator';

/** Frames on a picture as it is shown. */
export type Places = Partial<Record<FrameKey, Rectangle>>;

/** Where frames begin on a picture that is shown in this size. */
export function getDefaultFrames(width: number, height: number): Record<FrameKey, Rectangle> {
  // A third of the width less 16, never under 60 and never over the design size: a width of 360
  // gives at most 114.7.
  const smallWidth = Math.min(px2dp(SMALL_FRAME_WIDTH), Math.max(60, (width - 16) / 3));
  const smallHeight = Math.min(px2dp(SMALL_FRAME_HEIGHT), Math.max(100, 0.32 * height));
  const gap = px2dp(GAP);
  const row = 3 * smallWidth + 2 * gap;
  // A row that is too wide for the picture is replaced by three touching thirds without a gap,
  // which fill it exactly.
  const [start, frame, between] = row <= width ? [(width - row) / 2, smallWidth, gap] : [0, width / 3, 0];
  const y = Math.max(20, 0.12 * height);
  const small = (nth: number) => ({ x: start + nth * (frame + between), y, width: frame, height: smallHeight });
  const largeWidth = Math.min(px2dp(LARGE_FRAME_WIDTH), width);
  // On a low picture this frame moves up to end at the foot, even if it then covers part of the
  // row. In a height of 200, one that is 70 high begins no lower than 130.
  const largeHeight = Math.min(px2dp(LARGE_FRAME_HEIGHT), Math.max(70, 0.2 * height));
  return {
    topLeft: small(0),
    topMid: small(1),
    topRight: small(2),
    bottom: {
      x: (width - largeWidth) / 2,
      y: Math.min(y + smallHeight + gap, Math.max(0, height - largeHeight)),
      width: largeWidth,
      height: largeHeight,
    },
  };
}

function heldIn({ width, height }: Size, frame: Rectangle): Rectangle {
  // The size is cut first, so the room left for x and y cannot be negative. On a width of 360, a
  // frame 5000 wide becomes 360 wide and has to begin at 0.
  const size = { width: Math.min(frame.width, width), height: Math.min(frame.height, height) };
  const x = Math.max(0, Math.min(frame.x, width - size.width));
  const y = Math.max(0, Math.min(frame.y, height - size.height));
  return { x, y, ...size };
}

/** Frames as the picture begins with them: those that are known in its pixels, or the usual ones. */
export function placesOn(calculator: ImageLayoutCalculator, coords: FrameCoords | null): Places {
  const { displayWidth = 0, displayHeight = 0, offsetX = 0, offsetY = 0 } = calculator.displayLayout ?? {};
  const shown = (frame: Rectangle): Rectangle => {
    const { x, y } = calculator.imageToScreenCoordinates(frame.x, frame.y);
    return { x: x - offsetX, y: y - offsetY, ...calculator.imageToScreenSize(frame.width, frame.height) };
  };
  const defaults = getDefaultFrames(displayWidth, displayHeight);
  const places = frameKeys.flatMap((key) => {
    const known = coords?.[key];
    // The usual frames stand in only when there are no coordinates at all. A key that is absent
    // from given ones stays absent, so a frame that was left out does not come back.
    if (coords && !known) return [];
    return [[key, heldIn({ width: displayWidth, height: displayHeight }, known ? shown(known) : defaults[key])]];
  });
  return Object.fromEntries(places);
}

/** Frames in whole pixels of the picture. */
export function pixelsOf(calculator: ImageLayoutCalculator, places: Places): FrameCoords {
  const { offsetX = 0, offsetY = 0 } = calculator.displayLayout ?? {};
  const inPixels = Object.entries(places).map(([key, frame]) => {
    // Only the corner needs the offset; width and height are just scaled.
    const { x, y } = calculator.screenToImageCoordinates(frame.x + offsetX, frame.y + offsetY);
    const { width, height } = calculator.screenToImageSize(frame.width, frame.height);
    // Place and size are rounded separately, so the right or lower edge can differ by a pixel from
    // the edge rounded by itself.
    return [key, { x: Math.round(x), y: Math.round(y), width: Math.round(width), height: Math.round(height) }];
  });
  return Object.fromEntries(inPixels);
}

/** The smallest part of the picture that holds all frames. */
export function getFramesBoundingRect(places: Places, { width, height }: Size): Rectangle | undefined {
  const frames = Object.values(places);
  // Without this the minimum of nothing would be Infinity.
  if (!frames.length) return undefined;
  const x = Math.max(0, Math.min(...frames.map((frame) => frame.x)));
  const y = Math.max(0, Math.min(...frames.map((frame) => frame.y)));
  const right = Math.min(width, Math.max(...frames.map((frame) => frame.x + frame.width)));
  const bottom = Math.min(height, Math.max(...frames.map((frame) => frame.y + frame.height)));
  // Frames that lie wholly outside give a rectangle with a side of 0, not undefined.
  return { x, y, width: Math.max(0, right - x), height: Math.max(0, bottom - y) };
}
