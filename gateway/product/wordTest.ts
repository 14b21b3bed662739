import { goodsInEnglish, namesOfKind } from '../core/words/goodsInEnglish';
import { hongKong, inBothWays } from '../core/words/hongKong';
import { allGoods, brands, type Goods, kindOf } from './data/goods';

function once<T>(make: () => T): () => T {
  let made: { value: T } | undefined;
  return () => {
    made ??= { value: make() };
    return made.value;
  };
}

const plain = (text: string) => text.toLowerCase().replaceAll(' ', '');
const searchTexts = once(() => allGoods().map(({ name }) => plain(inBothWays(name))));
const brandNames = new RegExp(`(${brands.flatMap(({ brandName }) => [brandName, hongKong(brandName)]).join('|')})`);

/** Each word behind a blank: "10kg" is the same as "10 kg", "front-load" as "front load". */
const spaced = (text = '') => ` ${text.toLowerCase().replace(/-|(?<=\d)(?=[a-z])/g, ' ')}`;
const singular = (word: string) => word.replace(/(?<=\w\w[^s])e?s$/, '');
const englishTexts = once(() =>
  allGoods().map((goods) =>
    [goodsInEnglish().get(goods.name), ...namesOfKind(kindOf(goods).name)].map(spaced).join(''),
  ),
);

/** Whether goods are what somebody looks for: by their number, or by words in Chinese or English. */
export function wordTest(text: string): (goods: Goods) => boolean {
  const words = text
    .trim()
    .split(/\s+/)
    .flatMap((word) => word.split(brandNames))
    .filter(Boolean)
    .map((word) => ({ chinese: plain(word), english: singular(spaced(word)) }));
  const texts = searchTexts();
  const english = /[a-z]/i.test(text) ? englishTexts() : [];
  return ({ at, skuId }) =>
    skuId === text.trim() ||
    words.every((word) => texts[at]?.includes(word.chinese) || english[at]?.includes(word.english));
}
