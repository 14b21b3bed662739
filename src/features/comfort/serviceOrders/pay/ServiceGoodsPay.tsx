/*
 * Lists the ways to pay for an order of services and opens the page of the chosen one. Before it
 * opens, `choose` asks for the order's state again, since that decides between the paid page, the
 * chosen way and a message. `openWay` then gives each page the props it takes. Going back leads to
 * the orders and not to the page before.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Landmark from 'lucide-react-native/icons/landmark';
import QrCode from 'lucide-react-native/icons/qr-code';
import Store from 'lucide-react-native/icons/store';
import Wallet from 'lucide-react-native/icons/wallet';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { useDetail } from '#/components/page/useDetail';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions, notePage } from '#/shell/Actions';
import { getStore } from '#/shell/store';
import type { Amount } from '#/shell/utils/amounts';
import { ServiceGoodsOrderStatusEnum, servicePayWayEnum } from '../../enums';
import { askPayState, isPayable, sayNotPayable } from '../payState';
import { queryServiceGoodsPayTypes } from '../serviceGoodsService';
import type { PayWay } from '../serviceOrderRecords';
import { showOrders, showPaid } from './afterPay';
import { ServicePayPage } from './ServicePayPage';

interface ServiceGoodsPayProps {
  orderNum: string;
  serviceGoodsAmount?: Amount;
  /** The order's customer, whom the cashier's code names. */
  customerPin?: string;
}

const { QRCodePay, BankTransferPay, CashierPay } = servicePayWayEnum;
/** With their pictures, for those that come without one. */
const ways: Readonly<Record<string, PictureSource>> = {
  [QRCodePay]: QrCode,
  [BankTransferPay]: Landmark,
  [CashierPay]: Store,
};

/**
 * A payment code other than these three opens nothing. `isBankTransferView` matters for the
 * transfer alone, and the other two pages aren't given it.
 */
function openWay(payCode: string, order: ServiceGoodsPayProps, isBankTransferView: boolean): void {
  const { orderNum, serviceGoodsAmount, customerPin: userOrderPin } = order;
  const props = { orderNum, serviceGoodsAmount, payCode };
  if (payCode === QRCodePay) Actions.push({ routeName: 'QRCodePay', props });
  else if (payCode === BankTransferPay)
    Actions.push({ routeName: 'BankTransferPay', props: { ...props, isBankTransferView } });
  else if (payCode === CashierPay) {
    // The shop is read from the store at the moment of the tap, not when the page was drawn.
    const shopId = getStore().getState().Common.shopInfo.id;
    const payInfo = { userOrderPin, shopId, orderNo: orderNum, orderType: 'FWDD' };
    Actions.push({ routeName: 'CashierPay', props: { payInfo, serviceGoodsAmount } });
  }
}

/** The ways to pay for an order of services. */
export default function ServiceGoodsPay(order: ServiceGoodsPayProps) {
  const { detail, isFailed, load } = useDetail(
    () => queryServiceGoodsPayTypes({ orderType: '1' }),
    'serverError',
    5000,
  );
  const choose = async ({ payCode }: PayWay) => {
    // The server may list a way that has no page here. It is still drawn, but a tap on it ends at
    // this line, before anything is asked.
    if (!(payCode in ways)) return;
    // Taken before the request, so that a slow answer doesn't open a page over another one to
    // which the user has moved meanwhile.
    const isStillOnTop = notePage();
    // The customer may have paid while the page stood here.
    const state = await askPayState(order.orderNum);
    // Without a state it isn't known whether the order can still be paid, so nothing opens.
    if (!state || !isStillOnTop()) return;
    const { PROCESSING, SUCCESSFUL } = ServiceGoodsOrderStatusEnum;
    const isProcessing = state.payStatus === PROCESSING;
    // What the customer has begun can be shown again: a transfer, else a code.
    const goesOn = payCode === (state.bankAccount ? BankTransferPay : QRCodePay);
    // Paid comes first, whatever was tapped. Otherwise the order must be payable and, if a payment
    // is being processed, the tap must match it. With a `bankAccount` in a processing state the
    // transfer opens as one chosen before, while a tap on the QR code brings the message. When
    // nothing is being processed, each of the three ways opens.
    if (state.payStatus === SUCCESSFUL) showPaid();
    else if (isPayable(state) && (!isProcessing || goesOn)) openWay(payCode, order, isProcessing);
    else sayNotPayable(state);
  };
  return (
    <ServicePayPage title={t('orderCollection')} amount={order.serviceGoodsAmount} onBack={() => void showOrders()}>
      <Ways ways={detail} isFailed={isFailed} onReload={load} onChoose={choose} />
    </ServicePayPage>
  );
}

interface WaysProps {
  ways?: readonly PayWay[];
  isFailed: boolean;
  onReload: () => Promise<void>;
  onChoose: (way: PayWay) => Promise<void>;
}

/**
 * The prop is renamed to `list` because the table `ways` of this module is needed below for the
 * pictures. A picture from the server comes first, then the one in the table, then the wallet for
 * a code that the table lacks.
 */
function Ways({ ways: list, isFailed, onReload, onChoose }: WaysProps) {
  const s = useStyles();
  const colors = useColors();
  // Covers a list that hasn't come. An empty one passes and draws a card without rows, with
  // neither error nor placeholders.
  if (!list) {
    return (
      <View style={s.card}>{isFailed ? <ErrorState onReload={() => void onReload()} /> : <PlaceholderRows />}</View>
    );
  }
  return (
    <View style={s.card}>
      {list.map((way, at) => (
        <KivTouchableOpacity
          key={way.payCode}
          role="button"
          style={[s.way, at > 0 && s.borderTopLine]}
          onPress={() => void onChoose(way)}
        >
          <Picture source={way.iconUrl ? { uri: way.iconUrl } : (ways[way.payCode] ?? Wallet)} size={24} />
          <Text style={[s.fontTitle16, s.flex1]}>{way.payName}</Text>
          <Picture source={ChevronRight} size={16} color={colors.text3} />
        </KivTouchableOpacity>
      ))}
    </View>
  );
}

/**
 * The card's least height equals that of one row, so it doesn't shrink below a row while it has
 * none.
 */
const useStyles = makeStyles((c) => ({
  card: { minHeight: 56, paddingHorizontal: 16, borderRadius: 8, backgroundColor: c.card },
  way: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 12 },
}));
