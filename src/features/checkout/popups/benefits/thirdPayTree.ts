import dayjs from 'dayjs';
import { t } from '#/i18n/i18n';
import type { ActivityGroup, MainActivity, ThirdPayActivity, ThirdPayLadder } from '../../thirdPayRecords';
import { discountShown, shown } from './shown';

type Time = string | number | null | undefined;

/** A day of an activity in words; what is no time in ms stays as it is. */
export function formatDateDisplay(time: Time): string {
  if (!time) return '';
  if (typeof time === 'string' && !/^\d+$/.test(time)) return time;
  const day = dayjs(Number(time));
  return `${day.format('YYYY')}${t('year')}${day.format('MM')}${t('month')}${day.format('DD')}${t('day')}`;
}

/** When a main activity runs, and its name. */
export const titleOf = ({ startDate, endDate, mainActivityName }: MainActivity): string =>
  `${formatDateDisplay(startDate)}${t('to')}${formatDateDisplay(endDate)}-${mainActivityName ?? ''}`;

/** What a tier grants. */
export function ladderText({ discountType }: ThirdPayActivity, ladder: ThirdPayLadder): string {
  const { ladderAmount, discountAmount, limitDiscountAmount } = ladder;
  const discount =
    discountType === 1
      ? t('reduceAmount', [shown(discountAmount)])
      : t('enjoyDiscount', [discountShown(discountAmount)]);
  const limit = Number(limitDiscountAmount) > 0 ? t('upToAmount', [shown(limitDiscountAmount)]) : '';
  return t('fullAmount', [shown(ladderAmount)]) + discount + limit;
}

const isSelected = ({ selected }: { selected?: boolean }) => Boolean(selected);

/** The activities with their choice worked out from the ladders: whatever holds a chosen ladder is chosen. */
export const updateTreeSelection = (activities: readonly MainActivity[]): MainActivity[] =>
  activities.map((main) => {
    const groupActivityVoList = main.groupActivityVoList?.map((group) => {
      const activityVoList = group.activityVoList?.map((activity) => ({
        ...activity,
        selected: Boolean(activity.ladderList ? activity.ladderList.some(isSelected) : activity.selected),
      }));
      return {
        ...group,
        activityVoList,
        selected: Boolean(activityVoList ? activityVoList.some(isSelected) : group.selected),
      };
    });
    return {
      ...main,
      groupActivityVoList,
      selected: Boolean(groupActivityVoList ? groupActivityVoList.some(isSelected) : main.selected),
    };
  });

/** A choice to be checked: one group with some ladders of each of its activities. */
const propose = (
  { mainActivityCode, mainActivityName }: MainActivity,
  { groupActivityCode, groupActivityName, activityVoList }: ActivityGroup,
  isWanted: (ladder: ThirdPayLadder, activity: ThirdPayActivity) => boolean,
): MainActivity[] => [
  {
    mainActivityCode,
    mainActivityName,
    groupActivityVoList: [
      {
        groupActivityCode,
        groupActivityName,
        activityVoList: (activityVoList ?? []).map((activity) => ({
          activityCode: activity.activityCode,
          activityName: activity.activityName,
          ladderList: (activity.ladderList ?? []).filter((ladder) => isWanted(ladder, activity)),
        })),
      },
    ],
  },
];

/** The group with the ladders that are recommended; nothing at all when it was chosen. */
export const proposeGroup = (main: MainActivity, group: ActivityGroup): MainActivity[] | null =>
  group.selected ? null : propose(main, group, (ladder) => Boolean(ladder.bestRecommendation));

/** One ladder beside those that are chosen in the other activities of its group. */
export const proposeLadder = (
  main: MainActivity,
  group: ActivityGroup,
  { activityCode }: ThirdPayActivity,
  { id }: ThirdPayLadder,
): MainActivity[] =>
  propose(main, group, (ladder, activity) =>
    activity.activityCode === activityCode ? ladder.id === id : isSelected(ladder),
  );
