/*
 * Takes a payment in two pages. The first leaves the sum and order number empty and its ways to
 * pay hidden, and carries a seal made for the visitor. The second, cashierPaid, wants that seal
 * back together with the sale, has the order paid while the page is drawn, and shows the outcome.
 */
import { parseRecord } from '#/shell/utils/records';
import { seal, unseal } from '../core/sealed';
import { payableById } from '../pay/data/payables';
import { PAY_WAY } from '../pay/data/payments';
import { escapeHtml, say, type WebPage } from './page';

/**
 * The keys are the data-way values of the buttons, so rename both together.
 */
const ways: Readonly<Record<string, number>> = { code: PAY_WAY.aggregate, cash: PAY_WAY.cash };

/**
 * Status 0 reports a payment taken; 1 stands for cancelled or refused.
 */
const end = (status: number) => `askApplication('payResult', { status: ${status} })`;

/** Takes money on the phones of staff. The application tells it for what. */
export const cashierPages = {
  'quorla-m/cashier': ({ visitor }) =>
    visitor &&
    `<p class="note">${say('应付金额', '應付金額', 'To pay')}</p>
    <p class="sum" id="sum"></p>
    <p class="note">${say('订单编号', '訂單編號', 'Order number')} <span id="order"></span></p>
    <div id="ways" data-cashier="${seal('cashier', visitor.pin)}" hidden>
      <button class="main" data-way="code">${say('顾客已扫码付款', '顧客已掃碼付款', 'Paid by phone')}</button>
      <button data-way="cash">${say('已收现金', '已收現金', 'Paid in cash')}</button>
    </div>
    <button onclick="${end(1)}">${say('取消支付', '取消付款', 'Cancel')}</button>
    <script src="/selvo/cashier.js"></script>`,

  cashierPaid({ query }) {
    const { orderNo, way = '' } = parseRecord<{ orderNo?: string; way?: string }>(query.get('sale')) ?? {};
    // hasOwn turns away a missing way and inherited names such as "constructor", which a plain
    // lookup would find.
    if (!unseal('cashier', query.get('cashier')) || !Object.hasOwn(ways, way)) return undefined;
    const order = payableById(orderNo);
    const refusal = order ? order.pay(ways[way]) : '订单不存在';
    return refusal
      ? `<h1>${say('未能收款', '未能收款', 'No payment taken')}</h1>
        <p class="note">${escapeHtml(refusal)}</p>
        <button class="main" onclick="${end(1)}">${say('返回', '返回', 'Back')}</button>`
      : `<h1>${say('已收款', '已收款', 'Payment taken')}</h1>
        <button class="main" onclick="${end(0)}">${say('完成', '完成', 'Done')}</button>`;
  },
} satisfies Record<string, WebPage>;
