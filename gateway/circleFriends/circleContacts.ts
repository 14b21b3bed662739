/*
 * Answers two calls about the circle friends of the signed-in staff member: the whole list with
 * its activity shares, and the details of one friend. The list comes from friendsOf, already
 * narrowed to the tenant and to one role, then is sorted and grouped by letter. The details start
 * from an id instead, so the handler itself checks that the caller looks after the friend or has
 * won them. Sales and prepayments are worked out afresh on each call, and nothing is changed here.
 */
import type { Contacts } from '#/features/circleFriends/contacts/circleService';
import {
  circleFriendTypeEnum,
  type FriendDetail,
  type FriendGroup,
} from '#/features/circleFriends/contacts/friendRecords';
import { seal } from '../core/sealed';
import type { GatewayFunctions } from '../core/types';
import { maskedPhone } from '../customer/data/customers';
import { allPrestores } from '../deposit/data/prestores';
import { storeById } from '../session/data/company';
import { staffByPin } from '../session/data/staff';
import { type CircleFriend, friendById, friendsOf, isBetween } from './data/circleFriends';
import { broughtSales, broughtSums } from './data/circleSales';

/**
 * The presence of upgradedAt alone decides between type 2 and type 1. The phone number leaves in
 * two forms, masked for reading and sealed under 'contact'.
 */
const shown = ({ qyId, qyPin, name, phone, industry, upgradedAt, activity }: CircleFriend) => ({
  qyId,
  qyPin,
  qyName: name,
  industry,
  activityFlag: activity,
  ...(upgradedAt ? { qyType: '2', qyTypeName: '高级圈友' } : { qyType: '1', qyTypeName: '普通圈友' }),
  mobile: maskedPhone(phone),
  customerPhoneEncrypt: seal('contact', phone),
});

/** By letters, those without one last, then as names are spoken. */
const inOrder = (one: CircleFriend, other: CircleFriend) =>
  (one.letter || 'ZZ').localeCompare(other.letter || 'ZZ') || one.name.localeCompare(other.name, 'zh');

/**
 * A Map keeps the order in which its keys were added, so sorting the friends first also puts the
 * groups in order. The sort works on a copy and leaves the caller's array as it was.
 */
function groupsOf(friends: readonly CircleFriend[]): FriendGroup[] {
  const groups = new Map<string, ReturnType<typeof shown>[]>();
  for (const friend of [...friends].sort(inOrder)) {
    // Friends without a letter share the group "#", which comes last because inOrder sorts them as
    // "ZZ".
    const group = friend.letter || '#';
    groups.set(group, [...(groups.get(group) ?? []), shown(friend)]);
  }
  return [...groups].map(([group, qyInfoList]) => ({ group, qyInfoList }));
}

/**
 * Each share is rounded by itself, so the three need not add up to 100: with one friend in each
 * state they are 33%, 33% and 33%. Dividing by at least 1 gives "0%" for an empty list instead of
 * "NaN%".
 */
const percentOf = (friends: readonly CircleFriend[], activity: CircleFriend['activity']) =>
  `${Math.round((100 * friends.filter((one) => one.activity === activity).length) / (friends.length || 1))}%`;

interface DetailQuery {
  qyId: string;
  startDate?: string;
  endDate?: string;
  type: number;
}

const isRecommended = (type: unknown) => Number(type) === circleFriendTypeEnum.myRecommend;

/** The circle friends of staff. */
export const circleContactFunctions: GatewayFunctions = {
  'app.qlf.queryMyQy'({ type }: { type: number }, { pin, tenant }) {
    const friends = friendsOf(pin, tenant, isRecommended(type) ? 'recommender' : 'servicer');
    return {
      data: {
        qyActiveData: {
          totalQuantity: friends.length,
          activePercent: percentOf(friends, 1),
          inactivePercent: percentOf(friends, 0),
          inactivatedPercent: percentOf(friends, -1),
        },
        qyGroupList: groupsOf(friends),
      } satisfies Contacts,
    };
  },
  'app.qlf.getQyDetail'({ qyId, startDate, endDate, type }: DetailQuery, { pin }) {
    const friend = friendById(qyId);
    // A friend who does not exist and one who belongs to other staff get the same empty answer.
    if (!friend || ![friend.servicer, friend.recommender].includes(pin ?? '')) return { data: null };
    const sales = broughtSales(friend, startDate, endDate);
    const { drainageSaleAmount, drainageSaleQuantity } = broughtSums(sales);
    // Prepayments are matched to whoever looks after the friend, even when the caller is the
    // recommender. The test of payTime has to come before isBetween, which slices it.
    const prestores = allPrestores().filter(
      ({ customerPin, staffPin, payTime }) =>
        staffPin === friend.servicer &&
        friend.customerPins.includes(customerPin) &&
        payTime &&
        isBetween(payTime, startDate, endDate),
    );
    const recommender = staffByPin(friend.recommender);
    // The quantity depends on the type asked for: two orders of three pieces each give "2" for
    // recommended friends, but "6" otherwise.
    return {
      data: {
        qyId,
        qyName: friend.name,
        lastLoginTime: friend.lastLoginAt,
        drainageSaleAmount: drainageSaleAmount.toFixed(2),
        drainageSaleQuantity: String(isRecommended(type) ? sales.length : drainageSaleQuantity),
        prestoreOrderQuantity: String(prestores.length),
        enterpriseName: friend.company,
        industry: friend.industry,
        registerTime: friend.registeredAt,
        upgradeTime: friend.upgradedAt,
        recommenderName: recommender?.name,
        recommenderPhone: maskedPhone(recommender?.phone ?? ''),
        recommenderShopName: storeById(friend.shopId)?.name,
      } satisfies FriendDetail,
    };
  },
};
