/*
 * Builds the data of the classic home from the same figures as the configurable one, so both show
 * the same sales. The board and today's numbers are rearranged into the shape this page expects,
 * together with a mark for unread messages. The weather is a fixed answer whose name depends on
 * the language.
 */
import type { HomeData, WeatherInfo } from '#/features/home/homeService';
import type { GatewayFunctions } from '../core/types';
import { affiliateEarnings } from '../customer/data/affiliates';
import { hasUnread } from '../message/message';
import { workerOf } from '../session/storeOf';
import { dashboardOf, todayOf } from './data/figures';

const sunAndCloud = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24" fill="none" stroke-linecap="round" stroke-linejoin="round" stroke-width="1.5"><path stroke="#FFC24B" d="M12 2v2m-7.07.93 1.41 1.41M20 12h2m-2.93-7.07-1.41 1.41M15.95 12.65a4 4 0 0 0-5.93-4.13"/><path stroke="#fff" d="M13 22H7a5 5 0 1 1 4.9-6H13a3 3 0 0 1 0 6z"/></svg>`;

const weatherNames: Readonly<Partial<Record<string, string>>> = { en_US: 'Cloudy', zh_HK: '多雲' };

/** The home of terminals and of accounts without the configurable one. */
export const homeClassicFunctions: GatewayFunctions = {
  'app.homepage.getHomeData'({ positionCode }: { positionCode?: string }, call) {
    const worker = workerOf(call);
    if (!worker) return { success: false, message: '账号未开通租户权限' };
    const board = dashboardOf(worker, positionCode, affiliateEarnings(worker.pin));
    // Three counts are taken out so that they don't slip into the store metrics with the rest. Of
    // these only the visitors are sent on, as customer traffic.
    const { orderCnt, dealCustomerCnt, customerCnt, ...today } = todayOf(worker);
    // Reach is the day's sales divided by 130, so 26,000 yuan give 200. The yearly change of
    // deposits is left out altogether on a day without any.
    const data: HomeData = {
      ...board.homepageDataRes,
      unreadMessageNotice: hasUnread(call),
      storeMetrics: {
        ...today,
        saleReach: Math.round(today.saleAmount / 130),
        ...(today.depositIncomeAmount > 0 && { depositIncomeYoy: -3.5 }),
      },
      goldenMonthEvent: board.goldenMonthEvent,
      customerTraffic: { customerCnt },
    };
    return { data };
  },
  'app.homepage.getWeather'(_, { language }) {
    // Languages without an entry, such as `zh_CN`, get the name in simplified characters. The
    // picture has to be encoded because the `#` of its colours would otherwise end the data
    // address.
    const data: WeatherInfo = {
      temperature: 12,
      weather: weatherNames[language] ?? '多云',
      weatherPic: `data:image/svg+xml,${encodeURIComponent(sunAndCloud)}`,
    };
    return { data };
  },
};
