/*
 * Lets the user pick a number of pieces for one product and puts it into the order. The number is
 * kept here until the button hands it to `order` together with the product and its stock;
 * `onAdded` then tells the owner.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { Kiv_Stepper } from '#/components/form/Kiv_Stepper';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { GoodsLine } from '../GoodsLine';
import type { AlloInfo, OrderableGoods } from './deliveryRecords';
import { order } from './orderLines';

/** So many pieces of one product can be ordered at once. */
const [LEAST, MOST] = [1, 200] as const;

interface Props {
  /**
   * The whole record goes into the order line, not just what is shown here.
   */
  product: OrderableGoods;
  /** Where it is to be had, if that is known. */
  alloInfo: AlloInfo | undefined;
  /**
   * Called only if `order` returns something truthy; otherwise the form stays as it is, with its
   * number.
   */
  onAdded: () => void;
}

/** How many pieces of a product are wanted. */
export function GoodsOrder({ product, alloInfo, onAdded }: Props) {
  const s = useStyles();
  // Starts at 1 on mounting only. Another product given to the same mounted form would keep the
  // number, unless its key changes too.
  const [skuPlanNum, setSkuPlanNum] = useState<number>(LEAST);
  // While `alloInfo` is missing, `GoodsLine` leaves out all three stocks, and the product can
  // still be ordered, with an undefined stock in its line. The stepper reports typing, adding and
  // taking away separately, so all three callbacks set the same number.
  return (
    <View style={s.order}>
      <GoodsLine
        picture={product.completeMainPic ?? ''}
        code={t('itemCodeFormatted', [product.skuId])}
        name={product.skuName}
        facts={[
          [t('availableStockDes'), alloInfo?.stock],
          [t('storeStockDes'), alloInfo?.storeStock],
          [t('onWayStockDes'), alloInfo?.onWayNum],
        ]}
      />
      <View style={s.quantity}>
        <Text style={s.fontTitle16}>{t('orderQuantity')}</Text>
        <Kiv_Stepper
          num={skuPlanNum}
          min={LEAST}
          max={MOST}
          msgText={t('exceededMaxQuantity')}
          onChangeValue={setSkuPlanNum}
          onAdd={setSkuPlanNum}
          onSub={setSkuPlanNum}
        />
      </View>
      <KivButton
        kind="main"
        title={t('addToApplication')}
        timeOut={500}
        contentContainerStyle={s.button}
        onPress={() => order({ ...product, stock: alloInfo?.stock, skuPlanNum }) && onAdded()}
      />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  order: { gap: 12, paddingTop: 4 },
  quantity: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderTopWidth: 1,
    borderTopColor: c.line,
  },
  button: { height: 48 },
}));
