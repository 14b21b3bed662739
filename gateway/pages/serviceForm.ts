/*
 * Lists the installations that a member of staff has to follow for the customers of their store.
 * `serviceForm` only gives a frame with a script, while `serviceForm/installations` needs a
 * visitor and works the list out anew from the orders on each request. Orders are filtered by
 * store, spread into installations, sorted, narrowed to one customer if the address names one, and
 * only then cut to twenty and drawn.
 */
import dayjs from 'dayjs';
import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import { customerOf } from '../customer/data/customers';
import { numberBetween } from '../followUp/followUp';
import { isOfStore } from '../home/data/figures';
import { installedLines } from '../order/data/orderDeliveries';
import type { Order } from '../order/data/orderRecords';
import { allOrders, isCancelled } from '../order/data/orders';
import { trackOf } from '../order/orderTrack';
import type { Staff } from '../session/data/staff';
import { bar, loginLost, say, sayData, sayGoods, type WebPage } from './page';

/** What is installed for the customers of somebody's store: the next one first, and after all to come the latest. */
function installationsOf({ pin, posts: [post] }: Staff) {
  // Staff without a post match no order, so their list is empty. Only the first post counts.
  const all = allOrders()
    .filter((order) => !isCancelled(order) && post && isOfStore(order, { ...post, pin }))
    .flatMap((order) => {
      // An order with no installation data yields nothing here, and one with several installations
      // yields an entry for each under the same number.
      const { installNumber, installInfoDTO } = trackOf(order).installationResDTO ?? {};
      return (installInfoDTO ?? []).map(({ installCodeName = '', installTime = '' }) => ({
        order,
        number: installNumber,
        state: installCodeName,
        time: installTime,
      }));
    })
    .toSorted((a, b) => (a.time < b.time ? -1 : 1));
  // The state of the order decides, not that of the installation, so entries of one order stay on
  // the same side of the split.
  const isDone = ({ order }: { order: Order }) => order.state === STATE.COMPLETED;
  // `all` runs from early to late. With days 1 and 2 completed and 3 and 4 open, this gives 3, 4,
  // 2, 1.
  return [...all.filter((one) => !isDone(one)), ...all.filter(isDone).toReversed()];
}

const drawFor =
  ({ pin }: Staff) =>
  ({ order, number, state, time }: ReturnType<typeof installationsOf>[number]) => {
    const goods = installedLines(order);
    const day = dayjs(time).format('M月D日 HH:mm');
    // Whoever gets the goods is at home when the fitter comes.
    const phone = order.address?.mobile ?? customerOf(order.userPin)?.phone ?? '';
    return `
  <section class="card">
    <h2>${sayData(state)}</h2>
    ${goods.map(({ name, num }) => `<p>${sayGoods(name, order.tenant)}${num > 1 ? ` × ${num}` : ''}</p>`).join('')}
    <p class="note">${say(day, day, dayjs(time).format('MMM D, HH:mm'))} · ${number}</p>
    <button onclick="askApplication('callPhone', { phone: '${numberBetween(pin, phone)}' })">${say('联系顾客', '聯絡顧客', 'Call the customer')}</button>
  </section>`;
  };

const head = (back?: string) => `${bar(say('服务单', '服務單', 'Service request'), back)}
  <script>onAndroidPhysicalBack = () => askApplication('close')</script>`;

/** The first page finds out who reads it. */
export const serviceFormPages = {
  serviceForm: () => `${head()}<script src="/selvo/serviceForm.js"></script>`,

  /** Of a single customer where another page has asked them, and shows this one above it. */
  'serviceForm/installations'({ query, visitor }) {
    if (!visitor) return loginLost;
    const customer = query.get('customer');
    // Narrowing comes before the cut to twenty, or a customer's entries could be lost behind those
    // of others.
    const found = installationsOf(visitor).filter(({ order }) => customer === null || order.userPin === customer);
    return `${head(customer === null ? undefined : 'history.back()')}${
      found.slice(0, 20).map(drawFor(visitor)).join('') ||
      `<p class="empty">${say('暂无服务单', '暫無服務單', 'No service yet')}</p>`
    }`;
  },
} satisfies Record<string, WebPage>;
