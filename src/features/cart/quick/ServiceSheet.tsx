/*
 * Offers services for a category of goods in a `SelectSheet` and adds the chosen ones to the
 * customer's batch. `load` turns the service search into the pages that the sheet expects, and
 * `add` sends codes and quantities, then closes the sheet and loads the cart again, in that order.
 */
import { t } from '#/i18n/i18n';
import { dispatch, getStore } from '#/shell/store';
import type { CartScreen } from '../page/useCartScreen';
import type { Choosable } from './choice';
import { regionCodes } from './destination';
import { isSettled } from './isSettled';
import { SelectSheet } from './SelectSheet';

const SIZE = 10;

async function load({ word }: { word: string }, page: number) {
  // The sheet counts pages from 0 and this query from 1, so page 0 asks for page 1. The region is
  // read for each page, not once per sheet.
  const params = { searchKeyWord: word, type: 2, ...regionCodes(), page: page + 1, size: SIZE } as const;
  const data = await dispatch({ type: 'QuickSalesServiceProduct/queryServiceProduct', params });
  if (!data) return { success: false, resCodeToMessage: t('loadProductsFailed') };
  // A row treats a missing `marketable` as not for sale, so it is set here or no service could be
  // ticked. A null image becomes undefined, which `Choosable` allows.
  const content = (data.content ?? []).map(
    ({ mainImage, ...service }): Choosable => ({ ...service, mainImage: mainImage ?? undefined, marketable: true }),
  );
  return { success: true, data: { ...data, content } };
}

interface Props {
  /** The goods that the services are for; closed without it. */
  category?: string;
  screen: Pick<CartScreen, 'alone' | 'load'>;
  onClose: () => void;
}

/** Services for the customer's batch. */
export function ServiceSheet({ category = '', screen, onClose }: Props) {
  async function add(chosen: ReadonlyArray<Choosable & { num: number }>): Promise<void> {
    // Read when confirming, so the services go to the batch that is in the store by then.
    const { batchCode } = getStore().getState().SmartComfortHome.smartQuickPayInfo;
    const serviceProductItemDTOList = chosen.map(({ skuId, num }) => ({ productCode: skuId, quantity: num }));
    const answer = await dispatch({
      type: 'QuickSalesServiceProduct/addServiceProduct',
      params: { batchCode, category, serviceProductItemDTOList },
    });
    // After a refusal the sheet stays open with its choice, so the user can try again. A success
    // or an unknown outcome goes on to the cart, which shows what is really in it.
    if (!isSettled(answer)) return;
    onClose();
    await screen.load();
  }
  return (
    <SelectSheet
      visible={category !== ''}
      title={t('serviceProducts')}
      isService
      load={load}
      onClose={onClose}
      onConfirm={(chosen) => screen.alone(() => add(chosen))}
    />
  );
}
