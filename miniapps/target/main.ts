/*
 * Shows the month's sales of a shop against its targets, one card for each kind of sales. A single
 * call brings the numbers, and `goal` turns each pair of amount and target into a card.
 */
import { card, h, meter, row } from '../kit/elements';
import { call } from '../kit/gateway';
import { money, price } from '../kit/money';
import { show } from '../kit/page';
import { wording } from '../kit/texts';

const text = wording({
  title: ['销售目标', '銷售目標', 'Targets'],
  daysLeft: ['本月还剩 {0} 天', '本月尚餘 {0} 日', 'Days left this month: {0}'],
  sales: ['GMV 销售额', 'GMV 銷售額', 'GMV sales'],
  pos: ['POS 销售额', 'POS 銷售額', 'POS sales'],
  union: ['联盟订单额', '聯盟訂單額', 'Affiliate orders'],
  target: ['目标', '目標', 'Target'],
  missing: ['还差', '尚欠', 'Still missing'],
  perDay: ['每天需要', '每日需要', 'Needed each day'],
  reached: ['已达成目标', '已達成目標', 'Target reached'],
});

interface Month {
  shopName: string;
  daysLeft: number;
  gmvSaleReal?: number;
  gmvTarget?: number;
  posSaleReal?: number;
  posTarget?: number;
  saleReal?: number;
  unionOrderRea?: number;
}

function goal(name: string, real: number, target: number | undefined, daysLeft: number): HTMLElement {
  // A target that is missing or 0 leaves just the amount, and keeps the division below from having
  // 0 under it.
  if (!target) return card(name, price(real));
  // Sales of 400 against 1000 with 6 days left: 600 missing, 100 a day. With 0 days left the
  // divisor is 1, so all 600 are due. Sales of 1200 give 0, which counts as reached.
  const missing = Math.max(0, target - real);
  return card(
    name,
    price(real, 'large'),
    meter(real / target),
    row(text('target'), money(target)),
    missing
      ? [row(text('missing'), money(missing)), row(text('perDay'), money(missing / Math.max(1, daysLeft)))]
      : h('p.done', text('reached')),
  );
}

show(
  {
    '': async () => {
      const month = await call<Month>('app.salesTarget.month');
      const { shopName, daysLeft, gmvSaleReal, gmvTarget, posSaleReal, posTarget, saleReal, unionOrderRea } = month;
      // The first card is always there, with 0 if neither amount came. The others need their
      // amount to be present, and 0 is enough.
      return {
        title: text('title'),
        body: [
          h('p.wide.quiet', `${shopName}  ${text('daysLeft', daysLeft)}`),
          goal(text('sales'), gmvSaleReal ?? saleReal ?? 0, gmvTarget, daysLeft),
          posSaleReal !== undefined && goal(text('pos'), posSaleReal, posTarget, daysLeft),
          unionOrderRea !== undefined && goal(text('union'), unionOrderRea, undefined, daysLeft),
        ],
      };
    },
  },
  text('title'),
);
