/*
 * Answers with one lead and a full record for each of its customers. `shownLead` gives the basis,
 * and each record gains the coupon on offer, the calls so far and the portrait. The filter runs
 * last and touches only the customers, so the status and due time still describe the whole lead.
 */
import type { Lead } from '#/features/followUp/followUpRecords';
import { forInterest } from '../checkout/data/settlePurse';
import type { GatewayFunctions } from '../core/types';
import { customerOf } from '../customer/data/customers';
import { followUpsOf } from './data/followUps';
import { callsBefore } from './data/leadCalls';
import { portraitOf } from './data/leadPortraits';
import { allLeads } from './data/leads';
import { shownLead } from './shownLead';

interface DetailQuery {
  trackCode: string;
  /** 0 all, 1 interested, 2 not called yet, 3 to follow up. */
  queryCondition?: number | string;
}

const coupon = { couponAmount: String(forInterest.worth), couponSteps: String(forInterest.quota) };

/**
 * Condition 2 is left out on purpose: it looks up undefined, which is just what a customer without
 * a visit has as intention.
 */
const intentionAsked: Readonly<Partial<Record<number, number>>> = { 1: 1, 3: 5 };

/** What a lead says of each of its customers. */
export const leadDetailFunctions: GatewayFunctions = {
  'app.leads.queryTrackDetail'({ trackCode, queryCondition }: DetailQuery, { pin }) {
    // A lead of somebody else gets the same answer as one that does not exist.
    const lead = allLeads().find((one) => one.trackCode === trackCode && one.staffPin === pin);
    if (!lead) return { success: false, message: '该顾客已由其他同事跟进' };
    const { trackDetailItems, ...about } = shownLead(lead);
    const { sourceType } = lead;
    const condition = Number(queryCondition ?? 0);
    // The portrait is spread last, so its fields win over those of `shownLead`: the list of user
    // types, for one, gains the entries about orders and deposits. The coupon is offered only
    // until a first visit is noted.
    const records = trackDetailItems
      .map(({ customerIntentionTag: intentionTag, ...record }) => ({
        ...record,
        intentionTag,
        sourceType,
        nickName: customerOf(record.customerPin)?.nickname,
        couponInfo: intentionTag ? undefined : coupon,
        audioInfo: callsBefore(followUpsOf(record.id)),
        ...portraitOf(record.customerPin, sourceType, lead.skuId),
      }))
      .filter(({ intentionTag }) => condition === 0 || intentionTag === intentionAsked[condition]);
    return { data: { ...about, trackDetailItems: records } satisfies Lead };
  },
};
