import dayjs from 'dayjs';
import { stored } from '../../core/store';
import { mainlandBuyers as buyers } from '../../customer/data/customers';
import { TIME } from '../../order/data/orderBook';
import { dice } from '../../product/data/goods';
import { stores } from '../../session/data/company';

/** A benefit that a customer can use in a store, perhaps several times. */
export interface Benefit {
  equityKey: string;
  name: string;
  /** The activity that granted it. */
  activityCode: string;
  shopId: number;
  customerPin: string;
  sendCount: number;
  sent: string;
  /** When it was used, the first time first. */
  uses: readonly string[];
  isCanceled?: boolean;
}

const kinds = [
  { name: '净水器滤芯免费检测', sendCount: 2 },
  { name: '智能家居体验课', sendCount: 3 },
  { name: '油烟机上门深度清洁', sendCount: 1 },
  { name: '家电延保体验', sendCount: 1 },
  { name: '以旧换新上门评估', sendCount: 2 },
];

/** What a customer was sent in a year, the latest first. */
function benefitsFor(shopId: number, customer: number): Benefit[] {
  const customerPin = buyers[customer]?.pin ?? '';
  // The first customer has more than a page of them.
  return Array.from({ length: customer ? dice(6, shopId, customer) : 13 }, (_, at) => {
    const kind = kinds[(at + customer) % kinds.length] as (typeof kinds)[number];
    const sent = dayjs()
      .startOf('day')
      .subtract(2 + at * 27 + dice(20, shopId, customer, at), 'day');
    const used = at ? dice(kind.sendCount + 1, shopId, customer, at, 1) : 0;
    const momentOf = (time: number) =>
      sent
        .add(time, 'day')
        .add(660 + dice(500, customer, at, time), 'minute')
        .format(TIME);
    return {
      ...kind,
      equityKey: `QY${shopId}${String(customer).padStart(2, '0')}${String(at).padStart(3, '0')}`,
      activityCode: `HD${sent.format('YYYYMM')}`,
      shopId,
      customerPin,
      sent: sent.format(TIME),
      uses: Array.from({ length: used }, (_, time) => momentOf(time)),
      isCanceled: used === 0 && at % 5 === 4,
    };
  });
}

const records = stored('equities', () =>
  stores
    .filter(({ tenantId }) => tenantId !== 'T4')
    .flatMap(({ id }) => buyers.flatMap((_, customer) => benefitsFor(Number(id), customer))),
);

export const sentBenefits = (): readonly Benefit[] => records.value;

/** Uses one unit. */
export const spendBenefit = (equityKey: string): void =>
  records.change((all) => {
    const benefit = all.find((one) => one.equityKey === equityKey);
    if (benefit) benefit.uses = [...benefit.uses, dayjs().format(TIME)];
  });
