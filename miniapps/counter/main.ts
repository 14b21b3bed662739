/*
 * Draws a page on which goods are found and counted, and the chosen ones are handed to the
 * application as an order. Steppers write quantities into one shared map; the footer and every
 * redrawn list read it, so a choice survives a new search. The list keeps its own shared state:
 * the current search, how many goods to fetch and a running question number. A successful order
 * empties the map, and then footer and list are drawn again.
 */
import './counter.css';
import type { ProductItem, SearchAnswer } from '#/features/product/search/searchRecords';
import { ask, baseInfo, tell } from '../kit/bridge';
import { button, card, empty, fill, h, iconButton, row, toast } from '../kit/elements';
import { call, picture } from '../kit/gateway';
import { money, price } from '../kit/money';
import { onReturn, show } from '../kit/page';
import { text } from './texts';

interface Today {
  orders: number;
  sum: number;
  waiting: number;
}

interface Chosen {
  num: number;
  price: number;
}

/** What the customer takes, by sku. */
const chosen = new Map<string, Chosen>();

const sum = h('div.sum');
const order = button(text('order'), () => sendOrder(), 'main');

function tellSum(): void {
  // Counts pieces, not kinds of goods: two at 100 and one at 50 give a count of 3 and a sum of
  // 250.
  const lines = [...chosen.values()];
  const count = lines.reduce((all, { num }) => all + num, 0);
  fill(
    sum,
    price(lines.reduce((all, line) => all + line.num * line.price, 0)),
    h('div', h('small', text('chosen', count))),
  );
  order.disabled = count === 0;
}

/** The application asks for the customer, and opens their cart. Who leaves before that gets no answer. */
function sendOrder(): void {
  const skuItems = [...chosen].map(([skuId, { num }]) => ({ num, baseSkuItem: { skuId, num, itemType: 1 } }));
  // The promise isn't returned, so the button doesn't stay busy while the application has the
  // customer. An answer that never comes would otherwise block it.
  void ask<{ success: boolean }>('tp_oneClickOrder', { params: { skuItems } }).then(({ success }) => {
    toast(text(success ? 'ordered' : 'failed'));
    if (!success) return;
    chosen.clear();
    tellSum();
    // Each stepper holds its own shown number, so clearing the map shows in the list only once its
    // lines are made anew.
    void tellGoods();
  });
}

function stepper(skuId: string, name: string, skuPrice: number): HTMLElement {
  const shown = h('output');
  const change = (by: number) => {
    const num = (chosen.get(skuId)?.num ?? 0) + by;
    // Quantities in the map stay above zero: minus at 1 gives 0 and removes the sku, so it is
    // neither counted nor ordered.
    if (num > 0) chosen.set(skuId, { num, price: skuPrice });
    else chosen.delete(skuId);
    tellCount();
    tellSum();
  };
  const less = iconButton(text('remove', name), 'minus', () => change(-1));
  const more = iconButton(text('add', name), 'plus', () => change(1));
  const tellCount = () => {
    const num = chosen.get(skuId)?.num ?? 0;
    shown.textContent = num ? String(num) : '';
    less.hidden = num === 0;
  };
  tellCount();
  return h('div.count', less, shown, more);
}

const goods = h('section.card.wide.list');
const SIZE = 10;
let search: { skuSearchParam?: string; scanParam?: string } = {};
/**
 * More goods come from a larger first page, not from a next one: 10, then 20, then 30, with the
 * page number left at 1.
 */
let count = SIZE;
let question = 0;

function line(item: ProductItem, prefix: string): HTMLElement {
  const { skuId, skuName = '', mainPic, skuPrice, marketable } = item;
  const amount = Number(skuPrice);
  return h(
    'div.goods',
    picture(mainPic ? prefix + mainPic : ''),
    h(
      'div',
      h('p', skuName),
      h(
        'div.line',
        price(amount),
        marketable ? stepper(String(skuId), skuName, amount) : h('span.tag', text('offSale')),
      ),
    ),
  );
}

/** The newest search wins. */
async function tellGoods(): Promise<void> {
  question += 1;
  const own = question;
  const { userInfo } = await baseInfo;
  const query = { ...search, shopId: userInfo?.shopId, pageNum: 1, pageSize: count };
  const {
    list = [],
    pages = 0,
    addrPrefix = '',
  } = await call<SearchAnswer>('app.production.product.searchForPage', query);
  // Checked after both waits. If question 3 starts while 2 is still out, 2 no longer equals the
  // running number and its late answer is dropped.
  if (own !== question) return;
  const showMore = () => {
    count += SIZE;
    return tellGoods();
  };
  fill(
    goods,
    list?.length ? list.map((item) => line(item, addrPrefix)) : empty(text('none')),
    pages > 1 && button(text('more'), showMore, 'small'),
  );
}

function find(next: typeof search): void {
  // Replaces the whole search, so a scan drops the typed words and typing drops the scanned code.
  search = next;
  count = SIZE;
  // Neither typing nor a scan's answer is awaited by a button, so a failure has to be shown here.
  tellGoods().catch((error: Error) => toast(error.message));
}

function searchField(): HTMLElement {
  const input = h('input.search') as HTMLInputElement;
  Object.assign(input, { type: 'search', placeholder: text('search'), ariaLabel: text('search') });
  let typing: ReturnType<typeof setTimeout>;
  input.oninput = () => {
    clearTimeout(typing);
    typing = setTimeout(() => find({ skuSearchParam: input.value.trim() }), 300);
  };
  const scan = () => {
    void ask<{ data?: string }>('scan', { params: {} }).then(({ data }) => data && find({ scanParam: data }));
  };
  return h('div.find.wide', input, iconButton(text('scan'), 'scan', scan));
}

const today = card('');

async function tellToday(): Promise<void> {
  const { orders, sum: sold, waiting } = await call<Today>('app.sales.today');
  const figures = [
    [money(sold), 'sum'],
    [orders, 'orders'],
    [waiting, 'waiting'],
  ] as const;
  fill(
    today,
    h('h2', text('today')),
    h(
      'div.figures',
      figures.map(([value, name]) => h('div', h('b', value), h('small', text(name)))),
    ),
    row(text('allOrders'), '', () => tell('jumpToPage', { params: { routeName: 'OrderList' } })),
  );
}

// It stays below the screens of a sale, which changes the figures.
onReturn(() => tellToday().catch(() => undefined));

show(
  {
    '': async () => {
      await Promise.all([tellToday(), tellGoods()]);
      tellSum();
      return { title: text('title'), body: [today, searchField(), goods], foot: [sum, order] };
    },
  },
  text('title'),
  { isHome: true },
);
