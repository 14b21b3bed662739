/*
 * Shows a year's sales on one page: totals, the best-selling kinds and a bar for each month that
 * had sales. One call brings the report, and averages, shares and bar lengths are worked out here.
 */
import { card, empty, h, meter, row } from '../kit/elements';
import { call } from '../kit/gateway';
import { money, price } from '../kit/money';
import { show } from '../kit/page';
import { locale, wording } from '../kit/texts';

const text = wording({
  title: ['年度报告', '年度報告', 'Year in review'],
  sum: ['{0} 年的成交额', '{0} 年的成交額', 'Sales in {0}'],
  orders: ['成交订单', '成交訂單', 'Orders'],
  average: ['平均每单', '平均每單', 'Average order'],
  best: ['最忙的月份', '最忙的月份', 'Busiest month'],
  months: ['每月成交额', '每月成交額', 'Sales by month'],
  kinds: ['卖得最多的品类', '賣得最多的類別', 'Best-selling kinds'],
  none: ['{0} 年暂无成交订单', '{0} 年暫無成交訂單', 'No sales in {0}'],
});

interface Report {
  year: number;
  orders: number;
  sum: number;
  months: readonly number[];
  kinds: readonly { name: string; part: number }[];
}

/**
 * Months count from 0, like the places in `months`. The year is only there to make a date and
 * doesn't show.
 */
const monthName = (month: number) => new Date(2024, month, 1).toLocaleDateString(locale, { month: 'short' });

show(
  {
    '': async () => {
      const { year, orders, sum, months, kinds } = await call<Report>('app.yearlyReport.own');
      // Ends here without orders, as the average below divides by their number.
      if (!orders) return { title: text('title'), body: empty(text('none', year)) };
      // The longest bar, by which the others are measured. Amounts of 100, 400 and 400 give bars
      // of 0.25, 1 and 1, and `indexOf` names the first of equals, February.
      const highest = Math.max(...months);
      return {
        title: text('title'),
        body: [
          card(
            text('sum', year),
            price(sum, 'large'),
            row(text('orders'), orders),
            row(text('average'), money(sum / orders)),
            row(text('best'), monthName(months.indexOf(highest))),
          ),
          card(
            text('kinds'),
            kinds.map(({ name, part }) => [row(name, `${Math.round(part * 100)}%`), meter(part)]),
          ),
          card(
            text('months'),
            months.map((amount, month) =>
              amount > 0 ? h('div', row(monthName(month), money(amount)), meter(amount / highest)) : null,
            ),
          ),
        ],
      };
    },
  },
  text('title'),
);
