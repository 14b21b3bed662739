/*
 * Draws the cards for the store's own order: the buyer, the way of delivery, the goods and the
 * order's numbers and times. They take the same orderDetail and are independent of each other, so
 * a page can arrange them freely. Each is memoised and skips rendering while its props stay the
 * same. What the order lacks is mostly left out, down to a whole card for delivery and goods. Only
 * the goods card has state of its own, whether it is expanded.
 */
import Store from 'lucide-react-native/icons/store';
import { memo, useState } from 'react';
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { maskedPhone } from '#/shell/utils';
import { Card, InfoLine } from '../detail/master/parts';
import { deliveryWayOf } from '../rules/deliveryWay';
import { GoodsList } from './GoodsList';
import { GoodsRow } from './GoodsRow';
import { Copy } from './NumberRow';
import type { InnerOrder } from './rapidRecords';

interface Section {
  /**
   * Memo compares it by reference, so a changed order has to arrive as a new object; a field
   * changed in place would not show.
   */
  orderDetail: InnerOrder;
}

/**
 * The line with the name and the phone is there even without a name, while the address line needs
 * at least one part.
 */
export const BuyerCard = memo(function BuyerCard({ orderDetail }: Section) {
  const s = useStyles();
  const { text2 } = useColors();
  const { userName, userPhone, provinceName, cityName, countyName, address } = orderDetail;
  // Missing and empty parts drop out and the rest are joined without a separator, from the
  // province down to the address.
  const place = [provinceName, cityName, countyName, address].filter(Boolean).join('');
  return (
    <Card>
      <Text style={[s.fontTitle16, s.fontMedium]}>{`${userName ?? ''}  ${maskedPhone(userPhone)}`}</Text>
      {place !== '' && (
        <View style={s.place}>
          <Picture source={Store} size={16} color={text2} />
          <Text style={[s.fontSubtitle14, s.flex1]}>{place}</Text>
        </View>
      )}
    </Card>
  );
});

export const DeliveryCard = memo(function DeliveryCard({ orderDetail }: Section) {
  const s = useStyles();
  const { access } = orderDetail;
  // Zero is a valid value here, so a plain falsy test would hide the card wrongly. Undefined and
  // null do hide it.
  if (!access && access !== 0) return null;
  return (
    <Card>
      <View style={s.rowJustifyLeftRightCenter}>
        <Text style={s.fontTitle14}>{t('appointmentInfo')}</Text>
        <Text style={[s.fontRed14, s.fontBold]}>{deliveryWayOf(orderDetail)}</Text>
      </View>
    </Card>
  );
});

/**
 * Folded, it passes on just the count and the toggle; the rows are created only once it is
 * expanded.
 */
export const GoodsCard = memo(function GoodsCard({ orderDetail }: Section) {
  const s = useStyles();
  // Belongs to the mounted card, so a new orderDetail in the same card leaves it as it is.
  const [isExpanded, setExpanded] = useState(false);
  const { imagePrefix, totalItemCount } = orderDetail;
  const lines = orderDetail.customerOrderSubs ?? [];
  if (!lines.length) return null;
  // The count prefers the total of pieces. Without it the lines are counted, not their pieces: two
  // lines of three pieces each show 2.
  return (
    <GoodsList
      count={totalItemCount ?? lines.length}
      toggle={{
        isExpanded,
        text: t(isExpanded ? 'collapse' : 'showFullInfo'),
        onPress: () => setExpanded(!isExpanded),
      }}
    >
      {isExpanded &&
        lines.map(({ skuUuid, skuId, imgUrl, skuName, realPrice, itemCount }, at) => (
          <View key={skuUuid ?? skuId} style={at > 0 && s.borderT_lightGray}>
            <GoodsRow
              picture={imagePrefix && imgUrl ? imagePrefix + imgUrl : undefined}
              name={skuName}
              price={realPrice}
              count={itemCount}
            />
          </View>
        ))}
    </GoodsList>
  );
});

interface InfoProps extends Section {
  /**
   * Memo compares this too, so a function created anew in each render of the parent makes the card
   * render again.
   */
  copyToClipboard: (text: string) => void;
}
/**
 * The order number has its row in any case, while the delivery number and the remarks appear only
 * when they are filled. A long number is cut to one line on screen, but Copy still gets the whole
 * text.
 */
export const InfoCard = memo(function InfoCard({ orderDetail, copyToClipboard }: InfoProps) {
  const s = useStyles();
  const { orderLabel, externalOrderId, remarks } = orderDetail;
  // The number may come as a numeric value, while Copy takes text.
  const orderId = String(orderDetail.orderId);
  return (
    <Card title={t('orderInfo')}>
      <View style={s.number}>
        <Text style={s.fontSubtitle14}>{t('orderNumberSimple')}</Text>
        <View style={s.value}>
          {orderLabel ? <Text style={s.tag}>{orderLabel}</Text> : null}
          <Text numberOfLines={1} style={[s.fontTitle14, s.fontBold, s.shrink]}>
            {orderId}
          </Text>
        </View>
        <Copy text={orderId} copyToClipboard={copyToClipboard} />
      </View>
      {externalOrderId ? (
        <View style={s.number}>
          <Text style={s.fontSubtitle14}>{t('rapidDeliveryOrderNo')}</Text>
          <View style={s.value}>
            <Text numberOfLines={1} style={[s.fontTitle14, s.shrink]}>
              {externalOrderId}
            </Text>
          </View>
          <Copy text={String(externalOrderId)} copyToClipboard={copyToClipboard} />
        </View>
      ) : null}
      <InfoLine label={t('orderTimeSimple')} value={orderDetail.orderCreateTime} />
      <InfoLine label={t('paymentTime')} value={orderDetail.orderPayTime} />
      <InfoLine label={t('cancelTime')} value={orderDetail.orderCancelTime} />
      {remarks ? (
        <>
          <Text style={[s.fontSubtitle14, s.mt8]}>{t('orderRemarks')}</Text>
          <Text style={s.remarks}>{remarks}</Text>
        </>
      ) : null}
    </Card>
  );
});

/**
 * In a number row the value takes the space between the label and the copy button. The number
 * itself may shrink, which leaves room for the tag beside it.
 */
const useStyles = makeStyles((c) => ({
  place: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 8 },
  number: { minHeight: 36, flexDirection: 'row', alignItems: 'center', gap: 8 },
  value: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 4 },
  shrink: { flexShrink: 1 },
  tag: {
    paddingHorizontal: 4,
    borderRadius: 2,
    fontSize: 12,
    lineHeight: 18,
    fontWeight: '500',
    color: '#FFFFFF',
    backgroundColor: '#7A3FD1',
    overflow: 'hidden',
  },
  remarks: {
    marginTop: 8,
    padding: 12,
    borderRadius: 4,
    fontSize: 14,
    lineHeight: 20,
    color: c.text,
    backgroundColor: c.field,
  },
}));
