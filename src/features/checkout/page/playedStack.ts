import { playRouter } from '#/../tests/playedRouter';
import { Actions } from '#/shell/Actions';

/** The played navigator, with the ways back to a page that is open. */
export function playStack(...open: string[]): readonly string[] {
  const routes = playRouter(...open) as string[];
  const popTo = (routeName: string) => {
    const at = routes.lastIndexOf(routeName);
    if (at >= 0) routes.length = at + 1;
  };
  Object.assign(Actions.action ?? {}, { popTo, popToWithRefresh: popTo, has: (name: string) => routes.includes(name) });
  return routes;
}
