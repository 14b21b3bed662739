/*
 * Answers a store's requests to list, view and file transfers of goods. Listing and viewing read
 * the book of transfers, keep to one store and ask outcomeOf for the state each time. Filing runs
 * through the checks of workplace, quantities and stock, rewrites the names on the lines, and only
 * then writes to the book. stockFor serves both the stock query and, through availableTo, the
 * limit at filing, so a change to it moves both.
 */
import type {
  ApplyLine,
  LineUnderApproval,
  MovableStock,
  Transfer as Row,
  TransferDetail,
  TransferProduct,
} from '#/features/approvals/transfer/transferRecords';
import { applyStatusEnum, BY_DEPARTMENT, FROM_SUPPLIER } from '#/features/approvals/transfer/transferRecords';
import type * as service from '#/features/approvals/transfer/transferService';
import { isCount } from '../core/amounts';
import type { Answer, GatewayFunctions } from '../core/types';
import { type Goods, goodsBySku } from '../product/data/goods';
import { isInStore, placeOf } from '../product/data/goodsInStore';
import { noSuchGoods } from '../product/productDetail';
import { storeById, stores } from '../session/data/company';
import { workplaceOf } from '../session/data/workplaces';
import { nameOf } from './data/approvals';
import { departmentsOf, moveAreas, moveTypes, OUT_OF_STORE, suppliersOf, type Transfer } from './data/goodsMoves';
import { allTransfers, fileTransfer, flowOfMove, outcomeOf } from './data/goodsMovesBook';
import { inStore, lotsInStore } from './data/stock';
import { findGoods, pictured, stockPage } from './stock';

/**
 * Takes the request type from the application's own service function, so a change of its
 * parameters shows up here when types are checked.
 */
type Query<K extends keyof typeof service> = Parameters<(typeof service)[K]>[0];

/**
 * Keyed by the state that outcomeOf gives. A state without an entry would make the destructuring
 * in rowOf throw, and the whole list with it.
 */
const states = {
  pending: [applyStatusEnum.pending, '待审批'],
  approved: [applyStatusEnum.approved, '已通过'],
  rejected: [applyStatusEnum.rejected, '已驳回'],
  withdrawn: [3, '已撤回'],
} as const;

function rowOf(transfer: Transfer): Row {
  const [applyStatus, applyStatusName] = states[outcomeOf(transfer).state];
  return { moveNo: transfer.number, createDateStr: transfer.at, applyStatus, applyStatusName };
}

/** What can be moved of a product, and who it comes from. */
function stockFor(goods: Goods, { whId, transferType, locCode }: Query<'getStock'>): MovableStock {
  // The type may come as text or as a number. Whatever equals neither of the two constants below
  // ends in the last branch and is counted from the other stores.
  const type = Number(transferType);
  const place = placeOf({ shopId: whId });
  if (type === OUT_OF_STORE) {
    // Sorts the lots by the first letter of their location. A lot that begins with neither A nor B
    // is in neither half and isn't counted.
    const [front, back] = ['A', 'B'].map((row) =>
      lotsInStore(goods, place).filter((lot) => lot.locName.startsWith(row)),
    );
    // A locCode of A leaves out the back and B leaves out the front; anything else takes both.
    // With 3 pieces in front and 2 at the back, A gives 3, B gives 2 and no code gives 5.
    const lots = [...(locCode === 'B' ? [] : (front ?? [])), ...(locCode === 'A' ? [] : (back ?? []))];
    const count = lots.reduce((sum, { qtyAvailable }) => sum + qtyAvailable, 0);
    return { qtyAvailable: count, totalQty: count };
  }
  if (type === FROM_SUPPLIER) {
    const suppliers = suppliersOf(goods);
    // A supplier without a figure counts as 0; adding undefined would turn the whole sum into NaN.
    const sum = (read: (one: (typeof suppliers)[number]) => number | undefined) =>
      suppliers.reduce((total, one) => total + (read(one) ?? 0), 0);
    const all = { qtyAvailable: sum((one) => one.qtyAvailable), totalQty: sum((one) => one.qtyTotal) };
    const ouSupplierRelationList = departmentsOf(goods);
    // Goods with departments are answered by department, others by supplier. The totals come from
    // the suppliers in both cases.
    return ouSupplierRelationList.length
      ? { ...all, sceneType: BY_DEPARTMENT, ouSupplierRelationList }
      : { ...all, supplierStockResulDTOS: suppliers };
  }
  const tenant = storeById(whId)?.tenantId;
  // Only stores of the same tenant count, without the one that asks. Ids are compared as text
  // because whId may be either a number or a string.
  const others = stores.filter(({ id, tenantId }) => tenantId === tenant && String(id) !== String(whId));
  const count = others.reduce((sum, { id }) => sum + inStore(goods, placeOf({ shopId: id })), 0);
  return { qtyAvailable: count, totalQty: count };
}

/** What a line can take from where it names. */
function availableTo(line: ApplyLine, whId: number): number {
  const goods = goodsBySku(line.outSkuId);
  if (!goods) return 0;
  // A line from a supplier is held to what that supplier has. With another type, or a code that
  // isn't found, this is false or undefined and the sum from stockFor applies.
  const supplier =
    Number(line.transferType) === FROM_SUPPLIER &&
    suppliersOf(goods).find(({ supplierCode }) => supplierCode === line.supplierCode);
  // The spread hands the line's own transferType to stockFor; whId stands last so that the store
  // being checked wins.
  return Number((supplier || stockFor(goods, { ...line, whId })).qtyAvailable);
}

/** The names on a line come in the language of whoever asks; the company keeps them in its own. */
function inOwnWords(line: ApplyLine): ApplyLine {
  const goods = goodsBySku(line.outSkuId);
  const type = moveTypes.find(({ value }) => value === Number(line.transferType));
  const area = moveAreas.find(({ partitionId }) => partitionId === line.partitionId);
  const department = goods && departmentsOf(goods).find(({ ouId }) => ouId === line.ouId);
  const supplier = goods && suppliersOf(goods).find(({ supplierCode }) => supplierCode === line.supplierCode);
  // Ids and quantities stay as they came. A name that can't be looked up becomes empty, except the
  // product's, which falls back to the one on the line.
  return {
    ...line,
    skuName: goods?.name ?? line.skuName,
    supplierName: supplier?.supplierName ?? '',
    transferTypeName: type?.name ?? '',
    partitionName: area?.description ?? '',
    ouName: department?.ouName ?? '',
  };
}

/**
 * Looks up the goods before the wrapped function runs, so stockFor and the others get existing
 * goods and an unknown SKU is answered in one place.
 */
const ofGoods =
  <Q extends { outSkuId: string }>(answer: (goods: Goods, query: Q) => unknown) =>
  (query: Q): Answer => {
    const goods = goodsBySku(query.outSkuId);
    return goods ? { data: answer(goods, query) } : noSuchGoods;
  };

/** Goods that move between stores, warehouses and suppliers. */
export const transferFunctions: GatewayFunctions = {
  'app.stkMove.listData'(search: Query<'getStkMoveList'>) {
    const { whId, applyStatus, moveNo } = search;
    // The status is filtered after rowOf because it exists only on the row. Part of a number is
    // enough to find a transfer, and a missing moveNo fits them all.
    const found = allTransfers()
      .filter(({ shopId, number }) => String(shopId) === String(whId) && number.includes(moveNo ?? ''))
      .map(rowOf)
      .filter((row) => !applyStatus || String(row.applyStatus) === applyStatus);
    return { data: stockPage(found, search) };
  },
  'app.stkMove.detail'({ moveNo, whId }: Query<'getDetail'>) {
    // Number and store must both match, so a number from another store gets the same answer as one
    // that doesn't exist.
    const transfer = allTransfers().find(({ number, shopId }) => number === moveNo && String(shopId) === String(whId));
    if (!transfer) return { success: false, message: '没有找到该申请' };
    const { state, remark } = outcomeOf(transfer);
    // Each line's partitionName is taken out and sent as targetPartitionName instead.
    const data: TransferDetail = {
      ...rowOf(transfer),
      createByName: nameOf(transfer.by),
      shopName: storeById(transfer.shopId)?.name,
      // Nobody hands out what isn't approved.
      ladingCode: state === 'approved' ? transfer.number.replace('DH', 'TH') : null,
      approveRemark: remark,
      stkMoveDetailDtsDtoRsList: transfer.lines.map(({ partitionName, ...line }) => ({
        ...line,
        targetPartitionName: partitionName,
      })),
    };
    return { data };
  },
  'app.stkMove.getReplTask'({ flowId }: Query<'getApploveDetail'>) {
    const transfer = allTransfers().find((one) => flowOfMove(one) === flowId);
    // The first line speaks for the type of the whole transfer, so one without lines is answered
    // as not found.
    const [first] = transfer?.lines ?? [];
    if (!transfer || !first) return { success: false, message: '没有找到该申请' };
    return {
      data: {
        replNo: transfer.number,
        moveType: first.transferType,
        transferTypeStr: first.transferTypeName,
        applyReason: transfer.reason,
        detailList: transfer.lines.map(
          ({ outSkuId, partitionName, applyQty, ...line }): LineUnderApproval => ({
            ...line,
            skuId: outSkuId,
            sourcePartitionStr: partitionName,
            targetPartitionStr: partitionName,
            expectedReplQty: Number(applyQty),
          }),
        ),
      },
    };
  },
  'app.stkMove.skuListAppData'(search: Query<'getProductList'>) {
    const place = placeOf({ shopId: search.whId });
    const found = findGoods(search.skuQueryKey ?? '')
      .filter((goods) => isInStore(goods, place))
      .map((goods): TransferProduct => {
        const { skuId, name: skuName } = goods;
        // The later queries for types, partitions and stock look goods up by outSkuId, so it has
        // to carry the same id that goodsBySku knows.
        return { id: skuId, skuId, outSkuId: skuId, skuName, ...pictured(goods) };
      });
    return { data: stockPage(found, search) };
  },
  'app.stkMove.transferTypes': ofGoods(() => moveTypes),
  'app.stkMove.findPartitions': ofGoods(() => moveAreas),
  'app.stkMove.skuStockListAppData': ofGoods(stockFor),
  'app.stkMove.saveStkMoveItems'(
    { whid, stkMoveDetailInsDtsDTOList: lines }: Query<'saveStkMove'>,
    { pin = '', tenant },
  ) {
    // A transfer can be filed only for the store where the caller works; the whid of the request
    // is compared with it, not trusted by itself.
    if (workplaceOf(pin, tenant).shopId !== Number(whid)) return { success: false, message: '只能为所在门店申请调拨' };
    // Has to come before the stock check: a quantity that is no number becomes NaN there, and NaN
    // is greater than nothing, so it would pass.
    const none = lines.find(({ applyQty }) => !isCount(applyQty));
    if (none) return { success: false, message: `请填写调拨数量：${none.skuName}` };
    // Asking for exactly what is available passes: 10 of 10 is filed, 11 of 10 is refused with the
    // product's name.
    const tooMany = lines.find((line) => Number(line.applyQty) > availableTo(line, Number(whid)));
    if (tooMany) return { success: false, message: `可用库存不足：${tooMany.skuName}` };
    fileTransfer({ tenant, shopId: Number(whid), by: pin, reason: '', lines: lines.map(inOwnWords) });
    return {};
  },
};
