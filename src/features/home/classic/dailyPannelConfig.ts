import { t } from '#/i18n/i18n';

export interface DailyFigure {
  field: string;
  style: { fontSize: number; color?: string };
  /** Stands before the figure. */
  name?: string;
  unit?: string;
  /** Shown with its sign, in the colour of a rise or a fall. */
  isRate?: boolean;
}

export interface DailyPanel {
  key: 'sale' | 'deposit' | 'prestore';
  name: string;
  /** The panel's page in the data mini-app. */
  uriParams: Readonly<Record<string, unknown>>;
  datas: readonly [DailyFigure, DailyFigure];
}

const amount = (field: string): DailyFigure => ({ field, style: { fontSize: 28, color: '#1A1A1A' } });
const targetPath = '/operate/operate';

/** What a manager sees of the store's day. */
export const dailyPannelConfig = (): readonly DailyPanel[] => [
  {
    key: 'sale',
    name: t('dailySales'),
    uriParams: { targetPath, targetTab: 'sale' },
    datas: [
      amount('saleAmount'),
      { field: 'saleReach', style: { fontSize: 10 }, name: t('achieved'), unit: '%', isRate: true },
    ],
  },
  {
    key: 'deposit',
    name: t('dailyDeposit'),
    uriParams: { targetPath, targetTab: 'deposit', ac: 2 },
    datas: [
      amount('depositIncomeAmount'),
      { field: 'depositIncomeYoy', style: { fontSize: 10 }, name: t('yearOnYear'), unit: '%', isRate: true },
    ],
  },
  {
    key: 'prestore',
    name: t('dailyPrepaidOrders'),
    uriParams: { targetPath, targetTab: 'preStore', ac: 2 },
    datas: [
      amount('prestoreNum'),
      { field: 'prestoreAmount', style: { fontSize: 10 }, name: t('amount'), unit: t('tenThousandYuan') },
    ],
  },
];
