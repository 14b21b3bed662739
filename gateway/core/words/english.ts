import approvals from './english/approvals.json';
import checkout from './english/checkout.json';
import circle from './english/circle.json';
import comfort from './english/comfort.json';
import goods from './english/goods.json';
import goodsWords from './english/goodsWords.json';
import leads from './english/leads.json';
import news from './english/news.json';
import points from './english/points.json';
import prestore from './english/prestore.json';
import refusals from './english/refusals.json';
import simulation from './english/simulation.json';
import stock from './english/stock.json';
import tags from './english/tags.json';
import tradeIn from './english/tradeIn.json';
import { goodsInEnglish } from './goodsInEnglish';

type Texts = Readonly<Record<string, string>>;

/** What the gateway words itself. Values stand as {0}, {1}. */
const texts: Texts = {
  ...refusals,
  ...goods,
  ...tags,
  ...points,
  ...prestore,
  ...approvals,
  ...stock,
  ...tradeIn,
  ...leads,
  ...circle,
  ...checkout,
  ...comfort,
  ...simulation,
  ...news,
};

const escaped = (text: string) => text.replace(/[.*+?^$()|[\]\\]/g, '\\$&');

/** Those with values, the most exact ones first. */
const patternsOf = (all: Texts) =>
  Object.entries(all)
    .filter(([text]) => text.includes('{0}'))
    .sort(([a], [b]) => b.length - a.length)
    .map(([text, english]) => ({ like: new RegExp(`^${escaped(text).replace(/\{\d\}/g, '(.+?)')}$`), english }));

const patterns = patternsOf(texts);
const patternsWithGoods = patternsOf({ ...texts, ...goodsWords });

/**
 * Nothing for a text that isn't the gateway's own, such as what somebody has written. Goods are named by the company:
 * they have an English name only where it is asked for.
 */
export function inEnglish(text: string, withGoods = false): string | undefined {
  const wordFor = (part: string) =>
    Object.hasOwn(texts, part) ? texts[part] : withGoods ? goodsInEnglish().get(part) : undefined;
  const known = wordFor(text);
  if (known !== undefined) return known;
  const parts = text.split('、').map(wordFor);
  // Names of goods hold commas.
  if (parts.every((part) => part !== undefined))
    return parts.join(parts.some((part) => part.includes(',')) ? '; ' : ', ');
  for (const { like, english } of withGoods ? patternsWithGoods : patterns) {
    const values = like
      .exec(text)
      ?.slice(1)
      .map((value) => inEnglish(value, withGoods) ?? value);
    if (values) return english.replace(/\{(\d)\}/g, (_, at) => values[Number(at)] ?? '');
  }
  return undefined;
}
