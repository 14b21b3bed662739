/*
 * Shows the deposit cart in a sheet. useDeliveryCart supplies the cart's state and actions,
 * CartPage draws them by the deposit line rules, and the frame puts the result into the sheet.
 * Closing work is tied to the unmount, so it runs however the sheet goes away.
 */
import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { Sheet, SheetPanel } from '#/components/sheet/Sheet';
import { useIsPlaced } from '#/components/sheet/useIsPlaced';
import { makeStyles } from '#/components/styles';
import { CartPage } from '#/features/cart/page/CartPage';
import type { CartSheetProps } from '#/features/product/saleKind';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { useSteady } from '#/shell/useSteady';
import { depositLines } from './lineRules';
import { useDeliveryCart } from './useDeliveryCart';

/** The customer's deposit cart above a page of goods. Each opening loads the cart. */
export function CartSheet({ onClose }: Pick<CartSheetProps, 'onClose'>) {
  const s = useStyles();
  // Leaving the cart means closing the sheet. fromHandingOrder isn't given, so close refreshes the
  // cart count and not the list of parked carts.
  const { screen, close } = useDeliveryCart({ leave: onClose });
  // The effect below returns this function as its cleanup. If it were a new one on each render,
  // React would run the closing work while the sheet is still open.
  const end = useSteady(close);
  useEffect(() => end, [end]);
  const isPlaced = useIsPlaced();
  const height = useSelect((state) => state.commonModelStyles.height);
  // CartPage hands its edit button to the frame, which lets the sheet show it in the title row.
  return (
    <CartPage
      screen={screen}
      rules={depositLines}
      isBeside={false}
      emptyText={t('emptyShoppingCart')}
      frame={(cart, editButton) => (
        <SheetPanel visible={isPlaced} title={t('shoppingCart')} onClose={onClose}>
          <Sheet
            title={
              <View style={s.head}>
                <Text role="heading" style={[s.fontTitle18, s.fontMedium, s.flex1]}>
                  {t('shoppingCart')}
                </Text>
                {editButton}
              </View>
            }
            isTall
            height={height * 0.8}
            foot={null}
            onClose={onClose}
          >
            <View style={[s.flex1, s.bgColorGray]}>{cart}</View>
          </Sheet>
        </SheetPanel>
      )}
    />
  );
}

const useStyles = makeStyles(() => ({
  // The close button stands at the right.
  head: { height: 56, flexDirection: 'row', alignItems: 'center', paddingLeft: 12, paddingRight: 48 },
}));
