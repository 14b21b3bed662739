import { View } from 'react-native';
import { makeStyles } from '#/components/common/styles';
import { normalizeSkuId } from '#/features/cart/merchant/ids';
import { normalizeOrderMerchantGroups } from '#/features/cart/merchant/orderGroups';
import { PopMerchantHeader } from '#/features/product/parts/PopMerchantHeader';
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
  const groups = isTovrinAppPopSalesEnabled() ? normalizeOrderMerchantGroups(order, lines) : [];
  const skuIdOf = ({ skuId, product }: QuotationLine & { product?: { skuId?: unknown } | null }) =>
    normalizeSkuId(skuId ?? product?.skuId);
  return lines.map((line) => groups.find((group) => group.productInfos.some((one) => skuIdOf(one) === skuIdOf(line))));
}

/** What is offered to the customer, and when it comes. */
export function QuotedGoods({ order }: { order: QuotationDetail }) {
  const s = useStyles();
  const lines = pickProduct(order.provisionalCartProductDTOList);
  const merchants = merchantsOf(order, lines);
  return (
    <Card>
      {lines.map((line, at) => {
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
      <RecycleServiceRow recycleFlag={order.recycleFlag} />
      <ShipmentTimes order={order} />
      <QuotationSums order={order} />
    </Card>
  );
}

const useStyles = makeStyles((c) => ({
  divided: { borderTopWidth: 1, borderTopColor: c.line },
  merchant: { height: 32, marginTop: 4 },
}));
