import { type GatewayFunctions, open } from '../core/types';
import { type InstalledVersions, offeredUpdate } from '../update/data/updates';
import { findApp, type OfferedApp, offeredApps } from './miniAppPackages';

interface Installed {
  uid: string;
  version?: string;
  resourceStatus?: number;
}

const isOther = (app: OfferedApp, { version, resourceStatus }: Installed) =>
  app.version !== version || app.resourceStatus !== resourceStatus;

/** The update service has numbers for codes. */
const numbered = (code: number, data?: object) => Response.json({ success: true, code, data });

/** The platform of the mini-apps. It knows applications, not their users' logins. */
export const miniAppPlatformFunctions: GatewayFunctions = {
  'ostra.consume.checkAppUpdate': open((installed: Installed) => {
    const app = findApp(installed.uid);
    if (!app) return { data: { binding: false, needUpdate: false } };
    return { data: { binding: true, needUpdate: isOther(app, installed), result: app } };
  }),

  /** Mini-apps come when they are first opened, and are kept up to date from then on. */
  'ostra.consume.checkClientBindAndUpdate': open(({ localAppVersions = [] }: { localAppVersions?: Installed[] }) => ({
    data: offeredApps().map((app) => {
      const installed = localAppVersions.find(({ uid }) => uid === app.uid);
      return {
        uid: app.uid,
        needUpdate: installed !== undefined && isOther(app, installed),
        type: app.applicationType,
        updateVersion: app.version,
        updateResourceUrl: app.resourceUrl,
        updateResourceStatus: app.resourceStatus,
      };
    }),
  })),

  'ostra.consume.update.check': open((installed: InstalledVersions, { update = '' }) =>
    numbered(200, offeredUpdate(installed, update.split(','))),
  ),

  // Nobody reads them here.
  'ostra.consume.stats.report': open(() => numbered(201)),
  'ostra.consume.recordLogs': open(() => ({})),
};
