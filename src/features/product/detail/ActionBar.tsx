/*
 * Draws the bar under a product: small icon buttons for favourites and the cart, then the two
 * large buttons for adding to the cart and ordering. The parent owns the product's state and
 * passes it in with the handlers; the bar itself reads just the cart count from the store. Leaving
 * out an optional handler removes its button.
 */
import ShoppingCart from 'lucide-react-native/icons/shopping-cart';
import Star from 'lucide-react-native/icons/star';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { useSaleKind } from '../saleKind';

interface SmallProps {
  icon: PictureSource;
  label: string;
  count?: number;
  isOn?: boolean;
  onPress: () => void;
}

/**
 * The badge needs a count above 0, so the favourites button, which passes none, never shows one. A
 * count of 99 appears as it is, and 100 becomes '99+'. With `isOn` left out, as for the cart,
 * `aria-pressed` stays undefined and the button isn't presented as a toggle.
 */
function Small({ icon, label, count = 0, isOn, onPress }: SmallProps) {
  const s = useStyles();
  const colors = useColors();
  return (
    <KivTouchableOpacity aria-pressed={isOn} timeOut={500} style={s.small} onPress={onPress}>
      <Picture source={icon} color={isOn ? colors.actionText : colors.text} />
      <Text numberOfLines={1} style={s.smallLabel}>
        {label}
      </Text>
      {count > 0 && (
        <View style={s.badge}>
          <Text style={s.badgeText}>{count > 99 ? '99+' : count}</Text>
        </View>
      )}
    </KivTouchableOpacity>
  );
}

interface Props {
  isCollected: boolean;
  isForSale: boolean;
  /** Without it, favourites aren't offered. */
  onCollect?: () => void;
  /** Without it, the cart isn't offered. */
  onCart?: () => void;
  onAddToCart: () => void;
  onOrder: () => void;
}

/** What can be done with the product. */
export function ActionBar({ isCollected, isForSale, onCollect, onCart, onAddToCart, onOrder }: Props) {
  const s = useStyles();
  const { cart } = useSaleKind();
  // The kind of sale names the store slice, so the number belongs to the cart that this sale uses.
  const count = useSelect((state) => state[cart].queryCartNum);
  // Shared by both large buttons, so they are disabled together; favourites and the cart stay
  // usable for a product that isn't for sale.
  const button = { timeOut: 500, style: s.flex1, contentContainerStyle: s.button, disabled: !isForSale };
  return (
    <View style={s.bar}>
      {onCollect && (
        <Small icon={Star} label={t(isCollected ? 'collected' : 'collect')} isOn={isCollected} onPress={onCollect} />
      )}
      {onCart && <Small icon={ShoppingCart} label={t('shoppingCart')} count={count} onPress={onCart} />}
      <View style={s.buttons}>
        <KivButton {...button} kind="second" title={t('addToCart')} onPress={onAddToCart} />
        <KivButton {...button} kind="main" title={t('orderNow')} onPress={onOrder} />
      </View>
    </View>
  );
}

/**
 * The badge is as wide as it is high for a single digit and widens for more. On wide screens the
 * large buttons stop at 420 and the automatic margin keeps them at the right.
 */
const useStyles = makeStyles((c) => ({
  bar: {
    height: 64,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 8,
    borderTopWidth: 1,
    borderTopColor: c.line,
    backgroundColor: c.card,
  },
  small: { width: 52, height: 48, alignItems: 'center', justifyContent: 'center', gap: 2 },
  smallLabel: { fontSize: 12, lineHeight: 16, color: c.text },
  badge: {
    position: 'absolute',
    top: -2,
    left: 28,
    minWidth: 16,
    height: 16,
    paddingHorizontal: 4,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: c.action,
  },
  badgeText: { fontSize: 11, lineHeight: 16, fontWeight: '600', color: c.onAction },
  buttons: { flex: 1, maxWidth: 420, flexDirection: 'row', gap: 8, marginLeft: 'auto', paddingLeft: 8 },
  button: { height: 48, paddingHorizontal: 4 },
}));
