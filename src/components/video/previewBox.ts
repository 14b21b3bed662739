/** The place that a page keeps free for the player, in the page's own units. */
export interface PreviewRectangle {
  left?: unknown;
  top?: unknown;
  width?: unknown;
  height?: unknown;
  viewportWidth?: unknown;
  viewportHeight?: unknown;
}

export interface Area {
  width: number;
  height: number;
}

/** Where that place lies on the screen; nothing when the page's measures make no sense. */
export function previewBox(rect: PreviewRectangle, { width: W, height: H }: Area) {
  const { left, top, width, height, viewportWidth, viewportHeight } = rect;
  const numbers = [left, top, width, height, viewportWidth, viewportHeight].map((value) =>
    typeof value === 'number' ? value : Number.NaN,
  ) as [number, number, number, number, number, number];
  const [x, y, w, h, pageWidth, pageHeight] = numbers;
  if (!numbers.every(Number.isFinite) || w <= 0 || h <= 0) return undefined;
  if (!W || !H || pageWidth <= 0 || pageHeight <= 0) return undefined;
  const [sx, sy] = [W / pageWidth, H / pageHeight];
  return {
    left: Math.max(0, x * sx),
    top: Math.max(0, y * sy),
    width: Math.min(W, w * sx),
    height: Math.min(H, h * sy),
  };
}
