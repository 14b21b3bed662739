import { t } from '#/i18n/i18n';
import { withCurrency } from '#/i18n/moneyText';
import type { Prepaid } from './prestoreRecords';

/** An amount as people say it: without empty decimals. */
const said = (amount?: string | number): string => (amount === undefined ? '--' : withCurrency(Number(amount)));

/** "Pay ¥100, get ¥200 off". */
export const gradeText = ({ depositAmount, couponAmount }: Prepaid): string =>
  t('prestoreGrade', [said(depositAmount), said(couponAmount)]);

/** From which sum on its coupon counts. */
export const quotaText = ({ quota }: Prepaid): string | undefined =>
  Number(quota) > 0 ? t('prestoreQuota', [said(quota)]) : undefined;
