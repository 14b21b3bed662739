import { isTicket } from '../core/keys';
import { inEnglish } from '../core/words/english';
import { hongKong } from '../core/words/hongKong';
import { receptionOf, showroomVisits } from '../miniapp/data/showroomVisits';
import { staff } from '../session/data/staff';
import { backButton, escapeHtml, say, sayName, type WebPage } from './page';

const head = `<header>${backButton("askApplication('close')")}<h1>${say('前置品类', '預裝家電', 'Built-in appliances')}</h1></header>`;

/** What the gateway words itself, or a customer's name. */
const sayData = (text: string) =>
  say(escapeHtml(text), escapeHtml(hongKong(text)), escapeHtml(inEnglish(text) ?? text));

/** Customers who come for large installations. The first page finds the login behind its "#", where servers don't see it. */
export const frontCategoryPages = {
  'frontCategory/index': () => `${head}<script src="/selvo/frontCategory.js"></script>`,

  'frontCategory/visits'({ query }) {
    const code = query.get('code') ?? '';
    const visitor = staff.find(({ pin }) => isTicket('token', pin, code));
    // The application signs out, and asks for a new login.
    if (!visitor) return `<script>askApplication('close', { type: 1 })</script>`;
    const shopId = visitor.posts[0]?.shopId ?? 0;
    const rows = showroomVisits.map(({ code: visit, time, customer, wish, home }) => {
      const reception = receptionOf(shopId, visit);
      return `<h2>${time} ${sayData(customer)} · ${sayData(wish)}</h2>
        <p class="note">${sayData(home)}</p>
        ${reception ? `<p class="note">${say('已接待', '已接待', 'Received')} · ${sayData(reception.by)}</p>` : ''}`;
    });
    return `${head}<p class="visitor">${sayName(visitor)}</p>${rows.join('')}
      <button class="end" data-ask="openAlbum">${say('打开户型图', '開啟平面圖', 'Open floor plans')}</button>
      <p id="answer" class="note" role="status" hidden></p>
      <script src="/selvo/storeGuide.js"></script>`;
  },
} satisfies Record<string, WebPage>;
