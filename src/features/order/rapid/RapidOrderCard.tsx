/*
 * Draws one order as a card in a list: its numbers and status on top, the first of its goods with
 * the amount in the middle, the customer and the possible actions at the foot. Everything shown is
 * derived from the order and the phone state passed in. Presses go back to the parent together
 * with the order. The card is memoised, so it redraws only when one of its props changes.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { CardHead, ListCard, RowButtons } from '#/components/list/ListCard';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { numberFixTwo } from '#/shell/utils/amounts';
import { CustomerLines } from '../CustomerLines';
import { CountdownTimer, NationalSubsidyTag } from './components';
import { countOf } from './countOf';
import { type ChannelOffer, channelOffers, channelOfferTexts } from './offers';
import { getOrderStatusText, getStatusTagBgColor, OrderStatusEnum } from './rapidEnums';
import type { ChannelOrder } from './rapidRecords';
import type { ShownPhone } from './usePhones';

interface Props {
  order: ChannelOrder;
  /**
   * Kept by the parent, so a revealed number does not depend on this card staying mounted.
   */
  shown: ShownPhone;
  /**
   * The callbacks take the order as an argument, which lets the parent pass the same functions to
   * all cards. A closure made for each card would be new on every render and defeat the memo.
   */
  onOpen: (order: ChannelOrder) => void;
  onTogglePhone: (order: ChannelOrder) => void;
  onOffer: (offer: ChannelOffer, order: ChannelOrder) => void;
}

/** An order of the channel among others. */
export const RapidOrderCard = memo(function RapidOrderCard({ order, shown, onOpen, onTogglePhone, onOffer }: Props) {
  const s = useStyles();
  // Worked out from the order on each render. An empty list leaves out the row of buttons along
  // with its margin.
  const offers = channelOffers(order);
  // Some are told only by the detail.
  const [line] = order.skuItem ?? [];
  // Taken from the whole order and not just from the line shown, so the number of pieces can be
  // larger than that line suggests.
  const count = countOf(order);
  // An empty result hides the price, so that no bare currency stands in the card.
  const amount = numberFixTwo(order.actualPayAmount);
  // The phone falls back in two steps: the decrypted number if it is revealed and present, else
  // customerPhone from the order. So isRevealed with no phone yet still shows customerPhone. The
  // countdown needs both the PENDING_PICK status and a time to count to. The count's text is
  // rendered even when empty, because it keeps the price at the right: with space-between, a
  // single child would move to the left.
  return (
    <ListCard
      onOpen={() => onOpen(order)}
      foot={
        <View style={s.foot}>
          <CustomerLines
            name={order.customName}
            phone={(shown.isRevealed && shown.phone) || order.customerPhone}
            address={order.customerAddress}
            isRevealed={shown.isRevealed}
            onToggle={() => onTogglePhone(order)}
          />
          {offers.length > 0 && (
            <View style={s.mt12}>
              <RowButtons offers={offers} texts={channelOfferTexts} onPress={(offer) => onOffer(offer, order)} />
            </View>
          )}
        </View>
      }
    >
      <CardHead>
        <Text numberOfLines={1} style={s.number}>
          {order.orderNum ? <Text style={s.place}>{`#${order.orderNum}  `}</Text> : null}
          {order.channelOrderId}
        </Text>
        <StatusMark status={order.orderStatus} />
      </CardHead>
      <View style={s.body}>
        <NationalSubsidyTag flag={order.nationalSubsidyFlag} style={s.mb12} />
        <View style={s.goods}>
          {line && <GoodsPicture uri={line.skuImageUrl} />}
          <View style={[s.words, line && s.besidePicture]}>
            {line && (
              <Text numberOfLines={1} style={s.fontTitle16}>
                {line.skuName}
              </Text>
            )}
            {order.orderStatus === OrderStatusEnum.PENDING_PICK && order.recommendDeliveryTime ? (
              <CountdownTimer
                targetTime={order.recommendDeliveryTime}
                prefix={t('rapidPickupRemain')}
                style={s.hurry}
                timeoutStyle={s.hurry}
              />
            ) : null}
            <View style={s.sum}>
              <Text style={s.fontSubtitle14}>{count ? t('parkedPieces', [count]) : ''}</Text>
              {amount ? <Price amount={amount} /> : null}
            </View>
          </View>
        </View>
      </View>
    </ListCard>
  );
});

/**
 * Expects that a status may be missing or have no words.
 */
function StatusMark({ status }: { status?: number }) {
  const s = useStyles();
  const text = getOrderStatusText(status);
  // Without words the dot goes too, as a colour alone would not tell the status.
  if (!text) return null;
  return (
    <View style={s.status}>
      <View style={[s.dot, { backgroundColor: getStatusTagBgColor(status) }]} />
      <Text style={[s.fontTitle14, s.fontMedium]}>{text}</Text>
    </View>
  );
}

/**
 * besidePicture and sum work together: next to a picture the words are at least 72 high, and sum
 * grows into what the name and the countdown leave, which puts count and price at the bottom edge.
 * Without goods there is no minimum and the card stays low.
 */
const useStyles = makeStyles((c) => ({
  number: { flexShrink: 1, fontSize: 14, lineHeight: 20, fontVariant: ['tabular-nums'], color: c.text2 },
  place: { fontSize: 16, fontWeight: '600', color: c.text },
  status: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  body: { paddingTop: 12, paddingHorizontal: 12 },
  goods: { flexDirection: 'row', gap: 12 },
  words: { flex: 1 },
  besidePicture: { minHeight: 72 },
  hurry: { fontSize: 12, lineHeight: 18, fontVariant: ['tabular-nums'], color: c.attentionText },
  sum: { flexGrow: 1, flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
  foot: { marginTop: 8, paddingHorizontal: 12 },
}));
