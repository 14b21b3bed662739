/*
 * Reads crop instructions back into rectangles and carries frames over from a picture to a part
 * cut out of it. The cut rectangle found for a list is meant to go, with the size of the cut
 * picture, into the functions that move frames: they subtract its corner and clamp to that size.
 */
import {
  type CropInstruction,
  type CropRectangle,
  type FrameCoords,
  type FrameKey,
  frameKeys,
  frameKinds,
  instructionFor,
  type Rectangle,
  type Size,
} from './frames';

/**
 * The slice drops the leading "cr". Numbers that are absent count as 0, so "cr/400/200" lies at 0,
 * 0.
 */
function rectangleOf({ processParam }: CropInstruction): Rectangle {
  const [width = 0, height = 0, x = 0, y = 0] = processParam.split('/').slice(1).map(Number);
  return { x, y, width, height };
}
const keyOf = ({ Type }: CropInstruction) => frameKeys.find((key) => frameKinds[key].type === Type) as FrameKey;

/** The part of a picture that holds all frames; nothing when there is none in it. */
export function getFourInOneCropRectFromProcessList(
  list: readonly CropInstruction[],
  { width, height }: Size,
): CropRectangle | undefined {
  const frames = list.map(rectangleOf);
  // Edges are rounded outward so that no part of a frame is lost. An empty list gives Infinity
  // here and -Infinity at the far edges, which fails the size test below.
  const x = Math.max(0, Math.floor(Math.min(...frames.map((frame) => frame.x))));
  const y = Math.max(0, Math.floor(Math.min(...frames.map((frame) => frame.y))));
  const w = Math.min(width, Math.ceil(Math.max(...frames.map((frame) => frame.x + frame.width)))) - x;
  const h = Math.min(height, Math.ceil(Math.max(...frames.map((frame) => frame.y + frame.height)))) - y;
  return w > 0 && h > 0 ? { x, y, w, h } : undefined;
}

/** The part of a frame that is in the cut picture, at the same place of what it shows. */
function moved(frame: Rectangle, cut: CropRectangle, size: Size): Rectangle {
  const within = (value: number, end: number) => Math.min(Math.max(0, value), end);
  const [left, top] = [within(frame.x - cut.x, size.width), within(frame.y - cut.y, size.height)];
  // Both edges are clamped on their own, so a frame that sticks out gets smaller instead of
  // shifting, and one wholly outside ends with no width or height.
  const right = within(frame.x + frame.width - cut.x, size.width);
  const bottom = within(frame.y + frame.height - cut.y, size.height);
  return { x: left, y: top, width: right - left, height: bottom - top };
}

/**
 * Nothing is scaled here: the size has to be in the same pixels as the cut.
 */
export const normalizeProcessListByCropRect = (
  list: readonly CropInstruction[],
  cut: CropRectangle,
  size: Size,
): CropInstruction[] => list.map((entry) => instructionFor(keyOf(entry), moved(rectangleOf(entry), cut, size)));

export const getCroppedAdjustableFrameCoords = (coords: FrameCoords, cut: CropRectangle, size: Size): FrameCoords =>
  Object.fromEntries(Object.entries(coords).map(([key, frame]) => [key, moved(frame, cut, size)]));

/**
 * Of two entries with the same Type the later one stays.
 */
export const convertProcessListToAdjustableFrameCoords = (list: readonly CropInstruction[]): FrameCoords =>
  Object.fromEntries(list.map((entry) => [keyOf(entry), rectangleOf(entry)]));
