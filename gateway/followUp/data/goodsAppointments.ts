/*
 * Makes 46 appointments for each store and lets them be read by store and changed by id.
 * Customers, goods and the language of the remarks follow the store's tenant. Choices hang on an
 * appointment's place in the list, with cycles of different lengths, so that states, missing
 * phones and missing days mix. Times count back from the moment when the list is made.
 */
import dayjs from 'dayjs';
import { stored } from '../../core/store';
import { hongKong } from '../../core/words/hongKong';
import { customers } from '../../customer/data/customers';
import { dice } from '../../product/data/goods';
import { placeOf, someGoods } from '../../product/data/goodsInStore';
import { stores } from '../../session/data/company';

/** How an appointment stands. */
export const APPOINTMENT = { waiting: 1, visited: 2, over: 4 } as const;

/** A customer who wants to see something in the store. */
export interface GoodsAppointment {
  id: string;
  shopId: number;
  customerPin: string;
  /** Some leave no number. */
  hasPhone: boolean;
  skuId?: string;
  skuName?: string;
  skuImg?: string;
  /** "YYYY-MM-DD HH:mm:ss". */
  subscribeTime: string;
  /** The day on which they come, "YYYY-MM-DD"; some haven't chosen one. */
  arrivedTime?: string;
  /** One of `APPOINTMENT`. */
  subscribeStatus: number;
  remark?: string;
}

const COUNT = 46;
const HOURS_APART = 5;
/** The first come in so many days. */
const AHEAD = 3;
const { waiting, visited, over } = APPOINTMENT;
/**
 * Of seven in a row, four wait, two have visited and one is over.
 */
const states = [waiting, waiting, visited, waiting, over, waiting, visited];
const remarks = ['周六下午到店，想对比两款容量', '已电话确认，带旧机照片来', '下班后到店，约 19 点'];

const begunAppointments = (): GoodsAppointment[] =>
  stores.flatMap(({ id: shopId, tenantId }) => {
    const here = customers.filter(({ areaCode }) => (areaCode === '0852') === (tenantId === 'T4'));
    const place = placeOf({ shopId });
    const words = tenantId === 'T4' ? remarks.map(hongKong) : remarks;
    return Array.from({ length: COUNT }, (_, at): GoodsAppointment => {
      const [goods] = someGoods(1, at * 3 + 2, place);
      const subscribeStatus = states[at % states.length] ?? waiting;
      // The newest was made 3 hours ago and the last, at 45, 228 hours ago, or nine and a half
      // days. The ids run the other way, from "YY1001046" down to "YY1001001" in store 1001.
      const made = dayjs().subtract(3 + at * HOURS_APART, 'hour');
      return {
        id: `YY${shopId}${String(COUNT - at).padStart(3, '0')}`,
        shopId,
        subscribeStatus,
        customerPin: here[dice(here.length, at, shopId, 55)]?.pin ?? '',
        hasPhone: at % 9 !== 3,
        skuId: goods?.skuId,
        skuName: goods?.name,
        skuImg: goods?.picture,
        subscribeTime: made.format('YYYY-MM-DD HH:mm:ss'),
        arrivedTime: at % 15 === 5 ? undefined : made.add(AHEAD, 'day').format('YYYY-MM-DD'),
        remark: subscribeStatus === visited ? words[at % words.length] : undefined,
      };
    });
  });

const book = stored('goodsAppointments', begunAppointments);

/**
 * The id may come as text: "1001" finds the same as 1001, and what isn't a number finds nothing.
 */
export const appointmentsIn = (shopId: unknown): GoodsAppointment[] =>
  book.value.filter((one) => one.shopId === Number(shopId));

export const changeAppointment = (id: string, change: Partial<GoodsAppointment>): void =>
  book.change((all) => {
    const at = all.findIndex((one) => one.id === id);
    const before = all[at];
    // An unknown id gives index -1, so `before` is undefined and nothing changes. A key that is
    // present in `change` with the value undefined clears that field.
    if (before) all[at] = { ...before, ...change };
  });
