/*
 * Shows one product of the list with its tick box and, depending on `marketable`, either a stepper
 * or a badge and the cause. The row keeps no state of its own: ticks and quantities go to the
 * list's handlers by `skuId`, and the result comes back in `line`. A press on the product records
 * the click and opens its detail page.
 */
import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import { Text, View } from 'react-native';
import { Kiv_Stepper } from '#/components/form/Kiv_Stepper';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { ProductBaseComponent } from '#/features/product/floor/ProductBaseComponent';
import { recordBussinessType } from '#/features/product/list/saleTypes';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { getStore } from '#/shell/store';
import { setIntentionsListProductListClick } from '#/shell/tracks/carts';
import { CheckEdge } from '../page/CheckEdge';
import type { IntentionLine } from './intentionLines';
import type { IntentionList } from './useIntentionList';

interface Props extends Pick<IntentionList, 'addrPrefix' | 'handleCheck' | 'changeSkuNum'> {
  line: IntentionLine;
}

/**
 * Reads the store at the moment of the press, so the row needn't subscribe to the user or the kind
 * of sale.
 */
function openDetail({ skuId, salePrice, marketable }: IntentionLine): void {
  const { userInfo, businessType } = getStore().getState().Common;
  const bussinessType = recordBussinessType(businessType);
  setIntentionsListProductListClick({ shopId: userInfo.shopId ?? '', skuId, bussinessType });
  // The price goes along only for goods on sale. Otherwise the spread adds nothing and the props
  // are just `{ skuId }`.
  Actions.push({ routeName: 'ProductDetail', props: { skuId, ...(marketable && { skuPrice: salePrice }) } });
}

/** One product of the customer's list, with its quantity or the reason why it isn't for sale. */
export function IntentionRow({ line, addrPrefix, handleCheck, changeSkuNum }: Props) {
  const s = useStyles();
  // Name and picture may be missing: the box is then labelled with `skuId`, and the picture's
  // address stays undefined instead of being the bare prefix.
  const { skuId, skuName, mainPic, salePrice, num, isChecked, marketable } = line;
  // Serves all four events of the stepper, whose argument is taken as the new quantity and not as
  // a difference.
  const change = (quantity: number) => changeSkuNum(quantity, skuId);
  return (
    <View style={s.row}>
      <CheckEdge
        label={skuName ?? skuId}
        height={96}
        isTicked={isChecked}
        isOff={!marketable}
        onPress={() => handleCheck(skuId)}
      />
      <ProductBaseComponent
        item={{ name: skuName, url: mainPic ? addrPrefix + mainPic : undefined, price: salePrice }}
        code={skuId}
        noPriceText
        // Nothing is known of goods that are gone.
        onlyShow={!skuName}
        componentStyle={s.floor}
        style={s.body}
        titleStyle={s.fontMedium}
        textStyle1={!marketable && s.faint}
        textStyle2={!marketable && s.faint}
        contentViewStyle={s.texts}
        bottomCon={marketable ? <View style={s.room} /> : <Cause line={line} />}
        onClick={() => openDetail(line)}
      />
      {marketable ? (
        <View style={s.stepper}>
          <Kiv_Stepper
            num={num}
            min={1}
            max={200}
            onAdd={change}
            onSub={change}
            onBlur={change}
            onChangeValue={change}
          />
        </View>
      ) : (
        <View pointerEvents="none" style={s.badge}>
          <Text style={s.badgeWord}>{t('notForNow')}</Text>
          <Text style={s.badgeWord}>{t('sales')}</Text>
        </View>
      )}
    </View>
  );
}

/**
 * `||` also replaces an empty name with the general text, so the warning sign never stands alone.
 */
function Cause({ line: { unMarketableCause } }: { line: IntentionLine }) {
  const s = useStyles();
  const colors = useColors();
  return (
    <View style={s.cause}>
      <Picture source={TriangleAlert} size={14} color={colors.actionText} />
      <Text style={s.causeWord}>{unMarketableCause?.name || t('notForSale')}</Text>
    </View>
  );
}

/**
 * The stepper lies over the row as a sibling of the product, and `room` keeps 32 points free for
 * it. The badge is a circle, 48 wide with radius 24; from top 24 its centre is at 48, the middle
 * of the 96 high tick edge. `faint` appends `99` as alpha, about 60 %, which needs `actionText` to
 * be a six-digit hex colour.
 */
const useStyles = makeStyles((c) => ({
  row: { flexGrow: 1, flexDirection: 'row' },
  floor: { flex: 1, width: 'auto' },
  body: { flexGrow: 1, paddingLeft: 0 },
  texts: { borderBottomWidth: 1, borderBottomColor: c.line },
  faint: { color: `${c.actionText}99` },
  // The stepper stands there, beside what opens the product.
  room: { height: 32 },
  stepper: { position: 'absolute', right: 12, bottom: 13 },
  badge: {
    position: 'absolute',
    top: 24,
    left: 56,
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.7)',
  },
  badgeWord: { fontSize: 12, lineHeight: 16, color: 'white' },
  cause: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  causeWord: { flex: 1, fontSize: 12, lineHeight: 18, color: c.actionText },
}));
