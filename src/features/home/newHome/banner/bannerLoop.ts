import type { Banner } from '../../homeService';

export const BANNER_GAP = 10;
export const BANNER_ITEM_WIDTH = 340;
export const BANNER_ITEM_HEIGHT = 170;
const SNAP_INTERVAL = BANNER_ITEM_WIDTH + BANNER_GAP;

/** What the strip scrolls through: behind both ends of several banners stands a copy of the other end. */
export function buildLoopData(banners: readonly Banner[]): readonly Banner[] {
  const [first] = banners;
  const last = banners.at(-1);
  return first && last && banners.length > 1 ? [last, ...banners, first] : banners;
}

/** Where an entry of the strip stands, in design units. */
export const getScrollX = (index: number): number => index * SNAP_INTERVAL;
