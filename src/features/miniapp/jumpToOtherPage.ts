import { notBuilt } from '#/components/page/notBuilt';
import { Actions, isRoute } from '#/shell/Actions';

/** Opens a screen of the application above a mini-app; the way back leads to the mini-app again. */
export function jumpToOtherPage({ routeName, props }: { routeName: string; props?: object }): void {
  if (isRoute(routeName)) Actions.push({ routeName, props });
  else notBuilt(routeName);
}
