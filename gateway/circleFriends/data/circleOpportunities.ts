import dayjs from 'dayjs';
import { stored } from '../../core/store';
import { allPrestores, ITEM, itemStateOf } from '../../deposit/data/prestores';
import type { Prestore } from '../../deposit/data/prestoresBegun';
import { type CircleFriend, friendsOf } from './circleFriends';

/** A customer who has paid ahead, and the circle friend who has sent them. */
export interface Opportunity {
  prestore: Prestore;
  friend: CircleFriend;
}

/** Numbers of the prepayments whose customers were called since the demo began. */
const contacted = stored<string[]>('circleContacted', () => []);

/** So many days staff have to call them. */
const DAYS = 15;
export const daysLeft = ({ createTime }: Prestore): number => DAYS - dayjs().diff(createTime, 'day');

export const noteContact = (depositNum: string): void => contacted.change((all) => void all.push(depositNum));

/** "40" still to be spent, "50" spent, "60" not any more. */
export function consumeStatusOf({ items }: Prestore): string {
  const states = items.map(itemStateOf);
  if (states.includes(ITEM.unused)) return '40';
  return states.includes(ITEM.used) ? '50' : '60';
}

/** Of those from before the demo began, staff have called two out of five. Whoever has spent it needs no call. */
export const isContacted = (prestore: Prestore): boolean =>
  contacted.value.includes(prestore.depositNum) ||
  consumeStatusOf(prestore) !== '40' ||
  (Number(prestore.depositNum.slice(-4)) < 5000 && Number(prestore.depositNum.slice(-1)) % 5 < 2);

/** What comes of the friends in somebody's care, the newest first. */
export function opportunitiesOf(pin: string | undefined, tenant: string): Opportunity[] {
  const friends = friendsOf(pin, tenant, 'servicer');
  return allPrestores().flatMap((prestore) => {
    const friend =
      prestore.payTime &&
      friends.find((one) => one.shopId === prestore.shopId && one.customerPins.includes(prestore.customerPin));
    return friend ? [{ prestore, friend }] : [];
  });
}
