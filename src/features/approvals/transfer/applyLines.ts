import { chosenLines } from '../goods/chosenLines';
import type { ApplyLine } from './transferRecords';

/** What is chosen for the next application to move goods. */
export const applyLines = chosenLines<ApplyLine>({
  read: ({ TransferApplication }) => TransferApplication.cart,
  put: (cart, { dispatch }) => dispatch({ type: 'TransferApplication/setCart', cart }),
  keyOf: ({ outSkuId }) => outSkuId,
});
