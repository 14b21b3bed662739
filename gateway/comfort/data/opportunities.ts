import type dayjs from 'dayjs';
import { OPEN_FOR as DAY, openMinutesAgo } from '../../core/demoStart';
import { addressesOf, type KeptAddress } from '../../customer/data/customerAddresses';
import { mainlandBuyers } from '../../customer/data/customers';
import { dice } from '../../product/data/goods';
import { salesOf } from './contracts';

/** What a customer wants for their home, as they have told a service person or the shopping app. */
export interface Opportunity {
  code: string;
  userPin: string;
  address: KeptAddress;
  /** Titles of what is wanted. */
  wishes: readonly string[];
  createTime: dayjs.Dayjs;
}

const wishes = [
  '中央空调',
  '全屋新风',
  '地暖',
  '全屋净水',
  '中央热水',
  '智能照明',
  '电动窗帘',
  '嵌入式厨电',
  '全屋 Wi-Fi',
];

/** How many each store has; all others have none. */
const counts: Readonly<Record<number, number>> = { 1001: 26, 1002: 7 };
/** Older ones are no longer shown. */
const DAYS = 90;

/** The newest first. */
export function opportunitiesOf(shopId: number): readonly Opportunity[] {
  const asking = mainlandBuyers.flatMap(({ pin }) => addressesOf(pin).map((address) => ({ userPin: pin, address })));
  return Array.from({ length: counts[shopId] ?? 0 }, (_, at) => {
    const customer = asking[(at * 5 + shopId) % asking.length];
    const first = dice(wishes.length, shopId, at);
    const wanted = Array.from(
      { length: 1 + dice(4, at, shopId) },
      (_, nth) => wishes[(first + nth * 2) % wishes.length],
    );
    return customer
      ? [
          {
            ...customer,
            code: `SJ${shopId}${String(900 - at)}`,
            wishes: wanted.flatMap((wish) => wish ?? []),
            createTime: openMinutesAgo(Math.round((at * DAYS * DAY) / 27) + 35),
          },
        ]
      : [];
  }).flat();
}

/** 0: nobody has sold anything for it yet, 1: a quotation waits, 2: ordered. */
export function statusOf({ code }: Opportunity): 0 | 1 | 2 {
  const sales = salesOf(code);
  if (sales.some((sale) => 'id' in sale)) return 2;
  return sales.length ? 1 : 0;
}
