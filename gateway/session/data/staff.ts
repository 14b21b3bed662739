/** Decides on menus and rights. */
export type Role = 'guide' | 'manager' | 'headquarters' | 'shopkeeper' | 'operations' | 'cpos';

/** What someone does for a tenant. */
export interface Post {
  /**
   * Has to be unique among the posts of one person: `postOf` takes the first match, so a second
   * post for the same tenant would never be found.
   */
  tenantId: string;
  /**
   * Holds for this tenant alone. The account `multi` is headquarters for F0 but a guide for T3.
   */
  role: Role;
  /** The store they belong to; headquarters belong to none. */
  shopId?: number;
  /** The franchise store of a shopkeeper. */
  bStoreId?: string;
}

/** The demo accounts. */
export interface Staff {
  /**
   * Identifies a person in tickets and in the stored records of check-ins, verifications and
   * chosen stores. Changing one cuts its owner off from what is stored under the old pin.
   */
  pin: string;
  /** Name to sign in with; the phone number serves too. */
  account: string;
  password: string;
  /**
   * Kept without country code or spaces, because signing in compares the whole text. Where it's
   * masked for display, the first three and last four digits remain: 13800000001 becomes
   * 138****0001.
   */
  phone: string;
  name: string;
  /**
   * Also decides the digit before the check digit of the made-up identity number: 1 for MALE, 2
   * for FEMALE.
   */
  sex: 'MALE' | 'FEMALE';
  /**
   * May be empty: such an account gets through the host's login, but `app.base.user.login` then
   * refuses it for want of a tenant.
   */
  posts: readonly Post[];
  /** Still has the homes of the editions. */
  hasClassicHome?: boolean;
  /** The manufacturer that a promoter sells for. */
  brand?: string;
}

/**
 * Shared by all entries below through the shorthand property, so a change here reaches each
 * account at once.
 */
const password = 'selvo123';

/**
 * The order matters. `idCardOf` derives birth date and address from the position: the first entry
 * is born on 1996-03-12, the second on 1995-03-13. An entry put in between changes the identity
 * numbers of all that follow, so add new ones at the end. The day is 12 plus the position, a real
 * date up to position 19. The stranger's card uses position 15 as a male; the entry there is
 * female, which keeps the two numbers apart. The login tests use the first two entries.
 */
export const staff: readonly Staff[] = [
  {
    pin: 'lin_xia',
    account: 'guide',
    password,
    phone: '13800000001',
    name: '林夏',
    sex: 'FEMALE',
    posts: [{ tenantId: 'F0', role: 'guide', shopId: 1001 }],
  },
  {
    pin: 'zhou_yuan',
    account: 'manager',
    password,
    phone: '13800000002',
    name: '周远',
    sex: 'MALE',
    posts: [{ tenantId: 'F0', role: 'manager', shopId: 1001 }],
  },
  {
    pin: 'jiang_yifan',
    account: 'manager2',
    password,
    phone: '13800000012',
    name: '江一帆',
    sex: 'MALE',
    posts: [{ tenantId: 'F0', role: 'manager', shopId: 1002 }],
  },
  {
    pin: 'shen_ruolan',
    account: 'headquarters',
    password,
    phone: '13800000003',
    name: '沈若兰',
    sex: 'FEMALE',
    posts: [{ tenantId: 'F0', role: 'headquarters' }],
  },
  {
    pin: 'fang_qiming',
    account: 'shopkeeper',
    password,
    phone: '13800000004',
    name: '方启明',
    sex: 'MALE',
    posts: [{ tenantId: 'F0', role: 'shopkeeper', shopId: 1003, bStoreId: '2002' }],
  },
  {
    pin: 'xu_nuo',
    account: 'operations',
    password,
    phone: '13800000005',
    name: '许诺',
    sex: 'FEMALE',
    posts: [{ tenantId: 'F0', role: 'operations', shopId: 1001 }],
  },
  {
    pin: 'he_jianing',
    account: 'multi',
    password,
    phone: '13800000006',
    name: '何佳宁',
    sex: 'FEMALE',
    posts: [
      { tenantId: 'F0', role: 'headquarters' },
      { tenantId: 'T1', role: 'manager', shopId: 1101 },
      { tenantId: 'T3', role: 'guide', shopId: 1301 },
      { tenantId: 'T4', role: 'manager', shopId: 1401 },
    ],
    hasClassicHome: true,
  },
  {
    pin: 'tang_li',
    account: 'proposal',
    password,
    phone: '13800000008',
    name: '唐莉',
    sex: 'FEMALE',
    posts: [{ tenantId: 'F0', role: 'guide', shopId: 1001 }],
  },
  {
    pin: 'gu_wei',
    account: 'cobuild',
    password,
    phone: '13800000009',
    name: '顾伟',
    sex: 'MALE',
    posts: [{ tenantId: 'F0', role: 'guide', shopId: 1002 }],
  },
  {
    pin: 'qin_yue',
    account: 'classic',
    password,
    phone: '13800000010',
    name: '秦月',
    sex: 'FEMALE',
    posts: [{ tenantId: 'F0', role: 'guide', shopId: 1001 }],
    hasClassicHome: true,
  },
  {
    pin: 'pan_ying',
    account: 'classicManager',
    password,
    phone: '13800000011',
    name: '潘颖',
    sex: 'FEMALE',
    posts: [{ tenantId: 'F0', role: 'manager', shopId: 1002 }],
    hasClassicHome: true,
  },
  {
    pin: 'tao_ran',
    account: 'classicShopkeeper',
    password,
    phone: '13800000015',
    name: '陶然',
    sex: 'FEMALE',
    posts: [{ tenantId: 'F0', role: 'shopkeeper', shopId: 1003, bStoreId: '2002' }],
    hasClassicHome: true,
  },
  {
    pin: 'lu_heng',
    account: 'classicOperations',
    password,
    phone: '13800000016',
    name: '陆衡',
    sex: 'MALE',
    posts: [{ tenantId: 'F0', role: 'operations', shopId: 1001 }],
    hasClassicHome: true,
  },
  {
    pin: 'luo_yi',
    account: 'promoter',
    password,
    phone: '13800000013',
    name: '罗怡',
    sex: 'FEMALE',
    posts: [{ tenantId: 'F0', role: 'guide', shopId: 1001 }],
    brand: '沁岚',
  },
  {
    pin: 'meng_chuan',
    account: 'cpos',
    password,
    phone: '13800000014',
    name: '孟川',
    sex: 'MALE',
    posts: [{ tenantId: 'F0', role: 'cpos', shopId: 1001 }],
  },
  {
    pin: 'su_qing',
    account: 'multiOperations',
    password,
    phone: '13800000017',
    name: '苏青',
    sex: 'FEMALE',
    posts: [
      { tenantId: 'T1', role: 'operations', shopId: 1101 },
      { tenantId: 'T3', role: 'operations', shopId: 1301 },
      { tenantId: 'T4', role: 'operations', shopId: 1401 },
    ],
    hasClassicHome: true,
  },
  {
    pin: 'yuan_ye',
    account: 'none',
    password,
    phone: '13800000007',
    name: '袁野',
    sex: 'MALE',
    posts: [],
  },
];

/**
 * Returns the very object from the list, not a copy. `idCardOf` depends on that, since `indexOf`
 * compares by identity and would give -1 for a copy. A missing pin finds nobody.
 */
export const staffByPin = (pin: string | undefined): Staff | undefined => staff.find((one) => one.pin === pin);

/** What the signed-in staff member does for the tenant that a call names. */
export const postOf = (pin: string | undefined, tenantId: string): Post | undefined =>
  staffByPin(pin)?.posts.find((post) => post.tenantId === tenantId);
