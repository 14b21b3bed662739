/*
 * Holds the cards that make up the page of a channel order, each drawn from the same orderDetail.
 * They keep no state: whether the goods are expanded or the phone is decrypted comes from the
 * parent, and presses are reported back to it. All are memoised, so the parent has to pass
 * handlers with a lasting identity for that to help. Missing data leads to a dash, a left-out row
 * or no card, depending on the section.
 */
import { memo, type ReactNode } from 'react';
import { Image, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { makeStyles } from '#/components/styles';
import { type MessageKey, t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { CustomerLines } from '../CustomerLines';
import { Card, InfoLine } from '../detail/master/parts';
import { CountdownTimer, NationalSubsidyTag } from './components';
import { countOf } from './countOf';
import { GoodsList } from './GoodsList';
import { GoodsRow } from './GoodsRow';
import { NumberRow } from './NumberRow';
import { getDeliveryTypeText, OrderStatusEnum } from './rapidEnums';
import type { ChannelLine, ChannelOrder } from './rapidRecords';

interface Section {
  orderDetail: ChannelOrder;
}

/**
 * Children are placed at the end of the card. An element passed there is new on each render and so
 * sets the memo aside.
 */
export const StatusHeader = memo(function StatusHeader({ orderDetail, children }: Section & { children?: ReactNode }) {
  const s = useStyles();
  const { orderStatus, recommendDeliveryTime, orderNum, deliveryType, expectDeliveryEndTime } = orderDetail;
  // Without a status the whole card is left out, including the merchant's name and any children.
  if (!orderStatus) return null;
  // A delivery type without words is shown as it came, so a new one stays visible instead of
  // vanishing.
  const type = getDeliveryTypeText(deliveryType) || deliveryType;
  // The countdown appears just for PENDING_PICK and with a recommended time. It has the same style
  // before and after it runs out, so only its text tells the difference.
  return (
    <Card>
      <NationalSubsidyTag flag={orderDetail.nationalSubsidyFlag} />
      <View style={s.rowJustifyLeftRightCenter}>
        <Text numberOfLines={1} style={[s.fontTitle16, s.fontBold, s.flex1]}>
          {orderDetail.channelMerchantName}
        </Text>
        {orderStatus === OrderStatusEnum.PENDING_PICK && recommendDeliveryTime ? (
          <CountdownTimer
            targetTime={recommendDeliveryTime}
            prefix={t('rapidPickupRemain')}
            style={s.hurry}
            timeoutStyle={s.hurry}
          />
        ) : null}
      </View>
      <View style={s.place}>
        {orderNum ? <Text style={[s.fontTitle20, s.fontBold]}>{`#${orderNum}`}</Text> : null}
        {type ? <Text style={s.fontSubtitle14}>{type}</Text> : null}
      </View>
      {expectDeliveryEndTime ? (
        <Text style={s.fontSubtitle14}>{`${t('rapidExpectDelivery')} ${expectDeliveryEndTime}`}</Text>
      ) : null}
      {children}
    </Card>
  );
});

interface CustomerProps extends Section {
  isDecrypted: boolean;
  /**
   * May be missing although isDecrypted is true. The section then goes on showing customerPhone.
   */
  decryptedPhone?: string;
  /**
   * Receives the encrypted number of the order, which a caller is free to ignore.
   */
  onToggleDecrypt: (encrypted: string) => void;
}
/**
 * The toggle depends on customerPhomeEncry: without an encrypted number there is nothing to
 * decrypt, and CustomerLines gets no handler.
 */
export const CustomerSection = memo(function CustomerSection(props: CustomerProps) {
  const { orderDetail, isDecrypted, decryptedPhone, onToggleDecrypt } = props;
  const { customerName, customerPhone, customerAddress, customerPhomeEncry } = orderDetail;
  return (
    <Card>
      <CustomerLines
        name={customerName}
        phone={(isDecrypted && decryptedPhone) || customerPhone}
        address={customerAddress}
        isRevealed={isDecrypted}
        onToggle={customerPhomeEncry ? () => onToggleDecrypt(customerPhomeEncry) : undefined}
      />
    </Card>
  );
});

/**
 * How many lines a collapsed list shows, and also the limit above which it can be expanded. Two
 * lines appear without a toggle; of three, the first two appear with one.
 */
const FEW = 2;

interface GoodsProps extends Section {
  /**
   * Held by the parent, which has to flip it in onToggleExpand for the list to change.
   */
  isExpanded: boolean;
  onToggleExpand: () => void;
  onProductPress: (line: ChannelLine) => void;
}
/**
 * Gives no card for an order without goods. The count is worked out from the order and not from
 * the lines on screen, so collapsing the list does not change it. A press passes the whole line
 * on, since the product page draws its content from that.
 */
export const GoodsSection = memo(function GoodsSection(props: GoodsProps) {
  const { orderDetail, isExpanded, onToggleExpand, onProductPress } = props;
  const s = useStyles();
  const lines = orderDetail.skuItem ?? [];
  if (!lines.length) return null;
  return (
    <GoodsList
      count={countOf(orderDetail)}
      toggle={
        lines.length > FEW
          ? { isExpanded, text: t(isExpanded ? 'collapse' : 'expand'), onPress: onToggleExpand }
          : undefined
      }
    >
      {(isExpanded ? lines : lines.slice(0, FEW)).map((line, at) => (
        <KivTouchableOpacity
          // biome-ignore lint/suspicious/noArrayIndexKey: the same goods can stand on two lines, which never move
          key={at}
          timeOut={500}
          style={at > 0 && s.borderT_lightGray}
          onPress={() => onProductPress(line)}
        >
          <GoodsRow picture={line.skuImageUrl} name={line.skuName} price={line.price} count={line.num} />
        </KivTouchableOpacity>
      ))}
    </GoodsList>
  );
});

/**
 * Looked up by exact value, as a Map does not convert its keys: 1 is found, '1' is not. The key
 * type is unknown so that a missing invoiceType can be looked up too. It finds nothing and ends as
 * a dash.
 */
const invoiceTypes: ReadonlyMap<unknown, MessageKey> = new Map([
  [0, 'personal'],
  [1, 'enterpriseGeneralInvoice'],
  [2, 'enterpriseSpecialInvoice'],
]);

/**
 * An order without invoiceInfo still gets this card, with a dash on both lines.
 */
export const InvoiceSection = memo(function InvoiceSection({ orderDetail: { invoiceInfo } }: Section) {
  // Test the result and not the code: 0 is a valid type, 'personal', and would fail a check for
  // truth.
  const type = invoiceTypes.get(invoiceInfo?.invoiceType);
  return (
    <Card>
      <InfoLine label={t('invoiceType')} value={type ? t(type) : '-'} />
      <InfoLine label={t('invoiceTitle')} value={invoiceInfo?.invoiceTitle || '-'} />
    </Card>
  );
});

/**
 * A missing order time becomes a dash here, while the amount goes to moneyText unchanged, which
 * decides how it reads.
 */
export const TimeSection = memo(function TimeSection({ orderDetail }: Section) {
  return (
    <Card>
      <InfoLine label={t('rapidOrderTime')} value={orderDetail.orderCreateTime || '-'} />
      <InfoLine label={t('rapidActualPay')} value={moneyText(orderDetail.actualPayAmount)} />
    </Card>
  );
});

interface NumbersProps extends Section {
  /**
   * Despite its name this is used directly as the image's uri, so the caller has to put the data
   * URI prefix in front of the base64 text.
   */
  barCodeBase64?: string;
  copyToClipboard: (text: string) => void;
  onJumpToOldDetail: () => void;
}
/**
 * Each number gets a row just when it is present, so an order not yet linked to one of the store
 * shows the channel number alone. The main inner number can be pressed to open that order. Child
 * numbers can be copied but have no onPress, and they serve as React keys, so they must differ
 * from one another.
 */
export const NumbersSection = memo(function NumbersSection(props: NumbersProps) {
  const { orderDetail, barCodeBase64, copyToClipboard, onJumpToOldDetail } = props;
  const { channelOrderId, innerOrderId, childOrderInfo } = orderDetail;
  const s = useStyles();
  return (
    <Card>
      {barCodeBase64 ? (
        <View style={s.barCode}>
          <Image
            accessibilityLabel={t('rapidDeliveryOrderNo')}
            source={{ uri: barCodeBase64 }}
            resizeMode="stretch"
            style={s.bars}
          />
        </View>
      ) : null}
      {channelOrderId ? (
        <NumberRow label={t('rapidDeliveryOrderNo')} value={channelOrderId} copyToClipboard={copyToClipboard} />
      ) : null}
      {innerOrderId ? (
        <NumberRow
          label={t('rapidInnerOrderNo')}
          value={innerOrderId}
          copyToClipboard={copyToClipboard}
          onPress={onJumpToOldDetail}
        />
      ) : null}
      {childOrderInfo?.map(({ orderId }) =>
        orderId ? (
          <NumberRow
            key={orderId}
            isChild
            label={t('rapidInnerOrderNo')}
            value={orderId}
            copyToClipboard={copyToClipboard}
          />
        ) : null,
      )}
    </Card>
  );
});

/**
 * The bars take the full width up to 300 at a fixed height of 62. With the image's stretch mode
 * the picture fills that box whatever its own proportions are.
 */
const useStyles = makeStyles((c) => ({
  hurry: { fontSize: 14, lineHeight: 20, fontVariant: ['tabular-nums'], color: c.attentionText },
  place: { flexDirection: 'row', alignItems: 'baseline', gap: 8, marginVertical: 4 },
  // White in both themes: scanners read dark bars on light ground.
  barCode: { alignItems: 'center', marginBottom: 4, padding: 8, borderRadius: 4, backgroundColor: '#FFFFFF' },
  bars: { width: '100%', maxWidth: 300, height: 62 },
}));
