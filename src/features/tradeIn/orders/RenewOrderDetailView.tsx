/*
 * Loads one order by its number and shows it in cards: state, product and benefit, then the visit
 * and the remaining facts. Until the order is there, the page holds placeholders, or an error with
 * a button to load again. Status and Visit are parts of this page and get the whole order as a
 * prop. Product names come from nameOf, so they change to the findings of the visit once the order
 * is checked.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleX from 'lucide-react-native/icons/circle-x';
import Clock from 'lucide-react-native/icons/clock';
import House from 'lucide-react-native/icons/house';
import { ScrollView, Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import { useDetail } from '#/components/page/useDetail';
import { makeStyles, useColors } from '#/components/styles';
import { Facts } from '#/components/text/Facts';
import { useColumns } from '#/components/useColumns';
import { t } from '#/i18n/i18n';
import { ProductBand } from '../submit/ProductBand';
import { visitDays } from '../submit/visitDays';
import type { RenewOrderDetail } from '../tradeInRecords';
import { getRenewOrderDetail } from '../tradeInService';
import { BenefitCard } from './BenefitCard';
import { HiddenPhone } from './HiddenPhone';
import { nameOf } from './OrderCard';
import { CHECKED } from './orderTabs';

/**
 * Together with CHECKED this is a state in which no visit is to come any more; Status compares
 * orderStatus with both.
 */
const CANCELLED = 40;

/** An old product that is collected, and what it has earned. */
export default function RenewOrderDetailView({ orderNo }: { orderNo: string }) {
  const s = useStyles();
  // More than one column puts the two halves of the page side by side, each with an equal share of
  // the width.
  const isWide = useColumns() > 1;
  // The function closes over orderNo, so loading again after a failure asks for the same order.
  const {
    detail: order,
    isFailed,
    load,
  } = useDetail(() => getRenewOrderDetail({ orderNo }), 'systemErrorPleaseTryAgainLater');
  // This is put in only while there is no order, so an order that is at hand goes before an error.
  const loading = isFailed ? <ErrorState onReload={() => void load()} /> : <PlaceholderRows count={3} />;
  // The customer's phone becomes an element only if there is a number. An element is truthy even
  // when HiddenPhone draws nothing, so without that check a missing number would still count as a
  // value.
  return (
    <PageContainer title={t('orderDetails')} style={s.bgColorGray}>
      {order ? (
        <ScrollView style={s.flex1} contentContainerStyle={[s.page, isWide && s.wide]}>
          <View style={[s.column, isWide && s.flex1]}>
            <Status order={order} />
            <View style={s.card}>
              <ProductBand
                name={nameOf(order)}
                note={order.recycleModeName}
                imageUrl={order.classificationImageUrl}
                price={order.maxPrice}
              />
            </View>
            <BenefitCard order={order} />
          </View>
          <View style={[s.column, isWide && s.flex1]}>
            <Visit order={order} />
            <View style={[s.card, s.p12]}>
              <Facts
                facts={[
                  [t('orderNumberSimple'), order.orderNo],
                  [t('orderTimeSimple'), order.createTime],
                  [t('customer'), order.customerName],
                  [
                    t('customerPhoneToFilter'),
                    order.customerMobile && (
                      <HiddenPhone masked={order.customerMobile} encrypted={order.customerMobileEncrypt} />
                    ),
                  ],
                  [t('handledBy'), order.operatorName],
                  [t('remark'), order.orderRemark],
                ]}
              />
            </View>
          </View>
        </ScrollView>
      ) : (
        loading
      )}
    </PageContainer>
  );
}

/**
 * Icon, colour and the line about the visit all follow from orderStatus; only the wording comes
 * ready-made with the order.
 */
function Status({ order: { orderStatus, orderStatusName, appointmentDate = '' } }: { order: RenewOrderDetail }) {
  const s = useStyles();
  const { attentionText, doneText, text2 } = useColors();
  // Any state but the two closed ones gets the clock, so a state unknown here looks like one still
  // in progress. With "as const" each pair stays a tuple, which keeps the types of icon and colour
  // apart when they are taken out.
  const [icon, color] =
    orderStatus === CHECKED
      ? ([CircleCheck, doneText] as const)
      : orderStatus === CANCELLED
        ? ([CircleX, text2] as const)
        : ([Clock, attentionText] as const);
  // An order with the state 40 gets the cross in the quiet colour, isn't open and shows no visit
  // time, even if it has an appointmentDate.
  const isOpen = orderStatus !== CHECKED && orderStatus !== CANCELLED;
  // visitDays works on a list, so the single date goes in as a list of one and the first result is
  // taken. If there is none, day is undefined and the line is left out.
  const [day] = visitDays({ dateList: [appointmentDate] });
  return (
    <View style={[s.card, s.status]}>
      <Picture source={icon} size={24} color={color} />
      <Text role="heading" style={[s.state, { color }]}>
        {orderStatusName}
      </Text>
      {isOpen && day && <Text style={s.fontTitle14}>{`${t('visitTime')} ${day.text}`}</Text>}
    </View>
  );
}

/** Whom the visitor asks for, and where. */
function Visit({ order }: { order: RenewOrderDetail }) {
  const s = useStyles();
  const { text2 } = useColors();
  const { provinceRegionName, cityRegionName, countyRegionName, townRegionName, detailAddress } = order;
  // The parts go from the largest to the smallest, and filter drops those that are missing: a
  // province and a street without city and county are joined by one space, with no gap between
  // them.
  const address = [provinceRegionName, cityRegionName, countyRegionName, townRegionName, detailAddress];
  return (
    <View style={[s.card, s.visit]}>
      <Picture source={House} size={20} color={text2} />
      <View style={s.words}>
        <View style={s.person}>
          <Text numberOfLines={1} style={s.receiver}>
            {order.receiverName}
          </Text>
          <HiddenPhone masked={order.receiverMobile} encrypted={order.receiverMobileEncrypt} />
        </View>
        <Text selectable style={s.fontSubtitle14}>
          {address.filter(Boolean).join(' ')}
        </Text>
      </View>
    </View>
  );
}

/**
 * The clipping on the card keeps its content inside the rounded corners. In the line with the
 * receiver only the name may shrink, so a long name is cut before the phone number is.
 */
const useStyles = makeStyles((c) => ({
  page: { padding: 12, gap: 12 },
  wide: { flexDirection: 'row', alignItems: 'flex-start', gap: 16, paddingHorizontal: 24 },
  column: { gap: 12 },
  card: { borderRadius: 8, backgroundColor: c.card, overflow: 'hidden' },
  status: { minHeight: 64, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  state: { flex: 1, fontSize: 20, lineHeight: 28, fontWeight: '600' },
  visit: { flexDirection: 'row', gap: 12, padding: 12 },
  words: { flex: 1, gap: 4 },
  person: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  receiver: { flexShrink: 1, fontSize: 16, lineHeight: 24, fontWeight: '500', color: c.text },
}));
