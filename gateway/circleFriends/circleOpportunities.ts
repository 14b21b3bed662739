/*
 * Lists prepayments by customers whom the caller's circle friends have sent, and notes which of
 * those customers have been called. Both calls begin with opportunitiesOf, so staff reach only
 * what comes of friends in their own care. A noted contact is kept by deposit number and shows as
 * status "20" the next time the list is read.
 */
import type { Opportunity as ShownOpportunity } from '#/features/circleFriends/opportunities/opportunityRecords';
import { pageFrom1 } from '../core/pageFrom';
import { seal } from '../core/sealed';
import type { GatewayFunctions } from '../core/types';
import { maskedName, maskedPhone } from '../customer/data/customers';
import { sumOf } from '../deposit/data/prestores';
import {
  consumeStatusOf,
  daysLeft,
  isContacted,
  noteContact,
  type Opportunity,
  opportunitiesOf,
} from './data/circleOpportunities';

/**
 * Status "20" also covers prepayments that are spent or no longer usable, since isContacted counts
 * those as needing no call.
 */
const shown = ({ prestore, friend }: Opportunity): ShownOpportunity => ({
  id: prestore.depositNum,
  skuId: prestore.activity.code,
  status: isContacted(prestore) ? '20' : '10',
  consumeStatus: consumeStatusOf(prestore),
  leftEffectDays: daysLeft(prestore),
  customerName: maskedName(prestore.customerName),
  customerPhone: maskedPhone(prestore.customerPhone),
  customerPhoneEncry: prestore.customerPhone && seal('contact', prestore.customerPhone),
  qyName: friend.name,
  activityName: prestore.activity.name,
  prestoreAmount: sumOf(prestore).toFixed(2),
});

interface ListQuery {
  page: number;
  size: number;
  status: string;
  consumeStatus?: string | null;
  qyName?: string | null;
}

/** Customers who have paid ahead, and were sent by circle friends. */
export const circleOpportunitiesFunctions: GatewayFunctions = {
  'app.qlf.queryBusinessOpportunity'(query: ListQuery, { pin, tenant }) {
    // Rows are shaped before they are filtered, because the filters compare the shown values.
    // Asking for status "10" with consumeStatus "50" therefore finds nothing: whatever is not "40"
    // is already "20".
    const found = opportunitiesOf(pin, tenant)
      .map(shown)
      .filter(
        ({ status, consumeStatus, qyName }) =>
          status === String(query.status) &&
          (!query.consumeStatus || consumeStatus === String(query.consumeStatus)) &&
          (!query.qyName || qyName?.includes(query.qyName)),
      );
    const { content, totalPages } = pageFrom1(found, query.page, query.size);
    return { data: { content, totalPages } };
  },
  'app.qlf.updateBusinessOpportunityStatus'({ id }: { id: string }, { pin, tenant }) {
    const opportunity = opportunitiesOf(pin, tenant).find(({ prestore }) => prestore.depositNum === id);
    if (!opportunity) return { success: false, message: '没有找到该商机' };
    // This check keeps a number from being noted twice, as noteContact appends without looking for
    // duplicates.
    if (isContacted(opportunity.prestore)) return { success: false, message: '已联系过该顾客' };
    noteContact(id);
    return {};
  },
};
