/*
 * Makes up the applications that stores have already filed when the demo starts, each paired with
 * how it ended. A shared routine gives every ending a number, an asker, a reason and a time;
 * transfers and plans then add their own lines. Because both kinds walk the same list of endings,
 * a store's transfer and plan at the same place end alike.
 */
import type { MoveType } from '#/features/approvals/transfer/transferRecords';
import { timeBefore } from '../../core/demoStart';
import { placeOf, someGoods } from '../../product/data/goodsInStore';
import { type Store, stores } from '../../session/data/company';
import { staff } from '../../session/data/staff';
import { applyLineOf, moveTypes, type Plan, planLineOf, type Transfer } from './goodsMoves';

/**
 * Undefined stands for an application that nobody has decided on yet.
 */
type Ending = { isAgreed: boolean; remark?: string } | 'withdrawn' | undefined;

/** What became of the applications, from the newest to the oldest. */
const endings: readonly Ending[] = [
  undefined,
  { isAgreed: true },
  { isAgreed: false, remark: '样机已留给顾客，请改从总仓调' },
  { isAgreed: true, remark: '周五可出库' },
  'withdrawn',
  ...Array.from({ length: 8 }, () => ({ isAgreed: true })),
];

/**
 * Taken in turn by place, so the fifth application has the first reason again.
 */
const reasons = ['顾客周六到店自提，本店无现货', '周末活动备货', '展位调整', '补足安全库存'];

/**
 * Only membership counts here; who comes first among the leads follows from the order of the staff
 * list.
 */
const leads = ['manager', 'operations', 'shopkeeper'];

/** What the applications of a store have, whatever they are about. */
function begunIn({ id: shopId, tenantId: tenant }: Store, prefix: string, minutes: number) {
  const own = staff.filter(({ posts }) => posts.some((post) => post.shopId === shopId));
  // Whoever decides first has asked for nothing.
  const [first, ...others] = own.filter(({ posts }) => posts.some(({ role }) => leads.includes(role)));
  // The second lead asks if there is one, then the only lead, then the first of the staff. A store
  // without staff gets no applications at all.
  const by = (others[0] ?? first ?? own[0])?.pin;
  if (!by) return [];
  return endings.map((ending, place) => ({
    ending,
    place,
    move: {
      number: `${prefix}${shopId}${String(endings.length - place).padStart(3, '0')}`,
      tenant,
      shopId,
      by,
      reason: reasons[place % reasons.length] ?? '',
      at: timeBefore(place * 15.5 * 60 + minutes),
    },
  }));
}

/**
 * The seed also sets how many goods are asked for: seed 1 gives 2, seed 2 gives 3 and seed 3 gives
 * 1.
 */
const goodsFor = (shopId: number, seed: number) => someGoods(1 + (seed % 3), seed, placeOf({ shopId }));

/** Applications from before the demo began, in every store. */
export const begunTransfers = () =>
  stores.flatMap((store) =>
    begunIn(store, 'DH', 30).map(({ ending, place, move }) => {
      // The newest, at place 0, gets index 2, a move between stores; place 1 gets index 0, a
      // return to the warehouse.
      const type = moveTypes[(place + 2) % moveTypes.length] as MoveType;
      const lines = goodsFor(store.id, place + 1).map((goods, at) => applyLineOf(goods, type, 1 + at));
      return { ending, move: { ...move, lines } satisfies Transfer };
    }),
  );
export const begunPlans = () =>
  stores.flatMap((store) =>
    begunIn(store, 'NB', 130).map(({ ending, place, move }) => {
      // Quantities grow by three from line to line: 2, 5, 8.
      const lines = goodsFor(store.id, place + 2).map((goods, at) => planLineOf(goods, 2 + 3 * at));
      return { ending, move: { ...move, lines } satisfies Plan };
    }),
  );
