/*
 * Shows the day's question with its choices and sends the one that is picked. The same query
 * serves twice: it fills the page, and after sending it tells whether the answer has arrived,
 * because an answered question comes back without a task code.
 */
import { button, card, empty, h, toast } from '../kit/elements';
import { call } from '../kit/gateway';
import { settle, show } from '../kit/page';
import { wording } from '../kit/texts';

/** Empty once the day's question is answered. */
interface Question {
  taskCode?: string;
  question?: string;
  choices?: readonly string[];
}

const text = wording({
  title: ['每日一答', '每日一答', "Today's question"],
  choose: ['请选择一项', '請選擇一項', 'Choose one'],
  submit: ['提交', '提交', 'Submit'],
  submitted: ['提交成功', '已提交', 'Submitted'],
  none: ['今日已作答', '今日已作答', 'Answered for today'],
});

const load = () => call<Question>('app.daily.survey.task.query');

function choiceRow(name: string) {
  const mark = h('input') as HTMLInputElement;
  // The shared name makes the browser keep one choice at a time. The value is the choice's own
  // wording, which is sent as the answer.
  Object.assign(mark, { type: 'radio', name: 'choice', value: name });
  return h('label.row', h('span', name), mark);
}

show(
  {
    '': async () => {
      const { taskCode, question = '', choices = [] } = await load();
      if (!taskCode) return { title: text('title'), body: empty(text('none')) };
      const body = card(question, choices.map(choiceRow));
      const submit = () => {
        const choice = body.querySelector<HTMLInputElement>(':checked')?.value;
        if (!choice) return toast(text('choose'));
        const answer = call('app.daily.survey.task.answer', { taskCode, choice });
        // Hands over the running call along with a fresh look at the question, where a missing
        // task code counts as done.
        return settle(answer, async () => !(await load()).taskCode, text('submitted'));
      };
      return { title: text('title'), body, foot: button(text('submit'), submit, 'main') };
    },
  },
  text('title'),
);
