import { normalizeMediaPathForUpload } from '#/features/scan/media/mediaUtils';
import { isRecord } from '#/shell/utils/records';
import { platform } from './platform';

/** By mini-app. Own web pages, which have no name, share one. */
const handed = new Map<string, Set<string>>();

const isContent = (text: string) => /^data:/i.test(text);

/** Every path that a value names: a text with a slash that is neither content nor an address of the web. */
function pathsIn(value: unknown): string[] {
  if (Array.isArray(value)) return value.flatMap(pathsIn);
  if (isRecord(value)) return Object.values(value).flatMap(pathsIn);
  if (typeof value !== 'string' || !value.includes('/') || isContent(value)) return [];
  if (/^https?:/i.test(value)) return [];
  return [normalizeMediaPathForUpload(value, platform)];
}

/**
 * The files of the device that a mini-app may read and send: those that the host has handed to it, as the photos that its
 * user chose. Any other path may be one of the application's own.
 */
export function filesOf(miniAppUid = '') {
  const files = handed.get(miniAppUid) ?? new Set();
  handed.set(miniAppUid, files);
  return {
    /** Whether what a page names are such files, or a content of its own. */
    mayRead(asked: unknown): boolean {
      if (typeof asked === 'string' && isContent(asked)) return true;
      const paths = pathsIn(asked);
      return paths.length > 0 && paths.every((path) => files.has(path));
    },
    /** Notes the files in an answer of the host. What the page has named itself is no gift. */
    take(answer: unknown, asked?: unknown): void {
      const named = pathsIn(asked);
      for (const path of pathsIn(answer)) if (!named.includes(path)) files.add(path);
    },
  };
}

export const forgetPageFiles = (): void => handed.clear();
