import type { KivBaseNativeApiModule } from '#/host/KivNativeFileUtil';

export default { rootPath: '/selvo' } satisfies KivBaseNativeApiModule;
