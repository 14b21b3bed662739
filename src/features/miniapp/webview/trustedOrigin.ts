import { FILE_ORIGIN, ownOriginOf } from '#/components/webView/ownPages';
import { isPrdEnv } from '#/shell/config';
import { getStore } from '#/shell/store';

const originIn = (address: string) => /^https?:\/\/[^/?#\\]+/.exec(address)?.[0];

/** The page that a developer works on, wherever it is served. */
function debuggedOrigin(address: string): string | undefined {
  const { debugUri } = getStore().getState().miniApp;
  const origin = originIn(address);
  return !isPrdEnv && debugUri && originIn(debugUri) === origin ? origin : undefined;
}

/** The folder that an installed page stands in, as it is written here and as a web view tells it. */
const foldersOf = (page: string) => {
  const folder = page.replace(/#.*$/s, '').replace(/[^/]*$/, '');
  return [folder, encodeURI(folder)];
};

/**
 * Where a page comes from when it may ask the application for things: our own addresses, and the package that the
 * view has opened. Any other page only shows.
 */
export function trustedOriginOf(address = '', opened = ''): string | undefined {
  if (!address.startsWith('file:')) return ownOriginOf(address) ?? debuggedOrigin(address);
  const isInPackage = opened.startsWith('file:') && foldersOf(opened).some((folder) => address.startsWith(folder));
  return isInPackage ? FILE_ORIGIN : undefined;
}
