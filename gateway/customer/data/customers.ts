import { createHash } from 'node:crypto';
import { stored } from '../../core/store';

/** 10 for everybody who has an account; 90 for companies. */
const LEVELS = { plain: 10, silver: 30, gold: 50, company: 90 } as const;
type CustomerLevel = keyof typeof LEVELS;

const levelNames: Record<CustomerLevel, string> = {
  plain: '注册会员',
  silver: '银卡会员',
  gold: '金卡会员',
  company: '企业客户',
};

/** Someone who buys. Their account is the maker's, so all tenants know them. */
export interface Customer {
  pin: string;
  name: string;
  nickname: string;
  /** "0086" or "0852". */
  areaCode: string;
  phone: string;
  email?: string;
  level: CustomerLevel;
  /** Registered by a store: has never opened the shopping app. */
  isOfStore?: boolean;
  /** The account is closed for now. */
  isFrozen?: boolean;
}

const mainland = (
  pin: string,
  name: string,
  phone: string,
  level: CustomerLevel,
  more: Partial<Customer> = {},
): Customer => ({ pin, name, nickname: name, areaCode: '0086', phone, email: `${pin}@mail.example`, level, ...more });

const hongKong = (...[pin, name, phone, level, more]: Parameters<typeof mainland>): Customer =>
  mainland(pin, name, phone, level, { areaCode: '0852', ...more });

/** The demo customers. */
export const customers: readonly Customer[] = [
  mainland('su_wan', '苏晚', '13900000101', 'gold', { nickname: '晚晚' }),
  mainland('lu_chen', '陆沉', '13900000102', 'plain'),
  mainland('ye_zhiqiu', '叶知秋', '13900000103', 'silver', { nickname: '一叶知秋' }),
  mainland('qingfeng', '清风装饰', '13900000104', 'company'),
  mainland('meng_lan', '孟岚', '13900000105', 'plain', { isOfStore: true, email: undefined }),
  mainland('bai_yu', '白榆', '13900000106', 'silver', { isFrozen: true }),
  mainland('wen_jing', '温静', '13900000107', 'plain', { isOfStore: true, email: undefined }),
  mainland('cen_yang', '岑阳', '13900000108', 'gold'),
  mainland('pei_xing', '裴行', '13900000109', 'plain'),
  mainland('jian_ning', '简宁', '13900000110', 'silver'),
  mainland('mo_bei', '莫北', '13900000111', 'plain'),
  mainland('song_ci', '宋辞', '13900000112', 'gold'),
  mainland('shanlan', '山岚民宿', '13900000113', 'company'),
  hongKong('ho_ka_yan', '何嘉欣', '61230101', 'gold', { nickname: 'Karen' }),
  hongKong('lam_tsz_kit', '林子傑', '61230102', 'plain'),
  hongKong('chan_wing_sze', '陳詠詩', '61230103', 'silver', { isOfStore: true }),
  hongKong('harbour_cafe', '海旁茶座', '61230104', 'company'),
];

/** Those from the mainland who can buy. */
export const mainlandBuyers = customers.filter(({ areaCode, isFrozen }) => areaCode === '0086' && !isFrozen);

const registered = stored<Customer[]>('customers', () => []);

const everybody = () => [...customers, ...registered.value];

/** Walk-in customers of a till share its account; each till has its own, or two sales would fill one cart. */
export function publicPinOf(shopId: number, till: string): string {
  return `walkin_${shopId}_${createHash('sha256').update(till).digest('hex').slice(0, 8)}`;
}

export const isWalkIn = (pin: string): boolean => pin.startsWith('walkin_');

const walkIn = (pin: string): Customer => ({
  pin,
  name: '公共顾客',
  nickname: '公共顾客',
  areaCode: '',
  phone: '',
  level: 'plain',
});

export const customerOf = (pin: unknown): Customer | undefined =>
  typeof pin === 'string' && isWalkIn(pin) ? walkIn(pin) : everybody().find((one) => one.pin === pin);

/** Whether a document is in a name that has this word: that of its form, which may be left as 顾客, or of the account. */
export const isInName = (
  { customerName, customerPin }: { customerName?: string; customerPin?: string },
  word: string,
): boolean => (customerName ?? '').includes(word) || (customerOf(customerPin)?.name.includes(word) ?? false);

/** "86" is "0086". */
const fourDigits = (areaCode: unknown) => String(areaCode ?? '').padStart(4, '0');

export const customerByPhone = (areaCode: unknown, phone: unknown): Customer | undefined =>
  everybody().find((one) => one.areaCode === fourDigits(areaCode) && one.phone === String(phone));

const phones: Record<string, RegExp> = { '0086': /^1[3-9]\d{9}$/, '0852': /^[2-9]\d{7}$/ };

export const isPhone = (areaCode: unknown, phone: unknown): boolean =>
  phones[fourDigits(areaCode)]?.test(String(phone)) ?? false;

/** A store opens an account for someone. */
export function registerCustomer(areaCode: unknown, phone: string): Customer {
  return registered.change((all) => {
    const customer: Customer = {
      pin: `new_${String(all.length + 1).padStart(4, '0')}`,
      name: `顾客${phone.slice(-4)}`,
      nickname: `顾客${phone.slice(-4)}`,
      areaCode: fourDigits(areaCode),
      phone,
      level: 'plain',
      isOfStore: true,
    };
    all.push(customer);
    return customer;
  });
}

/** The middle hidden, as long as before: forms check the length. */
export const maskedPhone = (phone: string): string =>
  phone.length > 8 ? phone.replace(/^(\d{3})\d{4}/, '$1****') : phone.replace(/^(\d{2})\d{4}/, '$1****');

/** The first letter stays. */
export const maskedName = (name: string): string => name.slice(0, 1) + '*'.repeat(Math.max(0, name.length - 1));
export const maskedEmail = (email: string): string => email.replace(/^(.).*(?=@)/, '$1***');

export const levelOf = ({ level }: Customer) => ({ userLevel: LEVELS[level], userTypeNameList: [levelNames[level]] });
