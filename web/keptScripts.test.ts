import { expect, it, vi } from 'vitest';
import { importKept } from './keptScripts';

const ask = vi.hoisted(() => vi.spyOn(globalThis, 'fetch'));

it('runs a script once all are there that it needs, and asks again for what the line has dropped', async () => {
  ask.mockImplementation(async () => new Response());
  const run = vi.fn(async () => 'screen');
  ask.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  ask.mockResolvedValueOnce(new Response(null, { status: 502 }));
  await expect(importKept(run, ['assets/a.js', 'assets/b.js', 'assets/c.js'])).rejects.toThrow();
  expect(run).not.toHaveBeenCalled();
  ask.mockClear();
  expect(await importKept(run, ['assets/a.js', 'assets/b.js', 'assets/c.js'])).toBe('screen');
  expect(ask.mock.calls.map(([path]) => path)).toEqual(['/assets/a.js', '/assets/b.js']);
});
