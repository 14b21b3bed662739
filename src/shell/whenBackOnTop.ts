import { Actions } from './Actions';
import { EventEmitter, eventNameList } from './EventEmitter';

const openPages = () => Actions.getCurrentRoutes().map(({ key, routeName }) => key ?? routeName);

/**
 * Runs once when the page on top of now is there again, after other pages have lain above it. It never runs when that
 * page closes with them.
 */
export function whenBackOnTop(run: () => void): void {
  const asker = openPages().at(-1);
  let isCovered = false;
  const look = () => {
    const pages = openPages();
    const isOnTop = pages.at(-1) === asker;
    const isOpen = asker !== undefined && pages.includes(asker);
    if (isOpen && (!isOnTop || !isCovered)) {
      isCovered ||= !isOnTop;
      return;
    }
    EventEmitter.removeEventListener(eventNameList.moved, look);
    if (isOpen) run();
  };
  EventEmitter.addEventListener(eventNameList.moved, look);
}
