/*
 * Holds the price table for old things and derives from it what a city takes in, for how much, and
 * when somebody can come. A city code gives a count of classes and a share of the price; classes
 * and sizes are both cut by that count, so a class that isn't listed has no sizes either. Size
 * codes are built from the class code and the position, and the visit calendar finds its way back
 * to the class by that beginning.
 */
import dayjs from 'dayjs';
import type { OldSize, VisitCalendar } from '#/features/tradeIn/tradeInRecords';
import { PICTURES } from '../../product/data/goods';

/** What a size brings; without a price it isn't taken. For some nobody has settled how they are paid. */
type Size = readonly [name: string, price?: number, isUnsettled?: true];

interface Class {
  code: string;
  name: string;
  picture: string;
  /** The customer sends it in: nobody comes. */
  isSent?: boolean;
  sizes: readonly Size[];
}

/**
 * The order carries meaning. A city takes the first so many classes, so 330600 with its 5 ends at
 * J05, and a size's code comes from its place in the list. Add new entries at the end, or existing
 * codes will point to something else.
 */
const classes: readonly Class[] = [
  {
    code: 'J01',
    name: '洗衣机',
    picture: 'washer',
    sizes: [
      ['波轮 7 公斤以下', 60],
      ['波轮 7 公斤以上', 90],
      ['滚筒 8 公斤以下', 120],
      ['滚筒 8 公斤以上', 180],
      ['洗烘一体', 220],
      ['双缸'],
      ['商用', 300, true],
    ],
  },
  {
    code: 'J02',
    name: '冰箱',
    picture: 'fridge',
    sizes: [['单门', 40], ['双门', 80], ['三门', 120], ['对开门', 180], ['十字门', 220], ['嵌入式']],
  },
  {
    code: 'J03',
    name: '空调',
    picture: 'air-conditioner',
    sizes: [
      ['挂机 1.5 匹以下', 150],
      ['挂机 1.5 匹以上', 200],
      ['柜机 2 匹', 260],
      ['柜机 3 匹', 320],
      ['中央空调', 600, true],
    ],
  },
  {
    code: 'J04',
    name: '电视',
    picture: 'television',
    sizes: [
      ['显像管', 0],
      ['43 英寸以下', 30],
      ['44 至 64 英寸', 60],
      ['65 英寸以上', 100],
    ],
  },
  {
    code: 'J05',
    name: '电热水器',
    picture: 'water-heater',
    sizes: [
      ['40 升以下', 30],
      ['41 至 79 升', 45],
      ['80 升以上', 60],
    ],
  },
  { code: 'J06', name: '吸油烟机', picture: 'range-hood', sizes: [['顶吸式', 30], ['侧吸式', 40], ['集成灶']] },
  {
    code: 'J07',
    name: '手机',
    picture: 'phone',
    isSent: true,
    sizes: [
      ['可正常使用', 300],
      ['屏幕破损', 80],
      ['不能开机', 15],
    ],
  },
  {
    code: 'J08',
    name: '笔记本电脑',
    picture: 'laptop',
    isSent: true,
    sizes: [
      ['可正常使用', 500],
      ['不能开机', 60],
    ],
  },
];

/** Cities in which old things are collected: how many of the classes, and what share of the price. */
const cities: Readonly<Record<string, readonly [classes: number, share: number]>> = {
  330100: [8, 1],
  330600: [5, 0.9],
  310100: [8, 1.1],
  2376: [6, 0.8],
};

/**
 * An unknown city gets no classes and a share of 0. String lets a number and its text find the
 * same entry.
 */
const cityOf = (code: unknown) => cities[String(code)] ?? [0, 0];

export const pictureOfClass = (name: string): string =>
  `${PICTURES}${classes.find((one) => one.name === name)?.picture}.svg`;

export const classesIn = (city: unknown) =>
  classes.slice(0, cityOf(city)[0]).map(({ code, name, picture }) => ({
    code,
    name,
    imageUrl: `${PICTURES}${picture}.svg`,
  }));

/** The money goes to the customer's phone. */
const PAYMENT = 2;
/** The lowest price, as a share of the highest. */
const LOWEST = 0.4;

export function sizesIn(city: unknown, classCode: unknown): OldSize[] {
  const [count, share] = cityOf(city);
  const found = classes.slice(0, count).find(({ code }) => code === classCode);
  return (found?.sizes ?? []).map(([name, price, isUnsettled], at): OldSize => {
    // A price of 0 is still a price and stays 0; only a missing one becomes null. With a price of
    // 60 and a share of 0.9 this gives 54.
    const maxPrice = price === undefined ? null : Math.round(price * share);
    const priceObj = {
      maxPrice,
      minPrice: Math.round(Number(maxPrice) * LOWEST),
      paymentType: isUnsettled ? 0 : PAYMENT,
      merchantCode: `HS${city}`,
    };
    // The third size of J01 becomes J0103.
    return {
      code: `${classCode}${String(at + 1).padStart(2, '0')}`,
      name,
      classificationCode: String(classCode),
      classificationName: found?.name ?? '',
      priceObj,
    };
  });
}

/** The week from the day after tomorrow on, without Sundays. */
export function visitDays(standardCode: unknown): VisitCalendar {
  // Works with the code of a size as well as of a class, as J0103 begins with J01. No class code
  // may therefore be the beginning of another.
  const found = classes.find(({ code }) => String(standardCode).startsWith(code));
  if (!found || found.isSent) return { dateList: [], msg: '由顾客寄出，无需上门' };
  // Seven days in a row hold exactly one Sunday, so six dates are left.
  const days = [2, 3, 4, 5, 6, 7, 8].map((later) => dayjs().add(later, 'day'));
  return { dateList: days.filter((day) => day.day() !== 0).map((day) => day.format('YYYY-MM-DD')), msg: null };
}
