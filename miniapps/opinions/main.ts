/*
 * Describes customer opinions to `showCases`: which gateway functions to call, which words to use,
 * and how one opinion looks as a line and as a page.
 */
import { showCases } from '../kit/cases';
import { card, h } from '../kit/elements';
import { dayOf, wording } from '../kit/texts';

interface Opinion {
  code: string;
  source: string;
  text: string;
  day: string;
  done?: { by: string; at: string };
}

const text = wording({
  title: ['门店舆情', '門店輿情', 'Customer opinions'],
  none: ['暂无顾客评价', '暫無顧客評價', 'No opinions yet'],
  answer: ['已跟进', '已跟進', 'Followed up'],
  answered: ['{0} {1}跟进', '{0} {1}跟進', 'Followed up by {0}, {1}'],
  gone: ['评价已删除', '評價已刪除', 'This opinion was deleted'],
});

showCases<Opinion>({
  functions: ['app.opinion.list', 'app.opinion.answer'],
  texts: { title: text('title'), none: text('none'), gone: text('gone'), done: text('answer') },
  lineOf: ({ text: said, source, day }) => [said, `${source} ${dayOf(day)}`],
  titleOf: ({ source }) => source,
  // The opinion's own text is renamed, because `text` is the wording function needed below. The
  // last paragraph depends on `done`, which is absent until somebody has followed up.
  bodyOf: ({ text: said, day, done }) => [
    card(dayOf(day), h('p', said)),
    done && h('p.quiet', text('answered', done.by, dayOf(done.at))),
  ],
});
