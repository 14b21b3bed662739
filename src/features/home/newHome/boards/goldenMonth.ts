import dayjs from 'dayjs';

/** The sales activity of a store's month. */
export interface GoldenMonthEvent {
  activityName?: string;
  activityCode?: string;
  activityYear?: string | number;
  startDate?: string;
  endDate?: string;
  shopCode?: string | number;
  regionName?: string;
  regionCode?: string;
}

const dayOf = (date: string | undefined) => {
  const day = dayjs(date);
  return date && day.isValid() ? [day.format('YYYY/MM/DD')] : [];
};

/** From the first to the last day; what isn't a date is left out. */
export const periodOf = ({ startDate, endDate }: GoldenMonthEvent): string =>
  [...dayOf(startDate), ...dayOf(endDate)].join('-');

/** The page of the activity, in the mini-app of the store's figures. */
export const goldenMonthPage = (event: GoldenMonthEvent) => ({
  targetPath: '/operateTopics/goldMonthPage',
  pageTitle: event.activityName,
  activityCode: event.activityCode,
  activityYear: event.activityYear,
  activityDate: periodOf(event),
  shopCode: event.shopCode,
  divisionName: event.regionName,
  divisionCode: event.regionCode,
});
