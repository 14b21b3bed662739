import { isTab } from '#/app/tabRoutes';
import { getCurrentRouteName } from '#/shell/Actions';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { whenIdle } from '#/shell/whenIdle';
import { fetchFile, keep } from './keptScripts';

/** By then the home shows all that it asks for, also on a slow device, and a line that has dropped is back. In ms. */
const START = 10_000;
/** Few enough not to hold up what somebody asks for meanwhile. */
const AT_ONCE = 40;

function whenOnline(load: () => Promise<unknown>, start = 0): void {
  whenIdle(async () => {
    if (!navigator.onLine) addEventListener('online', () => whenOnline(load), { once: true });
    else await load().catch(() => whenOnline(load, START));
  }, start);
}

/** What doesn't come is asked for again after the others. */
function bringAll(files: readonly string[], start?: number): void {
  if (!files.length) return void performance.mark('all scripts are there');
  whenOnline(async () => {
    const asked = files.slice(0, AT_ONCE);
    const outcomes = await Promise.allSettled(asked.map((file) => keep(`/${file}`, 'low')));
    const missing = asked.filter((_, at) => outcomes[at]?.status === 'rejected');
    bringAll([...files.slice(AT_ONCE), ...missing], missing.length ? START : 0);
  }, start);
}

/** Brings all scripts once the home stands, while nobody waits: what is first needed without a network is there then. */
export function bringLaterFiles(): void {
  const look = () => {
    if (!isTab(getCurrentRouteName().at(-1) ?? '')) return;
    EventEmitter.removeEventListener(eventNameList.moved, look);
    whenOnline(async () => bringAll(await (await fetchFile('/laterFiles.json')).json()), START);
  };
  EventEmitter.addEventListener(eventNameList.moved, look);
}
