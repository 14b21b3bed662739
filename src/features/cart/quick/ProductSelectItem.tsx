/*
 * Draws one row of a product list as a checkbox whose tick and quantity live in a shared choice
 * store, not in the row. Pressing the row toggles the product in that store, while the stepper
 * writes a quantity under the product's `skuId`; the row reads both back through `useChoice`. A
 * product that can't be sold stays visible but can't be pressed: its picture is masked, its texts
 * are faint, and its cause, if there is one, stands where the price would be.
 */
import { Text, View } from 'react-native';
import { CheckMark } from '#/components/form/CheckMark';
import { Kiv_Stepper } from '#/components/form/Kiv_Stepper';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { makeStyles } from '#/components/styles';
import { ExpandableText } from '#/components/text/ExpandableText';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { numberFixTwoWithZero } from '#/shell/utils/amounts';
import { type ChoiceStore, type Choosable, useChoice } from './choice';

interface Props<P extends Choosable> {
  product: P;
  store: ChoiceStore<P>;
  /** Services come in any number; of goods the cart asks for it. */
  isService: boolean;
}

/** A product to choose. */
export function ProductSelectItem<P extends Choosable>({ product, store, isService }: Props<P>) {
  const s = useStyles();
  const { skuId, skuName = '', mainImage, price, unMarketableCause } = product;
  // Selects a boolean, not the map. `toggle` makes a new map at each press, so a row that selected
  // `chosen` itself would draw again whenever another row is ticked.
  const isTicked = useChoice(store, ({ chosen }) => chosen.has(skuId));
  // The store holds no entry until a quantity is set, so 1 stands in. Unticking leaves the entry
  // alone: a service set to 3, unticked and ticked again still counts 3.
  const num = useChoice(store, ({ nums }) => nums.get(skuId) ?? 1);
  // Just an exact `true` makes a product choosable; one that lacks the field is off as well.
  const isOff = product.marketable !== true;
  // Sets the quantity without ticking the row. The number waits in the store under its `skuId` and
  // counts once the product is chosen.
  const change = (quantity: number) => store.setNum(skuId, quantity);
  return (
    <VexaTouchable
      role="checkbox"
      aria-label={[skuName, isOff ? unMarketableCause : (price ?? t('noPriceYet'))].join(' ').trim()}
      aria-checked={isTicked}
      disabled={isOff}
      style={s.row}
      onPress={() => store.toggle(product)}
    >
      <CheckMark isTicked={isTicked} isOff={isOff} style={s.mark} />
      <View style={s.picture}>
        <GoodsPicture uri={mainImage} isService={isService} />
        {isOff && (
          <View style={s.mask}>
            <Text style={s.maskWord}>{t('notForNow')}</Text>
            <Text style={s.maskWord}>{t('sales')}</Text>
          </View>
        )}
      </View>
      <View style={[s.texts, isOff && s.faint]}>
        <Text numberOfLines={1} style={s.fontSubtitle12}>
          {t('productSelectProductCode') + skuId}
        </Text>
        <ExpandableText content={skuName} style={s.name} />
        {isOff ? (
          Boolean(unMarketableCause) && (
            <Text numberOfLines={1} style={s.fontSubtitle12}>
              {unMarketableCause}
            </Text>
          )
        ) : (
          <View style={s.foot}>
            <FoundPrice price={price} />
            {isService && (
              <Kiv_Stepper num={num} onAdd={change} onSub={change} onBlur={change} onChangeValue={change} />
            )}
          </View>
        )}
      </View>
    </VexaTouchable>
  );
}

/** Of services nobody may have worked out one yet. */
function FoundPrice({ price }: Pick<Choosable, 'price'>) {
  const s = useStyles();
  // `?? null` folds undefined into null, so both read as no price, while 0 passes as a price. A
  // number is formatted before it is shown; any other amount goes on as it came.
  if ((price ?? null) === null) return <Text style={s.fontSubtitle14}>{t('noPriceYet')}</Text>;
  return <Price amount={typeof price === 'number' ? numberFixTwoWithZero(price) : price} />;
}

const useStyles = makeStyles((c) => ({
  row: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 12,
    marginHorizontal: 12,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  mark: { marginTop: 26 },
  picture: { alignSelf: 'flex-start' },
  mask: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: '#00000080',
  },
  maskWord: { fontSize: 12, lineHeight: 18, color: '#FFFFFF' },
  texts: { flex: 1, gap: 4 },
  faint: { opacity: 0.47 },
  name: { fontSize: 16, lineHeight: 22, color: c.text },
  foot: { minHeight: 32, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
}));
