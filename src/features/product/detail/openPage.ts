import { notBuilt } from '#/components/page/notBuilt';
import { Actions, isRoute } from '#/shell/Actions';

/** Opens a page of another feature. One that isn't there yet says so, and everything stays as it was. */
export function openPage(routeName: string, props: object = {}, before?: () => void): void {
  if (!isRoute(routeName)) {
    notBuilt(routeName);
    return;
  }
  before?.();
  Actions.push({ routeName, props });
}
