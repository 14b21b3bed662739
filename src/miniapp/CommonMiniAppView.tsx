/*
 * Shows the coming-soon view under the name of the module whose `miniAppCode` equals
 * `extras.targetUuid`. The same `customCloseHandle` serves the view's `onBack` and the back key.
 */
import ComingSoonView from '#/home/ComingSoonView';
import { getLocalizedDisplayName } from '#/session/permissions/powerInfoAdapter';
import { useSelect } from '#/shell/store';
import { useBackKey } from '#/shell/useBackKey';

export interface CommonMiniAppProps {
  fromPage?: string;
  backInfo?: { routeName: string; params?: object };
  customCloseHandle?: () => void;
  extras?: { targetUuid?: string; path?: string; uriParams?: Record<string, unknown>; [extra: string]: unknown };
}

/** The page that runs a mini-app. */
export default function CommonMiniAppView({ extras, customCloseHandle }: CommonMiniAppProps) {
  const menu = useSelect((state) =>
    state.PowerInfo.totalModuleApps.find((module) => module.miniAppCode === extras?.targetUuid),
  );
  // Gives true only where a close handler was passed and has just run; without one the press gives
  // false.
  useBackKey(() => {
    customCloseHandle?.();
    return Boolean(customCloseHandle);
  });
  const title = getLocalizedDisplayName(menu?.moduleName, menu?.moduleNameKey);
  return <ComingSoonView title={title} onBack={customCloseHandle} />;
}
