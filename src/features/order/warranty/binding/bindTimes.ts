/*
 * Derives from the bind times of the goods how long a warranty can be unbound, and formats the
 * time left. The earliest bind time sets the limit, so goods from an earlier day close it for all.
 */
import dayjs from 'dayjs';
import { handleCatchError } from '#/net/errors';
import { zeroFill } from '#/shell/days';
import type { RelatedOrderInfo } from '../../orderRecords';
import { extInfoOf } from '../relation';

const DAY = 'YYYY-MM-DD';

/** Whether some of the goods were bound today. */
const isTodayBind = (relatedList: readonly RelatedOrderInfo[]): boolean =>
  relatedList.some((related) => {
    const { bindTime } = extInfoOf(related);
    // Compares calendar days in local time, not a span of 24 hours.
    return bindTime !== undefined && dayjs(bindTime).format(DAY) === dayjs().format(DAY);
  });

export function earliestBindTime(relatedList: readonly RelatedOrderInfo[]): string | undefined {
  let earliest: string | undefined;
  for (const related of relatedList) {
    const { extInfo } = related;
    if (typeof extInfo === 'string' && extInfo) {
      try {
        // Parsed just to report broken text; the result is dropped, and the value used comes from
        // extInfoOf.
        JSON.parse(extInfo);
      } catch (error) {
        handleCatchError('延保单绑定时间解析', JSON.stringify(String(error)));
      }
    }
    const { bindTime } = extInfoOf(related);
    if (bindTime && (!earliest || dayjs(bindTime).isBefore(earliest))) earliest = bindTime;
  }
  return earliest;
}

/** Until then everything can be unbound; none when nothing was bound today. */
export function unbindableUntil(relatedList: readonly RelatedOrderInfo[]): number | undefined {
  const earliest = isTodayBind(relatedList) ? earliestBindTime(relatedList) : undefined;
  // Without a bind time, NaN makes an invalid date whose value is NaN. No comparison with NaN
  // holds, so the result below is undefined.
  const end = dayjs(earliest ?? Number.NaN)
    .endOf('day')
    .valueOf();
  return end > Date.now() ? end : undefined;
}

/** 00:59:59 */
export const clockOf = (ms: number): string =>
  [ms / 3_600_000, (ms % 3_600_000) / 60_000, (ms % 60_000) / 1000].map((part) => zeroFill(Math.floor(part))).join(':');
