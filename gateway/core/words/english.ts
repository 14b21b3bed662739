import approvals from './english/approvals.json';
import checkout from './english/checkout.json';
import circle from './english/circle.json';
import comfort from './english/comfort.json';
import goods from './english/goods.json';
import leads from './english/leads.json';
import news from './english/news.json';
import points from './english/points.json';
import prestore from './english/prestore.json';
import refusals from './english/refusals.json';
import simulation from './english/simulation.json';
import stock from './english/stock.json';
import tags from './english/tags.json';
import tradeIn from './english/tradeIn.json';

/** What the gateway words itself. Values stand as {0}, {1}. */
const texts: Readonly<Record<string, string>> = {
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
const patterns = Object.entries(texts)
  .filter(([text]) => text.includes('{0}'))
  .sort(([a], [b]) => b.length - a.length)
  .map(([text, english]) => ({ like: new RegExp(`^${escaped(text).replace(/\{\d\}/g, '(.+?)')}$`), english }));

/** Nothing for a text that isn't the gateway's own: a product's name, or what somebody has written. */
export function inEnglish(text: string): string | undefined {
  if (Object.hasOwn(texts, text)) return texts[text];
  const parts = text.split('、').map((part) => texts[part]);
  if (parts.every((part) => part !== undefined)) return parts.join(', ');
  for (const { like, english } of patterns) {
    const values = like
      .exec(text)
      ?.slice(1)
      .map((value) => inEnglish(value) ?? value);
    if (values) return english.replace(/\{(\d)\}/g, (_, at) => values[Number(at)] ?? '');
  }
  return undefined;
}
