/** A kind of goods: every brand makes each size with each feature. */
interface Kind {
  /**
   * Goes into each `skuId` of the kind and returns as `kindId` and `categoryId`, so two kinds with
   * one id would make the same SKUs twice.
   */
  id: string;
  name: string;
  /** Drawings in `web/public/selvo/goods/`. */
  pictures: readonly string[];
  /**
   * SKUs are numbered through brand, then size, then feature: an entry put in before others
   * renumbers the goods after it.
   */
  brands: readonly string[];
  /** What stands before the name, with the price of the plainest one. */
  sizes: ReadonlyArray<readonly [size: string, price: number]>;
  /**
   * The place in the list counts: the first feature costs nothing extra, each further one adds a
   * step to the price, and the same step picks the drawing.
   */
  features: readonly string[];
}

/**
 * The order here is that of `categories` and `goods`, and so it also decides what `someGoods`
 * picks, which goes by position.
 */
const kinds: readonly Kind[] = [
  {
    id: '1101',
    name: '洗衣机',
    pictures: ['washer', 'washer-dark'],
    brands: ['沁岚', '屿白', '木澄'],
    sizes: [
      ['8 公斤滚筒', 1599],
      ['10 公斤滚筒', 2399],
      ['12 公斤滚筒', 3299],
      ['10 公斤洗烘一体', 4199],
    ],
    features: ['变频静音', '除菌除螨', '超薄嵌入', '智能投放'],
  },
  {
    id: '1102',
    name: '冰箱',
    pictures: ['fridge', 'fridge-dark'],
    brands: ['沁岚', '南栖', '木澄'],
    sizes: [
      ['410 升十字门', 2799],
      ['480 升十字门', 3599],
      ['510 升法式', 4999],
      ['550 升零嵌', 6499],
    ],
    features: ['风冷无霜', '母婴保鲜', '双循环', '自动制冰'],
  },
  {
    id: '1103',
    name: '电视',
    pictures: ['television'],
    brands: ['云朔', '沁岚', '屿白'],
    sizes: [
      ['55 英寸', 1999],
      ['65 英寸', 2999],
      ['75 英寸', 4499],
      ['85 英寸', 6999],
    ],
    features: ['4K 护眼', '高刷新率', '量子点', '远场语音'],
  },
  {
    id: '1104',
    name: '空调',
    pictures: ['air-conditioner'],
    brands: ['南栖', '沁岚', '云朔'],
    sizes: [
      ['大 1 匹挂式', 1899],
      ['1.5 匹挂式', 2299],
      ['2 匹挂式', 3799],
    ],
    features: ['新一级能效', '自清洁', '柔风不直吹', '新风换气'],
  },
  {
    id: '1201',
    name: '电饭煲',
    pictures: ['rice-cooker'],
    brands: ['木澄', '屿白', '南栖'],
    sizes: [
      ['3 升', 199],
      ['4 升', 299],
      ['5 升', 399],
    ],
    features: ['球釜内胆', 'IH 加热', '低糖沥米', '24 小时预约'],
  },
  {
    id: '1202',
    name: '洗地机',
    pictures: ['vacuum'],
    brands: ['屿白', '云朔'],
    sizes: [
      ['无线', 1299],
      ['双滚刷', 1899],
      ['热风烘干', 2599],
    ],
    features: ['吸拖一体', '贴边清洁', '自动除污', '长续航'],
  },
  {
    id: '1105',
    name: '电热水器',
    pictures: ['water-heater'],
    brands: ['南栖', '沁岚', '木澄'],
    sizes: [
      ['50 升', 899],
      ['60 升', 1199],
      ['80 升', 1699],
    ],
    features: ['一级能效', '免换镁棒', '扁桶速热', '手机预约'],
  },
  {
    id: '1203',
    name: '电水壶',
    pictures: ['kettle'],
    brands: ['木澄', '屿白'],
    sizes: [
      ['1.5 升', 99],
      ['1.7 升', 139],
    ],
    features: ['双层防烫', '多段控温', '无缝内胆'],
  },
  {
    id: '1301',
    name: '手机',
    pictures: ['phone'],
    brands: ['云朔', '知野'],
    sizes: [
      ['256 GB', 2499],
      ['512 GB', 3299],
      ['1 TB', 4999],
    ],
    features: ['直屏轻薄', '长焦影像', '大电池', '卫星通信'],
  },
  {
    id: '1302',
    name: '笔记本电脑',
    pictures: ['laptop'],
    brands: ['知野', '云朔'],
    sizes: [
      ['14 英寸', 4299],
      ['16 英寸', 5699],
    ],
    features: ['轻薄长续航', '高色域屏', '独立显卡', '商务安全'],
  },
  {
    id: '1204',
    name: '电风扇',
    pictures: ['fan'],
    brands: ['南栖', '屿白', '木澄'],
    sizes: [
      ['落地', 199],
      ['直流变频', 369],
    ],
    features: ['七叶柔风', '静音助眠', '遥控定时'],
  },
  {
    id: '1205',
    name: '空气净化器',
    pictures: ['air-purifier'],
    brands: ['云朔', '屿白'],
    sizes: [
      ['30 平方米', 899],
      ['50 平方米', 1499],
      ['除甲醛', 2199],
    ],
    features: ['数字显示', '宠物家庭', '低噪夜间'],
  },
];

/** The tenant's own brand. */
const OWN_BRAND = '沁岚';

export interface Goods {
  /**
   * `10`, the kind's id and a number from 001 on: the first washing machine is 101101001.
   */
  skuId: string;
  name: string;
  brand: string;
  kindId: string;
  price: number;
  picture: string;
  isOwnBrand: boolean;
  /** A third-party merchant sells it. */
  isOfMerchant: boolean;
}

/**
 * Takes undefined because a lookup by index may give it. The path would then name `undefined.svg`,
 * so a kind needs at least one picture.
 */
const pictureOf = (name: string | undefined) => `/selvo/goods/${name}.svg`;

/**
 * `place` runs through the whole kind, while `step` starts again at 0 with each size. A step costs
 * 100 for each thousand of the price, rounded, and at least 20: at 1599 it is 200, so the fourth
 * feature costs 2199; at 99 it is 20.
 */
const goodsOf = ({ id, name, pictures, brands, sizes, features }: Kind): Goods[] =>
  brands
    .flatMap((brand) => sizes.flatMap((size) => features.map((feature, step) => ({ brand, size, feature, step }))))
    .map(({ brand, size: [size, price], feature, step }, place) => ({
      skuId: `10${id}${String(place + 1).padStart(3, '0')}`,
      name: `${brand} ${size}${name} ${feature}`,
      brand,
      kindId: id,
      price: price + step * Math.max(20, Math.round(price / 1000) * 100),
      picture: pictureOf(pictures[step % pictures.length]),
      isOwnBrand: brand === OWN_BRAND,
      isOfMerchant: brand === '知野',
    }));

/** Everything that the demo company sells. */
export const goods: readonly Goods[] = kinds.flatMap(goodsOf);

export const categories = kinds.map(({ id, name, pictures }) => ({
  categoryId: id,
  categoryName: name,
  categoryIcon: pictureOf(pictures[0]),
}));

/** Some goods of all kinds, in an order of its own for each seed. */
export function someGoods(count: number, seed: number): Goods[] {
  // 7919 and 1009 have no common factor, so the 364 goods get places without ties. With seed 0 the
  // first three stand at 856, 703 and 550. A seed shifts all places by the same amount, 802 for
  // seed 1, before the remainder is taken: it turns the circle, and neighbours stay neighbours.
  const place = (at: number) => ((at + 1) * 7919 + seed * 104729) % 1009;
  // `map` makes a new array, so sorting leaves `goods` in order; the objects in it are shared, not
  // copied. A `count` above their number gives them all.
  return goods
    .map((one, at) => ({ one, place: place(at) }))
    .sort((a, b) => a.place - b.place)
    .slice(0, count)
    .map(({ one }) => one);
}
