import { readValue } from '#/net/exchange';
import { isRecord, parseRecord } from '#/shell/utils/records';
import type { OrderCard, ProductCard } from '../chat/cards/cardRecords';
import { type ActionCode, routeNameMap } from './actions';

/** What a command within an answer stands for. */
const cmdType = { ROUTER_JUMP: 'ROUTER_JUMP', VIDEO: 'VIDEO', PRODUCT: 'PRODUCT', ORDER: 'ORDER' } as const;

/** A feature to open. */
export interface Jump {
  operation: ActionCode;
  /** What it looks for. */
  keyword: string;
}

/** What has lines of its own. */
export type Shown = { video: string } | { productList: readonly ProductCard[] } | { orderList: readonly OrderCard[] };

type Fields = Readonly<Record<string, unknown>>;

/** Whether an address may be opened or shown: answers come from outside. */
export const isOnWeb = (address: unknown): address is string =>
  typeof address === 'string' && /^https?:\/\//i.test(address);

const isWord = (value: unknown) => typeof value === 'string' || typeof value === 'number';

/** The records that have what tells them apart. What is drawn of them are words, or nothing. */
function recordsOf(params: unknown, id: string, drawn: readonly string[]): Fields[] {
  const records = (Array.isArray(params) ? params : []).filter((record) => isRecord(record) && isWord(record[id]));
  return records.map((record: Fields) => {
    const strange = drawn.filter((name) => !isWord(record[name]));
    return { ...record, ...Object.fromEntries(strange.map((name) => [name, undefined])) };
  });
}

const productFields = ['skuName', 'addrPrefix', 'mainPic', 'skuPrice'];
const orderFields = ['userName', 'userPhone', 'orderPrice', 'imagePrefix', 'totalItemCount', 'orderStateStr'];

function toProduct({ addrPrefix = '', mainPic, skuPrice, ...product }: Fields): ProductCard {
  return { ...product, imgUrl: mainPic && `${addrPrefix}${mainPic}`, price: skuPrice } as ProductCard;
}

function toOrder({ orderId, customerOrderSubs, ...order }: Fields): OrderCard {
  const items = recordsOf(customerOrderSubs, 'skuId', ['skuName', 'imgUrl']);
  return { ...order, orderId: `${orderId}`, customerOrderSubs: items } as never;
}

const operations = new Map<unknown, ActionCode>(Object.entries(routeNameMap));

function jumpOf({ router, routerParams }: Fields): { jump: Jump } | undefined {
  const operation = operations.get(router);
  const word = isRecord(routerParams) && routerParams.skuSearchParam;
  return operation ? { jump: { operation, keyword: word ? `${word}` : '' } } : undefined;
}

function readVideo(params: unknown): Shown | undefined {
  const url = isRecord(params) && params.url;
  return isOnWeb(url) ? { video: url } : undefined;
}

/** What a command shows; nothing for one that is broken, or names nothing. */
export function readCommand(payload: string): Shown | { jump: Jump } | undefined {
  const command = readValue(parseRecord(payload), '', ['orderState', 'totalItemCount']);
  if (!isRecord(command)) return undefined;
  const { type, params } = command;
  if (type === cmdType.VIDEO) return readVideo(params);
  if (type === cmdType.PRODUCT) {
    const productList = recordsOf(params, 'skuId', productFields).map(toProduct);
    return productList.length ? { productList } : undefined;
  }
  if (type === cmdType.ORDER) {
    const orderList = recordsOf(params, 'orderId', orderFields).map(toOrder);
    return orderList.length ? { orderList } : undefined;
  }
  return jumpOf(command);
}

/** Commands come as tags, or as links whose words don't count. */
const forms = [/<cmd>([\s\S]*?)<\/cmd>/g, /\[[^\]]*\]\((?:renderCmd|runCmd):([^)]*)\)/g] as const;

/** Puts something in the place of each command: first of the tags, then of the links. */
export const replaceCommands = (text: string, replace: (payload: string, whole: string) => string): string =>
  forms.reduce(
    (rest, form) => rest.replace(form, (whole: string, payload: string) => replace(payload.trim(), whole)),
    text,
  );

/** Gives videos and cards lines of their own. */
export function formatContent(text: string): string {
  return replaceCommands(text, (payload, whole) => {
    const shown = readCommand(payload);
    return shown && !('jump' in shown) ? `\n${whole}\n` : whole;
  });
}

/** An answer that still grows, without the command or link of which only the beginning has come. */
export function formatGrowing(text: string): string {
  // The tag itself may have come in part.
  const begin = /<(?:c(?:md?)?)?$/.exec(text)?.index ?? text.lastIndexOf('<cmd>');
  const whole = begin > text.lastIndexOf('</cmd>') ? `${text.slice(0, begin)}...` : text;
  // Of a link the words come first.
  return formatContent(whole.replace(/\[[^\]]*\]\([^)]*$|\[[^\]\n]{0,30}\]?$/, '...'));
}
