/*
 * Lists the chosen goods in a sheet, each with its stock and wanted quantity, and lets them be
 * deleted one by one. The lines come straight from the store and not from the opener, so a
 * deletion shows here without any callback.
 */
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { DetailSheet } from '#/features/product/detail/DetailSheet';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { ChosenGoods } from '../goods/ChosenGoods';
import { orderLines } from './orderLines';

/** The goods that are chosen for the next order. */
export function CartPanel({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  // Once the last line is deleted, the sheet stays open and shows the empty state; closing it is
  // up to the owner.
  const cart = useSelect((state) => state.InternalDelivery.cart);
  return (
    <DetailSheet title={t('chosenGoodsTitle')} visible={visible} onClose={onClose}>
      {cart.map((line) => (
        <ChosenGoods
          key={line.id}
          picture={line.completeMainPic ?? ''}
          code={t('itemCodeFormatted', [line.skuId])}
          name={line.skuName}
          facts={[
            [t('availableStockDes'), line.stock],
            [t('requestQuantityColon'), line.skuPlanNum],
          ]}
          onDelete={() => orderLines.remove([line])}
        />
      ))}
      {!cart.length && <ListEmptyImage text={t('noGoodsChosen')} />}
    </DetailSheet>
  );
}
