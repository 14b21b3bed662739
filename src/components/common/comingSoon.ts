import type { MessageKey } from '#/i18n/i18n';
import { screen } from '#/shell/feature';

/** Keeps the route of a page that isn't there yet. `isTab`: a page of the bottom bar. */
export const comingSoon = (titleKey: MessageKey, { isTab = false } = {}) =>
  screen(async () => ({ default: (await import('./ComingSoonView')).titled(titleKey, isTab) }));
