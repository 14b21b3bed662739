import { type Router, setActions } from '#/shell/Actions';

/** Plays the navigator: screens open without being drawn. Answers their names, bottom first, as they change. */
export function playRouter(...open: string[]): readonly string[] {
  const router: Partial<Router> = {
    getCurrentRoutes: () => open.map((routeName) => ({ routeName, params: {} })),
    push: ({ routeName }) => void open.push(routeName),
    replace: ({ routeName }) => void open.splice(-1, 1, routeName),
    resetTo: ({ routeName }) => void open.splice(0, open.length, routeName),
    pop: () => void open.pop(),
  };
  setActions(router as Router);
  return open;
}
