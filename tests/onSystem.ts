import { vi } from 'vitest';
import { zh_CN } from '#/i18n/packs/zh_CN';

/** Host modules by name, as the loaded copy of the application sees them. */
export type Host = Record<string, object | undefined>;

/** Loads modules as they are on one of the two systems, which they know from the start. */
export async function onSystem<T>(os: 'android' | 'ios', load: () => Promise<T>): Promise<{ host: Host } & T> {
  vi.resetModules();
  vi.doMock('#/shell/platform', () => ({ isANDROID: os === 'android', isIOS: os === 'ios' }));
  const { NativeModules } = await import('react-native');
  const { addTexts, DEFAULT_LANGUAGE } = await import('#/i18n/i18n');
  addTexts(DEFAULT_LANGUAGE, zh_CN);
  return { host: NativeModules, ...(await load()) };
}
