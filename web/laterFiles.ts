import { isTab } from '#/app/tabRoutes';
import { getCurrentRouteName } from '#/shell/Actions';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { whenIdle } from '#/shell/whenIdle';

/** By then the home shows all that it asks for, also on a slow device. In ms. */
const START = 10_000;
/** Few enough not to hold up what somebody asks for meanwhile. */
const AT_ONCE = 40;

/** Has a script there without running it. */
const bring = (file: string) =>
  new Promise<void>((done) => {
    const link = document.createElement('link');
    const end = () => {
      link.remove();
      done();
    };
    Object.assign(link, { rel: 'modulepreload', crossOrigin: '', fetchPriority: 'low', onload: end, onerror: end });
    link.href = `/${file}`;
    document.head.append(link);
  });

/** What fails to come while the device is offline would never come. */
function whenOnline(load: () => Promise<unknown>, start = 0): void {
  whenIdle(async () => {
    if (navigator.onLine) await load();
    else addEventListener('online', () => whenOnline(load), { once: true });
  }, start);
}

function bringAll(files: readonly string[]): void {
  if (!files.length) return void performance.mark('all scripts are there');
  whenOnline(async () => {
    await Promise.all(files.slice(0, AT_ONCE).map(bring));
    bringAll(files.slice(AT_ONCE));
  });
}

/**
 * Brings all scripts once the home stands, while nobody waits. A browser never asks again for one that didn't come: what
 * was first needed without a network would fail until the page is loaded anew.
 */
export function bringLaterFiles(): void {
  const look = () => {
    if (!isTab(getCurrentRouteName().at(-1) ?? '')) return;
    EventEmitter.removeEventListener(eventNameList.moved, look);
    whenOnline(async () => bringAll(await (await fetch('/laterFiles.json')).json()), START);
  };
  EventEmitter.addEventListener(eventNameList.moved, look);
}
