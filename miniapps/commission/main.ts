/*
 * Shows a staff member's commission for the month, split by kind, with ways to the payouts and the
 * rules. The codes in `kinds` hold the page together: each one finds its amount in the gateway's
 * answer, its label and its rule text. The payouts view is built by a separate module and loaded
 * when it is opened.
 */
import { baseInfo } from '../kit/bridge';
import { card, h, row } from '../kit/elements';
import { call } from '../kit/gateway';
import { money, price } from '../kit/money';
import { open, show } from '../kit/page';
import { wording } from '../kit/texts';
import { payOuts } from './payOuts';

/**
 * A kind needs two entries here, its code for the label and the code followed by `Rule` for the
 * explanation.
 */
const text = wording({
  title: ['员工佣金', '員工佣金', 'Commission'],
  month: ['本月累计', '本月累計', 'This month'],
  rules: ['佣金规则', '佣金規則', 'Commission rules'],
  product: ['商品编码', '貨品編號', 'Item code'],
  QZ001: ['销售佣金', '銷售佣金', 'Sales'],
  QZ002: ['分享佣金', '分享佣金', 'Sharing'],
  QZ003: ['商机佣金', '商機佣金', 'Leads'],
  QZ004: ['销量佣金', '銷量佣金', 'Volume'],
  QZ001Rule: [
    '自营商品按成交价的 1.5% 计算，第三方商家的商品不计',
    '自營貨品按成交價的 1.5% 計算，第三方商戶的貨品不計',
    '1.5% of the price of our own goods; none for third-party sellers',
  ],
  QZ002Rule: [
    '顾客从分享的链接下单后计入',
    '顧客從分享的連結落單後計入',
    'Counts once a customer orders from a shared link',
  ],
  QZ003Rule: ['跟进的潜客在 30 天内成交后计入', '跟進的潛在顧客在 30 日內成交後計入', 'A prospect buys within 30 days'],
  QZ004Rule: [
    '当月成交满 20 单后，每单另计 10 元',
    '當月成交滿 20 單後，每單另計 10 元',
    'From the 21st order of a month, 10 more each',
  ],
  payOuts: ['佣金发放', '佣金發放', 'Payouts'],
  when: [
    '退货的订单会扣回佣金，每月 10 日发放上月佣金。',
    '退貨的訂單會扣回佣金，每月 10 日發放上月佣金。',
    'Returned orders are taken off. Paid on the 10th of the next month.',
  ],
});

/**
 * Sets the order of the rows and of the rules. A code that the gateway sends but that is missing
 * here gets no row, though it may be part of the total.
 */
const kinds = ['QZ001', 'QZ002', 'QZ003', 'QZ004'] as const;

interface Commission {
  commissionAmount?: number;
  itemList?: readonly { rewardTypeCode: string; commissionAmount: number }[];
}

show(
  {
    '': async () => {
      const { tenantId } = await baseInfo;
      // Missing fields become zero and an empty list, so a month without commission still draws a
      // full page. The total is taken as sent, not added up from the items.
      const { commissionAmount = 0, itemList = [] } = await call<Commission>('app.commission.month');
      // Takes the first item of that kind, and 0 if there is none, so each kind keeps its row.
      const amountOf = (kind: string) =>
        itemList.find(({ rewardTypeCode }) => rewardTypeCode === kind)?.commissionAmount ?? 0;
      return {
        title: text('title'),
        body: [
          card(text('month'), price(commissionAmount, 'large')),
          card(
            '',
            kinds.map((kind) => row(text(kind), money(amountOf(kind)))),
          ),
          card(
            '',
            // The mainland's banks alone pay out.
            tenantId !== 'T4' && row(text('payOuts'), '', () => open('payOuts')),
            row(text('rules'), '', () => open('CommisionRules')),
          ),
        ],
      };
    },
    payOuts: async () => ({ title: text('payOuts'), body: await payOuts() }),
    // Opened from the first page it has no `goodsCode` and shows just the rules; when a code is
    // given, a card with it comes first.
    CommisionRules: ({ goodsCode }) => ({
      title: text('rules'),
      body: [
        goodsCode && card('', row(text('product'), goodsCode)),
        kinds.map((kind) => card(text(kind), h('p', text(`${kind}Rule`)))),
        h('p.quiet', text('when')),
      ],
    }),
  },
  text('title'),
);
