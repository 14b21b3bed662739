/*
 * Builds the page for a store's large screen: one hidden section for each scene, with its backdrop
 * and the goods that fit it, and a navigation button carrying the same scene id. The store from
 * the address settles the place, and the place settles both the goods and their prices. Showing a
 * section and reacting to buttons is left to the page's script, which has the ids and data
 * attributes to go by.
 */
import { kindOf } from '../product/data/goods';
import { type Place, placeOf, priceAt } from '../product/data/goodsInStore';
import { stores } from '../session/data/company';
import { goodsIn, type ShownGoods } from '../settings/data/storeScenes';
import { backdropOf, scenes } from '../settings/storeContentFiles';
import { escapeHtml, money, say, sayGoods, type WebPage } from './page';

/**
 * Place and tenant are fixed once per page, so that the inner function can go straight to `map`.
 * `size` is the picture's height in percent.
 */
const drawGoods =
  (place: Place, tenant?: string) =>
  ({ goods, size, on }: ShownGoods) =>
    `
  <button data-goods>
    <i class="${on}"><img src="${goods.picture}" alt="" style="height: ${size}%"></i>
    <b>${sayGoods(`${goods.brand} ${kindOf(goods).name}`)}</b>
    <span>${money(priceAt(goods, place), tenant)}</span>
    <small hidden>${sayGoods(goods.size)} · ${sayGoods(goods.feature)}</small>
  </button>`;

/** What a store's large screens show to customers: its goods in the rooms of a home. */
export const storeScreenPages = {
  storeScreen({ query }) {
    // Ids are compared as text because the query holds strings. A missing or unknown `storeId`
    // falls back to the first store, and `store` is undefined only when there are no stores.
    const store = stores.find(({ id }) => String(id) === query.get('storeId')) ?? stores[0];
    const place = placeOf({ shopId: store?.id });
    return `
    <link rel="stylesheet" href="/selvo/storeScreen.css">
    <header data-store="${store?.id}">
      <h1>${escapeHtml(store?.name ?? '')}</h1>
      <p id="offline" role="status" hidden>${say('网络已断开', '網絡已中斷', 'No connection')}</p>
      <button id="mine">${say('我的', '我的', 'My account')}</button>
    </header>
    <nav>${scenes.map(({ id, name }) => `<button data-scene="${id}">${say(...name)}</button>`).join('')}</nav>
    ${scenes
      .map(
        (scene) => `<section id="${scene.id}" hidden>
        <img class="room" src="${backdropOf(scene)}" alt="">
        <div>${goodsIn(scene, place).map(drawGoods(place, store?.tenantId)).join('')}</div>
      </section>`,
      )
      .join('')}
    <footer>
      <button id="ownRoom">${say('放进我家看看', '放進我家看看', 'See it in my home')}</button>
      <p id="note" role="status"></p>
    </footer>
    <script src="/selvo/storeScreen.js"></script>`;
  },
} satisfies Record<string, WebPage>;
