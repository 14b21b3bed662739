/*
 * Shows the quotations and orders placed under one contract or opportunity, with a tab for each of
 * the two kinds. The book points the shared order list at the BilledProduct state and adds the
 * external code to both of its queries. useOrderList is given that book, and what it returns
 * serves both the tabs and the cards.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import type { KivListHandle } from '#/components/list/listParts';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { MASTER_ORDERS, QUOTATIONS } from '#/features/order/list/lists';
import { OrderCards } from '#/features/order/list/OrderCards';
import { OrderTabs } from '#/features/order/list/OrderListHead';
import { masterQuery, type OrderBook, quotationQuery } from '#/features/order/list/queries';
import { type OrderListProps, useOrderList } from '#/features/order/list/useOrderList';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';

interface Props extends Pick<OrderListProps, 'needReloadId' | 'refreshOrderTypeFlag'> {
  /** The contract or opportunity. */
  externalOrderCode: string;
}

const bookOf = (externalOrderCode: string): OrderBook => ({
  model: 'BilledProduct',
  route: 'BilledProduct',
  externalOrderCode,
  // The code is spread in last, so it stands even if the shared query brings a field of that name.
  quotations: (...asked) => ({ ...quotationQuery(...asked), externalOrderCode }),
  master: (...asked) => ({ ...masterQuery(...asked), externalOrderCode }),
});

/** All that was ordered under a contract or an opportunity. */
export default function BilledProductView({ externalOrderCode, ...props }: Props) {
  const s = useStyles();
  // Built once for each mounted page, so the list gets the same book on every render. Another code
  // takes effect with a new mount.
  const [book] = useState(() => bookOf(externalOrderCode));
  const list = useRef<KivListHandle>(null);
  const orders = useOrderList(props, list, book);
  // The chosen tab is kept in the store, under the namespace that the book names as its model.
  const tab = useSelect((state) => state.BilledProduct.orderTye);
  return (
    <PageContainer title={t('orderedProducts')} navigationBarStyle={s.bar} style={s.page}>
      <View style={s.tabs}>
        <OrderTabs tabs={[QUOTATIONS, MASTER_ORDERS]} chosen={tab} onChoose={orders.changeTab} />
      </View>
      <OrderCards orders={orders} book={book} noneText="noGoodsAvailable" />
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  bar: { borderBottomWidth: 0 },
  page: { backgroundColor: c.page, paddingBottom: 0 },
  tabs: { alignItems: 'center', backgroundColor: c.card },
}));
