import { Text } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';

/** Marks the price for which goods are reserved and delivered later. */
export function DepositTag() {
  const s = useStyles();
  return <Text style={s.tag}>{t('deliveryDepositTag')}</Text>;
}

const useStyles = makeStyles((c) => ({
  tag: {
    paddingHorizontal: 4,
    fontSize: 12,
    lineHeight: 18,
    fontWeight: '500',
    borderRadius: 2,
    overflow: 'hidden',
    color: c.attentionText,
    backgroundColor: c.attentionTint,
  },
}));
