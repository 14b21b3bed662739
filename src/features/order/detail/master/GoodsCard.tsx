/*
 * Lists the lines of an order with picture, tags, price and count, then the delivery promises and
 * the recycling row. GoodsCard arranges the lines and puts a merchant's name above a group where
 * there is one, while Line draws one of them and opens its product. The optional callbacks pass
 * unchanged from the card to each line, and a missing one removes its control. Both the serial
 * numbers and the explanation of held goods are therefore handled by the page that owns the card.
 */
import Store from 'lucide-react-native/icons/store';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { RowTouchable } from '#/components/button/RowTouchable';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { flattenOrderMerchantSkuRows, normalizeOrderMerchantGroups } from '#/features/cart/merchant/orderGroups';
import { getPremiseKivFactoryDirectAgingTip } from '#/features/cart/settle/agingTip';
import { PreOccupyTag } from '#/features/product/parts/PreOccupyTag';
import { isPreOccupyEnabledByTenant } from '#/features/product/tenant/detailTenant';
import { t } from '#/i18n/i18n';
import { isTovrinAppPopSalesEnabled } from '#/i18n/tenant';
import { SPM_B, SPM_C } from '#/shell/spm';
import { numberFixTwo, times } from '#/shell/utils/amounts';
import type { DeliveryPromise, MasterOrderDetail, MasterOrderLine } from '../../orderRecords';
import { masterLineTags } from '../../rules/lineTags';
import { RecycleServiceRow } from '../floors/RecycleServiceRow';
import { TaggedName } from '../floors/TaggedName';
import { jumpToProductDetail } from '../jumpToProductDetail';
import { isNumbered } from './numbersOf';
import { Card } from './parts';

/**
 * Line takes the same props, so a callback added here reaches it through the spread without
 * further wiring.
 */
interface Props {
  order: MasterOrderDetail;
  /** Without it no numbers are taken. */
  onNumbers?: (line: MasterOrderLine) => void;
  /** Explains what it means that goods are held. Without it nothing is said of that. */
  onPreOccupied?: () => void;
}

/** What was sold, by merchant where others sell beside the store. */
export function GoodsCard({ order, ...operations }: Props) {
  const s = useStyles();
  const lines = order.customerOrderSubs ?? [];
  // Null where merchants don't sell beside the store; the rows are then made from the lines alone.
  const groups = isTovrinAppPopSalesEnabled() ? normalizeOrderMerchantGroups(order, lines) : null;
  // Promise texts go through a Set because the text is also the React key: two deliveries with the
  // same wording would otherwise show twice under one key. The empty text of a promise with
  // nothing to tell is filtered out.
  return (
    <Card>
      {flattenOrderMerchantSkuRows(lines, groups).map(({ item, group, showMerchantHeader, key }) => (
        <View key={key}>
          {showMerchantHeader && group?.shopName ? (
            <View style={s.merchant}>
              <Picture source={Store} size={16} />
              <Text style={[s.fontTitle14, s.fontMedium]}>{group.shopName}</Text>
            </View>
          ) : null}
          <Line order={order} line={item as MasterOrderLine} {...operations} />
        </View>
      ))}
      {[...new Set(order.premiseInfos?.map(promiseText))].filter(Boolean).map((text) => (
        <Text key={text} style={s.promise}>
          {text}
        </Text>
      ))}
      <RecycleServiceRow recycleFlag={order.recycleFlag} />
    </Card>
  );
}

/**
 * Values of a promise's businessType; one that is neither of these two gets no text.
 */
const BY_STORE = 2;
const FROM_FACTORY = 3;

function promiseText(promise: DeliveryPromise): string {
  const { businessType, cxSupportReserveDelivery, installDate } = promise;
  // Stands before the check of installDate and wins over it: a store delivery that can be reserved
  // shows the plain delivery text even when an installation date is set.
  if (businessType === BY_STORE && cxSupportReserveDelivery) return t('quorlaLarDeliveryTime');
  if (businessType === BY_STORE && installDate) return t('quorlaLargeItemInstallationTime') + installDate;
  // False for deliveries that don't come from the factory, so the tip is not even asked for. False
  // and an empty tip both end as the empty text, which GoodsCard drops.
  const tip = businessType === FROM_FACTORY && getPremiseKivFactoryDirectAgingTip(promise);
  return tip ? t('quorlaFactoryDirectDeliveryTime') + tip : '';
}

/**
 * The order comes along with the line because the image prefix, the order type, the tags and the
 * check for serial numbers need it.
 */
function Line({ order, line, onNumbers, onPreOccupied }: Props & { line: MasterOrderLine }) {
  const s = useStyles();
  const { skuId, vexaPrice, imgUrl } = line;
  // With isMasterOrder the click is tracked without the extra text that other orders send. The
  // business type goes back to normal before the product's page is pushed, so that page opens with
  // it already set.
  const open = () =>
    jumpToProductDetail({
      skuId,
      skuPrice: vexaPrice,
      orderType: order.orderType,
      isMasterOrder: true,
      resetBusinessType: true,
      eventTrackParams: { spmB: SPM_B.MasterOrderDetail, spmC: SPM_C.MasterOrderDetail_Operate },
    });
  // The price falls back to vexaPrice just when realPrice is null or undefined, so a line sold for
  // 0 shows 0. A preOccupy tag counts as soon as it is there, even with the value null. The button
  // for numbers reads as viewing once the first number exists, and as entering before that.
  return (
    <View style={s.goods}>
      <RowTouchable style={s.line} onPress={open}>
        <GoodsPicture uri={imgUrl ? (order.imagePrefix ?? '') + imgUrl : undefined} />
        <View style={s.words}>
          <TaggedName name={line.skuName} tags={masterLineTags(line, order)} />
          <View style={s.sum}>
            <Price size={16} amount={numberFixTwo(line.realPrice ?? vexaPrice)} />
            <Text style={s.fontSubtitle14}>{times(line.itemCount ?? 1)}</Text>
          </View>
        </View>
      </RowTouchable>
      {onPreOccupied && line.tagMap?.preOccupy !== undefined && isPreOccupyEnabledByTenant() && (
        <PreOccupyTag containerStyle={s.mt8} onQuestionPress={onPreOccupied} />
      )}
      {onNumbers && isNumbered(order, line) && (
        <KivTouchableOpacity timeOut={500} hitSlop={6} style={s.numbers} onPress={() => onNumbers(line)}>
          <Text style={s.fontTitle14}>{t(line.sns?.[0] ? 'viewSNNum' : 'enterSNNum')}</Text>
        </KivTouchableOpacity>
      )}
    </View>
  );
}

/**
 * The minimum height of words, together with space-between, keeps the price at the bottom when the
 * name is short.
 */
const useStyles = makeStyles((c) => ({
  merchant: { height: 32, flexDirection: 'row', alignItems: 'center', gap: 4 },
  goods: { paddingVertical: 8 },
  line: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, minHeight: 72, justifyContent: 'space-between' },
  sum: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  numbers: {
    alignSelf: 'flex-end',
    height: 32,
    marginTop: 8,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: c.outline,
    borderRadius: 4,
  },
  promise: { marginTop: 4, fontSize: 12, lineHeight: 18, textAlign: 'right', color: c.text2 },
}));
