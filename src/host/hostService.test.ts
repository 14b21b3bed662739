/*
 * Checks that wrapper calls settle even if the host never answers. It loads the wrappers for one
 * system, replaces the host's modules with a silent one, calls the functions found and moves fake
 * time on. Names still waiting afterwards must be exactly those allowed to wait without limit.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { onSystem } from '#/../tests/onSystem';

const loadAll = async () => {
  const files = Object.values(import.meta.glob<Record<string, unknown>>(['./*.ts', '!./*.test.ts']));
  return Object.assign({}, ...(await Promise.all(files.map((load) => load())))) as Record<string, unknown>;
};

/** A host of which every service is there, and none ever answers. */
const known = new Map<PropertyKey, string>([
  ['rootPath', '/'],
  ['then', ''],
]);
/**
 * An empty "then" keeps the proxy from passing for a promise: with a function there, awaiting it
 * would never end.
 */
const silent = new Proxy({}, { get: (_, name) => known.get(name) ?? (() => new Promise(() => {})) });

beforeEach(() => {
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(console, 'log').mockReturnValue();
});

/** They end when the money is there, or when the content is. */
const unlimited = [
  'KivDownloadUtil.appStartReDownload',
  'KivDownloadUtil.queueDownloadFiles',
  'KivUpgrade.downloadApk',
  'KivVexaPay.doVexaPay',
  'KivVexaPay.doVexaPayRefund',
  'KivVexaPay.openVexaPayList',
  'KivVexaPay.openVexaPaySet',
  'KivVexaPay.startScanCodePay',
];

/** Everything that the wrappers can do, by name. Who only listens doesn't wait. */
const callsOf = (wrappers: Record<string, unknown>) =>
  Object.entries(wrappers)
    .flatMap(([name, wrapper]) => [
      [name, wrapper] as const,
      ...Object.entries(Object(wrapper)).map(([method, call]) => [`${name}.${method}`, call] as const),
    ])
    .filter(([name, call]) => typeof call === 'function' && !/\.on[A-Z]/.test(name)) as [string, Call][];
type Call = (...values: string[]) => unknown;

it.each(['android', 'ios'] as const)('on %s nobody waits for ever for a host that is silent', async (os) => {
  const { host, ...wrappers } = await onSystem(os, loadAll);
  for (const name of Object.keys(host)) host[name] = silent;
  vi.useFakeTimers();
  const waiting = new Set<string>();
  for (const [name, call] of callsOf(wrappers)) {
    // Noted before the call and struck off on success and failure alike, so a rejection by timeout
    // counts as an answer.
    waiting.add(name);
    const end = () => void waiting.delete(name);
    void Promise.resolve()
      .then(() => call('a', 'b'))
      .then(end, end);
  }
  // Twice the longest finite patience of 600,000 ms, so two such waits in a row still fit.
  await vi.advanceTimersByTimeAsync(1_200_000);
  // The list is written in sorted order to match; iOS leaves out its first three, the downloads.
  expect([...waiting].sort()).toEqual(os === 'android' ? unlimited : unlimited.slice(3));
});
