import type { Frame } from '#/host/KivCamera';

/** Longer sides only take longer to read. */
const LONGEST = 1280;

export interface VisiblePart extends Frame {
  /** The size in which it is read. */
  readWidth: number;
  readHeight: number;
}

/** The part of a camera's picture that a box shows which it covers. */
export function visiblePart(
  picture: { width: number; height: number },
  box: { width: number; height: number },
): VisiblePart {
  const scale = Math.max(box.width / picture.width, box.height / picture.height);
  const [width, height] = [box.width / scale, box.height / scale];
  const reduced = Math.min(1, LONGEST / Math.max(width, height));
  return {
    x: (picture.width - width) / 2,
    y: (picture.height - height) / 2,
    width,
    height,
    readWidth: Math.round(width * reduced),
    readHeight: Math.round(height * reduced),
  };
}

/** On iOS a camera tells places as it sees them itself: lying on its side. */
export const lyingFrame = ({ x, y, width, height }: Frame, pictureWidth: number): Frame => ({
  x: y,
  y: pictureWidth - x - width,
  width: height,
  height: width,
});
