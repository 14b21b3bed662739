/*
 * Renders the goods of a quotation in one card, with recycling, shipment times and sums below
 * them. `pickProduct` turns the nested product list into lines, and `merchantsOf` finds the
 * merchant for each of them by position. Folding empties only the list of lines; what stands below
 * stays visible.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { makeStyles } from '#/components/styles';
import { normalizeSkuId } from '#/features/cart/merchant/ids';
import { normalizeOrderMerchantGroups } from '#/features/cart/merchant/orderGroups';
import { PopMerchantHeader } from '#/features/product/parts/PopMerchantHeader';
import { t } from '#/i18n/i18n';
import { isTovrinAppPopSalesEnabled } from '#/i18n/tenant';
import { RecycleServiceRow } from '../detail/floors/RecycleServiceRow';
import { Card } from '../detail/master/parts';
import type { QuotationDetail, QuotationLine } from '../quotationRecords';
import { pickProduct } from './pickProduct';
import { QuotationSums } from './QuotationSums';
import { QuotedLine } from './QuotedLine';
import { ShipmentTimes } from './ShipmentTimes';

/** Gives the merchant of each line; none where only the store sells. */
function merchantsOf(order: QuotationDetail, lines: readonly QuotationLine[]) {
  // Where merchants do not sell, the groups are empty, so the search below finds undefined for
  // every line and no header appears.
  const groups = isTovrinAppPopSalesEnabled() ? normalizeOrderMerchantGroups(order, lines) : [];
  // The id may stand on the line or inside its product. Both sides of the comparison go through
  // the same normalization, so a difference in form does not prevent a match.
  const skuIdOf = ({ skuId, product }: QuotationLine & { product?: { skuId?: unknown } | null }) =>
    normalizeSkuId(skuId ?? product?.skuId);
  return lines.map((line) => groups.find((group) => group.productInfos.some((one) => skuIdOf(one) === skuIdOf(line))));
}

interface Props {
  order: QuotationDetail;
  /** The goods can be put away, for those who look for the sums. */
  canFold?: boolean;
}

/** What is offered to the customer, and when it comes. */
export function QuotedGoods({ order, canFold }: Props) {
  const s = useStyles();
  // Unfolded at first; the choice lasts as long as the component is mounted.
  const [showGoodsList, setShowGoodsList] = useState(true);
  const lines = pickProduct(order.provisionalCartProductDTOList);
  const merchants = merchantsOf(order, lines);
  return (
    <Card>
      {(showGoodsList ? lines : []).map((line, at) => {
        const merchant = merchants[at];
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same goods may stand there twice
          <View key={`${line.skuId} ${at}`} style={at > 0 && s.divided}>
            {merchant && merchant !== merchants[at - 1] && (
              <PopMerchantHeader isPop={merchant.isPop} shopName={merchant.shopName} style={s.merchant} />
            )}
            <QuotedLine line={line} orderType={order.orderType} />
          </View>
        );
      })}
      {canFold && (
        <KivTouchableOpacity timeOut={300} style={s.toggle} onPress={() => setShowGoodsList(!showGoodsList)}>
          <Text style={s.fontSubtitle14}>{showGoodsList ? t('collapse') : t('showAllGoods', [lines.length])}</Text>
        </KivTouchableOpacity>
      )}
      <RecycleServiceRow recycleFlag={order.recycleFlag} />
      <ShipmentTimes order={order} />
      <QuotationSums order={order} />
    </Card>
  );
}

/**
 * `divided` is used from the second line on, so the card does not begin with a rule.
 */
const useStyles = makeStyles((c) => ({
  divided: { borderTopWidth: 1, borderTopColor: c.line },
  merchant: { height: 32, marginTop: 4 },
  toggle: { height: 44, alignItems: 'center', justifyContent: 'center' },
}));
