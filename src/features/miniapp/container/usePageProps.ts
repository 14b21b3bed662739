import { isPrdEnv } from '#/shell/config';
import { useSelect } from '#/shell/store';
import type { MiniAppExtras } from './miniAppProps';

/** What the web view gets from the way its mini-app was opened, whichever host shows it. */
export function usePageProps(extras: MiniAppExtras) {
  const debugUri = useSelect((state) => state.miniApp.debugUri);
  return {
    source: debugUri && !isPrdEnv ? { uri: debugUri } : undefined,
    path: extras.path ?? '',
    uriParamsEncodeDisable: extras.uriParamsEncodeDisable,
    enableVexaLoginJumpToken: extras.enableVexaLoginJumpToken,
    cacheEnabled: extras.cacheEnabled ?? true,
    listenKeyboard: extras.listenKeyboard,
  };
}
