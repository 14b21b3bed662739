import type { BrowserHost } from '#/shell/platform';
import { launchOptions } from '../launchOptions';

export default { os: launchOptions.os } satisfies BrowserHost;
