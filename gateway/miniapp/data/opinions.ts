import dayjs from 'dayjs';
import { stored } from '../../core/store';

interface Opinion {
  code: string;
  /** Where customers have said it. */
  source: string;
  text: string;
  daysAgo: number;
}

/** What customers say about every store. */
const opinions: readonly Opinion[] = [
  { code: 'O1', source: '地图点评', text: '周末结账排队超过 20 分钟，只开了一个收银台', daysAgo: 1 },
  { code: 'O2', source: '短视频评论', text: '导购讲解耐心，洗衣机的三种洗法都演示了', daysAgo: 3 },
];

interface FollowUp {
  by: string;
  /** "YYYY-MM-DD". */
  at: string;
}

/** Who has got in touch with the customers, by store and opinion. */
const answered = stored<Record<string, FollowUp>>('answeredOpinions', () => ({}));

export const opinionsOf = (shopId: number) =>
  opinions.map(({ daysAgo, ...opinion }) => ({
    ...opinion,
    day: dayjs().subtract(daysAgo, 'day').format('YYYY-MM-DD'),
    done: answered.value[`${shopId} ${opinion.code}`],
  }));

export const answerOpinion = (shopId: number, code: string, by: string): void =>
  answered.change((all) => {
    all[`${shopId} ${code}`] = { by, at: dayjs().format('YYYY-MM-DD') };
  });
