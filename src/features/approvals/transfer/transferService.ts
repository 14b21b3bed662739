/*
 * Declares the gateway calls for moving goods, with the types of their queries and answers. All
 * are built by one factory and so share its lists of keys. Those made with `pages` are asked with
 * a page number and size, those made with `call` just once.
 */
import { callsOf } from '../goods/inPages';
import type {
  ApplyLine,
  LineUnderApproval,
  MovableStock,
  MoveArea,
  MoveType,
  Transfer,
  TransferDetail,
  TransferProduct,
  TransferUnderApproval,
} from './transferRecords';

/**
 * The records type the first group as strings and the second as numbers. A JavaScript number is
 * exact only up to 9007199254740991, so a longer id would lose digits; a new id field belongs in
 * the first group.
 */
const { call, pages } = callsOf({
  bigNumKeys: ['id', 'moveNo', 'replNo', 'outSkuId', 'skuId', 'partitionId', 'locId', 'ouId', 'supplierCode'],
  numKeys: [
    ...['pages', 'applyStatus', 'applyQty', 'value', 'sceneType', 'qtyAvailable', 'qtyTotal', 'totalQty'],
    ...['moveType', 'expectedReplQty'],
  ],
});

/** `whId` is the store's own id. */
interface OfStore {
  tenantId?: string;
  whId?: string | number;
}
interface OfProduct extends OfStore {
  outSkuId: string;
}

/**
 * An `applyStatus` of null asks for no particular state.
 */
export const getStkMoveList = pages<Transfer, OfStore & { type: 1; applyStatus: string | null; moveNo: string }>(
  'app.stkMove.listData',
);
export const getDetail = call<TransferDetail, OfStore & { moveNo: string }>('app.stkMove.detail');
/** The application behind a flow, for whoever decides. */
export const getApploveDetail = call<
  Omit<TransferUnderApproval, 'success' | 'moveNo' | 'stkMoveDetailDtsDtoRsList'> & {
    /**
     * The answer's own names for the number and the goods; the effect that loads it renames them
     * and adds `success`.
     */
    replNo?: string;
    detailList?: readonly LineUnderApproval[] | null;
  },
  OfStore & { flowId: string }
>('app.stkMove.getReplTask');
export const getProductList = pages<TransferProduct, OfStore & { skuQueryKey: string }>('app.stkMove.skuListAppData');
/**
 * The `value` of a type found here is the `transferType` that the stock and area calls want.
 */
export const getMoveType = call<readonly MoveType[], OfProduct>('app.stkMove.transferTypes');
/**
 * With `locCode` the question is about one area; without it, about no particular one.
 */
export const getStock = call<MovableStock, OfProduct & { transferType: number; locCode?: string }>(
  'app.stkMove.skuStockListAppData',
);
export const getMoveArea = call<readonly MoveArea[], OfProduct & { transferType: number }>(
  'app.stkMove.findPartitions',
);
export const saveStkMove = call<
  unknown,
  { tenantId?: string; whid?: number; transferType: number; stkMoveDetailInsDtsDTOList: readonly ApplyLine[] }
>('app.stkMove.saveStkMoveItems');
