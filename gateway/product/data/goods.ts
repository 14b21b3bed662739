import { groups, type Kind, kinds } from './goodsKinds';

/** What can be bought: one colour and size of a product. */
export interface Goods {
  /** Place in the assortment. */
  at: number;
  /** Place of the first colour and size of the same product. */
  productAt: number;
  skuId: string;
  name: string;
  brand: string;
  series: string;
  kindId: string;
  size: string;
  feature: string;
  color: string;
  price: number;
  /** Empty for the few that have none. */
  picture: string;
  isOwnBrand: boolean;
  /** A third-party merchant sells it. */
  isOfMerchant: boolean;
}

const COUNT = 20_000;
const FIRST_SKU = 100_200_000;
const FIRST_TAG = 7_000_000;
/** The tenant's own brand. */
const OWN_BRAND = '沁岚';
const MERCHANT_BRAND = '知野';

const allSeries = [
  ...'云汐 朗月 青禾 远山 初晴 映雪 知春 澄光 听松'.split(' '),
  ...'晴川 霁月 拾光 半夏 长风 微澜 星野 南枝 清和'.split(' '),
];

/** The same number below `sides` for the same numbers, and another for others. */
export function dice(sides: number, ...seeds: number[]): number {
  let mix = 0x9e3779b9;
  for (const seed of seeds) {
    mix = Math.imul(mix ^ seed, 0x85ebca6b);
    mix ^= mix >>> 13;
    mix = Math.imul(mix, 0xc2b2ae35);
    mix ^= mix >>> 16;
  }
  return (mix >>> 0) % sides;
}

/** Where the drawings are. */
export const PICTURES = '/selvo/goods/';
const pictureOf = (name: string | undefined) => `${PICTURES}${name}.svg`;

/** Latin ends take a space before a Chinese word. */
const joined = (size: string, name: string) => (/\w$/.test(size) ? `${size} ${name}` : size + name);

function add(list: Goods[], kind: Kind, line: number): void {
  const looks = Object.entries(kind.looks);
  const series = allSeries[line] ?? '';
  for (const brand of kind.brands)
    for (const [step, feature] of kind.features.entries()) {
      const productAt = list.length;
      for (const [color, look] of looks)
        for (const [place, [size, price]] of kind.sizes.entries()) {
          // The smallest size comes in fewer colours.
          if (place === 0 && kind.sizes.length > 1 && looks.length > 1 && color === looks.at(-1)?.[0]) continue;
          const at = list.length;
          list.push({
            at,
            productAt,
            skuId: String(FIRST_SKU + at),
            name: `${brand}${series} ${joined(size, kind.name)} ${feature} ${color}`,
            brand,
            series,
            kindId: kind.id,
            size,
            feature,
            color,
            price: price + (step + (line % 6)) * Math.max(10, Math.round(price / 1000) * 100),
            picture: dice(150, at) === 0 ? '' : pictureOf(look),
            isOwnBrand: brand === OWN_BRAND,
            isOfMerchant: brand === MERCHANT_BRAND,
          });
        }
    }
}

let assortment: Goods[] | undefined;

/** Everything that the demo company sells. */
export function allGoods(): readonly Goods[] {
  if (assortment) return assortment;
  const list: Goods[] = [];
  for (let line = 0; list.length < COUNT; line++) for (const kind of kinds) add(list, kind, line);
  assortment = list.slice(0, COUNT);
  return assortment;
}

/** Goods in the order of a key. */
export function sortedGoods(key: (goods: Goods) => number): Goods[] {
  const keys = allGoods().map(key);
  return [...allGoods()].sort((a, b) => (keys[a.at] ?? 0) - (keys[b.at] ?? 0));
}

let mixed: Goods[] | undefined;

/** All goods, neighbours far from each other. */
export function mixedGoods(): readonly Goods[] {
  mixed ??= sortedGoods(({ at }) => dice(1_000_000, at, 5));
  return mixed;
}

export const goodsBySku = (skuId: unknown): Goods | undefined => allGoods()[Number(skuId) - FIRST_SKU];

const kindById = new Map(kinds.map((kind) => [kind.id, kind]));
export const kindOf = ({ kindId }: Goods): Kind => kindById.get(kindId) as Kind;

/** One product in five costs less for a while. */
export const isReduced = ({ productAt }: Goods): boolean => dice(5, productAt, 6) === 0;

export const priceNow = (goods: Goods, listPrice: number = goods.price): number =>
  isReduced(goods) ? Math.round(listPrice * 0.93) : listPrice;

/** Several machines that are sold as one. */
export const isSet = ({ kindId }: Goods): boolean => kindId.startsWith('18');

/** The colours and sizes of the same product. */
export function variantsOf({ productAt }: Goods): Goods[] {
  const list = allGoods();
  let end = productAt;
  while (list[end]?.productAt === productAt) end++;
  return list.slice(productAt, end);
}

/** The number behind a price tag's "?id=". */
export const priceTagOf = ({ at }: Goods): string => String(FIRST_TAG + at * 7);
export const goodsByPriceTag = (id: string): Goods | undefined => allGoods()[(Number(id) - FIRST_TAG) / 7];

/** The EAN-13 on the box. */
export function barCodeOf(goods: Goods): string {
  const { sharesBarCode } = kindOf(goods);
  const printed = sharesBarCode ? variantsOf(goods).find(({ size }) => size === goods.size) : goods;
  const digits = `690${String(120_000_000 + (printed?.at ?? 0) * 11)}`;
  const sum = [...digits].reduce((total, digit, place) => total + Number(digit) * (place % 2 ? 3 : 1), 0);
  return digits + ((10 - (sum % 10)) % 10);
}

export function goodsByBarCode(code: string): Goods[] {
  const first = allGoods()[(Number(code.slice(3, 12)) - 120_000_000) / 11];
  return first ? variantsOf(first).filter((goods) => barCodeOf(goods) === code) : [];
}

export const brands = [...new Set(kinds.flatMap((kind) => kind.brands))].map((name, at) => ({
  brandId: String(3001 + at),
  brandName: name,
}));

export const brandIdOf = ({ brand }: Goods): string =>
  brands.find(({ brandName }) => brandName === brand)?.brandId ?? '';

export const categories = kinds.map(({ id, name, looks }) => ({
  categoryId: id,
  categoryName: name,
  categoryIcon: pictureOf(Object.values(looks)[0]),
}));

/** The three levels above a kind: division, group and the kind itself. */
export function categoryPathOf({ id, name }: Kind) {
  const groupId = id.slice(0, 2);
  const group = groups[groupId];
  const divisionId = group?.division === '家用电器' ? '1' : '2';
  return [
    { cateId: divisionId, cateName: group?.division ?? '' },
    { cateId: groupId, cateName: group?.name ?? '' },
    { cateId: id, cateName: name },
  ] as const;
}
