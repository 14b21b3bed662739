import { NOT_REACHED } from '#/features/followUp/customer/intentions';
import { type RecordedCall, VoiceSummaryStatusEnum } from '#/features/followUp/followUpRecords';
import type { FollowUp } from './followUpRecords';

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

const summedUp = calls.filter(({ analyzeContent }) => analyzeContent !== undefined);

/** The recorded calls that led to talks, the newest first. Nobody spoke where a customer wasn't reached. */
export const callsBefore = (talks: readonly FollowUp[]): RecordedCall[] =>
  talks.flatMap(({ id, intentionTag, calls: times = [] }) => {
    const first = [...id].reduce((sum, letter) => sum + letter.charCodeAt(0), 0);
    return intentionTag === NOT_REACHED
      ? []
      : times.map((callTime, at) => {
          const sorts = at ? summedUp : calls;
          return { ...sorts[(first + at) % sorts.length], analyzeFlag: 1, callTime };
        });
  });
