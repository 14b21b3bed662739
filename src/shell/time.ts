import dayjs, { type ConfigType } from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';

dayjs.extend(customParseFormat);

const weekdays = ['星期日', '星期一', '星期二', '星期三', '星期四', '星期五', '星期六'];

export const isEmpty = (value: unknown): value is null | undefined | '' =>
  value === null || value === undefined || value === '';

/** @public */
export const currentTime = (): string => dayjs().format('YYYY-MM-DD HH:mm:ss');

/** Whole seconds from now until a time, negative for a past one. @public */
export const compareTime = (time: ConfigType): number => dayjs(time).diff(dayjs(), 'second');

export const timeFormat = (time: ConfigType, pattern: string): string => dayjs(time).format(pattern);

/** a minus b in milliseconds. */
export const timeDiff = (a: ConfigType, b: ConfigType): number => dayjs(a).diff(b);

/** @public */
export const getTimeStamp = (text: string, pattern: string): number => dayjs(text, pattern).valueOf();

/** Calendar days from the time's date to today. */
const daysAgo = (time: ConfigType): number => dayjs().startOf('day').diff(dayjs(time).startOf('day'), 'day');

/** Time in a list of chats. @public */
export function chatTimeFormat(time: ConfigType): string {
  if (isEmpty(time)) return '';
  const days = daysAgo(time);
  if (days === 1) return '昨天';
  return dayjs(time).format(days === 0 ? 'HH:mm' : 'YYYY/MM/DD');
}

/** Time in a list of messages. @public */
export function messageTimeFormat(time: ConfigType): string {
  const patterns = ['HH:mm', '[昨天] HH:mm'];
  return dayjs(time).format(patterns[daysAgo(time)] ?? 'YYYY年MM月DD日 HH:mm');
}

/** Time inside a chat, or its short form; nothing for a time to come. @public */
export function formatChatTime(time: ConfigType, short = false): string | undefined {
  const date = dayjs(time);
  const days = daysAgo(date);
  const clock = date.format('HH:mm');
  if (days < 0) return undefined;
  if (days === 0) return clock;
  const day = days === 1 ? '昨天' : days < 7 ? weekdays[date.day()] : undefined;
  if (short) return day ?? date.format(date.isSame(dayjs(), 'year') ? 'MM/DD' : 'YYYY/MM/DD');
  return `${day ?? date.format('YYYY/MM/DD')} ${clock}`;
}

/** The group of a chat in a list by time. @public */
export function dependChatTimeToGrouping(time: ConfigType): string {
  if (daysAgo(time) === 0) return '今天';
  return dayjs(time).isSame(dayjs(), 'month') ? '本月' : dayjs(time).format('YYYY年MM月');
}

const greetings = [
  { until: 5, text: '凌晨好，' },
  { until: 9, text: '早上好，' },
  { until: 12, text: '上午好，' },
  { until: 19, text: '下午好，' },
  { until: 22, text: '晚上好，' },
];

export function welcomeStr(): string {
  const hour = dayjs().hour();
  return greetings.find(({ until }) => hour < until)?.text ?? '深夜好，';
}
