/*
 * Lets the user pick goods in a sheet and puts them into the quick cart. The whole choice goes out
 * as one addCart request; after a settled answer the sheet closes, the cart loads again, and the
 * new lines are ticked by the ids from that answer.
 */
import { KivLoading } from '#/components/dialog/KivLoading';
import { t } from '#/i18n/i18n';
import { useSale } from '#/shell/useSale';
import { cartItemTypes } from '../cartRecords';
import type { CartScreen } from '../page/useCartScreen';
import { destination, regionCodes } from './destination';
import { isSettled } from './isSettled';
import { type FoundProduct, getProductSelectList } from './quickCartService';
import { SelectSheet } from './SelectSheet';

const SIZE = 10;

/**
 * Adds 1 to the sheet's page number, so page 0 is asked for as 1. An empty word leaves
 * searchKeyWord out altogether.
 */
const load = ({ word }: { word: string }, page: number) =>
  getProductSelectList({
    ...(word && { searchKeyWord: word }),
    type: 1,
    ...regionCodes(),
    page: page + 1,
    size: SIZE,
  });

interface Props {
  visible: boolean;
  screen: Pick<CartScreen, 'owner' | 'alone' | 'load'>;
  onClose: () => void;
}

/** Goods for the quick cart, where they come ticked. */
export function GoodsSheet({ visible, screen, onClose }: Props) {
  const { owner, alone } = screen;
  const { dispatch, getState } = useSale();

  async function add(chosen: readonly FoundProduct[]): Promise<void> {
    const { userInfo, shopInfo } = getState().Common;
    // Read once, so that adding and ticking name the same owner, even if it changes in between.
    const buyer = owner();
    const params = {
      ...buyer,
      shopId: userInfo.shopId ?? undefined,
      shopName: shopInfo.name,
      ...destination(),
      skuItems: chosen.map(({ skuId, skuName: name, mainImage: imgUrl, price, attrCode = '', virtualSuit }) => ({
        baseSkuItem: {
          skuId,
          name,
          imgUrl,
          price,
          attrCategory: attrCode,
          itemType: virtualSuit === 1 ? cartItemTypes.virtualSuit : cartItemTypes.product,
          num: 1,
          attribute: '',
          deliveryType: 1,
          relationSkus: [],
        },
      })),
    };
    const answer = await dispatch({ type: 'ProductCartForQuick/addCart', params });
    // Otherwise the sheet stays open, and the cart is neither loaded nor ticked.
    if (!isSettled(answer)) return;
    onClose();
    await screen.load();
    // The data may be one record, a list or missing: { id: 7 } and [{ id: 7 }] both give [7], and
    // a record without an id drops out.
    const productIdList = [answer?.data ?? []].flat().flatMap(({ id }) => id || []);
    if (!productIdList.length) return;
    const ticks = { ...buyer, checkType: 1, productIdList, suitIdList: [] } as const;
    await dispatch({ type: 'ProductCartForQuick/checkProduct', params: ticks });
  }

  return (
    <SelectSheet
      visible={visible}
      title={t('productSelectTitle')}
      load={load}
      onClose={onClose}
      onConfirm={(chosen) => alone(() => KivLoading.during(() => add(chosen)))}
    />
  );
}
