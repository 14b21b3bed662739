import type { MessageKey } from '../i18n';

/** Texts that only the builds of one environment show; at the start they win over the pack. */
export const textsByEnvironment: Record<'test' | 'pre' | 'prd', Partial<Record<MessageKey, string>>> = {
  test: {},
  pre: {},
  prd: {},
};
