/*
 * Draws the basket of the deposit in the making straight from the store, so whoever shows it
 * passes no goods. Rows that may be changed write back through
 * `DepositSearchView/setProductBasket`, and the new state redraws them; fixed rows have no
 * controls.
 */
import Trash2 from 'lucide-react-native/icons/trash-2';
import { View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { emptyIcon2 } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { dispatch, useSelect } from '#/shell/store';
import { GoodsRow } from '../../documents/GoodsRow';
import type { BasketEntry } from './basketModel';
import { ProductQuantity } from './ProductQuantity';

/** The goods of the deposit that is being made. `isFixed` only shows them. */
export function BasketRows({ isFixed }: { isFixed?: boolean }) {
  const { list } = useSelect((state) => state.DepositSearchView.productBasket);
  if (!list.length) return <ListEmptyImage type={emptyIcon2} text={t('noGoodsChosen')} />;
  // `skuId` can serve as the key because the basket's reducer replaces an entry with the same one
  // instead of adding a second. Of three entries, the one at index 2 is the last.
  return list.map((entry, at) => (
    <GoodsRow
      key={entry.skuId}
      image={entry.skuImage}
      code={entry.skuId}
      name={entry.skuName}
      price={entry.skuPrice ?? null}
      quantity={entry.selectNum}
      isLast={at === list.length - 1}
    >
      {isFixed ? undefined : <Change entry={entry} />}
    </GoodsRow>
  ));
}

/**
 * The quantity goes no lower than 1 here, so a row leaves by the delete button. That sends the
 * entry with `selectNum: 0`, which the reducer filters out of the list.
 */
function Change({ entry }: { entry: BasketEntry }) {
  const s = useStyles();
  const { text2 } = useColors();
  return (
    <View style={s.change}>
      <ProductQuantity product={entry} minValue={1} />
      <KivTouchableOpacity
        aria-label={`${t('delete')} ${entry.skuName ?? ''}`}
        isNeedTimeOut={false}
        style={s.delete}
        onPress={() => dispatch({ type: 'DepositSearchView/setProductBasket', payload: { ...entry, selectNum: 0 } })}
      >
        <Picture source={Trash2} size={20} color={text2} />
      </KivTouchableOpacity>
    </View>
  );
}

/**
 * The button is a 44 by 44 target around a 20 point icon. The margins of -10 above and below let
 * it take only 24 points of the row's height, so it doesn't stretch the row.
 */
const useStyles = makeStyles(() => ({
  change: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  delete: {
    width: 44,
    height: 44,
    marginVertical: -10,
    marginRight: -12,
    alignItems: 'center',
    justifyContent: 'center',
  },
}));
