import Trash2 from 'lucide-react-native/icons/trash-2';
import { View } from 'react-native';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { ListEmptyImage } from '#/components/common/ListEmptyImage';
import { Picture } from '#/components/common/Picture';
import { makeStyles, useColors } from '#/components/common/styles';
import { emptyIcon2 } from '#/components/images/icons';
import { DetailSheet } from '#/features/product/detail/DetailSheet';
import { t } from '#/i18n/i18n';
import { dispatch, useSelect } from '#/shell/store';
import { GoodsRow } from '../../documents/GoodsRow';
import { ProductQuantity } from './ProductQuantity';

interface Props {
  visible: boolean;
  onClose: () => void;
  /** Only shows what was chosen. */
  isFixed?: boolean;
}

/** The goods of the deposit that is being made. */
export function BasketSheet({ visible, onClose, isFixed }: Props) {
  const s = useStyles();
  const { text2 } = useColors();
  const { list } = useSelect((state) => state.DepositSearchView.productBasket);
  return (
    <DetailSheet title={t('orderGoods')} visible={visible} onClose={onClose}>
      {list.map((entry, at) => {
        const { skuId, skuName, skuImage, skuPrice, selectNum } = entry;
        return (
          <GoodsRow
            key={skuId}
            image={skuImage}
            code={skuId}
            name={skuName}
            price={skuPrice ?? null}
            quantity={selectNum}
            isLast={at === list.length - 1}
          >
            {!isFixed && (
              <View style={s.change}>
                <ProductQuantity product={entry} minValue={1} />
                <KivTouchableOpacity
                  aria-label={`${t('delete')} ${skuName ?? ''}`}
                  isNeedTimeOut={false}
                  style={s.delete}
                  onPress={() =>
                    dispatch({ type: 'DepositSearchView/setProductBasket', payload: { ...entry, selectNum: 0 } })
                  }
                >
                  <Picture source={Trash2} size={20} color={text2} />
                </KivTouchableOpacity>
              </View>
            )}
          </GoodsRow>
        );
      })}
      {!list.length && <ListEmptyImage type={emptyIcon2} text={t('noGoodsChosen')} />}
    </DetailSheet>
  );
}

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
