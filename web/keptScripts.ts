import { within } from '#/shell/clock';
import { once } from '#/shell/once';
import { outlastDrops } from './outlastDrops';

/** The browser's own. The debug tools put another in its place, which notes all calls of the application. */
export const fetchFile = globalThis.fetch.bind(globalThis);

/** Longer than a line that works, however slow, lets nothing through. In ms. */
const SILENCE = 20_000;

/** Has the browser keep a file, so that it can be run at any time. */
export async function keep(path: string, priority?: RequestPriority): Promise<void> {
  const request = new AbortController();
  try {
    const answer = await within(SILENCE, fetchFile(path, { priority, signal: request.signal }));
    const content = answer.body?.getReader();
    let isWhole = !content;
    while (content && !isWhole) isWhole = (await within(SILENCE, content.read())).done;
    if (answer.status >= 500) throw new Error(`${path}: ${answer.status}`);
  } catch (error) {
    // The next one would wait for the same answer.
    request.abort();
    throw error;
  }
}

const addStyles = (href: string) =>
  new Promise((resolve, reject) => {
    const link = document.createElement('link');
    Object.assign(link, { rel: 'stylesheet', href, onload: resolve, onerror: reject });
    document.head.append(link);
  });

async function bring(path: string): Promise<void> {
  // The page has asked for it by itself.
  if (document.querySelector(`link[href="${path}"]`)) return;
  await (path.endsWith('.css') ? addStyles(path) : outlastDrops(() => keep(path)));
}

const files = new Map<string, () => Promise<void>>();

function bringOnce(name: string): Promise<void> {
  const load = files.get(name) ?? once(() => bring(`/${name}`));
  files.set(name, load);
  return load();
}

/**
 * What each `import()` of the built page goes through, with the files that it needs. A browser that asks for a script to
 * run it never does so again if the line has dropped it: all are there before the first one runs.
 */
export async function importKept<M>(run: () => Promise<M>, names: readonly string[] = []): Promise<M> {
  await Promise.all(names.map(bringOnce));
  return run();
}
