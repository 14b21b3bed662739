/*
 * Prints the display begin and end of an activity as one text, both formatted by the shared date
 * helper and joined by a hyphen.
 */
import { Text } from 'react-native';
import { useCommonStyles } from '#/components/styles';
import { formatActivityDisplayTime } from '#/shell/utils/dates';
import type { DiscountActivity } from '../../benefitRecords';

interface Props {
  activity: DiscountActivity;
  /**
   * The number becomes part of a style name, 12 giving `fontSubtitle12`, so a new size needs a
   * common style to match.
   */
  size?: 12 | 14;
}

/** When an activity begins and ends. */
export function ActivityPeriod({ activity: { displayBeginTime, displayEndTime }, size = 14 }: Props) {
  const s = useCommonStyles();
  const period = `${formatActivityDisplayTime(displayBeginTime)}-${formatActivityDisplayTime(displayEndTime)}`;
  return <Text style={s[`fontSubtitle${size}`]}>{period}</Text>;
}
