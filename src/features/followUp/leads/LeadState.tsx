/*
 * Puts a lead's state into words: a deadline while it waits, else overdue or followed up.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import Clock from 'lucide-react-native/icons/clock';
import { Text } from 'react-native';
import { useCommonStyles } from '#/components/styles';
import { StateWord } from '#/components/text/StateWord';
import { t } from '#/i18n/i18n';
import { type Lead, TrackingPackageStatusEnum } from '../followUpRecords';

/** Until when a lead waits for a call, or what became of it. */
export function LeadState({ lead: { status, expireTime } }: { lead: Partial<Lead> }) {
  const s = useCommonStyles();
  // Cuts month to minute out of the time: "2030-05-17 18:30:00" gives "05-17 18:30". Without a
  // time the text stays empty.
  if (status === TrackingPackageStatusEnum.waiting)
    return <Text style={s.fontSubtitle14}>{expireTime && t('followUpBefore', [expireTime.slice(5, 16)])}</Text>;
  if (status === TrackingPackageStatusEnum.overdue)
    return <StateWord icon={Clock} color="actionText" text={t('followUpOverdue')} />;
  // Any status other than waiting or overdue ends here, a missing one too.
  return <StateWord icon={CircleCheck} color="text" text={t('alreadyTracked')} />;
}
