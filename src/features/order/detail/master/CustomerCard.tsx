/*
 * Shows the buyer with a button to get in touch, and below that the receiver, the address and the
 * promised delivery times. The lower part depends on receiverAddress: without one, neither the
 * receiver nor the times appear. Phone numbers are masked before they are shown, while the contact
 * request carries the encrypted number.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { SourceTypeEnum } from '#/features/followUp/followUpRecords';
import { useFollowUp } from '#/features/followUp/panel/FollowUpPlace';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { maskedPhone } from '#/shell/utils';
import { dayText } from '../../deliveries/dayText';
import type { MasterOrderDetail } from '../../orderRecords';
import { TrackButtonByTenant } from '../floors/TrackButton';
import { Card, InfoLine } from './parts';

/**
 * GoodsCard tells the times of these deliveries, so they are left out here.
 */
const FROM_FACTORY = 3;

/** Each delivery on a line of its own. What comes from the factory tells about itself beside the goods. */
function promisedTimes({ premiseInfos }: MasterOrderDetail): string {
  const promises = premiseInfos?.filter(({ businessType }) => businessType !== FROM_FACTORY) ?? [];
  // Sorted as text, before the dates are turned into words for display. A missing date becomes
  // 'undefined', which sorts behind dates that begin with a digit.
  const sorted = [...promises].sort((a, b) => String(a.shipmentDate).localeCompare(String(b.shipmentDate)));
  const times = sorted.map(({ shipmentDate, shipmentTime }) => dayText(shipmentDate, shipmentTime));
  // Deliveries with the same wording share a line, and empty texts vanish. Three promises that
  // read A, A and B give two lines, A above B; the Set keeps the sorted order.
  return [...new Set(times)].filter(Boolean).join('\n');
}

/** Who has bought, and where and when the goods go. */
export function CustomerCard({ order }: { order: MasterOrderDetail }) {
  const s = useStyles();
  const followUp = useFollowUp();
  const publicPin = useSelect((state) => state.Common.publicPin);
  const { orderId, pin, userName, customerPhoneEncrypt } = order;
  // Runs on the button's press, with the order that was last rendered.
  const contact = () =>
    followUp({
      params: { businessNo: orderId, documentTypeList: [2], sourceTypeList: [SourceTypeEnum.XSDD] },
      customOpenBorderInfo: {
        customerName: userName,
        shownName: userName,
        customerPhoneEncrypt,
        customerPin: pin,
        modulesName: t('order'),
      },
    });
  // Either part may be missing; the filter then avoids a stray space.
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
        {/* Strangers share the account of walk-in customers. Those of other tills are known by having no number. */}
        <TrackButtonByTenant visible={pin !== publicPin && Boolean(customerPhoneEncrypt)} onPress={contact} />
      </View>
      {order.receiverAddress ? (
        <>
          <InfoLine label={t('recipientName')} value={receiver} />
          <InfoLine label={t('receiverAddress')} value={order.receiverAddress} />
          <InfoLine label={t('deliveryTime')} value={promisedTimes(order)} />
        </>
      ) : null}
    </Card>
  );
}

const useStyles = makeStyles(() => ({
  customer: { flexDirection: 'row', alignItems: 'center', gap: 12 },
}));
