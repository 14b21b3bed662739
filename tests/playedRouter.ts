/*
 * Stands in for the navigator with a plain array of screen names, the top one last. The
 * application's actions change that array in place, and the test holds the same array, so it sees
 * each move at once.
 */
import { type Router, setActions } from '#/shell/Actions';

/** Plays the navigator: screens open without being drawn. Answers their names, bottom first, as they change. */
export function playRouter(...open: string[]): readonly string[] {
  const popTo = (routeName: string): boolean => {
    // Goes to the topmost screen of that name: from A, B, A, C a return to A leaves A, B, A. An
    // unknown name changes nothing and gives false.
    const at = open.lastIndexOf(routeName);
    if (at >= 0) open.length = at + 1;
    return at >= 0;
  };
  const pop = () => {
    if (open.length > 1) open.pop();
  };
  const router: Router = {
    getCurrentRoutes: () =>
      open.map((routeName, at) => {
        // Only repeated names get a key: the second A becomes "A 2", the first has none.
        const before = open.slice(0, at).filter((name) => name === routeName).length;
        return { routeName, params: {}, ...(before && { key: `${routeName} ${before + 1}` }) };
      }),
    push: ({ routeName }) => void open.push(routeName),
    replace: ({ routeName }) => void open.splice(-1, 1, routeName),
    resetTo: ({ routeName }) => void open.splice(0, open.length, routeName),
    jumpTo: ({ routeName }) => void (popTo(routeName) || open.push(routeName)),
    pop,
    goBack: pop,
    popTo,
    popToWithProps: popTo,
    popToWithRefresh: popTo,
    // The top screen stays whatever the count: with four open, start 1 and count 9 remove two.
    deleteRoutes: (start, count) => void open.splice(start, Math.min(count, open.length - 1 - start)),
  };
  setActions(router);
  return open;
}
