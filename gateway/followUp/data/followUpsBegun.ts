import dayjs from 'dayjs';
import type { FollowUp } from './followUpRecords';
import { allLeads } from './leads';

const words: ReadonlyArray<readonly [intentionTag: number, content: string]> = [
  [1, '顾客有意向，周末带家人来店看样机'],
  [2, '已在别处购买'],
  [1, '想等活动价，活动开始前再联系'],
  [1, '预算有限，想看同系列小容量的型号'],
  [4, '电话无人接听'],
  [5, '正在装修，下周再联系确认尺寸'],
];

/**
 * Talks from before the demo began: with the customers of every other lead that a staff member has from a source, and
 * with all but the last one of the others.
 */
export function begunFollowUps(): Record<string, FollowUp[]> {
  const counts: Record<string, number> = {};
  return Object.fromEntries(
    allLeads().flatMap(({ customers, staffPin, sourceType, createTime }) => {
      const group = `${staffPin} ${sourceType}`;
      const at = counts[group] ?? 0;
      counts[group] = at + 1;
      if (!staffPin) return [];
      const called = at % 2 === 0 ? customers.slice(0, -1) : customers;
      const time = dayjs(createTime).add(20, 'minute');
      return called.map(({ businessNo }, i) => {
        const [intentionTag, content] = words[(Math.floor(at / 2) + i * 5) % words.length] ?? [1, ''];
        const calls = Array.from({ length: 1 + ((at + i) % 3) }, (_, day) =>
          time.subtract(day, 'day').subtract(12, 'minute').format('YYYY-MM-DD HH:mm'),
        );
        const talk = { staffPin, intentionTag, content, at: time.format('YYYY-MM-DD HH:mm:ss'), calls };
        return [businessNo, [{ ...talk, id: `${businessNo}-1` }]];
      });
    }),
  );
}
