import type { MessageKey } from '#/i18n/i18n';
import { screen } from '#/shell/feature';

/** Keeps the route of a page that isn't there yet. `isTab`: whether it is a page of the bottom bar. */
export const comingSoon = (titleKey: MessageKey, { isTab = (): boolean => false } = {}) =>
  screen(async () => ({ default: (await import('./ComingSoonView')).titled(titleKey, isTab) }));
