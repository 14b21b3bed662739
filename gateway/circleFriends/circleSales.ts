/*
 * Reports what circle friends bring in, in two parallel sets of calls: sales credited to staff,
 * and orders made through a friend's link. Each set has a page with one row per friend, a summary
 * over all friends, and a page of single orders for one friend. Friends are picked first, always
 * those in the caller's care, then their sales are gathered for the dates asked, and last summed
 * or turned into rows.
 */
import type {
  Achievement,
  BroughtOrder,
  FriendAchievement,
  LinkOrder,
} from '#/features/circleFriends/achievements/achievementService';
import { pageFrom0 } from '../core/pageFrom';
import type { Call, GatewayFunctions } from '../core/types';
import { type CircleFriend, friendById, friendsOf } from './data/circleFriends';
import { type BroughtSale, broughtSales, broughtSums, type LinkSale, linkSales, linkSums } from './data/circleSales';

interface Query {
  page?: number | string;
  size?: number | string;
  startDate?: string;
  endDate?: string;
  qyId?: string;
}

/** Staff see what came of the friends whom they look after, whomever a call names. */
const ownFriends = ({ pin, tenant }: Call) => friendsOf(pin, tenant, 'servicer');

/**
 * Gives a list of one or none, so that the detail pages can use the same gathering functions as
 * the summaries. A friend in someone else's care yields an empty page, not an error.
 */
function ownFriend({ qyId }: Query, { pin, tenant }: Call): CircleFriend[] {
  const friend = friendById(qyId);
  return friend?.servicer === pin && friend?.tenant === tenant ? [friend] : [];
}

const nameOf = ({ qyId, qyPin, name: qyName }: CircleFriend) => ({ qyId, qyPin, qyName });

/**
 * Sales are joined friend by friend, so they run from newest to oldest within one friend but not
 * across several.
 */
const brought = (friends: readonly CircleFriend[], { startDate, endDate }: Query): BroughtSale[] =>
  friends.flatMap((friend) => broughtSales(friend, startDate, endDate));
const linked = (friends: readonly CircleFriend[], { startDate, endDate }: Query): LinkSale[] =>
  friends.flatMap((friend) => linkSales(friend, startDate, endDate));

const broughtRow = ({ order, amount, pieces, isFirst }: BroughtSale): BroughtOrder => ({
  orderNum: order.id,
  productName: order.lines[0]?.name,
  saleAmount: amount,
  saleQuantity: pieces,
  paymentDate: order.payTime,
  orderType: isFirst ? 0 : 1,
});

/**
 * The name is that of the first line only, while price and skuNum cover the whole order: lines of
 * 2 and 1 pieces show as 3.
 */
const linkRow = ({ order, commission, state }: LinkSale): LinkOrder => ({
  orderId: order.id,
  skuName: order.lines[0]?.name,
  price: order.toPay,
  skuNum: order.lines.reduce((sum, { num }) => sum + num, 0),
  commissionAmount: commission,
  ...state,
});

/** What circle friends have brought in. */
export const circleSalesFunctions: GatewayFunctions = {
  'app.qlf.queryQySalesPage'(query: Query, call) {
    // Friends who have sold nothing in the period stay in the list with zero sums.
    const rows = ownFriends(call).map((friend) => ({ ...nameOf(friend), ...broughtSums(brought([friend], query)) }));
    // Sorting has to come before paging, or each page would be ranked only within itself.
    rows.sort((a, b) => b.drainageSaleAmount - a.drainageSaleAmount);
    return { data: pageFrom0<FriendAchievement>(rows, query.page, query.size) };
  },
  'app.qlf.performanceSummary': (query: Query, call) => ({
    data: broughtSums(brought(ownFriends(call), query)) satisfies Achievement,
  }),
  'app.qlf.queryQySalesDetailPage': (query: Query, call) => ({
    data: pageFrom0(brought(ownFriend(query, call), query).map(broughtRow), query.page, query.size),
  }),

  'app.qlf.cps.qySalesPage'(query: Query, call) {
    const rows = ownFriends(call).map((friend) => ({ ...nameOf(friend), ...linkSums(linked([friend], query)) }));
    rows.sort((a, b) => b.commissionAmount - a.commissionAmount);
    return { data: pageFrom0<FriendAchievement>(rows, query.page, query.size) };
  },
  'app.qlf.cps.performanceSummary': (query: Query, call) => ({
    data: linkSums(linked(ownFriends(call), query)) satisfies Achievement,
  }),
  'app.qlf.cps.qySalesDetailPage': (query: Query, call) => ({
    data: pageFrom0(linked(ownFriend(query, call), query).map(linkRow), query.page, query.size),
  }),
};
