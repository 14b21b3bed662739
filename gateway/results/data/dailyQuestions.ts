import dayjs from 'dayjs';
import { stored } from '../../core/store';

interface DailyQuestion {
  question: string;
  choices: readonly string[];
}

/** What the office wants to know of a store, one question a day. */
const questions: readonly DailyQuestion[] = [
  { question: '今天门店的样机是否全部通电？', choices: ['全部通电', '个别未通电', '半数以上未通电'] },
  { question: '顾客最近最关心哪一项？', choices: ['价格优惠', '送装时间', '以旧换新', '售后保障'] },
  { question: '价签与系统价格是否一致？', choices: ['全部一致', '个别不一致，已更换', '尚未核对'] },
  { question: '周末客流与上周相比如何？', choices: ['明显增加', '基本持平', '有所减少'] },
];

/** The day on which each account has answered last. */
const answered = stored<Record<string, string>>('dailyAnswers', () => ({}));
const today = () => dayjs().format('YYYY-MM-DD');

/** The question that waits for an account today, if any. */
export function questionFor(owner: string): (DailyQuestion & { taskCode: string }) | undefined {
  const question = questions[dayjs().date() % questions.length];
  return question && answered.value[owner] !== today() ? { taskCode: today(), ...question } : undefined;
}

export const answerQuestion = (owner: string): void =>
  answered.change((all) => {
    all[owner] = today();
  });
