import dayjs from 'dayjs';
import { stored } from '../../core/store';
import { isCancelled } from '../../order/data/orders';
import { type Booking, booked, ownOrders } from '../../results/data/performance';
import { begunFriends, type CircleFriend } from './circleFriendsBegun';

export type { CircleFriend } from './circleFriendsBegun';

const begun = stored('circleFriendsBegun', begunFriends);
/** What has changed since, by `qyId`. */
const changes = stored<Record<string, Partial<CircleFriend>>>('circleFriends', () => ({}));

export function friendById(qyId: unknown): CircleFriend | undefined {
  const friend = begun.value.get(String(qyId));
  return friend && { ...friend, ...changes.value[friend.qyId] };
}

export const changeFriend = (qyId: string, change: Partial<CircleFriend>): void =>
  changes.change((all) => {
    all[qyId] = { ...all[qyId], ...change };
  });

/** Those whom somebody looks after, or has won for the circle. */
export const friendsOf = (pin: string | undefined, tenant: string, as: 'servicer' | 'recommender'): CircleFriend[] =>
  [...begun.value.values()]
    .map((friend) => ({ ...friend, ...changes.value[friend.qyId] }))
    .filter((friend) => friend.tenant === tenant && friend[as] === pin);

/** What customers whom a friend has sent have bought and kept, from whoever looks after the friend. The newest first. */
export function salesThrough({ customerPins, servicer, shopId }: CircleFriend): Booking[] {
  if (!customerPins.length) return [];
  const orders = ownOrders({ pin: servicer, shopId });
  return booked(orders.filter((order) => customerPins.includes(order.userPin) && !isCancelled(order)));
}

/** Whether something was on one of these days, both "YYYY-MM-DD" and counted in. */
export const isBetween = (at: string, start = '', end = dayjs().format('YYYY-MM-DD')): boolean =>
  at.slice(0, 10) >= start && at.slice(0, 10) <= end;
