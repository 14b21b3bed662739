/*
 * Assembles the whole cart: address band, lines, foot, sheets and the mode for deleting. It builds
 * the operations once and shares them with the rows through CartContext, along with the rules and
 * the current mode. Ticks for deletion are kept here, while isEdit lives in the store and decides
 * which foot is shown. The surrounding layout is left to the frame callback, which receives the
 * content and the edit button.
 */
import { type ReactNode, useCallback, useMemo, useState } from 'react';
import { View } from 'react-native';
import { KivLoading } from '#/components/dialog/KivLoading';
import { BarButton } from '#/components/page/NavigationBar';
import { makeStyles } from '#/components/styles';
import { useSaleKind } from '#/features/product/saleKind';
import { t } from '#/i18n/i18n';
import { dispatch } from '#/shell/store';
import { AddressContent } from './AddressContent';
import { DeletionFoot, SaleFoot } from './CartActions';
import { CartContext } from './CartContext';
import { CartLines } from './CartLines';
import { cartOperations, type OpenSheet } from './cartOperations';
import type { LineRules } from './lineRules';
import { nothing, type Selection, stillThere } from './selection';
import { CartIntentSheet } from './sheets/CartIntentSheet';
import { CartSheets } from './sheets/CartSheets';
import { cartOf, useCart } from './useCart';
import { useCartIntent } from './useCartIntent';
import type { CartScreen } from './useCartScreen';

interface Props {
  screen: CartScreen;
  rules: LineRules;
  /** The actions stand beside the lines. */
  isBeside: boolean;
  /** Why there may be nothing in it. */
  emptyText: string;
  /** What the cart lies in, with the button that begins and ends a deletion. */
  frame: (cart: ReactNode, editButton: ReactNode) => ReactNode;
}

/** A cart with everything that can be done in it. */
export function CartPage({ screen, rules, isBeside, emptyText, frame }: Props) {
  const s = useStyles();
  const kind = useSaleKind();
  const { isCustomerDiscussionPriceOrder: isNegotiation, owner, alone, load } = screen;
  const intent = useCartIntent(screen);
  const [sheet, openSheet] = useState<OpenSheet>();
  // The callback has no dependencies, since React keeps a state setter the same for the life of
  // the component.
  const closeSheet = useCallback(() => openSheet(undefined), []);
  const [ticked, select] = useState<Selection>(nothing);
  // The initializer runs at the first render alone, so the operations keep the kind and the screen
  // functions they were given then. Their constant identity also keeps the memoized page value
  // below from changing. Rules may bring their own operationsOf; otherwise cartOperations is used.
  const [operations] = useState(() =>
    (rules.operationsOf ?? cartOperations)({ kind, owner, alone, load, select, openSheet }),
  );
  const isEdit = useCart((cart) => cart.isEdit);
  const imgPrefix = useCart((cart) => cart.cartInfos.imgPrefix ?? '');
  const lines = useCart((cart) => cart.unusableSortProductList);
  // Worked out from the ticks and the current lines instead of being stored, so a change of the
  // lines is reflected without an effect to correct the state.
  const selection = useMemo(() => stillThere(ticked, lines), [ticked, lines]);
  // Without the memo each render would make a new object, and every row reading the context would
  // be drawn again.
  const page = useMemo(
    () => ({ operations, rules, isNegotiation, isEdit, imgPrefix }),
    [operations, rules, isNegotiation, isEdit, imgPrefix],
  );
  const hasLines = lines.length > 0;

  // The ticks are emptied both on entering and on leaving, so a deletion never starts with those
  // of the last one.
  function toggleEdit(): void {
    select(nothing);
    dispatch({ type: `${cartOf(kind)}/setIsEdit` as const, isEdit: !isEdit });
  }
  // This can be false, which React draws as nothing. An empty cart, a negotiation and a quick sale
  // offer no deletion.
  const editButton = hasLines && !isNegotiation && !kind.isQuick && (
    <BarButton label={t(isEdit ? 'complete' : 'edit')} onPress={toggleEdit} />
  );
  const foot = isEdit ? (
    <DeletionFoot isBeside={isBeside} selection={selection} select={select} deleteCart={operations.deleteCart} />
  ) : (
    <SaleFoot isBeside={isBeside} screen={screen} toggleCartIntent={intent.toggleCartIntent} />
  );
  // The address can't be pressed in a negotiation or while there is no customer. The foot needs at
  // least one line, so an empty cart shows neither totals nor actions.
  const content = (
    <>
      <AddressContent
        onAddressPress={isNegotiation || screen.status === 'nobody' ? undefined : screen.chooseAddress}
        refreshBargain={() => void KivLoading.during(load)}
      />
      <View style={isBeside ? s.columns : s.flex1}>
        <View style={s.flex1}>
          <CartLines
            status={screen.status}
            load={load}
            emptyText={emptyText}
            selection={isEdit ? selection : undefined}
          />
        </View>
        {hasLines && foot}
      </View>
    </>
  );
  // The sheets are siblings of the framed content, so they don't depend on where the frame puts
  // it, yet they stay inside the context.
  return (
    <CartContext value={page}>
      {frame(content, editButton)}
      <CartSheets open={sheet} onClose={closeSheet} screen={screen} />
      <CartIntentSheet intent={intent} />
    </CartContext>
  );
}

const useStyles = makeStyles(() => ({
  columns: { flex: 1, flexDirection: 'row', gap: 4, paddingLeft: 12, paddingRight: 24 },
}));
