import dayjs from 'dayjs';
import { stored } from '../../core/store';
import { customerOf, maskedPhone } from '../../customer/data/customers';
import { cartOf } from './carts';

/** A cart that waits for its customer to come back. */
export interface KeptParked {
  /** Longer than a number can hold. */
  id: string;
  shopId: number;
  cartId: string;
  cartType: string;
  customerName?: string;
  /** Masked. */
  customerPhone?: string;
  customerPin: string;
  customerImg?: string;
  areaCode?: string;
  remark?: string;
  createTime: string;
}

const FIRST_ID = 90_071_992_547_409_910n;

/** Negotiations are carts that customers have sent to the store. */
const plans: ReadonlyArray<readonly [pin: string, cartType: number, shopId: number, hours: number, remark: string]> = [
  ['su_wan', 0, 1001, 3, '周末和家人来看洗衣机尺寸'],
  ['lu_chen', 0, 1001, 26, ''],
  ['cen_yang', 0, 1001, 50, '等新款手机到货'],
  ['ye_zhiqiu', 9, 1001, 1, '两件一起买，能否便宜些'],
  ['song_ci', 9, 1001, 20, ''],
  ['ho_ka_yan', 0, 1401, 5, '星期六再來'],
  ['lu_chen', 1, 1001, 4, '新房下月交付，先付定金'],
  ['cen_yang', 1, 1001, 30, ''],
];

const begunParked = (): KeptParked[] =>
  plans.flatMap(([customerPin, cartType, shopId, hours, remark], at) => {
    const customer = customerOf(customerPin);
    const cart = cartOf({ userPin: customerPin, cartType });
    return customer && cart
      ? {
          id: String(FIRST_ID + BigInt(plans.length - at)),
          shopId,
          cartId: cart.id,
          cartType: String(cartType),
          customerName: customer.name,
          customerPhone: maskedPhone(customer.phone),
          customerPin,
          customerImg: '',
          areaCode: customer.areaCode,
          remark,
          createTime: dayjs().subtract(hours, 'hour').format('YYYY-MM-DD HH:mm:ss'),
        }
      : [];
  });

const parked = stored<KeptParked[]>('parkedCarts', begunParked);

/** The newest first. */
export const allParked = (): readonly KeptParked[] => parked.value;

/**
 * Parks a cart, or parks it again with what is said of it now. Only the form for it gives an area code: where a sale just
 * ends, what staff have typed before stays.
 */
export function park(entry: Omit<KeptParked, 'id'>): void {
  parked.change((all) => {
    const id = String(BigInt(all[0]?.id ?? FIRST_ID) + 1n);
    const others = all.filter(({ cartId }) => cartId !== entry.cartId);
    const typed = entry.areaCode ? entry : (all.find(({ cartId }) => cartId === entry.cartId) ?? entry);
    const { customerName, customerPhone, areaCode, remark } = typed;
    all.splice(0, all.length, { id, ...entry, customerName, customerPhone, areaCode, remark }, ...others);
  });
}

export const dropParked = (isGone: (one: KeptParked) => boolean): void =>
  parked.change((all) => void all.splice(0, all.length, ...all.filter((one) => !isGone(one))));
