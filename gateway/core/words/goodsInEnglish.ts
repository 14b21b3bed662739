import { allGoods, kindOf } from '../../product/data/goods';
import { kinds } from '../../product/data/goodsKinds';
import otherNames from './english/goodsKinds.json';
import words from './english/goodsWords.json';

const wordFor = (chinese: string): string => words[chinese as keyof typeof words];
const standingAlone = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** What a kind of goods is called: first a single piece of it, then what else people look for. */
export const namesOfKind = (kind: string): readonly string[] => otherNames[kind as keyof typeof otherNames];

/** A single piece of a kind, where it stands alone. */
export const pieceInEnglish = (kind: string): string => standingAlone(namesOfKind(kind)[0] ?? kind);

/** What the filter and the page call a brand. */
export const brandInEnglish = (brand: string): string => standingAlone(wordFor(brand));

let names: Map<string, string> | undefined;

/** What goods are called and what is told of them, by the Chinese text. */
export function goodsInEnglish(): ReadonlyMap<string, string> {
  if (names) return names;
  names = new Map(Object.entries(words).map(([chinese, english]) => [chinese, standingAlone(english)]));
  for (const { name, brands, looks, sizes } of kinds) {
    for (const brand of brands) names.set(`${brand} ${name}`, `${wordFor(brand)} ${namesOfKind(name)[0]}`);
    for (const color of Object.keys(looks))
      for (const [size] of sizes) names.set(`${color},${size}`, `${standingAlone(wordFor(color))}, ${wordFor(size)}`);
  }
  for (const goods of allGoods()) {
    const [piece] = namesOfKind(kindOf(goods).name);
    const facts = `${wordFor(goods.size)}, ${wordFor(goods.feature)}, ${wordFor(goods.color)}`;
    names.set(goods.name, `${wordFor(goods.brand)} ${wordFor(goods.series)} ${piece}, ${facts}`);
  }
  return names;
}
