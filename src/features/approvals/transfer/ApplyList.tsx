/*
 * Draws the lines of a transfer application as a list, each with its stock, its requested quantity
 * and a way to delete it. The lines belong to the caller, which gets the line back through
 * `onDelete` and has to take it out itself.
 */
import { useCallback } from 'react';
import { View } from 'react-native';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSteady } from '#/shell/useSteady';
import { ChosenGoods } from '../goods/ChosenGoods';
import { pictureOf } from '../goods/pictureOf';
import { RowList } from '../goods/RowList';
import type { ApplyLine } from './transferRecords';

interface Props {
  cart: readonly ApplyLine[];
  onDelete: (line: ApplyLine) => void;
}

/**
 * Keys must differ within a list, so this counts on one line for each product.
 */
const keyOf = ({ outSkuId }: ApplyLine) => outSkuId;

/** With its name, its type and its quantity. */
const LOWEST_LINE = 120;

/** The lines of an application that is being filled in. */
export function ApplyList({ cart, onDelete }: Props) {
  const s = useCommonStyles();
  // `AddTransferView` passes a new function on each render. `renderLine` depends on `remove` in
  // its place, so that it need not change along with it and have the rows drawn again.
  const remove = useSteady(onDelete);
  const renderLine = useCallback(
    (line: ApplyLine) => (
      <View style={[s.ph12, s.bgColorWhite]}>
        <ChosenGoods
          picture={pictureOf(line)}
          code={t('goodsCode') + line.outSkuId}
          name={line.skuName}
          facts={[
            [t('supplier'), line.supplierName],
            [t('purchaseDepartment'), line.ouName],
            [t('adjustmentTypeColon'), line.transferTypeName],
            [t('adjustmentAreaColon'), line.partitionName],
            [t('availableStockDes'), line.qtyAvailable],
            [t('requestQuantityColon'), line.applyQty],
          ]}
          onDelete={() => remove(line)}
        />
      </View>
    ),
    [remove, s],
  );
  return (
    <RowList
      data={cart}
      keyExtractor={keyOf}
      renderItem={renderLine}
      lowestRow={LOWEST_LINE}
      empty={<ListEmptyImage text={t('searchGoodsToMove')} />}
    />
  );
}
