import ComingSoonView from '#/home/ComingSoonView';
import { getLocalizedDisplayName } from '#/session/powerInfoAdapter';
import { useSelect } from '#/shell/store';

export interface CommonMiniAppProps {
  fromPage?: string;
  backInfo?: { routeName: string; params?: object };
  customCloseHandle?: () => void;
  extras?: { targetUuid?: string; path?: string; uriParams?: Record<string, unknown>; [extra: string]: unknown };
}

/** The page that runs a mini-app. */
export default function CommonMiniAppView({ extras }: CommonMiniAppProps) {
  const menu = useSelect((state) =>
    state.PowerInfo.totalModuleApps.find((module) => module.miniAppCode === extras?.targetUuid),
  );
  return <ComingSoonView title={getLocalizedDisplayName(menu?.moduleName, menu?.moduleNameKey)} />;
}
