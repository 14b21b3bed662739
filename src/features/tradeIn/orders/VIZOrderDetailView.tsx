/*
 * Shows one order, product and price above, number, time and handler below. It loads nothing
 * itself: whoever opens the page has to put the order into oldToNew.VIZOrderDetail first.
 */
import { View } from 'react-native';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { Facts } from '#/components/text/Facts';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { ProductBand } from '../submit/ProductBand';

/** An order from elsewhere of which everything is known. */
export default function VIZOrderDetailView() {
  const s = useStyles();
  // The record is partial and starts as {}, so each field may be undefined. Only the name gets a
  // text in its stead, because ProductBand requires a string there.
  const { VIZOrderDetail: order } = useSelect((state) => state.oldToNew);
  return (
    <PageContainer title={t('orderDetails')} needScroll style={s.page}>
      <View style={s.card}>
        <ProductBand name={order.productName ?? ''} note={order.orderStatusName} price={order.price} />
      </View>
      <View style={[s.card, s.p12]}>
        <Facts
          facts={[
            [t('orderNumberSimple'), order.orderNo],
            [t('orderTimeSimple'), order.createTime],
            [t('handledBy'), order.createByName],
          ]}
        />
      </View>
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  page: { gap: 12, padding: 12, backgroundColor: c.page },
  card: { borderRadius: 8, backgroundColor: c.card, overflow: 'hidden' },
}));
