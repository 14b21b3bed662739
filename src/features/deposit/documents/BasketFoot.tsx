import ShoppingCart from 'lucide-react-native/icons/shopping-cart';
import { Keyboard, Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { PageFoot } from '#/components/page/PageFoot';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';

interface Props {
  /** What is in the basket. */
  total: number;
  /** The way on leads to the basket itself, which opens without goods, too. */
  opensEmpty?: boolean;
  onShow: () => void;
  onNext: () => void;
}

/** Below goods to choose from: what was chosen so far, and the way on. */
export function BasketFoot({ total, opensEmpty, onShow, onNext }: Props) {
  const s = useStyles();
  return (
    <PageFoot style={s.foot}>
      <KivTouchableOpacity
        role="button"
        aria-haspopup="dialog"
        aria-label={`${t('shoppingCart')} ${total}`}
        isNeedTimeOut={false}
        style={s.basket}
        onPress={onShow}
      >
        <Picture source={ShoppingCart} size={24} />
        <Text style={s.fontTitle12}>{t('shoppingCart')}</Text>
        {total > 0 && (
          <View style={s.badge}>
            <Text style={s.badgeWord}>{total}</Text>
          </View>
        )}
      </KivTouchableOpacity>
      <KivButton
        kind={total === 0 && opensEmpty ? 'second' : 'main'}
        title={t('nextStep')}
        disabled={total === 0 && !opensEmpty}
        timeOut={500}
        contentContainerStyle={s.next}
        // A quantity that is being typed counts once its field is left.
        onPressIn={Keyboard.dismiss}
        onPress={onNext}
      />
    </PageFoot>
  );
}

const useStyles = makeStyles((c) => ({
  foot: { justifyContent: 'space-between' },
  basket: { minWidth: 64, height: 48, alignItems: 'center', justifyContent: 'center' },
  badge: {
    position: 'absolute',
    top: 0,
    left: 36,
    minWidth: 16,
    height: 16,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    borderWidth: 1,
    borderColor: c.actionText,
    backgroundColor: c.card,
  },
  badgeWord: { fontSize: 11, lineHeight: 14, fontWeight: '600', color: c.actionText },
  next: { height: 48, minWidth: 160, paddingHorizontal: 16 },
}));
