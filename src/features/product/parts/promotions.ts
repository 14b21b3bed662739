import { promotionLabelEnum } from '#/shell/enums';
import type { Promotion } from '../detail/productRecords';

/** The customer gets money back afterwards. */
export const isReturnActivity = ({ promotionLabel: label }: Promotion): boolean =>
  label === promotionLabelEnum.singleReturn || label === promotionLabelEnum.setReturn;

/** Of "2021-10-15 23:59:59" the date, "2021.10.15". */
const dateOf = (time?: string | null) => time?.slice(0, Math.max(0, time.indexOf(' '))).replaceAll('-', '.');

/** "2021.10.15-2021.11.11"; nothing unless both dates are known. */
export function datesOf({ promStartTime, promEndTiime }: Promotion): string {
  const start = dateOf(promStartTime);
  const end = dateOf(promEndTiime);
  return start && end ? `${start}-${end}` : '';
}
