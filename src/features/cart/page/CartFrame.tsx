/*
 * Fits the shared cart page into a full-screen container with a title bar. CartPage builds the
 * content and the edit button and passes both to the frame callback, which places them here. The
 * way back goes through the screen's onBack, so leaving stays in its hands.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { PageContainer } from '#/components/page/PageContainer';
import { useColors, useCommonStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { t } from '#/i18n/i18n';
import { CartPage } from './CartPage';
import type { LineRules } from './lineRules';
import type { CartScreen } from './useCartScreen';

interface Props {
  screen: CartScreen;
  rules: LineRules;
  /** It was opened from the parked carts. */
  isParked?: boolean;
  /** Stands in the bar where lines aren't chosen for deletion. */
  button?: ReactNode;
}

/** A cart that fills the screen. */
export function CartFrame({ screen, rules, isParked, button }: Props) {
  const s = useCommonStyles();
  const { page } = useColors();
  // With more than one column the actions stand beside the lines. A button passed in takes the
  // place of the edit button, and null or undefined lets the edit button through.
  return (
    <View style={s.flex1}>
      <CartPage
        screen={screen}
        rules={rules}
        isBeside={useColumns() > 1}
        emptyText={t(isParked ? 'parkedCartGone' : 'emptyShoppingCart')}
        frame={(cart, editButton) => (
          <PageContainer
            title={t('shoppingCart')}
            leftFunc={() => void screen.onBack()}
            rightCon={button ?? editButton}
            style={{ backgroundColor: page, paddingBottom: 0 }}
          >
            {cart}
          </PageContainer>
        )}
      />
    </View>
  );
}
