/*
 * Shows a receipt's number, which can be selected for copying, above the name of its activity.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';

interface Props {
  receiveFormNum: string;
  activityName?: string;
}

export function ReceiptCard({ receiveFormNum, activityName }: Props) {
  const s = useStyles();
  return (
    <View style={s.card}>
      <Text selectable style={s.fontSubtitle14}>
        {t('receiptNumberColon')}
        {receiveFormNum}
      </Text>
      <Text style={[s.fontTitle18, s.fontBold]}>{activityName}</Text>
    </View>
  );
}

/**
 * The minimum height keeps the card at 88 or more when there is no activity name.
 */
const useStyles = makeStyles((c) => ({
  card: { minHeight: 88, padding: 16, gap: 8, borderRadius: 8, backgroundColor: c.card },
}));
