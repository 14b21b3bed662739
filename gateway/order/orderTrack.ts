/*
 * Tells how the goods of an order travel and how their installation stands. Apart from payment,
 * hand-out and arrangement, the times aren't recorded: they are derived from the order's state and
 * day, with fixed hours. trackOf takes the story of an arrangement if there is one, and otherwise
 * puts what was fetched from the store before what the carrier brings.
 */
import dayjs from 'dayjs';
import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import type { TrackInfo } from '#/features/order/model/orderDeliveryService';
import { TIME } from './data/orderBook';
import { broughtGoods, installedLines, isFetched } from './data/orderDeliveries';
import { type Arrangement, type Order, SHIPPED } from './data/orderRecords';

type Group = NonNullable<NonNullable<TrackInfo['distributionResDTO']>['distributionResult']>[number];

const group = (groupTypeName: string, ...news: Array<[content: string, msgTime: string]>): Group => ({
  groupTypeName,
  groupTypeInfoResDTO: news.map(([content, msgTime]) => ({ content, msgTime })),
});

/** What has happened never lies ahead. */
function pastDayOf({ day = '' }: Pick<Order, 'day'>): string {
  // Days are compared as text, which works because YYYY-MM-DD sorts by date. On 2026-03-02 a day
  // of 2026-03-05 becomes 2026-03-01, while 2026-02-20 stays.
  const yesterday = dayjs().subtract(1, 'day').format('YYYY-MM-DD');
  return day < yesterday ? day : yesterday;
}

/** What has happened to goods on their way, the newest first. */
function journeyOf({ state, payTime = '', ...order }: Order): Group[] {
  const day = pastDayOf(order);
  const before = dayjs(day).subtract(1, 'day').format('YYYY-MM-DD');
  /** Goods leave only once they are paid for. */
  const sincePaid = (time: string, minutes: number) =>
    time > payTime ? time : dayjs(payTime).add(minutes, 'minute').format(TIME);
  // Must run from the latest state to the earliest, as the slice below relies on it. For a day of
  // 2026-03-01 and a payment on 2026-02-28 at 21:00, the fixed 20:05 and 16:30 would come too
  // early and become 21:40 and 21:25.
  const steps: Array<[state: number, group: Group]> = [
    [STATE.COMPLETED, group('已签收', ['商品已签收', `${day} 11:36:00`])],
    [
      STATE.PENDING_RECEIPT,
      group('配送中', ['配送员已出发，送达前会电话联系', `${day} 09:12:00`], ['商品已到达配送站', `${day} 06:40:00`]),
    ],
    [
      SHIPPED,
      group(
        '已出库',
        ['商品已出库，正在运往配送站', sincePaid(`${before} 20:05:00`, 40)],
        ['仓库已完成拣货', sincePaid(`${before} 16:30:00`, 25)],
      ),
    ],
  ];
  // The slice keeps the state reached and the older ones after it: PENDING_RECEIPT gives its own
  // group, then that of SHIPPED, then the payment. Other states give -1 and must stop here,
  // because slice(-1) would show the shipping group.
  const at = steps.findIndex(([reached]) => reached === state);
  return at < 0 ? [] : [...steps.slice(at).map(([, one]) => one), group('已付款', ['订单已付款，等待出库', payTime])];
}

/**
 * A time such as '09:00-15:00' is cut to its start and gets seconds: 09:00:00. Until the goods are
 * fetched, the booking is all there is to tell.
 */
function arrangedJourney(arrangement: Arrangement): Group[] {
  const { madeAt, day, time } = arrangement;
  const made = group('已预约', ['已预约配送，等待取件', madeAt]);
  return isFetched(arrangement)
    ? [group('配送中', ['样机已离店，正在配送', `${day} ${time.split('-')[0]}:00`]), made]
    : [made];
}

/** What the customer has fetched from the store so far. */
function fetchedOf({ lines }: Order): Group[] {
  // Lines that weren't handed out drop out, and the rest are turned round so that the last line
  // comes first. Without any, no group is made, so trackOf can tell by the length that there is
  // nothing to show.
  const out = lines.flatMap(({ name, handedOut }) => (handedOut ? [[`${name} 已出库`, handedOut.at] as const] : []));
  return out.length ? [group('到店自提', ...out.map(([name, at]): [string, string] => [name, at]).reverse())] : [];
}

/** How the goods of an order travel, and how their installation goes on. */
export function trackOf(order: Order): TrackInfo {
  const { state, kind, arrangement, id, day } = order;
  if (kind === 'service' || kind === 'warranty') return {};
  const distributionResult = arrangement ? arrangedJourney(arrangement) : [...fetchedOf(order), ...journeyOf(order)];
  // Installation waits for this as well: an order whose goods haven't moved shows neither part.
  if (!distributionResult.length) return {};
  const isDone = state === STATE.COMPLETED;
  // A carrier is named if one was arranged or some goods are brought, so an order fetched entirely
  // from the store has groups but no carrier. A finished installation takes a day in the past, an
  // open one the promised day, which may lie ahead.
  return {
    distributionResDTO: {
      ...((arrangement || broughtGoods(order).length > 0) && {
        carrierName: arrangement ? '同城速递' : 'Vexa 配送',
        logisticsOrderNo: arrangement?.number ?? `VX${id}`,
      }),
      distributionResult,
    },
    ...(!arrangement &&
      installedLines(order).length > 0 && {
        installationResDTO: {
          installNumber: `AZ${id}`,
          installInfoDTO: [
            {
              installCodeName: isDone ? '安装完成' : '等待安装',
              installContent: isDone ? '安装完成，顾客已验收' : '已预约安装师傅，送达后上门',
              installTime: `${isDone ? pastDayOf(order) : day} 14:00:00`,
            },
          ],
        },
      }),
  };
}
