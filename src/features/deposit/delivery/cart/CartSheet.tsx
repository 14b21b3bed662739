import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { KivActionPanel } from '#/components/common/KivActionPanel';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { Picture } from '#/components/common/Picture';
import { makeStyles } from '#/components/common/styles';
import { useIsPlaced } from '#/components/common/useIsPlaced';
import { closeIcon } from '#/components/images/icons';
import { CartPage } from '#/features/cart/page/CartPage';
import type { CartSheetProps } from '#/features/product/goodsSale';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { useSteady } from '#/shell/useSteady';
import { depositLines } from './lineRules';
import { useDeliveryCart } from './useDeliveryCart';

/** The customer's deposit cart above a page of goods. Each opening loads the cart. */
export function CartSheet({ onClose }: Pick<CartSheetProps, 'onClose'>) {
  const s = useStyles();
  const { screen, close } = useDeliveryCart({ leave: onClose });
  const end = useSteady(close);
  useEffect(() => end, [end]);
  const isPlaced = useIsPlaced();
  const commonModelStyles = useSelect((state) => state.commonModelStyles);
  return (
    <CartPage
      screen={screen}
      rules={depositLines}
      isBeside={false}
      emptyText={t('emptyShoppingCart')}
      frame={(cart, editButton) => (
        <KivActionPanel
          visible={isPlaced}
          title={t('shoppingCart')}
          commonModelStyles={commonModelStyles}
          onClose={onClose}
          onPressMaskClose
          detail={
            <View style={[s.sheet, { height: commonModelStyles.height * 0.8 }]}>
              <View style={s.head}>
                <Text role="heading" style={s.title}>
                  {t('shoppingCart')}
                </Text>
                {editButton}
                <KivTouchableOpacity aria-label={t('close')} style={s.close} onPress={onClose}>
                  <Picture source={closeIcon} size={20} />
                </KivTouchableOpacity>
              </View>
              {cart}
            </View>
          }
        />
      )}
    />
  );
}

const useStyles = makeStyles((c) => ({
  sheet: {
    width: '100%',
    maxWidth: 720,
    alignSelf: 'center',
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    overflow: 'hidden',
    backgroundColor: c.page,
  },
  head: { height: 52, flexDirection: 'row', alignItems: 'center', paddingLeft: 12, backgroundColor: c.card },
  title: { flex: 1, fontSize: 18, lineHeight: 26, fontWeight: '600', color: c.text },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
}));
