/*
 * Finds the answer to a question by trying patterns in a fixed order: the product on the open
 * page, videos, an order number, the known topics, orders in general, kinds of goods, and at last
 * the welcome text. The first that fits returns, so moving a step changes answers. Answers are
 * Markdown with commands in between, from which cards and links are made. The language is settled
 * once in answerTo and handed on as `say` for texts and as `call` for the data on cards.
 */
import { masterStateLook } from '#/features/order/rules/orderStates';
import { en_US } from '#/i18n/packs/en_US';
import { zh_CN } from '#/i18n/packs/zh_CN';
import { parseRecord } from '#/shell/utils/records';
import type { Call } from '../core/types';
import { inEnglish } from '../core/words/english';
import { namesOfKind } from '../core/words/goodsInEnglish';
import { hongKong, mainland } from '../core/words/hongKong';
import { worded } from '../core/words/worded';
import type { Order } from '../order/data/orderRecords';
import { allOrders } from '../order/data/orders';
import { masterRow } from '../order/orderRows';
import { isSoldBy } from '../order/orderSearch';
import { isOffered } from '../permissions/data/menus';
import { type Goods, goodsBySku, PICTURES } from '../product/data/goods';
import { isSoldOut, type Place, placeOf, priceAt } from '../product/data/goodsInStore';
import { kinds } from '../product/data/goodsKinds';
import { findByWord } from '../product/productSearch';
import { postOf } from '../session/data/staff';
import { storeOf } from '../session/storeOf';
import { promotionOf } from './promotions';
import { type Said, topics, welcome } from './topics';

const command = (type: string, more: object) => `<cmd>${JSON.stringify({ type, ...more })}</cmd>`;

/** The same command, as a link. */
const link = (router: string, routerParams?: object) =>
  `[open](runCmd:${JSON.stringify({ type: 'ROUTER_JUMP', router, routerParams })})`;

/**
 * Drops false, undefined and empty parts, which lets callers write a condition in front of a part
 * without leaving a gap.
 */
const inParagraphs = (...parts: ReadonlyArray<string | false | undefined>) => parts.filter(Boolean).join('\n\n');

/**
 * The picture is sent in two parts, the common prefix and the rest, so the prefix is cut from
 * mainPic.
 */
const toProduct = (goods: Goods, place: Place) => ({
  skuId: goods.skuId,
  skuName: goods.name,
  addrPrefix: PICTURES,
  mainPic: goods.picture.replace(PICTURES, ''),
  skuPrice: priceAt(goods, place),
});

/** "3000 元以内", "不超过 3000", "under 3000". */
function highestPriceIn(question: string): number {
  // The first group takes a number before the limiting word, the second one after it. "3000元以内"
  // fills the first; "under $3000" fills the second, as up to three other characters may stand
  // between.
  const [, before, after] =
    /(\d+)\s*[元块]?\s*(?:以内|以下|之内)|(?:不超过|低于|under|below|up to)\D{0,3}(\d+)/i.exec(question) ?? [];
  // Without a limit the result is Infinity, so the comparison in productsFor lets any ordinary
  // price through.
  return Number(before ?? after ?? Infinity);
}

type Say = (said: Said) => string;

/** Goods of a kind that the question names, in Chinese or English. */
function productsFor(question: string, say: Say, call: Call, place: Place): string | undefined {
  const kind = kinds.find(({ name }) => {
    // The plural s is cut off and the pattern is bound only at the start of a word, so "Fridges"
    // would become "Fridge" and match both forms.
    const english = [inEnglish(name)?.replace(/s$/, ''), namesOfKind(name)[0]].join('|');
    return question.includes(name) || new RegExp(`\\b(${english})`, 'i').test(question);
  });
  if (!kind) return undefined;
  const highest = highestPriceIn(question);
  // The word search only proposes. What counts is the exact kind, a picture for the card, stock,
  // and the price in this store.
  const found = findByWord(kind.name).filter(
    (goods) => goods.kindId === kind.id && goods.picture && !isSoldOut(goods) && priceAt(goods, place) <= highest,
  );
  // Three cards at most, while the texts below depend on whether anything was found at all.
  const cards = found.slice(0, 3).map((goods) => toProduct(goods, place));
  const name = say({ zh: kind.name, en: inEnglish(kind.name) ?? kind.name });
  return inParagraphs(
    found.length
      ? say({ zh: `为你找到几款**${name}**，都可以马上开单：`, en: `**${name}** that you can sell right now:` })
      : say({ zh: `暂无这个价位的**${name}**。`, en: `No **${name}** at this price.` }),
    found.length > 0 && command('PRODUCT', { params: worded(cards, call) }),
    say({ zh: '想看更多，可以继续搜索：', en: 'Search for more of them:' }),
    command('ROUTER_JUMP', { router: 'ProductList', routerParams: { skuSearchParam: worded(kind.name, call) } }),
  );
}

/** The newest orders of the asker's store that fit. */
function ordersFor(call: Call, say: Say, fits: (order: Order) => boolean): string | undefined {
  const shopId = storeOf(call)?.id;
  const found = allOrders().filter((order) => isSoldBy(order, shopId, call) && fits(order));
  // Two cards at most. The fee and the count are taken out of the row because the card expects
  // them under other names.
  const params = found.slice(0, 2).map((order) => {
    const { realPayFee, skuTotalCount, ...row } = masterRow(order);
    // The look gives a key of the language packs, not a finished text, so one key finds both
    // languages.
    const state = masterStateLook(row.orderState)?.text as keyof typeof zh_CN | undefined;
    return {
      ...row,
      orderPrice: realPayFee,
      totalItemCount: skuTotalCount,
      orderStateStr: state && say({ zh: zh_CN[state], en: en_US[state] }),
    };
  });
  // Gives undefined rather than a command without orders; answerTo relies on that to choose its
  // words or move on.
  return params.length ? command('ORDER', { params: worded(params, call) }) : undefined;
}

const UNPAID = 1;

/** About the product whose page is open. */
function aboutProduct({ name, brand, size, feature, color }: Goods, say: Say): string {
  return say({
    zh: `**${name}** 的卖点：\n\n- **${feature}**：顾客最在意的一点，可以当场演示\n- **${size}**：适合三到五口之家\n- **${color}**：和大多数装修都搭\n- **${brand}**：整机三年保修，全国联保`,
    en: `What speaks for **${name}**:\n\n- **${feature}**: what customers care about most; show it in the store\n- **${size}**: right for a family of three to five\n- **${color}**: goes with most homes\n- **${brand}**: three years of warranty everywhere`,
  });
}

/**
 * What the assistant answers, in the language of the question. What the asker knows around it stands behind it. `origin`
 * is where the browser has the application from: videos come with their whole address.
 */
export function answerTo(keyword: string, caller: Call, origin: string): string {
  // Splits `卖点;context:[{"data":{"skuId":"1"}}]` into the question 卖点 and the JSON between the
  // outer brackets. Without such an ending the defaults apply: the whole keyword is the question
  // and the context is empty.
  const [, asked = keyword, context = ''] = /^([\s\S]*?)[;；]context[:：]\[([\s\S]*)\]$/.exec(keyword) ?? [];
  // Patterns are matched against mainland wording only. If this changes the question, `say` takes
  // it as written for Hong Kong and converts its Chinese texts back.
  const question = mainland(asked);
  // One Chinese character is enough for a Chinese answer; a question of digits alone counts as
  // English.
  const isEnglish = !/[\u4e00-\u9fff]/.test(question);
  const call = isEnglish ? { ...caller, language: 'en_US' } : caller;
  const say = ({ zh, en }: Said) => (isEnglish ? en : question === asked ? zh : hongKong(zh));
  const place = placeOf({ shopId: storeOf(call)?.id });
  const goods = goodsBySku(parseRecord<{ data?: { skuId?: unknown } }>(context)?.data?.skuId);

  // Needs a known product on the open page. Without one the same words fall through to the steps
  // below.
  if (goods && /推广文案|小红书|文案|copywriting|post/i.test(question)) {
    const text = promotionOf(goods, priceAt(goods, place), question);
    return say({ zh: text, en: text });
  }
  if (goods && /卖点|特点|selling point/i.test(question)) return aboutProduct(worded(goods, call), say);
  if (/视频|演示|video/i.test(question))
    return inParagraphs(
      say({ zh: '这段视频演示了怎么办理退款：', en: 'This video shows how a refund is made:' }),
      command('VIDEO', { params: { url: `${origin}/selvo/videos/refund.mp4` } }),
    );
  const isOwn = ({ staffPin }: Order) => staffPin === call.pin;
  // Only eight digits or more are taken for an order number, so a price such as 3000 isn't.
  const [number] = /\d{8,}/.exec(question) ?? [];
  // Searches the asker's store only. If nothing is found the question goes on, and the miss is
  // reported further down only if it speaks of orders.
  const named = number && ordersFor(call, say, ({ id }) => id === number);
  if (named) return inParagraphs(say({ zh: `这是订单 ${number}：`, en: `This is order ${number}:` }), named);
  const post = postOf(call.pin, call.tenant);
  // A topic whose feature isn't offered to the asker's post is passed over, and a later one may
  // still answer.
  const topic = topics.find(({ asked, router = '' }) => asked.test(question) && (!post || isOffered(router, post)));
  if (topic) {
    const isAboutUnpaid = topic.router === 'OrderPendingPayment';
    return inParagraphs(
      say(topic.says),
      isAboutUnpaid && ordersFor(call, say, ({ state }) => state === UNPAID),
      topic.router && link(topic.router),
    );
  }
  if (/订单|order/i.test(question)) {
    if (number)
      return inParagraphs(
        say({ zh: `本店没有订单 ${number}，请核对编号。`, en: `Your store has no order ${number}. Check the number.` }),
        link('OrderList'),
      );
    // Without a number only orders under the asker's own pin are shown, not those of colleagues.
    const cards = ordersFor(call, say, isOwn);
    const intro = cards
      ? { zh: '这是你最近的订单：', en: 'Your latest orders:' }
      : { zh: '你还没有订单。', en: 'You have no orders yet.' };
    return inParagraphs(say(intro), cards, link('OrderList'));
  }
  return productsFor(question, say, call, place) ?? say(welcome);
}
