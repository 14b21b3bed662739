/*
 * Shows staff whose account is about to be linked and offers a link onward that carries their
 * sealed agreement. The request arrives sealed in the parameter p and must name the same pin as
 * the visitor; otherwise the refusal is drawn. Nothing is linked here: the page only reads whether
 * an affiliate id exists, to word its button.
 */
import { seal, unseal } from '../core/sealed';
import { affiliateIdOf } from '../customer/data/affiliates';
import { say, sayName, type WebPage } from './page';

const refusal = () =>
  `<h1>${say('无法授权', '未能授權', "Can't link the account")}</h1>
  <p class="note">${say('链接已失效，请返回后重试。', '連結已失效，請返回再試。', 'This link is no longer valid. Go back and try again.')}</p>`;

/** Asks staff to take part in the affiliate programme, and hands their answer back in the address it leads to. */
export const affiliatePages = {
  affiliate({ query, visitor }) {
    // Nobody binds somebody else's account.
    if (!visitor || unseal('affiliateAsked', query.get('p')) !== visitor.pin) return refusal();
    const answer = seal('affiliateAgreed', visitor.pin);
    const isBound = Boolean(affiliateIdOf(visitor.pin));
    // Only the first three and last four digits of the phone are shown: 12345678901 becomes
    // 123****8901.
    return `
      <h1>${say('联盟佣金账号', '聯盟推廣帳戶', 'Affiliate account')}</h1>
      <p class="note">${sayName(visitor)} · ${visitor.phone.slice(0, 3)}****${visitor.phone.slice(-4)}</p>
      <h2>${say('绑定后', '連結後', 'Once it is linked')}</h2>
      <ol>
        <li>${say('您销售的商品可获得联盟佣金', '你銷售的貨品可獲聯盟佣金', 'Sales earn affiliate commission')}
        <li>${say('佣金计入您的账号，每月结算', '佣金計入你的帳戶，每月結算', 'It is paid to this account every month')}
      </ol>
      <a class="main" href="/gateway/pages/allianceTransferPage?p=${answer}">${
        isBound
          ? say('已绑定，继续', '已連結，繼續', 'Linked already: go on')
          : say('同意并绑定', '同意並連結', 'Agree and link')
      }</a>`;
  },
} satisfies Record<string, WebPage>;
