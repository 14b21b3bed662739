/*
 * Shows a store's sales figures, or the progress of one activity when the target path asks for it.
 * The overview turns a single gateway answer into tiles, a bar chart of the days and the shares of
 * each kind of goods. The measure picked by tab is kept outside the page function, so a refresh,
 * which fetches and draws everything again, still finds it.
 */
import './figures.css';
import { button, card, h, meter, row } from '../kit/elements';
import { call } from '../kit/gateway';
import { money } from '../kit/money';
import { onReturn, refresh, show, type View } from '../kit/page';
import { dayOf, locale, wording } from '../kit/texts';

const text = wording({
  title: ['经营看板', '營運數據', 'Figures'],
  today: ['今日', '今日', 'Today'],
  week: ['近 7 天', '最近 7 日', 'Last 7 days'],
  saleAmount: ['销售额', '銷售額', 'Sales'],
  customerCnt: ['客流', '人流', 'Visitors'],
  orderCnt: ['订单', '訂單', 'Orders'],
  dealCustomerCnt: ['成交顾客', '成交顧客', 'Buyers'],
  depositIncomeAmount: ['订金', '訂金', 'Deposits'],
  prestoreNum: ['预存', '預繳款', 'Prepayments'],
  kinds: ['近 30 天品类占比', '最近 30 日類別佔比', 'Kinds of goods, last 30 days'],
  warning: ['门店处于预警，请关注销售额', '分店處於預警，請留意銷售額', 'This store is on alert: watch its sales'],
  target: ['目标', '目標', 'Target'],
  reached: ['已完成', '已完成', 'Reached'],
  rate: ['完成率', '完成率', 'Completion'],
  period: ['活动时间', '活動時間', 'Period'],
});

interface Day {
  date: string;
  saleAmount: number;
  customerCnt: number;
}

interface Overview {
  shopName: string;
  today: Record<string, number | string>;
  days: readonly Day[];
  kinds: readonly { name: string; part: number }[];
}

const measures = ['saleAmount', 'customerCnt'] as const;
type Measure = (typeof measures)[number];
const tiles = [...measures, 'orderCnt', 'dealCustomerCnt', 'depositIncomeAmount', 'prestoreNum'] as const;

/**
 * The name alone decides the format: a tile for money must end in "Amount", or it is shown as a
 * plain number.
 */
const isSum = (name: string) => name.endsWith('Amount');
/**
 * A closing ".00" is cut from sums, so 1200.00 becomes 1200 while 1200.50 keeps its decimals.
 */
const figure = (name: string, value: number) => (isSum(name) ? money(value).replace(/\.00$/, '') : String(value));

/** "1.3万", "12.8K". */
const { format: short } = new Intl.NumberFormat(locale, { notation: 'compact', maximumFractionDigits: 1 });

/** One bar for each day; the value stands above. */
function bars(days: readonly Day[], measure: Measure): HTMLElement {
  // The floor of 1 keeps the division below valid when all days are zero or there are none.
  const highest = Math.max(1, ...days.map((day) => day[measure]));
  return h(
    'div.bars',
    days.map((day) => {
      const bar = h('i');
      // The highest day gets 120 px. With a highest of 400, a day of 100 gives 0.25 × 120 = 30 px;
      // a negative day gets 0.
      bar.style.height = `${Math.max(0, Math.round((day[measure] / highest) * 120))}px`;
      // Expects dates with the year first: "2030-05-07" loses its first five characters and
      // becomes "05/07".
      return h('div', h('small', short(day[measure])), bar, h('small', day.date.slice(5).replace('-', '/')));
    }),
  );
}

let chosen: Measure | undefined;

async function overview({ targetPath = '' }: Readonly<Record<string, string>>): Promise<View> {
  const { shopName, today, days, kinds } = await call<Overview>('app.storeData.overview');
  // A pressed tab wins over the path the page was opened with; without either, sales are shown.
  const measure = chosen ?? (targetPath.endsWith('customerFlow') ? 'customerCnt' : 'saleAmount');
  const tabs = measures.map((name) => {
    const tab = button(text(name), () => {
      chosen = name;
      return refresh();
    });
    tab.ariaPressed = String(name === measure);
    return tab;
  });
  return {
    title: text('title'),
    body: [
      card(
        shopName,
        today.warnFlag === '1' && h('p.attention', text('warning')),
        h('p.quiet', text('today')),
        h(
          'div.figures',
          tiles.map((name) => h('div', h('b', figure(name, Number(today[name] ?? 0))), h('small', text(name)))),
        ),
      ),
      card(text('week'), h('div.tabs', tabs), bars(days, measure)),
      kinds.length > 0 &&
        card(
          text('kinds'),
          kinds.map(({ name, part }) => [row(name, `${Math.round(part * 100)}%`), meter(part)]),
        ),
    ],
  };
}

interface Activity {
  activityName: string;
  startDate: string;
  endDate: string;
  saleReal: number;
  target: number;
}

async function activity(): Promise<View> {
  const { activityName, startDate, endDate, saleReal, target } = await call<Activity>('app.storeData.activity');
  // Without a target the part is 0, which avoids dividing by zero. Sales of 150 against a target
  // of 100 read 150%, while the meter stops at full width.
  const part = target ? saleReal / target : 0;
  return {
    title: activityName,
    body: card(
      '',
      row(text('period'), `${dayOf(startDate)} – ${dayOf(endDate)}`),
      row(text('target'), money(target)),
      row(text('reached'), money(saleReal)),
      row(text('rate'), `${Math.round(part * 100)}%`),
      meter(part),
    ),
  };
}

// The path is tested by its ending, and whatever doesn't match, a missing path included, leads to
// the overview.
show({ '': (params) => (params.targetPath?.endsWith('goldMonthPage') ? activity() : overview(params)) }, text('title'));
onReturn(refresh);
