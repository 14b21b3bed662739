export interface Place {
  x: number;
  y: number;
}

interface Screen {
  width: number;
  height: number;
  statusBarHeight: number;
  bottomBarHeight: number;
}

/** Of the floating button. */
export const size = { width: 124, height: 48 };
const MARGIN = 8;

/** Where the button comes to rest: at the nearer side, clear of the system's bars. */
export function restingPlace({ x, y }: Place, { width, height, statusBarHeight, bottomBarHeight }: Screen): Place {
  const isRight = x + size.width / 2 > width / 2;
  const lowest = height - bottomBarHeight - size.height - MARGIN;
  return { x: isRight ? width - size.width : 0, y: Math.max(statusBarHeight + MARGIN, Math.min(y, lowest)) };
}
