import type { Browser, CDPSession, Page } from 'playwright-core';
import { restAfterPress } from '../tests/restAfterPress.ts';

export const median = (values: number[]): number => values.toSorted((a, b) => a - b)[values.length >> 1] ?? 0;

/** Processor time that the page's main thread has used so far, in milliseconds, without that of the measuring itself. */
export async function cpuTime(session: CDPSession): Promise<number> {
  const { metrics } = await session.send('Performance.getMetrics');
  const metric = (wanted: string) => metrics.find(({ name }) => name === wanted)?.value ?? 0;
  return (metric('TaskDuration') - metric('DevToolsCommandDuration')) * 1000;
}

interface Measured {
  page: Page;
  session: CDPSession;
}

/** Processor time for a letter typed into the field that has the focus, with the one frame that shows it. */
export async function typeLetter({ page, session }: Measured, letter: string): Promise<number> {
  const before = await cpuTime(session);
  await page.keyboard.press(letter);
  await page.evaluate(() => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve))));
  return (await cpuTime(session)) - before;
}

/** Runs before the page: counts the bytes of pictures and files that it holds by their addresses. */
function countHeldBytes(): void {
  const held = new Map<string, number>();
  const { createObjectURL, revokeObjectURL } = URL;
  URL.createObjectURL = (object) => {
    const address = createObjectURL(object);
    if (object instanceof Blob) held.set(address, object.size);
    return address;
  };
  URL.revokeObjectURL = (address) => {
    held.delete(address);
    revokeObjectURL(address);
  };
  Object.assign(window, { heldBytes: () => [...held.values()].reduce((sum, size) => sum + size, 0) });
}

/** An empty page with an empty cache, on a device that has been in use. */
export async function newMeasured(browser: Browser): Promise<Measured> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, locale: 'zh-CN' });
  // The question of the very first start is asked once.
  await context.addInitScript(() => localStorage.setItem('isFirstInstallAgree', '1'));
  // Functions sent to the page come with this mark around those within them.
  await context.addInitScript('globalThis.__name = (named) => named');
  await context.addInitScript(countHeldBytes);
  await context.addInitScript(restAfterPress);
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  // Time on the processor, not on the clock: other work on the machine changes it little.
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  return { page, session };
}

export async function openMeasured(browser: Browser, url: string): Promise<Measured> {
  const measured = await newMeasured(browser);
  await measured.page.goto(url, { waitUntil: 'networkidle' });
  return measured;
}

/** In bytes, without what nothing needs any more; pictures and files lie outside the heap. */
export async function usedMemory({ page, session }: Measured, rest = 3000): Promise<number> {
  // What the page has put off is done by then.
  await page.waitForTimeout(rest);
  for (let i = 0; i < 3; i += 1) await session.send('HeapProfiler.collectGarbage');
  const held = await page.evaluate(() => (window as unknown as { heldBytes: () => number }).heldBytes());
  return (await session.send('Runtime.getHeapUsage')).usedSize + held;
}

export const inMegabytes = (bytes: number): string => `${(bytes / 1e6).toFixed(1)} MB`;
