/** In a browser our own pages come from the local gateway; they alone have the bridge in them. */
export function ownOriginOf(address = ''): string | undefined {
  if (!URL.canParse(address, location.href)) return undefined;
  const { origin, pathname } = new URL(address, location.href);
  return origin === location.origin && pathname.startsWith('/gateway/pages/') ? origin : undefined;
}

/** What stands for the origin of pages that come from files: a browser shows their content at an address of its own. */
export const FILE_ORIGIN = 'blob:';
