/*
 * Shows the customer being served and offers to park their cart or stop serving them. The store
 * decides what appears: nothing without `currentCpin`, a general label for a public pin, and
 * otherwise the customer's mobile number. Parking runs through the parent's `alone`, while ending
 * first asks for confirmation.
 */
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { KivDialog } from '#/components/dialog/KivDialog';
import { closeIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { forgetCustomer, servedCustomer } from '#/features/session/customer';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import type { Alone } from '#/shell/useAlone';
import { onSubHangingOrder } from '../list/cart/customerSale';
import { canPark } from '../list/saleTypes';
import { useSaleKind } from '../saleKind';

/** Who is served, with the ways to end that: their cart parked, or left as it is. */
export function CustomerStrip({ alone }: { alone: Alone }) {
  const s = useStyles();
  const kind = useSaleKind();
  const { currentCpin, isPublicPin } = useSelect((state) => state.Common);
  const { mobile } = useSelect(servedCustomer);
  const isParkable = useSelect((state) => canPark(state.Common, kind));
  // Has to stay below the hooks, which must run in the same order on every render.
  if (!currentCpin) return null;
  // The warning depends on the pin: a public one is told about the cart being emptied, another
  // about authorization. Nothing is forgotten until the user confirms, and the dialog is hidden
  // before that happens.
  const askToEnd = () =>
    KivDialog.showCommon({
      title: t('endServingCustomer'),
      content: t(isPublicPin ? 'endServingEmptiesCart' : 'endServingNeedsAuthorization'),
      confirm: t('endServing'),
      onConfirm() {
        KivDialog.hide();
        forgetCustomer();
      },
    });
  return (
    <View style={s.strip}>
      <Text numberOfLines={1} style={[s.fontTitle14, s.flex1]}>
        {isPublicPin ? t('publicPin') : `${t('customer')} ${mobile ?? ''}`}
      </Text>
      {isParkable && (
        <KivButton
          kind="second"
          timeOut={500}
          title={t('pendingOrder')}
          contentContainerStyle={s.park}
          textStyle={s.fontTitle14}
          onPress={() =>
            void alone(() => onSubHangingOrder(kind.isDeposit ? 'DeliveryDedProductDetail' : 'ProductDetail', kind))
          }
        />
      )}
      <KivTouchableOpacity aria-label={t('endServingCustomer')} timeOut={500} style={s.close} onPress={askToEnd}>
        <Picture source={closeIcon} size={20} />
      </KivTouchableOpacity>
    </View>
  );
}

/**
 * The close button is 44 square around a 20 icon, which gives the finger room within the 48 high
 * strip.
 */
const useStyles = makeStyles((c) => ({
  strip: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 12,
    borderTopWidth: 1,
    borderTopColor: c.line,
    backgroundColor: c.card,
  },
  park: { height: 32, paddingHorizontal: 12 },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
}));
