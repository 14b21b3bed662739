/*
 * Shows the quick cart once its customer is settled. If a message has opened the page,
 * useCustomerOfMessage goes first, with placeholder rows or an error in the meantime, and
 * QuickCart is mounted only when the status is ready. QuickCart then shares one screen object
 * between the cart frame and the two sheets, which open and close through its local state.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { FootButton } from '#/components/button/FootButton';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { BarButton } from '#/components/page/NavigationBar';
import { PageContainer } from '#/components/page/PageContainer';
import { useCommonStyles } from '#/components/styles';
import { normalKind, type SaleKind, SaleKindProvider } from '#/features/product/saleKind';
import { t } from '#/i18n/i18n';
import { CartFrame } from '../page/CartFrame';
import type { LineRules } from '../page/lineRules';
import { saleLines } from '../page/saleLines';
import { useCart } from '../page/useCart';
import { GoodsSheet } from './GoodsSheet';
import { quickOperations } from './quickOperations';
import { ServiceSheet } from './ServiceSheet';
import { useCustomerOfMessage } from './useCustomerOfMessage';
import { useQuickCart } from './useQuickCart';

/**
 * Made once outside the component, so the provider gets the same object at each render.
 */
const quickKind: SaleKind = { ...normalKind, isQuick: true };

interface Props {
  /** "ProductCartForQuick": a message has opened it, about this customer. */
  pageRoute?: string;
  messageCurrentCpin?: string;
  quickSaleInfo?: { addressId?: string };
}

/** Goods for one home, and the services that go with them. */
export default function ProductCartForQuickView({ pageRoute, messageCurrentCpin, quickSaleInfo }: Props) {
  // Without a pageRoute the pin is withheld from the hook, even if messageCurrentCpin is set.
  const { status, reload } = useCustomerOfMessage(pageRoute && messageCurrentCpin);
  if (status !== 'ready')
    return (
      <PageContainer title={t('shoppingCart')}>
        {status === 'failed' ? <ErrorState onReload={reload} /> : <PlaceholderRows />}
      </PageContainer>
    );
  return (
    <SaleKindProvider kind={quickKind}>
      <QuickCart addressId={quickSaleInfo?.addressId} />
    </SaleKindProvider>
  );
}

function QuickCart({ addressId }: { addressId?: string }) {
  const s = useCommonStyles();
  const screen = useQuickCart(addressId);
  // Decides where goods are added: in the bar when there are lines, at the foot when the cart has
  // loaded without any.
  const hasLines = useCart((cart) => cart.unusableSortProductList.length > 0);
  const [isAdding, setAdding] = useState(false);
  const add = { label: t('productSelectTitle'), onPress: () => setAdding(true) };
  /** The category for which services are looked up. */
  const [category, setCategory] = useState<string>();
  // Kept in state so that the rules remain one object across renders. That works because React
  // never changes the identity of setCategory.
  const [rules] = useState<LineRules>(() => ({
    ...saleLines,
    // An operation on a line opens the service sheet by setting the category; closing the sheet
    // sets it back to undefined.
    operationsOf: (page) => quickOperations(page, setCategory),
  }));
  return (
    <View style={s.flex1}>
      <CartFrame screen={screen} rules={rules} button={hasLines && <BarButton {...add} />} />
      {!hasLines && screen.status === 'loaded' && <FootButton title={add.label} onPress={add.onPress} />}
      <GoodsSheet visible={isAdding} screen={screen} onClose={() => setAdding(false)} />
      <ServiceSheet category={category} screen={screen} onClose={() => setCategory(undefined)} />
    </View>
  );
}
