/*
 * Gives the played iOS container as the root of paths.
 */
import type { KivBaseNativeApiModule } from '#/host/KivNativeFileUtil';
import { IOS_CONTAINER } from '../fileTree';

export default { rootPath: IOS_CONTAINER } satisfies KivBaseNativeApiModule;
