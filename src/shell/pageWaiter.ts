import { Actions, idOf, pageOnTop } from './Actions';
import { EventEmitter, eventNameList } from './EventEmitter';

/**
 * Notes the page on top, for whoever asks and waits: what it gives runs the way on from there, at once or as soon as
 * staff are back from what has opened above it meanwhile. Once the page has closed, it never runs.
 *
 *   const whenOnTop = pageWaiter();
 *   const { success } = await pay(order);
 *   whenOnTop(() => (success ? showReceipt() : closePage()));
 */
export function pageWaiter(): (run: () => void) => void {
  const page = pageOnTop();
  return (run) => {
    if (pageOnTop() === page) return run();
    const look = () => {
      const isOnTop = pageOnTop() === page;
      if (!isOnTop && Actions.getCurrentRoutes().some((route) => idOf(route) === page)) return;
      EventEmitter.removeEventListener(eventNameList.moved, look);
      // Right after a sale goes on that the pages above had interrupted.
      if (isOnTop) void Promise.resolve().then(run);
    };
    EventEmitter.addEventListener(eventNameList.moved, look);
  };
}
