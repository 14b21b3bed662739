/*
 * Draws the floating control over a product list in one of two shapes, picked by `isShow`: a lone
 * button that calls `toMakeOrder`, or a card with the customer, a way to end the service, and the
 * cart buttons. It keeps no state; what it shows comes from the props, and taps leave through the
 * callbacks. Ending the service takes a detour through a confirmation dialog, while parking and
 * opening the cart call out at once.
 */
import ShoppingCart from 'lucide-react-native/icons/shopping-cart';
import UserRoundPlus from 'lucide-react-native/icons/user-round-plus';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { KivDialog } from '#/components/dialog/KivDialog';
import { closeIcon, newHomeHeaderAvatarMale } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import { Global } from '#/shell/Global';
import { useSelect } from '#/shell/store';
import { useProductCardStyles } from '../floor/productCardStyles';

interface Props {
  cartNum: number;
  /** The customer's phone number, or what stands in for it. */
  phone?: string;
  /** Address of their picture. */
  url?: string;
  /** A customer is served. */
  isShow: boolean;
  /** It is the store's own customer, whose cart is never parked. */
  isPublicPin: boolean;
  /**
   * Hides the park button. So does `isPublicPin`, and either one is enough.
   */
  noPendingOrder: boolean;
  onClick: () => void;
  toMakeOrder: () => void;
  onClose: () => void;
  onSubmit: () => void;
}

/**
 * Highest count written out: 99 reads "99", 100 reads "99+", and 0 leaves the number away.
 */
const MOST = 99;

/** Floats above a product list: who is served, their cart, and the way to park it. */
export function ShoppingCardSmall(props: Props) {
  const { cartNum, phone, url, isShow, isPublicPin, noPendingOrder } = props;
  const s = useStyles();
  const card = useProductCardStyles();
  const colors = useColors();
  const bottomBarHeight = useSelect((state) => state.commonModelStyles.bottomBarHeight);
  // Both shapes share this, so both clear the bottom bar. For the start button the margin adds to
  // its `bottom` of 12: over a bar 34 high it ends 46 from the edge. On a POS device the first
  // entry is `false`, which a style array ignores.
  const lift = [!Global.isPosDevice && s.shadow, { marginBottom: bottomBarHeight }];
  // Stays below the hooks: React needs the same hooks in the same order on each render, and
  // `isShow` can change between two of them.
  if (!isShow) {
    return (
      <KivTouchableOpacity style={[s.start, lift]} onPress={props.toMakeOrder}>
        <Picture source={UserRoundPlus} size={20} color={colors.onAction} />
        <Text style={[s.fontWhite16, s.fontMedium]}>{t('authorizeCustomer')}</Text>
      </KivTouchableOpacity>
    );
  }

  // The warning depends on whose cart it is, but the confirmed step is the same for both.
  const askToEnd = () =>
    KivDialog.showCommon({
      title: t('endServingCustomer'),
      content: t(isPublicPin ? 'endServingEmptiesCart' : 'endServingNeedsAuthorization'),
      cancel: t('cancel'),
      confirm: t('endServing'),
      // The dialog goes first, since `onClose` may end the service and so replace this card with
      // the start button.
      onConfirm() {
        KivDialog.hide();
        props.onClose();
      },
    });
  return (
    <View style={[card.cartStyle, s.card, lift]}>
      <View style={[card.feedback, s.customer]}>
        <VexaImage source={url ? { uri: url } : newHomeHeaderAvatarMale} style={card.userImg} />
        <Text numberOfLines={1} style={card.phoneStyle}>
          {phone}
        </Text>
        <KivTouchableOpacity aria-label={t('endServingCustomer')} style={s.close} timeOut={500} onPress={askToEnd}>
          <Picture source={closeIcon} size={20} />
        </KivTouchableOpacity>
      </View>
      <View style={s.buttons}>
        {!noPendingOrder && !isPublicPin && (
          <KivButton kind="second" title={t('pendingOrder')} contentContainerStyle={s.park} onPress={props.onSubmit} />
        )}
        <KivTouchableOpacity style={s.cart} timeOut={500} onPress={props.onClick}>
          <Picture source={ShoppingCart} size={20} color={colors.onAction} />
          <Text style={[s.fontWhite16, s.fontMedium]}>
            {t('shoppingCart')}
            {cartNum > 0 && ` ${cartNum > MOST ? `${MOST}+` : cartNum}`}
          </Text>
        </KivTouchableOpacity>
      </View>
    </View>
  );
}

/**
 * The close button is 44 wide around a 20 wide icon, which leaves 12 on each side; its right
 * margin of -12 puts the icon flush with the row's edge while the touch area stays large.
 */
const useStyles = makeStyles((c) => ({
  shadow: { boxShadow: '0 4px 16px rgba(0,0,0,0.16)' },
  start: {
    position: 'absolute',
    right: 12,
    bottom: 12,
    height: 44,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderRadius: 4,
    backgroundColor: c.action,
  },
  card: { borderWidth: 1, borderColor: c.line, justifyContent: 'space-between' },
  customer: { height: 24 },
  close: { width: 44, height: 44, marginRight: -12, alignItems: 'center', justifyContent: 'center' },
  buttons: { flexDirection: 'row', gap: 8 },
  park: { height: 36, paddingHorizontal: 12 },
  cart: {
    flex: 1,
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderRadius: 4,
    backgroundColor: c.action,
  },
}));
