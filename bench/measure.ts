import type { Browser, CDPSession, Page } from 'playwright-core';

export interface Visit {
  /** Bytes of the scripts that the page loaded, as they travel. */
  scriptBytes: number;
  /** Processor time of the page's main thread in milliseconds. */
  cpu: number;
  /** Memory held by scripts once the page is quiet, in bytes. */
  memory: number;
}

export const median = (values: number[]): number => values.toSorted((a, b) => a - b)[values.length >> 1] ?? 0;

/** Processor time that the page's main thread has used so far, in milliseconds. */
export async function cpuTime(session: CDPSession): Promise<number> {
  const { metrics } = await session.send('Performance.getMetrics');
  return (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? 0) * 1000;
}

export async function openMeasured(browser: Browser, url: string): Promise<{ page: Page; session: CDPSession }> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, locale: 'zh-CN' });
  // As on a device that is in use: the question of the very first start is asked once.
  await context.addInitScript(() => localStorage.setItem('isFirstInstallAgree', '1'));
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  // Time on the processor, not on the clock: other work on the machine changes it little.
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  await page.goto(url, { waitUntil: 'networkidle' });
  return { page, session };
}

/** Opens a page with an empty cache and waits until its first screen can be used. */
export async function visit(browser: Browser, url: string): Promise<Visit> {
  const { page, session } = await openMeasured(browser, url);
  await page.locator('[role=button], [role=link], button').first().waitFor();
  const cpu = await cpuTime(session);
  const scriptBytes = await page.evaluate(() =>
    (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
      .filter(({ name }) => new URL(name).pathname.endsWith('.js'))
      .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0),
  );
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize: memory } = await session.send('Runtime.getHeapUsage');
  await page.context().close();
  return { scriptBytes, cpu, memory };
}
