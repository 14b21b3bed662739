import Trash from 'lucide-react-native/icons/trash-2';
import { View } from 'react-native';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { ListEmptyImage } from '#/components/common/ListEmptyImage';
import { Picture } from '#/components/common/Picture';
import { makeStyles, useColors } from '#/components/common/styles';
import { DetailSheet } from '#/features/product/detail/DetailSheet';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { GoodsLine } from '../frame/GoodsLine';
import { removeGoods } from './chosenGoods';

/** The goods that are chosen for the next order. */
export function CartPanel({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const s = useStyles();
  const { text2 } = useColors();
  const cart = useSelect((state) => state.InternalDelivery.cart);
  return (
    <DetailSheet title={t('chosenGoodsTitle')} visible={visible} onClose={onClose}>
      {cart.map((line) => (
        <View key={line.id} style={s.row}>
          <View style={s.flex1}>
            <GoodsLine
              picture={line.completeMainPic ?? ''}
              code={t('itemCodeFormatted', [line.skuId])}
              name={line.skuName}
              facts={[
                [t('availableStockDes'), line.stock],
                [t('requestQuantityColon'), line.skuPlanNum],
              ]}
            />
          </View>
          <KivTouchableOpacity
            aria-label={`${t('delete')} ${line.skuName ?? ''}`}
            isNeedTimeOut={false}
            style={s.delete}
            onPress={() => removeGoods([line])}
          >
            <Picture source={Trash} size={20} color={text2} />
          </KivTouchableOpacity>
        </View>
      ))}
      {!cart.length && <ListEmptyImage text={t('noGoodsChosen')} />}
    </DetailSheet>
  );
}

const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', paddingVertical: 12, borderBottomWidth: 1, borderBottomColor: c.line },
  delete: { width: 44, height: 44, marginTop: -8, alignItems: 'center', justifyContent: 'center' },
}));
