/*
 * Keeps the trade-in orders of the staff in one stored book with two lists: renewals taken by the
 * store, and orders that came from elsewhere. The book starts with made-up orders for each member
 * of staff, whose dates are reckoned back from the present so that they look recent. Readers get
 * only the orders of one pin. Changes go through the book's change function, which adds a renewal
 * at the front or fills in the customer of an order from elsewhere.
 */
import dayjs from 'dayjs';
import type { RenewOrderDetail, VIZOrder } from '#/features/tradeIn/tradeInRecords';
import type { RenewOrderRecord } from '#/features/tradeIn/tradeInService';
import { equityIssuedStatusEnum as issued, equityUsedStatusEnum as used } from '#/shell/enums';
import { stored } from '../../core/store';
import { mainlandBuyers } from '../../customer/data/customers';
import { TIME } from '../../order/data/orderBook';
import { type Staff, staff } from '../../session/data/staff';
import { pictureOfClass, sizesIn } from './tradeInClasses';

type Benefit = Pick<
  RenewOrderDetail,
  'equityStatus' | 'equityStatusName' | 'equityFailReason' | 'equityInfoDTO' | 'appointmentSubsidyInfoDTO'
>;

/** An old product that is collected, with plain phone numbers. */
export interface KeptRenewal extends RenewOrderRecord, Benefit {
  orderNo: string;
  createPin: string;
  createTime: string;
  orderStatus: keyof typeof stateNames;
  /** What it turned out to be at the visit. */
  found?: { classificationName: string; standardName: string };
}

/**
 * customerPin is absent until somebody has named the customer; customerFlag is 1 as long as that
 * is still to be done.
 */
export interface KeptVIZOrder extends VIZOrder {
  createPin: string;
  orderStatus: keyof typeof stateNames;
  customerPin?: string;
}

/**
 * The keys are also the type of orderStatus, so a new state has to be entered here before an order
 * can have it.
 */
export const stateNames = { 10: '待派单', 20: '待上门', 30: '已完成', 40: '已取消' } as const;

const waiting: Benefit = { equityStatus: issued.unissued, equityStatusName: '待发放' };
const given = (status: number, statusName: string): Benefit => ({
  equityStatus: issued.issued,
  equityStatusName: '已发放',
  equityInfoDTO: { status, statusName, endTime: dayjs().add(30, 'day').format('YYYY-MM-DD') },
});

/** How the orders from before the demo began stand, the newest first. */
const begun: ReadonlyArray<readonly [state: KeptRenewal['orderStatus'], benefit: Benefit]> = [
  [10, waiting],
  [20, waiting],
  [20, waiting],
  [30, given(used.noused, '未使用')],
  [
    30,
    {
      ...given(used.used, '已使用'),
      appointmentSubsidyInfoDTO: { statusName: '已到账', subsidyAmount: '300.00' },
    },
  ],
  [40, { equityStatus: issued.unissued, equityStatusName: '不发放' }],
  [30, { equityStatus: issued.issuedFailed, equityStatusName: '发放失败', equityFailReason: '顾客账号未实名' }],
  [30, given(used.locked, '使用中')],
  [30, given(used.expired, '已过期')],
  [40, { equityStatus: issued.unissued, equityStatusName: '不发放' }],
  [30, given(used.used, '已使用')],
  [30, given(used.cancel, '已作废')],
  [30, given(used.noused, '未使用')],
];

/**
 * This city takes all classes at their full price, so the made-up orders carry the prices of the
 * table unchanged.
 */
const CITY = '330100';
/**
 * All of these are fetched by a visit, which fits the appointment date that each made-up order
 * gets.
 */
const classCodes = ['J01', 'J02', 'J03', 'J04', 'J05'];

/**
 * The place of the member of staff keeps the numbers apart: at place 2 the first order ends in
 * 0201, the second in 0202. That leaves room for 99 orders each.
 */
function begunRenewals({ pin, name }: Staff, place: number): KeptRenewal[] {
  return begun.map(([orderStatus, benefit], at): KeptRenewal => {
    // Three days lie between two orders, the first being from yesterday at 10:00. The hour stays
    // between 10 and 17, and the minute wraps at 60: the fifth order, at 4, is 13 days old and
    // from 14:08.
    const time = dayjs()
      .subtract(at * 3 + 1, 'day')
      .hour(10 + (at % 8))
      .minute((at * 17) % 60)
      .second(0);
    // Adding the place makes neighbouring members of staff begin with different customers; the
    // remainder starts over when the customers run out.
    const customer = mainlandBuyers[(at + place) % mainlandBuyers.length];
    // The first size is what was ordered. The second serves as what the visit found, so completed
    // orders show a difference between the two.
    const [size, other] = sizesIn(CITY, classCodes[at % classCodes.length]);
    const { name: standardName = '', classificationName = '', priceObj } = size ?? {};
    return {
      orderNo: `HX${time.format('YYMMDD')}${String(place * 100 + at + 1).padStart(4, '0')}`,
      createPin: pin,
      createTime: time.format(TIME),
      orderStatus,
      ...benefit,
      ...(orderStatus === 30 && { found: { classificationName, standardName: other?.name ?? standardName } }),
      customerPin: customer?.pin,
      customerMobile: customer?.phone,
      customerName: customer?.nickname ?? '',
      appointmentDate: time.add(3, 'day').format('YYYY-MM-DD'),
      receiverName: customer?.name ?? '',
      receiverMobile: customer?.phone ?? '',
      provinceRegionCode: '330000',
      provinceRegionName: '浙江省',
      cityRegionCode: CITY,
      cityRegionName: '杭州市',
      countyRegionCode: '330108',
      countyRegionName: '滨江区',
      townRegionCode: '330108001',
      townRegionName: '西兴街道',
      detailAddress: `江晖路 ${88 + at} 号 ${at + 2} 幢 ${at + 3}01`,
      classificationCode: size?.classificationCode,
      classificationName,
      classificationImageUrl: pictureOfClass(classificationName),
      standardCode: size?.code,
      standardName,
      merchantCode: priceObj?.merchantCode,
      minPrice: priceObj?.minPrice,
      maxPrice: priceObj?.maxPrice,
      paymentType: priceObj?.paymentType,
      activity_id: '',
      orderType: 2,
      fromSubChannel: 1,
      operatorName: name,
      orderRemark: '',
    };
  });
}

/** Product, price, state, and whether somebody still has to say for whom it is. */
const begunElsewhere: ReadonlyArray<readonly [string, number, KeptVIZOrder['orderStatus'], boolean]> = [
  ['滚筒洗衣机 8 公斤', 160, 10, true],
  ['三门冰箱 210 升', 120, 10, true],
  ['挂机空调 1.5 匹', 180, 10, false],
  ['液晶电视 55 英寸', 60, 30, false],
  ['对开门冰箱 520 升', 190, 40, false],
];

/**
 * Ten numbers are set aside for each place, enough for the five rows: place 3 and the second row
 * give the id 5031 and a number ending in 0032.
 */
const begunVIZOrders = ({ pin, name }: Staff, place: number): KeptVIZOrder[] =>
  begunElsewhere.map(([productName, price, orderStatus, isIncomplete], at) => {
    const time = dayjs()
      .subtract(at * 2 + 1, 'day')
      .hour(9 + at)
      .minute(20)
      .second(0);
    return {
      id: String(5000 + place * 10 + at),
      orderNo: `VZ${time.format('YYMMDD')}${String(place * 10 + at + 1).padStart(4, '0')}`,
      productName,
      createTime: time.format(TIME),
      price,
      orderStatus,
      customerFlag: isIncomplete ? 1 : 0,
      createPin: pin,
      createBy: String(9000 + place),
      createByName: name,
    };
  });

/**
 * flatMap hands each callback the index in staff as the second argument, and that is the place
 * from which numbers and customers follow.
 */
const book = stored('tradeInOrders', () => ({
  renewals: staff.flatMap(begunRenewals),
  vizOrders: staff.flatMap(begunVIZOrders),
}));

/**
 * Without a pin nothing matches, and the list is empty.
 */
export const renewalsOf = (pin?: string) => book.value.renewals.filter(({ createPin }) => createPin === pin);
export const vizOrdersOf = (pin?: string) => book.value.vizOrders.filter(({ createPin }) => createPin === pin);

export const keepRenewal = (createPin: string, record: RenewOrderRecord): void =>
  book.change(({ renewals }) => {
    // Counted before the order is added. The list only grows here, so each new number is one
    // higher than the last: with 26 renewals kept it ends in 9026.
    const orderNo = `HX${dayjs().format('YYMMDD')}${String(9000 + renewals.length)}`;
    const now = dayjs().format(TIME);
    // The spread of the record comes first so that number, owner, time, state and benefit are set
    // here, whatever the record brought along. Adding at the front keeps the newest first.
    renewals.unshift({ ...record, ...waiting, orderNo, createPin, createTime: now, orderStatus: 10 });
  });

/** Somebody has said for whom it is. */
export const completeVIZOrder = (orderNo: string, customerPin: string): void =>
  book.change(({ vizOrders }) => {
    const order = vizOrders.find((one) => one.orderNo === orderNo);
    // Changes the kept order in place; an unknown number changes nothing. With the flag at 0 a
    // second submission is turned down.
    if (order) Object.assign(order, { customerFlag: 0, customerPin });
  });
