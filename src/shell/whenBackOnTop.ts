import { Actions, idOf } from './Actions';
import { EventEmitter, eventNameList } from './EventEmitter';

const openPages = () => Actions.getCurrentRoutes().map(idOf);

/**
 * Runs once when the page on top of now is there again, after other pages have lain above it. When it closes by itself
 * meanwhile, as after a late answer, the one below takes its place. When staff go further back than that, `closed` runs
 * instead.
 */
export function whenBackOnTop(run: () => void, closed?: () => void): void {
  const before = openPages();
  let asker = before.at(-1);
  let isCovered = false;
  const look = () => {
    const pages = openPages();
    const top = pages.at(-1);
    if (!before.some((page) => page === top)) {
      isCovered = true;
      asker = before.findLast((page) => pages.includes(page));
      if (asker !== undefined) return;
    } else if (top === asker && !isCovered) return;
    EventEmitter.removeEventListener(eventNameList.moved, look);
    if (asker !== undefined && top === asker) run();
    else closed?.();
  };
  EventEmitter.addEventListener(eventNameList.moved, look);
}
