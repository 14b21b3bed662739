import { useCallback, useMemo, useState } from 'react';
import { View } from 'react-native';
import { KivLoading } from '#/components/common/KivLoading';
import { BarButton } from '#/components/common/NavigationBar';
import { PageContainer } from '#/components/common/PageContainer';
import { makeStyles } from '#/components/common/styles';
import { useColumns } from '#/components/common/useColumns';
import { t } from '#/i18n/i18n';
import { dispatch, useSelect } from '#/shell/store';
import { AddressContent } from './AddressContent';
import { DeletionFoot, SaleFoot } from './CartActions';
import { CartContext } from './CartContext';
import { CartIntentSheet } from './CartIntentSheet';
import { CartLines } from './CartLines';
import { CartSheets } from './CartSheets';
import { cartOperations, type OpenSheet } from './cartOperations';
import { nothing, type Selection, stillThere } from './selection';
import { useCartIntent } from './useCartIntent';
import { type ProductCartProps, useCartScreen } from './useCartScreen';

/** The cart of the customer who is served. */
export default function ProductCartView(props: ProductCartProps) {
  const s = useStyles();
  const screen = useCartScreen(props);
  const { isCustomerDiscussionPriceOrder: isNegotiation, owner, alone, load } = screen;
  const intent = useCartIntent(screen);
  const [sheet, openSheet] = useState<OpenSheet>();
  const closeSheet = useCallback(() => openSheet(undefined), []);
  const [ticked, select] = useState<Selection>(nothing);
  const [operations] = useState(() => cartOperations({ owner, alone, load, select, openSheet }));
  const isEdit = useSelect((state) => state.ProductCart.isEdit);
  const imgPrefix = useSelect((state) => state.ProductCart.cartInfos.imgPrefix ?? '');
  const lines = useSelect((state) => state.ProductCart.unusableSortProductList);
  const selection = useMemo(() => stillThere(ticked, lines), [ticked, lines]);
  const page = useMemo(
    () => ({ operations, isNegotiation, isEdit, imgPrefix }),
    [operations, isNegotiation, isEdit, imgPrefix],
  );
  const isBeside = useColumns() > 1;
  const hasLines = lines.length > 0;

  function toggleEdit(): void {
    select(nothing);
    dispatch({ type: 'ProductCart/setIsEdit', isEdit: !isEdit });
  }
  const editButton = hasLines && !isNegotiation && (
    <BarButton label={t(isEdit ? 'complete' : 'edit')} onPress={toggleEdit} />
  );
  const foot = isEdit ? (
    <DeletionFoot isBeside={isBeside} selection={selection} select={select} deleteCart={operations.deleteCart} />
  ) : (
    <SaleFoot isBeside={isBeside} screen={screen} toggleCartIntent={intent.toggleCartIntent} />
  );
  return (
    <View style={s.flex1}>
      <PageContainer
        title={t('shoppingCart')}
        leftFunc={() => void screen.onBack()}
        rightCon={editButton}
        style={s.page}
      >
        <AddressContent
          onAddressPress={isNegotiation || screen.status === 'nobody' ? undefined : screen.chooseAddress}
          refreshBargain={() => void KivLoading.during(load)}
        />
        <CartContext value={page}>
          <View style={isBeside ? s.columns : s.flex1}>
            <View style={s.flex1}>
              <CartLines
                status={screen.status}
                load={load}
                emptyText={t(props.fromHandingOrder ? 'parkedCartGone' : 'emptyShoppingCart')}
                selection={isEdit ? selection : undefined}
              />
            </View>
            {hasLines && foot}
          </View>
        </CartContext>
      </PageContainer>
      <CartSheets open={sheet} onClose={closeSheet} screen={screen} operations={operations} />
      <CartIntentSheet intent={intent} />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  page: { backgroundColor: c.page, paddingBottom: 0 },
  columns: { flex: 1, flexDirection: 'row', gap: 4, paddingLeft: 12, paddingRight: 24 },
}));
