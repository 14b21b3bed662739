/*
 * Draws the cards for the two kinds of orders, both in the same Frame: picture and lines above,
 * state and something beside it below. The cards differ in how they open their page. A RenewOrder
 * passes just its number along, and the detail page loads the rest; a VIZOrder is put into the
 * store as a whole before its page opens. nameOf is shared with the detail page, so list and
 * detail call a product the same.
 */
import Clock from 'lucide-react-native/icons/clock';
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { RowTouchable } from '#/components/button/RowTouchable';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { withCurrency } from '#/i18n/moneyText';
import { Actions } from '#/shell/Actions';
import { dispatch } from '#/shell/store';
import type { Amount } from '#/shell/utils/amounts';
import { TradeInSign } from '../TradeInSign';
import type { RenewOrder, VIZOrder } from '../tradeInRecords';
import { CHECKED, isIncomplete } from './orderTabs';

/** What an old product is called: as it was found at the visit, once somebody was there. */
export function nameOf({ orderStatus, appointmentOrderVerification, ...order }: RenewOrder): string {
  // When checked, both names come from the verification, otherwise both from the order; they are
  // never mixed. A class "Fridge" with the standard "200 L" gives "Fridge  200 L". The empty
  // object keeps the destructuring from throwing if a checked order has no verification.
  const { classificationName, standardName } = orderStatus === CHECKED ? (appointmentOrderVerification ?? {}) : order;
  return `${classificationName ?? ''}  ${standardName ?? ''}`;
}

/**
 * The frame knows nothing of orders: whatever differs between the two kinds comes in as a prop.
 */
interface FrameProps {
  onPress: () => void;
  head?: string;
  pictureSize: number;
  lines: ReactNode;
  statusName?: string;
  /** Stands beside the state. */
  side: ReactNode;
}

/**
 * Without a statusName the badge is left out, but the foot keeps its height, and whatever stands
 * at the side moves to the left.
 */
function Frame({ onPress, head, pictureSize, lines, statusName, side }: FrameProps) {
  const s = useStyles();
  const { onAction } = useColors();
  return (
    <RowTouchable style={s.card} onPress={onPress}>
      {head && (
        <Text numberOfLines={1} style={s.head}>
          {head}
        </Text>
      )}
      <View style={s.body}>
        <TradeInSign size={pictureSize} />
        <View style={s.lines}>{lines}</View>
      </View>
      <View style={s.foot}>
        {statusName ? (
          <View style={s.badge}>
            <Picture source={Clock} size={12} color={onAction} />
            <Text style={s.badgeWord}>{statusName}</Text>
          </View>
        ) : null}
        {side}
      </View>
    </RowTouchable>
  );
}

function EstimatedPrice({ price }: { price: Amount }) {
  const s = useStyles();
  // Only null and undefined mean that there is no estimate; a price of 0 is shown. The space
  // before the amount is part of its string, because JSX drops the line break between label and
  // amount.
  if (price == null) return null;
  return (
    <Text style={s.fontSubtitle14}>
      {t('estimatedPrice')}
      <Text style={s.price}>{` ${withCurrency(price, '¥')}`}</Text>
    </Text>
  );
}

export function RenewOrderCard({ order }: { order: RenewOrder }) {
  const s = useStyles();
  const { orderNo, recycleModeName, maxPrice, orderStatusName, createTime } = order;
  // The lines come in a fragment, so they are direct children of the frame's column and its gap
  // applies between them.
  return (
    <Frame
      onPress={() => Actions.push({ routeName: 'RenewOrderDetail', props: { orderNo } })}
      pictureSize={64}
      lines={
        <>
          <Text numberOfLines={1} style={s.name}>
            {nameOf(order)}
          </Text>
          {recycleModeName ? (
            <Text style={s.fontSubtitle14}>
              {`${t('recycleMethod')} `}
              <Text style={s.fontBold}>{recycleModeName}</Text>
            </Text>
          ) : null}
          <EstimatedPrice price={maxPrice} />
        </>
      }
      statusName={orderStatusName}
      side={<Text style={s.fontSubtitle12}>{createTime}</Text>}
    />
  );
}

/**
 * The order must be in the store before the page opens, since the route gets no props to find it
 * by. An order that still lacks something goes to the form, any other to its details.
 */
function open(VIZOrderDetail: VIZOrder): void {
  dispatch({ type: 'oldToNew/setVIZOrderDetail', VIZOrderDetail });
  Actions.push({ routeName: isIncomplete(VIZOrderDetail) ? 'VIZOrderSubmit' : 'VIZOrderDetail' });
}

export function VIZOrderCard({ order }: { order: VIZOrder }) {
  const s = useStyles();
  const { orderNo, productName, createTime, price, orderStatusName } = order;
  // Product name and time keep their lines even without a value and show "--" there, whereas a
  // missing price takes its whole line away. For a complete order the side is false, which React
  // draws as nothing.
  return (
    <Frame
      onPress={() => open(order)}
      head={t('orderNumberColon') + orderNo}
      pictureSize={72}
      lines={
        <>
          <Text numberOfLines={1} style={s.fontTitle14}>
            {t('goodsNameColon') + (productName ?? '--')}
          </Text>
          <Text numberOfLines={1} style={s.fontSubtitle14}>
            {t('orderTimeColon') + (createTime ?? '--')}
          </Text>
          <EstimatedPrice price={price} />
        </>
      }
      statusName={orderStatusName}
      side={
        isIncomplete(order) && (
          <View style={s.label}>
            <Text style={s.labelWord}>{t('completeInformation')}</Text>
          </View>
        )
      }
    />
  );
}

/**
 * The body takes up spare height, so in a card that is stretched the foot stays at the bottom. The
 * margin on the left and the padding on the right of the foot make its line start 12 from the left
 * edge and run through to the right one.
 */
const useStyles = makeStyles((c) => ({
  card: { flex: 1, borderRadius: 8, backgroundColor: c.card },
  head: { paddingTop: 12, paddingHorizontal: 12, fontSize: 18, lineHeight: 26, fontWeight: '600', color: c.text },
  body: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  lines: { flex: 1, gap: 2 },
  name: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  price: { fontWeight: '600', color: c.actionText },
  foot: {
    minHeight: 44,
    marginLeft: 12,
    paddingRight: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderTopWidth: 1,
    borderTopColor: c.line,
  },
  badge: {
    height: 22,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 6,
    borderRadius: 2,
    backgroundColor: c.action,
  },
  badgeWord: { fontSize: 12, lineHeight: 18, fontWeight: '500', color: c.onAction },
  label: {
    height: 28,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: c.action,
    borderRadius: 4,
  },
  labelWord: { fontSize: 14, lineHeight: 20, color: c.actionText },
}));
