/*
 * Lists the day's store visits and gives each a page with what to prepare and a button that marks
 * it as received. The shared case pages do the loading, opening and finishing; the functions
 * passed here only turn a visit into text and elements.
 */
import { showCases } from '../kit/cases';
import { card, h } from '../kit/elements';
import { wording } from '../kit/texts';

interface Visit {
  code: string;
  customer: string;
  wish: string;
  home: string;
  time: string;
  prepare: readonly string[];
  /**
   * Missing until the visit is received. Its presence marks the row, swaps the finish button for
   * the line with name and time, and confirms that finishing worked.
   */
  done?: { by: string; at: string };
}

const text = wording({
  title: ['前置品类', '預裝家電', 'Built-in appliances'],
  today: ['今天到店', '今日到店', 'Coming in today'],
  none: ['今天暂无预约', '今日暫無預約', 'No visits today'],
  home: ['房屋情况', '單位情況', 'Home'],
  prepare: ['请提前准备', '請預先準備', 'Prepare'],
  receive: ['已接待', '已接待', 'Received'],
  received: ['{0} {1}接待', '{0} {1}接待', 'Received by {0}, {1}'],
  gone: ['预约已取消', '預約已取消', 'This visit was canceled'],
});

showCases<Visit>({
  functions: ['app.frontCategory.visits', 'app.frontCategory.receive'],
  texts: { title: text('title'), none: text('none'), gone: text('gone'), done: text('receive') },
  heading: text('today'),
  lineOf: ({ time, customer, wish }) => [`${time} ${customer}`, wish],
  titleOf: ({ customer }) => customer,
  bodyOf: ({ wish, home, time, prepare, done }) => [
    card(`${time} ${wish}`, h('p.quiet', text('home')), h('p', home)),
    card(
      text('prepare'),
      prepare.map((one) => h('p', one)),
    ),
    done && h('p.quiet', text('received', done.by, done.at)),
  ],
});
