/*
 * Explains price protection, old appliance pickup and return shipping insurance in fixed texts.
 * explained turns a title and a body into a page, and steps writes the numbered lists inside such
 * bodies.
 */
import { bar, say, type WebPage } from './page';

/**
 * Title and body are built once; only the frame is chosen for each visit. The key alone counts, so
 * even bar=0 draws the bar. Its arrow goes back in the history instead of closing the screen, as
 * the reader came from another page.
 */
const explained =
  (name: string, body: string): WebPage =>
  ({ query }) =>
    query.has('bar')
      ? `${bar(name, 'history.back()')}<section class="card">${body}</section>`
      : `<h1>${name}</h1>${body}`;

/**
 * The items are inserted as markup, so they must be escaped or come from say. HTML closes each li
 * at the next one or at the end of the list.
 */
const steps = (...list: string[]) => `<ol>${list.map((step) => `<li>${step}`).join('')}</ol>`;

/** What services of a product are about. */
export const helpPages = {
  helpPrice: explained(
    say('价格保护', '價格保障', 'Price protection'),
    `<p>${say('购买后三十天内降价，退还差价。', '購買後三十天內減價，退還差價。', 'If the price falls within 30 days, the customer gets the difference back.')}</p>
    <h2>${say('怎么申请', '如何申請', 'How to claim')}</h2>
    ${steps(
      say('在订单管理中找到订单', '在訂單管理找到訂單', 'Find the order.'),
      say('核对现价与成交价', '核對現價與成交價', "Compare today's price with the price paid."),
      say(
        '提交后三天内退到原支付方式',
        '提交後三天內退回原付款方式',
        'The money is returned within 3 days, the way it was paid.',
      ),
    )}`,
  ),
  helpRecycle: explained(
    say('旧机回收', '舊機回收', 'Old appliance pickup'),
    `<p>${say('送新机时，免费搬走一台同类旧机。', '送新機時，免費搬走一部同類舊機。', 'When the new one comes, one old appliance of the same kind is taken away for free.')}</p>
    <h2>${say('请顾客准备', '請顧客準備', 'Ask the customer to')}</h2>
    ${steps(
      say('断开电源和水管', '拔掉電源及水喉', 'disconnect power and water'),
      say('清空并擦干', '清空並抹乾', 'empty and dry it'),
      say('留出搬运通道', '預留搬運通道', 'keep the way clear'),
    )}`,
  ),
  returnShipping: explained(
    say('退货运费险', '退貨運費保險', 'Return shipping insurance'),
    `<p>${say('退货或换货时，运费由保险承担，顾客不用垫付。', '退貨或換貨時，運費由保險支付，顧客無須墊付。', 'The insurance pays the shipping of returns and exchanges.')}</p>
    <h2>${say('保障范围', '保障範圍', 'What it covers')}</h2>
    <p class="note">${say('签收后七天内寄回的商品。', '簽收後七天內寄回的貨品。', 'Goods sent back within 7 days of delivery.')}</p>`,
  ),
} satisfies Record<string, WebPage>;
