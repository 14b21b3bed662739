import type { DataDashboard } from '#/features/home/homeService';
import type { Post } from './staff';

/** Position codes of guides who are paid by other figures. */
export const positions: Readonly<Partial<Record<string, string>>> = { tang_li: '2', gu_wei: '5' };

/** The same figures for a store all day long, others for each store. */
const share = (shopId = 0, of: number) => Math.round(of * (0.7 + (shopId % 7) * 0.1));

const commissionOf = (shopId: number, asAffiliate: number) => ({
  commissionAmount: share(shopId, 2860.5) + asAffiliate,
  itemList: [
    { rewardTypeCode: 'QZ001', commissionAmount: share(shopId, 1980) },
    { rewardTypeCode: 'QZ002', commissionAmount: share(shopId, 420) + asAffiliate },
    { rewardTypeCode: 'QZ003', commissionAmount: share(shopId, 260.5) },
    { rewardTypeCode: 'QZ004', commissionAmount: share(shopId, 200) },
  ],
});

export function performanceOf(shopId: number, positionCode?: string) {
  const [gmv, pos] = [share(shopId, 86_400), share(shopId, 61_250)];
  if (positionCode && positionCode < '5') return { saleReal: gmv, unionOrderRea: share(shopId, 12_800) };
  const rate = (real: number, target: number) => `${Math.round((real / target) * 100)}%`;
  return {
    gmvSaleReal: gmv,
    gmvTarget: 120_000,
    gmvPerformance: gmv,
    gmvDiff: gmv - 120_000,
    gmvCompletionRate: rate(gmv, 120_000),
    gmvYoy: 12.5,
    gmvYoyType: 1,
    posSaleReal: pos,
    posTarget: 80_000,
    posPerformance: pos,
    posCompletionRate: rate(pos, 80_000),
    posYoy: 3.2,
    posYoyType: 2,
  };
}

/** A store that has fallen behind. */
const warned = 1002;

export const eventOf = (shopId: number, year: number) => ({
  activityName: '岁末焕新月',
  activityCode: `GM${year}12`,
  activityYear: year,
  startDate: `${year}-12-01`,
  endDate: `${year}-12-31`,
  shopCode: shopId,
  regionName: '杭州分部',
  regionCode: 'D01',
});

/** What the boards of the configurable home show. */
export function dashboardOf(
  { role, shopId = 0 }: Post,
  positionCode: string | undefined,
  now: Date,
  asAffiliate = 0,
): DataDashboard {
  return {
    homepageDataRes: {
      monthlyPerformance: performanceOf(shopId, positionCode),
      commission: commissionOf(shopId, asAffiliate),
    },
    homepageDataDashboardRes: {
      saleAmount: share(shopId, 128_600),
      customerCnt: share(shopId, 326),
      orderCnt: share(shopId, 48),
      dealCustomerCnt: share(shopId, 41),
      depositIncomeAmount: share(shopId, 32_000),
      prestoreNum: share(shopId, 18),
      warnFlag: shopId === warned ? '1' : '0',
      warnState: '2',
    },
    goldenMonthEvent: role === 'manager' ? eventOf(shopId, now.getFullYear()) : null,
  };
}
