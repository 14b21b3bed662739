/*
 * Draws a fixed menu for staff in a store: buttons that ask the application for something, and
 * links to explanations. Each button names its request in data-ask, and the script loaded last
 * serves them. An output stands in each section beside its buttons.
 */
import { bar, say, type WebPage } from './page';

/** Stands behind a menu. It has no head of the application above it, and asks the application for what it needs. */
export const guidePages = {
  // The links add bar=1 because the help pages draw a bar with a way back only when their address
  // has that key.
  storeGuide: () => `
    ${bar(say('门店助手', '分店助手', 'Store helper'))}
    <section class="card">
      <h2>${say('为顾客查询', '為顧客查詢', 'For a customer')}</h2>
      <button data-ask="customerAuth">${say('查服务单', '查詢服務單', 'Find installations')}</button>
      <button data-ask="toScan">${say('扫码查价', '掃碼查價', 'Scan for the price')}</button>
      <output></output>
    </section>
    <section class="card">
      <h2>${say('服务说明', '服務說明', 'Services')}</h2>
      <p id="services">${say(
        '三十天内降价退差价，旧机免费搬走。',
        '三十天內減價退差價，舊機免費搬走。',
        'If the price falls within 30 days, you get the difference back. We take your old appliance away for free.',
      )}</p>
      <button data-ask="doThirdShare">${say('发给微信好友', '傳給微信好友', 'Send by WeChat')}</button>
      <output></output>
      <a href="/gateway/pages/helpPrice?bar=1">${say('价格保护', '價格保障', 'Price protection')}</a>
      <a href="/gateway/pages/helpRecycle?bar=1">${say('旧机回收', '舊機回收', 'Old appliance pickup')}</a>
    </section>
    <script src="/selvo/storeGuide.js"></script>`,
} satisfies Record<string, WebPage>;
