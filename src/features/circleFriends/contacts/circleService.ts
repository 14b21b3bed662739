import { request } from '#/net/request';
import type { Opportunity, OpportunitySearch } from '../opportunities/records';
import { ownCircle } from '../servicer';
import {
  circleFriendTypeEnum,
  type FriendActivity,
  type FriendDetail,
  type FriendGroup,
  type FriendPeriod,
} from './records';

interface OpportunityPage {
  content?: readonly Opportunity[] | null;
  totalPages?: number;
}

export const getCircleSolveList = (params: OpportunitySearch) =>
  request<OpportunityPage>({
    functionId: 'app.qlf.queryBusinessOpportunity',
    method: 'GET',
    numKeys: ['totalPages', 'leftEffectDays'],
    params: { ...params, ...ownCircle() },
  });

export const updateBusinessStatus = (params: { id: string }) =>
  request({ functionId: 'app.qlf.updateBusinessOpportunityStatus', params: { ...params, ...ownCircle() } });

const typeOf = (isRec: boolean) => (isRec ? circleFriendTypeEnum.myRecommend : circleFriendTypeEnum.myServed);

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
    params: { ...ownCircle(), type: typeOf(isRec) },
  });

export const getQyDetail = (period: FriendPeriod, isRec: boolean) =>
  request<FriendDetail | null>({
    functionId: 'app.qlf.getQyDetail',
    method: 'GET',
    params: { ...period, ...ownCircle(), type: typeOf(isRec) },
  });
