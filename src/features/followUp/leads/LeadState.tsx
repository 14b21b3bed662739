import CircleCheck from 'lucide-react-native/icons/circle-check';
import Clock from 'lucide-react-native/icons/clock';
import { Text, View } from 'react-native';
import { Picture } from '#/components/common/Picture';
import { makeStyles, useColors } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { type Lead, TrackingPackageStatusEnum } from '../records';

/** Until when a lead waits for a call, or what became of it. */
export function LeadState({ lead: { status, expireTime } }: { lead: Partial<Lead> }) {
  const s = useStyles();
  const colors = useColors();
  if (status === TrackingPackageStatusEnum.waiting)
    return <Text style={s.fontSubtitle14}>{expireTime && t('followUpBefore', [expireTime.slice(5, 16)])}</Text>;
  const isOverdue = status === TrackingPackageStatusEnum.overdue;
  const color = isOverdue ? colors.actionText : colors.text;
  return (
    <View style={s.state}>
      <Picture source={isOverdue ? Clock : CircleCheck} size={14} color={color} />
      <Text style={[s.word, { color }]}>{t(isOverdue ? 'followUpOverdue' : 'alreadyTracked')}</Text>
    </View>
  );
}

const useStyles = makeStyles(() => ({
  state: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  word: { fontSize: 14, lineHeight: 20, fontWeight: '500' },
}));
