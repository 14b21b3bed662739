/*
 * Draws one product of the stock list with its quantity and the buttons below it. The card itself
 * opens the product, while the buttons lead to its stock or to a transfer form. The transfer
 * button is offered only where hasTransfers says so. The id for the stock page travels through the
 * store, not through the props of the route.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { ListCard, RowButtons } from '#/components/list/ListCard';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { dispatch } from '#/shell/store';
import { GoodsLine } from '../GoodsLine';
import { pictureOf } from '../goods/pictureOf';
import { hasTransfers, openTransferForm } from '../transfer/openTransferForm';
import { useQuantityColor } from './quantityStyle';
import type { SaleableRow } from './stockRecords';

/** Shows where a product lies, by its sku code or by the bar code on its box. */
export function openStock(saleableDetailId: string): void {
  // This has to come before the push: SaleableDetailView reads the id from the store once, when it
  // mounts, and would otherwise ask for the product opened before.
  dispatch({ type: 'oldToNew/setSaleableDetailId', saleableDetailId });
  Actions.push({ routeName: 'SaleableDetail' });
}

/**
 * Translation keys by offer; the names of the offers are also what onPress gets back.
 */
const texts = { transfer: 'applyForTransfer', stock: 'inventoryDetails' } as const;

/** A product of the list of stock. */
export const SaleableCard = memo(({ row }: { row: SaleableRow }) => {
  const s = useStyles();
  const colorOf = useQuantityColor();
  // An absent quantity is shown as 0, but colorOf gets the raw value. The transfer form gets the
  // whole row and, besides, the sku again as outSkuId.
  const { skuId, skuName, qtyAvailable } = row;
  return (
    <ListCard
      onOpen={() => Actions.push({ routeName: 'ProductDetail', props: { skuId } })}
      foot={
        <View style={s.foot}>
          <Text style={[s.quantity, colorOf(qtyAvailable)]}>
            {t('inventoryQuantity')}
            <Text style={s.fontMedium}>{qtyAvailable ?? 0}</Text>
          </Text>
          <RowButtons
            offers={hasTransfers() ? ['transfer', 'stock'] : ['stock']}
            texts={texts}
            onPress={(offer) => (offer === 'stock' ? openStock(skuId) : openTransferForm({ ...row, outSkuId: skuId }))}
          />
        </View>
      }
    >
      <View style={s.goods}>
        <GoodsLine picture={pictureOf(row)} code={t('itemCode') + (skuId ?? '--')} name={skuName} facts={[]} />
      </View>
    </ListCard>
  );
});

const useStyles = makeStyles((c) => ({
  goods: { padding: 12 },
  // In long words the buttons stand below the quantity.
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    alignItems: 'center',
    gap: 12,
    marginLeft: 12,
    paddingTop: 12,
    paddingRight: 12,
    borderTopWidth: 1,
    borderTopColor: c.line,
  },
  quantity: { flexGrow: 1, fontSize: 14, lineHeight: 20 },
}));
