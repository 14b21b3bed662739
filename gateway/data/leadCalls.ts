import dayjs from 'dayjs';
import { type RecordedCall, VoiceSummaryStatusEnum } from '#/features/followUp/records';
import type { FollowUp } from './followUps';

const { PARSING, INTENTION, RISK, NO_VALID_INFO } = VoiceSummaryStatusEnum;

/** What calls were like; those without words are still being summed up. */
const calls: readonly RecordedCall[] = [
  { analyzeStatus: INTENTION, analyzeContent: '新家客厅想配 75 英寸电视，预算 8000 元左右，周末可到店' },
  { analyzeStatus: PARSING },
  { analyzeStatus: RISK, analyzeContent: '' },
  { analyzeStatus: NO_VALID_INFO, analyzeContent: '通话时间较短，没有有效信息' },
  {},
  { analyzeStatus: INTENTION, analyzeContent: '家里冰箱用了十年，想等活动时以旧换新，关注送货时间' },
];

/** The recorded calls that led to a visit, the newest first. Nobody spoke where a customer wasn't reached. */
export function callsBefore([last]: readonly FollowUp[]): RecordedCall[] {
  if (!last || last.intentionTag === 4) return [];
  const first = [...last.id].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % calls.length;
  const newest = calls[first] ?? {};
  const older = calls.filter((call) => call !== newest && call.analyzeContent !== undefined);
  return [newest, ...older.slice(first % 3)].map((call, daysBefore) => ({
    ...{ ...call, analyzeFlag: 1 },
    callTime: dayjs(last.at).subtract(daysBefore, 'day').subtract(12, 'minute').format('YYYY-MM-DD HH:mm'),
  }));
}
