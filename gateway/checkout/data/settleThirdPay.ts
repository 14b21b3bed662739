/** A step of an activity that a way to pay offers. */
export interface PayStep {
  id: string;
  /** The sum from which it counts. */
  from: number;
  /** An amount, or what remains of ten (9.8 takes 2 %). */
  off: number;
  most?: number;
  isBest?: boolean;
}

export interface PayActivity {
  activityCode: string;
  activityName: string;
  /** 1: `off` is an amount. */
  discountType: 1 | 2;
  steps: readonly PayStep[];
  /** It may stay without a step. */
  isOptional?: boolean;
}

/** The older form: one activity, one step. */
export const payActivities: readonly PayActivity[] = [
  {
    activityCode: '81001',
    activityName: '银行卡支付立减',
    discountType: 1,
    steps: [
      { id: '8100101', from: 1000, off: 30 },
      { id: '8100102', from: 3000, off: 100 },
    ],
  },
  {
    activityCode: '81002',
    activityName: '数字钱包折扣',
    discountType: 2,
    steps: [{ id: '8100201', from: 500, off: 9.8, most: 60 }],
  },
];

interface PayGroup {
  groupActivityCode: string;
  groupActivityName: string;
  activities: readonly PayActivity[];
}

/** The newer form: all activities of one group together. */
export interface MainPayActivity {
  mainActivityCode: string;
  mainActivityName: string;
  groups: readonly PayGroup[];
  /** Why nobody can use it here. */
  reason?: string;
  /** Only for those who are of age. */
  isForAdults?: boolean;
  /** The invoice needs the payer's name and identity card; the goods have to arrive within so many days. */
  isSubsidy?: boolean;
  daysToDeliver?: number;
  /** What goes onto the invoice, and the kinds of invoice that are allowed. */
  invoiceRemark?: string;
  invoiceTypes?: string;
}

export const mainPayActivities: readonly MainPayActivity[] = [
  {
    mainActivityCode: '82001',
    mainActivityName: '分期支付补贴',
    isForAdults: true,
    groups: [
      {
        groupActivityCode: '8200101',
        groupActivityName: '信用卡分期',
        activities: [
          {
            activityCode: '820010101',
            activityName: '6 期免息',
            discountType: 1,
            steps: [
              { id: '8200111', from: 2000, off: 40, isBest: true },
              { id: '8200112', from: 4000, off: 90 },
            ],
          },
          {
            activityCode: '820010102',
            activityName: '首次分期礼',
            discountType: 1,
            steps: [{ id: '8200121', from: 2000, off: 20, isBest: true }],
          },
        ],
      },
      {
        groupActivityCode: '8200102',
        groupActivityName: '消费信贷',
        activities: [
          {
            activityCode: '820010201',
            activityName: '12 期免息',
            discountType: 2,
            steps: [{ id: '8200131', from: 4000, off: 9.9, most: 120, isBest: true }],
          },
        ],
      },
    ],
  },
  {
    mainActivityCode: '82002',
    mainActivityName: '绿色家电消费补贴',
    isSubsidy: true,
    daysToDeliver: 15,
    invoiceRemark: '{UPC}',
    invoiceTypes: '1',
    groups: [
      {
        groupActivityCode: '8200201',
        groupActivityName: '一级能效家电',
        activities: [
          {
            activityCode: '820020101',
            activityName: '一级能效立减 15%',
            discountType: 2,
            steps: [{ id: '8200211', from: 1000, off: 8.5, most: 1500, isBest: true }],
          },
          {
            activityCode: '820020102',
            activityName: '本地加码',
            discountType: 1,
            steps: [{ id: '8200221', from: 20_000, off: 300, isBest: true }],
            isOptional: true,
          },
        ],
      },
    ],
  },
  {
    mainActivityCode: '82004',
    mainActivityName: '企业采购补贴',
    invoiceTypes: '3',
    groups: [
      {
        groupActivityCode: '8200401',
        groupActivityName: '企业网银',
        activities: [
          {
            activityCode: '820040101',
            activityName: '网银支付立减',
            discountType: 1,
            steps: [{ id: '8200411', from: 2000, off: 60, isBest: true }],
          },
        ],
      },
    ],
  },
  {
    mainActivityCode: '82003',
    mainActivityName: '校园分期',
    groups: [],
    reason: '仅限教育优惠订单',
  },
];
