/*
 * Sells extended warranties in two steps. `extendedWarranty` checks the encrypted details in the
 * address against the visitor and the order, then begins a sale for each offer and seals it into
 * that offer's link. `warrantyOrder` opens the seal, makes the order and hands its sums to the
 * application for payment. The second step asks for no visitor, since the sealed sale already
 * carries the staff member, the order and the offer.
 */
import { createDecipheriv } from 'node:crypto';
import { parseRecord } from '#/shell/utils/records';
import deployment from '#deployment';
import { seal, unseal } from '../core/sealed';
import { customerOf, maskedPhone } from '../customer/data/customers';
import { orderById, sumsOf } from '../order/data/orders';
import { beginSale, offersOf, sellWarranty, type WarrantySale } from '../order/data/warrantySales';
import { goodsBySku } from '../product/data/goods';
import { escapeHtml, money, say, sayGoods, type WebPage } from './page';

/** What the shop has hidden in the address. Three times the same key is the partner's single DES. */
function shown(hidden: string | null): string {
  // The cipher takes a key of 24 bytes, hence 8 characters three times. ECB has no initialisation
  // vector, hence the null below.
  const key = deployment.extendedWarranty.desKey.slice(0, 8).repeat(3);
  const decipher = createDecipheriv('des-ede3-ecb', key, null);
  try {
    // `final` throws when the last block is incomplete or its padding is wrong. A missing or
    // damaged value thus ends as an empty string, which callers treat as no value.
    return decipher.update(hidden ?? '', 'hex', 'utf8') + decipher.final('utf8');
  } catch {
    return '';
  }
}

const refusal = () =>
  `<h1>${say('无法购买延保', '未能購買延長保養', "Can't sell a warranty")}</h1>
  <p class="note">${say('订单信息已失效，请返回后重试。', '訂單資料已失效，請返回再試。', 'The order details are no longer valid. Go back and try again.')}</p>`;

/**
 * Fields and values go into the markup as they are, so callers must escape whatever comes from the
 * address.
 */
const rowsOf = (rows: ReadonlyArray<readonly [field: string, value: string]>) =>
  `<table>${rows.map(([field, value]) => `<tr><th>${field}<td>${value}`).join('')}</table>`;

/** The partner who sells warranties for goods from the stores. */
export const warrantyPages = {
  extendedWarranty({ query, visitor }) {
    const order = orderById(query.get('orderId'));
    const goods = goodsBySku(query.get('mainSkuId'));
    const customer = customerOf(shown(query.get('userPin')));
    const isRight = visitor?.pin === shown(query.get('guidePin')) && customer?.pin === order?.userPin;
    // Customer and order need their own checks: if both are missing, their pins are both undefined
    // and compare as equal above.
    if (!visitor || !order || !goods || !customer || !isRight) return refusal();
    const offers = offersOf(goods, query.get('typeId')).map((offer) => {
      const sale = beginSale({ orderId: order.id, goodsSku: goods.skuId, offer, staffPin: visitor.pin });
      const badge = offer.badge ? ` <small>${sayGoods(offer.badge)}</small>` : '';
      return `<a href="/gateway/pages/warrantyOrder?p=${seal('warranty', JSON.stringify(sale))}">${sayGoods(offer.name)}${badge}<b class="price">${money(offer.price, order.tenant)}</b></a>`;
    });
    // Only shown, and left blank when it is missing; what the warranty costs comes from the offer.
    const price = shown(query.get('mainSkuPrice'));
    return `
      <img class="goods small" src="${goods.picture}" alt="">
      <h1>${sayGoods(goods.name, order.tenant)}</h1>
      ${rowsOf([
        [say('商品价格', '貨品價錢', 'Price'), price && escapeHtml(money(price, order.tenant))],
        [say('购买时间', '購買時間', 'Bought'), escapeHtml(query.get('submitTime') ?? '')],
        [say('顾客', '顧客', 'Customer'), maskedPhone(customer.phone)],
        [say('导购', '銷售員', 'Sales associate'), escapeHtml(shown(query.get('guideName')))],
      ])}
      <h2>${say('选择保障', '選擇保障', 'Choose the cover')}</h2>
      ${offers.join('')}`;
  },

  warrantyOrder({ query }) {
    const sale = parseRecord<WarrantySale>(unseal('warranty', query.get('p')) ?? '');
    // Without a readable sale nothing is sold, and the same refusal appears as when the sale
    // yields no order.
    const order = sale && sellWarranty(sale);
    if (!order) return refusal();
    const { orderAmount, payAmount } = sumsOf(order);
    // These sums are in fen, while `toPay` in the table is in yuan: 99 yuan is sent as 9900. The
    // JSON is escaped below because its quotes would end the `onclick` attribute.
    const request = JSON.stringify({ orderNo: order.id, orderAmount, payAmount, discountAmount: 0 });
    return `
      <h1>${sayGoods(sale.offer.name)}</h1>
      ${rowsOf([
        [say('订单编号', '訂單編號', 'Order number'), order.id],
        [say('保障商品', '受保障貨品', 'Covers'), sayGoods(order.protects?.name ?? '', order.tenant)],
        [say('应付金额', '應付金額', 'To pay'), money(order.toPay, order.tenant)],
      ])}
      <button class="main" onclick="askApplication('toPay', ${escapeHtml(request)})">${say('去支付', '去付款', 'Pay')}</button>`;
  },
} satisfies Record<string, WebPage>;
