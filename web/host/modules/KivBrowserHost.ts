import type { BrowserCookies } from '#/shell/http';
import type { BrowserHost } from '#/shell/platform';
import { writeCookies } from '../cookies';
import { launchOptions } from '../launchOptions';

export default { os: launchOptions.os, carryCookies: writeCookies } satisfies BrowserHost & BrowserCookies;
