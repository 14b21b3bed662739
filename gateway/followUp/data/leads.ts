/*
 * Builds the leads that staff follow up, from two origins that share the `Lead` shape.
 * `foundLeads` makes up those that `stored` keeps under `leads`, while `saleLeads` derives its own
 * from orders, deposits and prestores whenever `allLeads` is called, so a cancelled order drops
 * out by itself. `allLeads` merges both, sorted by time and then by track code. The `businessNo`
 * of each customer is the key under which their follow-ups are looked up.
 */
import dayjs from 'dayjs';
import { SourceTypeEnum } from '#/features/followUp/followUpRecords';
import { stored } from '../../core/store';
import { customers, isWalkIn } from '../../customer/data/customers';
import { allDeposits } from '../../deposit/data/deposits';
import { allPrestores } from '../../deposit/data/prestores';
import { allOrders, isCancelled } from '../../order/data/orders';
import { dice, PICTURES } from '../../product/data/goods';
import { placeOf, someGoods } from '../../product/data/goodsInStore';
import { staff } from '../../session/data/staff';

const TIME = 'YYYY-MM-DD HH:mm:ss';

/** Kinds of documents that leads are about. */
export const DOCUMENT = { visit: 0, prospects: 1, sale: 2 } as const;

/** Customers whom a staff member has to follow up. */
export interface Lead {
  trackCode: string;
  sourceType: number;
  /** One of `DOCUMENT`. */
  documentType: number;
  tenant: string;
  shopId: number;
  staffPin: string;
  createTime: string;
  skuId?: string;
  skuName?: string;
  skuImage?: string;
  /** Talks with them are noted under `businessNo`, the document's or one of their own. */
  customers: ReadonlyArray<{ customerPin: string; businessNo: string }>;
}

const { QKZH, ZZQK, ZZYY, YCHF, RCDJ, XSDD, TGYH, XQQK } = SourceTypeEnum;
/**
 * Leads take these in turn by their position, so the order decides which lead gets which source.
 */
const found = [QKZH, ZZYY, XQQK, ZZQK, TGYH];
const COUNT = 40;
/**
 * The last of the 40 lies 360 + 39 * 290 = 11,670 minutes, a little over eight days, before today
 * began. The seven days that `dueOf` allows are therefore already over for the oldest ones, unless
 * another time was agreed.
 */
const MINUTES_APART = 290;
/** From the evening before on. */
const NEWEST = 6 * 60;

/** Those that data has found, for everybody in a store. */
function foundLeads(): Lead[] {
  return staff.flatMap(({ pin: staffPin, posts }, person) =>
    posts.flatMap(({ tenantId: tenant, shopId }) => {
      // A post without a shop gets no leads.
      if (!shopId) return [];
      const place = placeOf({ shopId });
      // Customers with area code 0852 go only to tenant T4, and T4 gets no others.
      const here = customers.filter(({ areaCode }) => (areaCode === '0852') === (tenant === 'T4'));
      return Array.from({ length: COUNT }, (_, at): Lead => {
        // The count runs backwards, so the newest lead ends in 040 and the oldest in 001. Shop
        // 1001, person 3 and the newest lead give GJ100103040. `shownLead` reads the last three
        // characters as a number, so they have to stay digits.
        const trackCode = `GJ${shopId}${String(person).padStart(2, '0')}${String(COUNT - at).padStart(3, '0')}`;
        const [goods] = someGoods(1, at + person, place);
        // Positions 2, 6, 10 and so on get three customers in a row from here; the remainder wraps
        // round at the end of the list.
        const first = dice(here.length, at, person, 31);
        return {
          trackCode,
          tenant,
          shopId,
          staffPin,
          sourceType: found[at % found.length] ?? QKZH,
          documentType: at % 3 ? DOCUMENT.prospects : DOCUMENT.visit,
          createTime: dayjs()
            .startOf('day')
            .subtract(NEWEST + at * MINUTES_APART, 'minute')
            .format(TIME),
          skuId: goods?.skuId,
          skuName: goods?.name,
          skuImage: goods?.picture,
          customers: Array.from({ length: at % 4 === 2 ? 3 : 1 }, (__, i) => ({
            customerPin: here[(first + i) % here.length]?.pin ?? '',
            businessNo: `${trackCode}-${i + 1}`,
          })),
        };
      });
    }),
  );
}
const kept = stored('leads', foundLeads);

/** What data has found for a staff member, the newest first. */
export const leadsFoundFor = (staffPin: string, tenant: string): readonly Lead[] =>
  kept.value.filter((lead) => lead.staffPin === staffPin && lead.tenant === tenant);

type Sold = Pick<Lead, 'tenant' | 'shopId' | 'staffPin' | 'createTime'>;

/**
 * The order or deposit number serves as `businessNo` and, behind GD, as the track code. A visit
 * noted from the document and one noted from the lead thus meet under the same key.
 */
const aboutSale = (
  sourceType: number,
  { tenant, shopId, staffPin, createTime }: Sold,
  customer: Lead['customers'][number],
  goods: Pick<Lead, 'skuId' | 'skuName' | 'skuImage'>,
): Lead => ({
  trackCode: `GD${customer.businessNo}`,
  sourceType,
  documentType: DOCUMENT.sale,
  tenant,
  shopId,
  staffPin,
  createTime,
  ...goods,
  customers: [customer],
});

/** What was sold or paid ahead is followed up for so many days. */
const DAYS = 15;

/** Tenants whose staff can't call a customer from the order, or from what was paid ahead. */
const uncalled: Readonly<Record<'order' | 'deposit', readonly string[]>> = {
  order: ['T1', 'T4'],
  deposit: ['T3', 'T4'],
};

function saleLeads(): Lead[] {
  // Times are compared as text, which follows the calendar only while `createTime` is written in
  // the same format as `TIME`.
  const since = dayjs().subtract(DAYS, 'day').format(TIME);
  const isNew = ({ createTime }: Sold) => createTime > since;
  // Serves deposits and prestores alike: without a `payTime` nothing was paid, so there is no
  // lead.
  const isPaidAhead = (one: Sold & { payTime?: string }) =>
    isNew(one) && one.payTime && !uncalled.deposit.includes(one.tenant);
  return [
    ...allOrders()
      .filter(
        (order) =>
          isNew(order) && !isCancelled(order) && !isWalkIn(order.userPin) && !uncalled.order.includes(order.tenant),
      )
      .map((order) => {
        const [line] = order.lines;
        // Only the first line of an order stands for it. The prefix is added only where there is a
        // picture, so a missing one stays undefined instead of becoming a broken path.
        const goods = { skuId: line?.skuId, skuName: line?.name, skuImage: line?.picture && PICTURES + line.picture };
        return aboutSale(XSDD, order, { customerPin: order.userPin, businessNo: order.id }, goods);
      }),
    ...allDeposits()
      .filter(isPaidAhead)
      .map((deposit) => {
        const { customerPin, depositNum: businessNo, goods } = deposit;
        const [first] = goods;
        const { skuCode: skuId, skuName, skuImage } = first ?? {};
        return aboutSale(RCDJ, deposit, { customerPin, businessNo }, { skuId, skuName, skuImage });
      }),
    ...allPrestores()
      .filter(isPaidAhead)
      .map((prestore) => {
        const { customerPin, depositNum: businessNo, activity } = prestore;
        // A prestore is shown by the name of its activity, with neither sku nor picture.
        return aboutSale(YCHF, prestore, { customerPin, businessNo }, { skuName: activity.name });
      }),
  ];
}

/** The newest first. */
export const allLeads = (): Lead[] =>
  [...kept.value, ...saleLeads()].sort((one, other) =>
    `${other.createTime} ${other.trackCode}`.localeCompare(`${one.createTime} ${one.trackCode}`),
  );
