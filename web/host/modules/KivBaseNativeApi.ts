import type { KivBaseNativeApiModule } from '#/net/native/KivNativeFileUtil';

export default { rootPath: '/selvo' } satisfies KivBaseNativeApiModule;
