import dayjs from 'dayjs';
import { NOT_REACHED } from '#/features/followUp/customer/intentions';
import { AlreadySoldNotPickedVisitResultEnum } from '#/features/order/enums';
import { stored } from '../../core/store';
import type { Order } from '../../order/data/orderRecords';
import type { FollowUp } from './followUpRecords';
import { begunFollowUps } from './followUpsBegun';

/** By the number of what the talk was about: an order, a deposit, a prepayment, or a customer of a lead. */
const followUps = stored<Record<string, FollowUp[]>>('followUps', begunFollowUps);

/** The newest first. */
export const followUpsOf = (businessNo: string): readonly FollowUp[] => followUps.value[businessNo] ?? [];

/** What the customer of an order said about its goods, if anybody has reached them. */
export const visitResultOf = ({ id, followUp }: Order): number | undefined =>
  followUp ??
  (followUpsOf(id).some(({ intentionTag }) => intentionTag !== NOT_REACHED)
    ? AlreadySoldNotPickedVisitResultEnum.UNSPECIFIED
    : undefined);

/** Calls of which nothing is noted yet. */
const calls = stored<Record<string, string[]>>('calls', () => ({}));

export const noteCall = (businessNo: string): void =>
  calls.change((all) => {
    all[businessNo] = [dayjs().format('YYYY-MM-DD HH:mm'), ...(all[businessNo] ?? [])];
  });

function takeCalls(businessNo: string): readonly string[] {
  const made = calls.value[businessNo] ?? [];
  if (made.length) calls.change((all) => void delete all[businessNo]);
  return made;
}

export const noteFollowUp = (businessNo: string, talk: Omit<FollowUp, 'id' | 'at' | 'calls'>): void =>
  followUps.change((all) => {
    const before = all[businessNo] ?? [];
    const at = dayjs().format('YYYY-MM-DD HH:mm:ss');
    const id = `${businessNo}-${before.length + 1}`;
    all[businessNo] = [{ ...talk, id, at, calls: takeCalls(businessNo) }, ...before];
  });

/** Customers whom the calling service calls from a page of its own. */
export const calledThroughPage: ReadonlySet<string> = new Set(['13900000103', '13900000108', '13900000110']);
