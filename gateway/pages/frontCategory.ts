/*
 * Lists the showroom visits that staff should prepare for and lets them mark a customer as
 * received. Marking has no call of its own: the button opens the same page again with the visit's
 * code in "received", and the reception is noted while the cards are drawn.
 */
import dayjs from 'dayjs';
import { receive, receptionOf, showroomVisits } from '../miniapp/data/showroomVisits';
import { bar, loginLost, say, sayData, type WebPage } from './page';

const head = bar(say('前置品类', '預裝家電', 'Built-in appliances'));

/** Customers who come for large installations. The first page finds the login behind its "#", where servers don't see it. */
export const frontCategoryPages = {
  'frontCategory/index': () => `${head}<script src="/selvo/frontCategory.js"></script>`,

  'frontCategory/visits'({ query, visitor }) {
    if (!visitor) return loginLost;
    // Receptions are kept by shop, here that of the reader's first post, or 0 for somebody without
    // posts.
    const shopId = visitor.posts[0]?.shopId ?? 0;
    const cards = showroomVisits.map(({ code: visit, time, customer, wish, home, prepare }) => {
      // Only the first reception is noted, so opening the address again or by a colleague doesn't
      // replace the name.
      if (visit === query.get('received') && !receptionOf(shopId, visit))
        receive(shopId, visit, { by: visitor.name, at: dayjs().format('HH:mm') });
      // Read after the noting above, so the card just marked already shows as received.
      const reception = receptionOf(shopId, visit);
      const received = new URLSearchParams({ code: query.get('code') ?? '', received: visit });
      return `
      <section class="card">
        <h2>${time} ${sayData(customer)} · ${sayData(wish)}</h2>
        <p class="note">${sayData(home)}</p>
        <p>${say('请提前准备', '請預先準備', 'Prepare')}</p>
        <ul>${prepare.map((one) => `<li>${sayData(one)}`).join('')}</ul>
        ${
          reception
            ? `<p class="note">${say('已接待', '已接待', 'Received')} · ${sayData(reception.by)}</p>`
            : `<button onclick="KivWebView.leaveFor('?${received}')">${say('已接待', '已接待', 'Received')}</button>`
        }
      </section>`;
    });
    return `${head}${cards.join('')}
      <section class="card">
        <button data-ask="openAlbum">${say('打开户型图', '開啟平面圖', 'Open floor plans')}</button>
        <output></output>
      </section>
      <script src="/selvo/storeGuide.js"></script>`;
  },
} satisfies Record<string, WebPage>;
