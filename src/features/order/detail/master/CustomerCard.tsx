import { Text, View } from 'react-native';
import { notBuilt } from '#/components/common/notBuilt';
import { makeStyles } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { dayText } from '../../deliveries/dayText';
import { maskedPhone } from '../../maskedPhone';
import type { MasterOrderDetail } from '../../records';
import { TrackButtonByTenant } from '../floors/TrackButton';
import { Card, InfoLine } from './parts';

const FROM_FACTORY = 3;

/** What comes from the factory tells about itself beside the goods. */
function promisedTime({ premiseInfos }: MasterOrderDetail): string {
  const promise = premiseInfos?.find(({ businessType }) => businessType !== FROM_FACTORY);
  return dayText(promise?.shipmentDate, promise?.shipmentTime);
}

/** Who has bought, and where and when the goods go. */
export function CustomerCard({ order }: { order: MasterOrderDetail }) {
  const s = useStyles();
  const receiver = [order.receiverName, maskedPhone(order.receiverPhone)].filter(Boolean).join(' ');
  return (
    <Card>
      <View style={s.customer}>
        <View style={s.flex1}>
          <Text numberOfLines={1} style={[s.fontTitle16, s.fontMedium]}>
            {order.userName || t('customer')}
          </Text>
          <Text style={s.fontSubtitle14}>{maskedPhone(order.userPhone)}</Text>
        </View>
        <TrackButtonByTenant onPress={() => notBuilt('CustomOpenBorder')} />
      </View>
      {order.receiverAddress ? (
        <>
          <InfoLine label={t('recipientName')} value={receiver} />
          <InfoLine label={t('receiverAddress')} value={order.receiverAddress} />
          <InfoLine label={t('deliveryTime')} value={promisedTime(order)} />
        </>
      ) : null}
    </Card>
  );
}

const useStyles = makeStyles(() => ({
  customer: { flexDirection: 'row', alignItems: 'center', gap: 12 },
}));
