import { beforeEach, expect, test, vi } from 'vitest';
import { getPublicIP } from './getPublicIP';

let now = 0;
beforeEach(() => {
  now += 10_000;
  vi.spyOn(Date, 'now').mockImplementation(() => now);
  for (const channel of ['info', 'warn', 'error'] as const) vi.spyOn(console, channel).mockReturnValue();
});

test.each<[string, string | null]>([
  ['{"ip":"10.0.0.1"}', '10.0.0.1'],
  ['{"ip":"","origin":"01.02.03.04"}', '01.02.03.04'],
  ['{"ip":"256.1.1.1"}', '10.0.0.2'],
  ['{}', '10.0.0.2'],
  ['<html>', '10.0.0.2'],
])('%s leads to %s', async (first, found) => {
  const bodies = [first, ' 10.0.0.2\n'];
  vi.stubGlobal('fetch', async () => new Response(bodies.shift()));
  expect(await getPublicIP()).toBe(found);
  expect(await getPublicIP()).toBeNull();
  now += 1000;
  vi.stubGlobal('fetch', async () => new Response('', { status: 500 }));
  expect(await getPublicIP()).toBeNull();
});
