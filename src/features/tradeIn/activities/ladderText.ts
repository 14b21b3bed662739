import { t } from '#/i18n/i18n';
import { numberFixTwo } from '#/shell/utils/amounts';
import type { Ladder } from '../tradeInRecords';

/** "So much for each full so much". */
export const ladderText = ({ ladderAmount, discountAmount }: Ladder): string =>
  t('eachFull') + numberFixTwo(ladderAmount) + t('subsidy') + numberFixTwo(discountAmount);
