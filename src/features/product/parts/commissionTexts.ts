/*
 * Words a commission's rate and amount: 5.5 gives "5.50%" and "5.50", while null gives the no-data
 * text and "0.00".
 */
import { t } from '#/i18n/i18n';

const isMissing = (value: unknown) => value === undefined || value === null || value === '';

export function formatCommissionRate(value?: string | number | null): string {
  if (isMissing(value)) return t('noDataSimple');
  const rate = Number(value);
  return `${Number.isNaN(rate) ? value : rate.toFixed(2)}%`;
}

export const formatCommissionAmount = (value?: string | number | null): string => (Number(value) || 0).toFixed(2);
