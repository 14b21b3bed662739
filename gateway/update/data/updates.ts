import { offeredApps } from '../../miniapp/miniAppPackages';

export interface InstalledVersions {
  curNativeBuildVersion: number;
  /** The last way back that was taken. */
  curRollbackId?: number;
}

/** What the update service offers: nothing, unless the page's address asks for it. */
export function offeredUpdate({ curNativeBuildVersion, curRollbackId }: InstalledVersions, wishes: readonly string[]) {
  const updateType = wishes.includes('forced') ? 1 : 0;
  // Any package will do: a browser installs none.
  const resourceUrl = offeredApps().find(({ applicationType }) => applicationType === 0)?.resourceUrl;
  const isBack = wishes.includes('back') && !curRollbackId;
  const way = isBack ? { version: '11.40', resourceStatus: 2, rollbackTarget: 'hot', rollbackId: 1 } : {};
  return {
    clientId: 1,
    nativeUpdateInfo: wishes.includes('package')
      ? { buildVersion: curNativeBuildVersion + 1, displayVersion: '3.16.0', resourceUrl, updateType }
      : null,
    hotUpdateInfo:
      isBack || wishes.includes('scripts')
        ? { type: 'resource', version: '99.1', resourceStatus: 1, resourceUrl, updateType, ...way }
        : null,
  };
}
