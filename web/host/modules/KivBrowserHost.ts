/*
 * Tells the shell which system is played and hands it the cookie header that the gateway's code
 * defines.
 */
import type { BrowserCookies } from '#/shell/http';
import type { BrowserHost } from '#/shell/platform';
import { COOKIE_HEADER } from '../../../gateway/core/signature';
import { launchOptions } from '../launchOptions';

export default { os: launchOptions.os, cookieHeader: COOKIE_HEADER } satisfies BrowserHost & BrowserCookies;
