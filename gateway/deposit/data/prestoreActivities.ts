import dayjs from 'dayjs';
import type { Customer } from '../../customer/data/customers';
import { stores } from '../../session/data/company';

/** So much is paid ahead, and so much more a coupon then takes off. Sums are in yuan. */
export interface PrestoreGrade {
  id: string;
  pay: number;
  worth: number;
  /** The sum of fitting goods from which the coupon counts. */
  quota: number;
  /** The most that one order may hold. */
  limit?: number;
  /** Only for such members. */
  level?: Customer['level'];
}

export interface PrestoreActivity {
  code: string;
  name: string;
  tenant: string;
  startDate: string;
  endDate: string;
  grades: readonly PrestoreGrade[];
  /** Beginnings of the kinds of goods that its coupons are for; without them, for all. */
  kinds?: readonly string[];
  /** Where its customers may have come from. */
  sources: readonly string[];
}

type GradePlan = readonly [pay: number, worth: number, quota: number, limit?: number, level?: PrestoreGrade['level']];

interface Plan {
  name: string;
  /** In hours from today's morning. */
  start: number;
  days: number;
  kinds?: readonly string[];
  grades: readonly GradePlan[];
}

const DAY = 24;
const plans: readonly Plan[] = [
  {
    name: '岁末焕新预存',
    start: -9 * DAY,
    days: 30,
    grades: [
      [100, 200, 2000, 5],
      [500, 800, 5000, 2],
      [1000, 1600, 10000, 1, 'gold'],
    ],
  },
  {
    name: '老顾客回馈预存',
    start: -4 * DAY,
    days: 21,
    grades: [
      [50, 100, 1000, 10],
      [200, 360, 3000, 3],
    ],
  },
  { name: '厨房换新预存', start: -6 * DAY, days: 28, kinds: ['12'], grades: [[100, 180, 1500, 5]] },
  {
    name: '新房整装预存，冰箱、空调、洗衣机一次配齐',
    start: -20 * DAY,
    days: 60,
    kinds: ['11'],
    grades: [[300, 600, 8000]],
  },
  {
    name: '数码新品尝鲜预存',
    start: -2 * DAY,
    days: 10,
    kinds: ['15'],
    grades: [
      [50, 150, 3000, 2],
      [100, 260, 5000, 1, 'silver'],
    ],
  },
  { name: '会员感恩预存', start: 3 * DAY, days: 7, grades: [[100, 220, 2000, 3]] },
  { name: '春季家装节预存', start: 12 * DAY, days: 30, grades: [[200, 400, 4000, 5]] },
];

const sources = ['门店海报', '老顾客介绍', '商圈活动', '短视频平台'];
const TIME = 'YYYY-MM-DD HH:mm:ss';

/** The industrial tenant has none. */
const tenants = ['F0', 'T3', 'T4'];

/** Some run, others begin soon, whenever the demo is looked at. */
export const prestoreActivities = (): PrestoreActivity[] =>
  tenants.flatMap((tenant) =>
    plans.map(({ name, start, days, kinds, grades }, at) => {
      const code = `YC${tenant}${101 + at}`;
      const begin = dayjs().startOf('day').add(start, 'hour');
      return {
        code,
        name,
        tenant,
        kinds,
        startDate: begin.format(TIME),
        endDate: begin.add(days, 'day').subtract(1, 'second').format(TIME),
        grades: grades.map(([pay, worth, quota, limit, level], grade) => ({
          id: `${code}${grade + 1}`,
          pay,
          worth,
          quota,
          limit,
          level,
        })),
        sources: tenant === 'T3' ? sources : [],
      };
    }),
  );

export const storesOf = ({ tenant }: PrestoreActivity): string[] =>
  stores.filter(({ tenantId }) => tenantId === tenant).map(({ name }) => name ?? '');
