import Trash from 'lucide-react-native/icons/trash-2';
import { useCallback } from 'react';
import { View } from 'react-native';
import { KivList } from '#/components/common/KivList';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { ListEmptyImage } from '#/components/common/ListEmptyImage';
import { Picture } from '#/components/common/Picture';
import { makeStyles, useColors } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { useSteady } from '#/shell/useSteady';
import { GoodsLine } from '../frame/GoodsLine';
import { pictureOf } from '../goods/pictureOf';
import type { ApplyLine } from './records';

interface Props {
  cart: readonly ApplyLine[];
  onDelete: (line: ApplyLine) => void;
}

const keyOf = ({ outSkuId }: ApplyLine) => outSkuId;

/** The lines of an application that is being filled in. */
export function ApplyList({ cart, onDelete }: Props) {
  const remove = useSteady(onDelete);
  const renderLine = useCallback((line: ApplyLine) => <LineRow line={line} onDelete={remove} />, [remove]);
  return (
    <KivList
      data={cart}
      keyExtractor={keyOf}
      renderItem={renderLine}
      empty={<ListEmptyImage text={t('searchGoodsToMove')} />}
    />
  );
}

function LineRow({ line, onDelete }: { line: ApplyLine; onDelete: (line: ApplyLine) => void }) {
  const s = useStyles();
  const { text2 } = useColors();
  return (
    <View style={s.row}>
      <View style={s.flex1}>
        <GoodsLine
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
        />
      </View>
      <KivTouchableOpacity
        aria-label={`${t('delete')} ${line.skuName ?? ''}`}
        isNeedTimeOut={false}
        style={s.delete}
        onPress={() => onDelete(line)}
      >
        <Picture source={Trash} size={20} color={text2} />
      </KivTouchableOpacity>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  row: {
    flexDirection: 'row',
    padding: 12,
    paddingRight: 4,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
    backgroundColor: c.card,
  },
  delete: { width: 44, height: 44, marginTop: -8, alignItems: 'center', justifyContent: 'center' },
}));
