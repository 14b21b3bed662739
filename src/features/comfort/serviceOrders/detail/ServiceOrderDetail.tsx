/*
 * Loads one order of services and lays it out: its state as the title, the open amount above, the
 * cards in one or two columns, and at the foot the action that `footOf` allows. Until a detail is
 * there, a plain page with placeholders or an error with a retry takes its place. The wording of
 * states, pay ways and invoices comes from serviceOrderRules, so this code decides layout and
 * which rows have something to show. `Floors` asks for the invoice through a callback, because the
 * panel that shows it stands beside the frame and not inside it.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Text, View } from 'react-native';
import { FootButton } from '#/components/button/FootButton';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import { useDetail } from '#/components/page/useDetail';
import { makeStyles } from '#/components/styles';
import { copyToClipboard } from '#/components/text/copyToClipboard';
import { Price } from '#/components/text/Price';
import { useColumns } from '#/components/useColumns';
import { RecycleServiceRow } from '#/features/order/detail/floors/RecycleServiceRow';
import { InvoicePanel } from '#/features/order/detail/InvoicePanel';
import { DetailFrame } from '#/features/order/detail/master/DetailFrame';
import { Card, InfoLine } from '#/features/order/detail/master/parts';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { Actions } from '#/shell/Actions';
import { numberFixTwo } from '#/shell/utils/amounts';
import { serviceInvoiceTypeEnum, serviceOrderStatusEnum } from '../../enums';
import { ServiceCard } from '../../parts/ServiceCard';
import { queryServiceGoodsOrderDetail } from '../serviceGoodsService';
import type { ServiceOrderDetail as Detail } from '../serviceOrderRecords';
import { footOf, invoiceOfServices, invoiceTitle, payWayText, stateText } from './serviceOrderRules';

interface Props {
  orderId: string;
  /** Opened among the orders of the whole store, which are only looked at. */
  isStoreOrder?: boolean;
  /** Another one asks for the order as it is now. */
  needReloadId?: number | string;
}

/** An order of services: how it stands, what was ordered, and the way to its money. */
export default function ServiceOrderDetail({ orderId, isStoreOrder = false, needReloadId }: Props) {
  const s = useStyles();
  const { detail, isFailed, load } = useDetail(() => queryServiceGoodsOrderDetail({ orderId }), 'serverError', 5000);
  // Held here and not in `Floors`, since the row that opens the panel and the panel itself are in
  // different branches.
  const [showInvoice, setShowInvoice] = useState(false);
  // As an effect event it calls the newest `load` without being a dependency, so a new `load`
  // function on a later render doesn't set off a reload.
  const reload = useEffectEvent(() => void load());
  // The id from the first render counts as already seen. The effect below also runs after mounting
  // and would otherwise call `load` there too: mounted with 5 nothing happens, and a change to 6
  // reloads.
  const [first] = useState(needReloadId);
  useEffect(() => {
    if (needReloadId !== first) reload();
  }, [needReloadId, first]);
  // Once a detail is held, `isFailed` isn't looked at: the order stays on show.
  if (!detail) {
    return (
      <PageContainer title={t('orderDetails')} style={s.bgColorGray}>
        {isFailed ? <ErrorState onReload={() => void load()} /> : <PlaceholderRows />}
      </PageContainer>
    );
  }
  // Neither paying nor refunding is offered on a store order. For the others `footOf` may also
  // find nothing to do, and then the frame gets no button.
  const foot = isStoreOrder ? undefined : footOf(detail);
  return (
    <>
      <DetailFrame
        title={stateText(detail.orderState)}
        onBack={Actions.pop}
        isCancelled={detail.orderState === serviceOrderStatusEnum.CANCELLED}
        head={<Head order={detail} />}
        foot={foot && <FootButton title={t(foot.text)} onPress={foot.act} />}
      >
        <Floors order={detail} onInvoice={() => setShowInvoice(true)} />
      </DetailFrame>
      <InvoicePanel
        invoice={invoiceOfServices(detail.orderInvoice)}
        visible={showInvoice}
        onClose={() => setShowInvoice(false)}
      />
    </>
  );
}

/** What is still to be paid. */
function Head({ order }: { order: Detail }) {
  const s = useStyles();
  // In the other states there is no open amount to show, so the head stays empty.
  if (order.orderState !== serviceOrderStatusEnum.PENDING_PAYMENT) return null;
  return (
    <View style={s.head}>
      <Text style={s.fontWhite14}>{t('toPay')}</Text>
      <Price size={28} amount={numberFixTwo(order.waitPayAmount)} style={s.white} />
    </View>
  );
}

/**
 * The goods and their sum form the first column, the people and the facts of the order the second.
 * A line's price is `intentPrice`, and `vexaPrice` when that is null or undefined; an
 * `intentPrice` of 0 is kept as 0.
 */
function Floors({ order, onInvoice }: { order: Detail; onInvoice: () => void }) {
  const s = useStyles();
  // With more than one column the two halves stand side by side at equal width; otherwise they
  // follow each other.
  const isWide = useColumns() > 1;
  const { orderId, orderInvoice: invoice } = order;
  // Absent parts are dropped before joining, so a name without a phone has no trailing space, and
  // neither gives ''. The card of customer and receiver is left out when both texts and the
  // address are empty.
  const customer = [order.userName, order.userPhone].filter(Boolean).join(' ');
  const receiver = [order.receiverName, order.receiverPhone].filter(Boolean).join(' ');
  // Without an invoice this is null or undefined and its row is missing, and with it the way to
  // the panel. A missing type is looked up as 0. For type 2 `invoiceTitle` gives '', which is
  // filtered out later, so the row shows the type's name without a separator.
  const invoiceWords = invoice && [serviceInvoiceTypeEnum()[invoice.invoiceType ?? 0], invoiceTitle(invoice)];
  return (
    <View style={[s.cards, isWide && s.wide]}>
      <View style={[s.column, isWide && s.flex1]}>
        <Card title={t('itemInfo')}>
          <View style={s.services}>
            {order.skuList?.map((line) => (
              <ServiceCard
                key={line.skuUuid ?? line.skuId}
                code={line.skuId}
                name={line.skuName}
                picture={line.imgUrl}
                price={numberFixTwo(line.intentPrice ?? line.vexaPrice)}
                num={line.skuQuantity}
              />
            ))}
          </View>
          <RecycleServiceRow recycleFlag={order.recycleFlag} />
          <InfoLine label={t('cartTotal')} value={moneyText(order.realPayFee)} />
        </Card>
      </View>
      <View style={[s.column, isWide && s.flex1]}>
        {[customer, receiver, order.receiverAddress].some(Boolean) && (
          <Card>
            <InfoLine label={t('customer')} value={customer} />
            <InfoLine label={t('recipientName')} value={receiver} />
            <InfoLine label={t('receiverAddress')} value={order.receiverAddress} />
          </Card>
        )}
        <Card>
          <InfoLine
            label={t('orderNumberSimple')}
            value={orderId}
            action={t('copy')}
            onPress={() => copyToClipboard(orderId)}
          />
          <InfoLine label={t('contractNumber')} value={order.externalOrderCode} />
          <InfoLine label={t('orderTimeSimple')} value={order.orderCreateTime} />
          <InfoLine label={t('paymentTime')} value={order.orderPayTime} />
          <InfoLine label={t('paymentMethodOfOrder')} value={payWayText(order)} />
          <InfoLine label={t('soldBy')} value={[order.shopGuideName, order.shopName].filter(Boolean).join(' · ')} />
          {invoiceWords && (
            <InfoLine label={t('invoice')} value={invoiceWords.filter(Boolean).join(' · ')} onPress={onInvoice} />
          )}
          <InfoLine label={t('remark')} value={order.remark} />
        </Card>
      </View>
    </View>
  );
}

/**
 * `wide` comes after `cards` in the style list, so its gap of 16 replaces the 8 used when the
 * columns are stacked.
 */
const useStyles = makeStyles((c) => ({
  head: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'center', gap: 8, paddingVertical: 8 },
  white: { color: c.onAction },
  cards: { gap: 8, paddingHorizontal: 12, paddingVertical: 8 },
  wide: { flexDirection: 'row', alignItems: 'flex-start', gap: 16 },
  column: { gap: 8 },
  // They bring room of their own.
  services: { marginHorizontal: -12 },
}));
