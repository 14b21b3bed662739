/*
 * Answers with one page of the store's sales opportunities, searched by the customer's name or
 * phone. The search comes before the paging, so totalPages counts matches only, and just the
 * entries of that page are masked and sealed for display.
 */
import type { Opportunity as ShownOpportunity } from '#/features/comfort/home/comfortOpportunity';
import { pageFrom1 } from '../core/pageFrom';
import { seal } from '../core/sealed';
import type { GatewayFunctions } from '../core/types';
import { inBothWays } from '../core/words/hongKong';
import { customerOf, maskedName, maskedPhone } from '../customer/data/customers';
import { storeOf } from '../session/storeOf';
import { type Opportunity, opportunitiesOf, statusOf } from './data/opportunities';

/**
 * Indexed by what statusOf returns, so the sequence matters.
 */
const statusNames = ['待开单', '已报价', '已下单'] as const;

function shown(opportunity: Opportunity): ShownOpportunity {
  const { name = '', phone = '' } = customerOf(opportunity.userPin) ?? {};
  // Equal names are joined once: 上海市 as both province and city appears a single time. Whatever
  // lies below the town is left out, and *** takes its place.
  const { provinceName, cityName, countyName, townName } = opportunity.address;
  const status = statusOf(opportunity);
  return {
    opportunityCode: opportunity.code,
    status,
    statusName: statusNames[status],
    customerName: maskedName(name),
    customerPhone: maskedPhone(phone),
    customerPhoneEncrypt: seal('contact', phone),
    // Some provinces are a city.
    address: `${[...new Set([provinceName, cityName, countyName, townName])].join('')}***`,
    requirementList: opportunity.wishes.map((title) => ({ title })),
  };
}

function isFound({ userPin }: Opportunity, word: string): boolean {
  // Compares with the full name and phone, not the masked ones. An empty word finds everybody.
  const { name = '', phone = '' } = customerOf(userPin) ?? {};
  return !word || phone.includes(word) || inBothWays(name).includes(word);
}

/** What customers want for their homes. */
export const opportunityFunctions: GatewayFunctions = {
  'app.sch.opportunity.page'({ page, size, searchKeyWord = '' }: { [name: string]: string }, call) {
    const found = opportunitiesOf(storeOf(call)?.id ?? 0).filter((one) => isFound(one, searchKeyWord.trim()));
    const { content, totalPages } = pageFrom1(found, page, size);
    return { data: { content: content.map(shown), totalPages } };
  },
};
