import type { Amount } from '#/shell/utils/amounts';

/** A figure within a text, as it came. */
export const shown = (amount?: Amount): string | number => amount ?? '--';
