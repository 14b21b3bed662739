import { dispatch, getStore } from '#/shell/store';
import { chosenLines } from '../goods/chosenLines';
import type { ApplyLine } from './transferRecords';

/** What is chosen for the next application to move goods. */
export const applyLines = chosenLines<ApplyLine>({
  read: () => getStore().getState().TransferApplication.cart,
  put: (cart) => dispatch({ type: 'TransferApplication/setCart', cart }),
  keyOf: ({ outSkuId }) => outSkuId,
});
