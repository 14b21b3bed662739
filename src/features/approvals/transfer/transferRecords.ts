/** Where the picture of goods lies: the one behind the other. */
export interface Pictured {
  addrPrefix?: string | null;
  mainPic?: string | null;
}

/** What can be moved. The gateway gets the record back as it came, with whatever else it holds. */
export interface TransferProduct extends Pictured {
  id?: string;
  skuId?: string;
  outSkuId: string;
  skuName?: string;
}

/** From where to where goods move. */
export interface MoveType {
  name: string;
  value: number;
}

/** Goods come from a supplier. */
export const FROM_SUPPLIER = 2;

/** An area of the store's warehouse. */
export interface MoveArea {
  partitionId: string;
  description: string;
  locCode: string;
  locId: string;
}

export interface Supplier {
  supplierCode: string;
  supplierName: string;
  qtyAvailable?: number;
  qtyTotal?: number;
}

/** A purchase department, with its suppliers. */
export interface Department {
  ouId: string;
  ouName: string;
  supplierList?: readonly Supplier[] | null;
}

/** 1: suppliers come by their departments. */
export const BY_DEPARTMENT = 1;

export interface MovableStock {
  sceneType?: number;
  qtyAvailable?: number;
  totalQty?: number;
  ouSupplierRelationList?: readonly Department[] | null;
  supplierStockResulDTOS?: readonly Supplier[] | null;
}

/** Goods in an application that is being filled in. It travels as it is. */
export interface ApplyLine extends TransferProduct {
  applyQty: number;
  qtyAvailable: number | null;
  transferType: number;
  transferTypeName: string;
  supplierCode: string | null;
  supplierName: string;
  partitionId: string | null;
  partitionName: string;
  locCode: string;
  locId: string;
  ouId: string;
  ouName: string;
}

/** Codes of `applyStatus`; the gateway also knows 3, which looks like a refusal. */
export const applyStatusEnum = { pending: 0, approved: 1, rejected: 2 } as const;

/** An application to move goods, as lists show it. */
export interface Transfer {
  moveNo: string;
  createDateStr?: string;
  /** One of `applyStatusEnum`. */
  applyStatus?: number;
  applyStatusName?: string;
}

/** Goods in an application. */
export interface TransferLine extends TransferProduct {
  ouName?: string | null;
  supplierName?: string | null;
  transferTypeName?: string;
  targetPartitionName?: string;
  applyQty?: number;
}

/** What the list's record tells too needn't stand here. */
export interface TransferDetail extends Partial<Transfer> {
  /** Hands out the goods, as a bar code. */
  ladingCode?: string | null;
  createByName?: string;
  shopName?: string;
  /** What was said when it was decided. */
  approveRemark?: string | null;
  stkMoveDetailDtsDtoRsList?: readonly TransferLine[] | null;
}

/** Goods of an application that waits for a yes. */
export interface LineUnderApproval extends Pictured {
  skuId: string;
  skuName?: string;
  ouName?: string | null;
  supplierName?: string | null;
  sourcePartitionStr?: string;
  targetPartitionStr?: string;
  expectedReplQty?: number;
}

/** An application that waits for a yes. */
export interface TransferUnderApproval {
  success: true;
  /** 1: the goods leave an area of the store. */
  moveType?: number;
  transferTypeStr?: string;
  moveNo?: string;
  applyReason?: string | null;
  stkMoveDetailDtsDtoRsList: readonly LineUnderApproval[];
}
