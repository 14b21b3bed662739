import { backButton, say, type WebPage } from './page';

/** Stands behind a menu. It has no head of the application above it, and asks the application for what it needs. */
export const guidePages = {
  storeGuide: () => `
    <header>${backButton("askApplication('close')")}<h1>${say('门店助手', '分店助手', 'Store helper')}</h1></header>
    <p id="login" class="visitor" hidden></p>
    <h2>${say('为顾客查询', '為顧客查詢', 'For a customer')}</h2>
    <button data-ask="customerAuth">${say('请顾客授权', '請顧客授權', 'Ask a customer to agree')}</button>
    <button data-ask="toScan">${say('扫描条码', '掃描條碼', 'Scan a code')}</button>
    <button data-ask="openAlbum">${say('打开照片', '開啟相片', 'Open photos')}</button>
    <p id="answer" class="note" role="status"></p>
    <h2>${say('服务说明', '服務說明', 'Services')}</h2>
    <p id="services">${say(
      '三十天内降价退差价，旧机免费搬走。',
      '三十天內減價退差價，舊機免費搬走。',
      'If the price falls within 30 days, you get the difference back. We take your old appliance away for free.',
    )}</p>
    <button data-ask="doThirdShare">${say('发给微信好友', '傳給微信好友', 'Send by WeChat')}</button>
    <a href="/gateway/pages/helpPrice?bar=1">${say('价格保护', '價格保障', 'Price protection')}</a>
    <a href="/gateway/pages/helpRecycle?bar=1">${say('旧机回收', '舊機回收', 'Old appliance pickup')}</a>
    <script src="/selvo/storeGuide.js"></script>`,
} satisfies Record<string, WebPage>;
