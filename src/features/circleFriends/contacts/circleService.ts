/*
 * Asks the gateway for the staff member's circle friends, as a list or one at a time. Both
 * requests add the staff member's own circle and turn isRec into the numeric type, so callers
 * never handle that number.
 */
import { request } from '#/net/request';
import { ownCircle } from '../servicer';
import {
  circleFriendTypeEnum,
  type FriendActivity,
  type FriendDetail,
  type FriendGroup,
  type FriendPeriod,
} from './friendRecords';

/**
 * True gives 2 and false gives 1.
 */
const typeOf = (isRec: boolean) => (isRec ? circleFriendTypeEnum.myRecommend : circleFriendTypeEnum.myServed);

/**
 * Both parts may be missing or null, and so may the whole answer.
 */
export interface Contacts {
  qyActiveData?: FriendActivity | null;
  qyGroupList?: readonly FriendGroup[] | null;
}

/** `isRec`: those whom the staff member has won for the circle, otherwise those whom they look after. */
export const getContact = (isRec: boolean) =>
  request<Contacts | null>({
    functionId: 'app.qlf.queryMyQy',
    method: 'GET',
    numKeys: ['activityFlag'],
    bigNumKeys: ['qyId'],
    params: { ...ownCircle(), type: typeOf(isRec) },
  });

/**
 * The circle and the type are spread in after the period, so they win over keys of the same name
 * in it.
 */
export const getQyDetail = (period: FriendPeriod, isRec: boolean) =>
  request<FriendDetail | null>({
    functionId: 'app.qlf.getQyDetail',
    method: 'GET',
    params: { ...period, ...ownCircle(), type: typeOf(isRec) },
  });
