import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import type { ServiceResult } from '#/net/result';
import type { Amount } from '#/shell/utils/amounts';
import type { ChosenDelivery } from '../deliveryRecords';
import type { SampleSettlement } from '../model/distributionModel';
import type { InvoiceInfo, ShopAddress } from '../settlementRecords';

/** The kind of sale, where requests name it: samples have none. */
export const businessTypeEnum = { CLEARANCE: 4 } as const;
/** Types of the orders that come of it. */
export const pieceOrderTypes = { sample: 2, clearance: 10 } as const;

/** What its sale needs to know of a single piece; the record of its detail page has it all. */
export interface PieceForSale {
  skuId: string;
  /** The piece's own code, of clearance goods too. */
  sampleCode?: string | null;
  prototypeType?: number | null;
  itemType?: number;
  vendorCode?: string | null;
  vendorName?: string | null;
}

/** Properties of the route "OrderSettlement". The customer of the sale stands in `Common`. */
export interface OrderSettlementProps {
  yjProductDTO: PieceForSale;
}

/** What the customer takes on: the piece is theirs to buy. */
export interface PieceBinding {
  tenantId?: string | number;
  /** The store. */
  whId?: string | number;
  sampleCode?: string | null;
  /** The customer's. */
  pin: string;
  doNo: '';
  /** Of clearance goods only. */
  inventoryType?: number | null;
}

/** The customer's addresses; staff may add some when `addAddressPermission` is set. */
export interface AddressAnswer extends ServiceResult<readonly CustomerAddress[]> {
  data: readonly CustomerAddress[];
  addAddressPermission: boolean;
}

/** A piece in its settlement. */
interface SettledPiece {
  id: string;
  name?: string;
  promotionPrice?: Amount;
  /** Behind the address of the picture service. */
  imgUrl?: string;
  prototypeCode?: string;
  num?: number;
  /** "1": it falls under the rules for drones. */
  qjglxsp?: string | null;
}

export interface SettledLine {
  product?: {
    mainSku?: SettledPiece | null;
    giftInfoList?: { gifts?: ReadonlyArray<{ id?: string; name?: string; num?: number }> | null } | null;
  } | null;
}

/** The settlement of a single piece: a sample, or clearance goods. */
export interface PieceTrade extends SampleSettlement {
  superCartVo?: {
    totalPrice?: Amount;
    productNum?: number;
    productInfos?: readonly SettledLine[] | null;
  } | null;
  selectedSettleCalendarVos?: readonly PieceDay[] | null;
  smallMediumCalendarDesc?: string | null;
  largeAppliancesCalendarDesc?: string | null;
  kivLargeAppliancesCalendarDesc?: string | null;
}

/** A chosen day, with what its delivery costs more; requests name that field in the second way. */
export interface PieceDay extends ChosenDelivery {
  addFreight?: Amount;
  shipmentFreight?: Amount;
}

/** How and when the goods are to come. A change of one sku's way has that sku alone. */
export interface PieceDelivery {
  settleSkuVos: ReadonlyArray<{ itemNum?: string; settleShipmentType?: number; pieceType?: number }>;
  smallMediumShipmentDate?: PieceDay | null;
  largeAppliancesShipmentDate?: PieceDay | null;
  wxlargeAppliancesShipmentDate?: PieceDay | null;
}

/** What requests say of the piece and its sale. */
interface PieceSale {
  /** The customer's. */
  pin: string;
  shopId?: string | number | null;
  sourceId: 2;
  /** 1: sample, 0: clearance goods. */
  prototype: 0 | 1;
  skuId: string;
  num: 1;
  prototypeCode?: string | null;
  prototypeNum?: number | null;
  vendorCode?: string | null;
  vendorName?: string | null;
}

/** Asks for a settlement. */
export interface TradeRequest extends PieceSale {
  businessType: typeof businessTypeEnum.CLEARANCE | null;
  addressId?: string | null;
  addressVO?: Partial<CustomerAddress> | null;
  /** Province, city, county and town, joined by "-". */
  locationId?: string;
  defectiveCalendarReq?: PieceDelivery;
}

export type PieceInvoice = InvoiceInfo & { areaCode: string };

/** Makes an order. */
export interface PieceOrderRequest
  extends PieceSale,
    Pick<
      PieceInvoice,
      | 'invoiceType'
      | 'invoiceTitle'
      | 'invoiceContent'
      | 'invoiceCompanyName'
      | 'invoiceTaxpayerCode'
      | 'invoicePersonalName'
      | 'taxPhone'
      | 'taxEmail'
      | 'areaCode'
    > {
  shopGuideName?: string;
  shopGuideCode: null;
  addressId?: string;
  paymentPath: 2;
  fare: 0;
  remarks: string;
  itemType?: number;
  orderType: (typeof pieceOrderTypes)[keyof typeof pieceOrderTypes];
  /** 1: the store's public customer. */
  userPinType: 0 | 1;
  defectiveCalendarReq: PieceDelivery;
  shopAddressVO: ShopAddress;
  droneRegulationFlag?: boolean;
}

/** What a saved receipt adds to the invoice (Hong Kong). */
export type ReceiptInvoice = Partial<Pick<PieceInvoice, 'invoicePersonalName' | 'taxPhone' | 'taxEmail' | 'areaCode'>>;
