import type { MasterOrderDetail } from '#/features/order/orderRecords';
import type { Amount } from '#/shell/utils/amounts';
import type { ContractAddress, ContractSku } from '../contracts/contractRecords';
import type { ServiceInvoice } from './serviceInvoice';

/** The services of a contract that are ordered now. */
export interface OrderCheck {
  /** Who does the work. */
  serviceCompanyCode?: string;
  serviceCompanyName?: string;
  pendingOrderServiceSkuList?: readonly ContractSku[] | null;
  /** What they come to. */
  pendingOrderServiceSkuPrice?: Amount;
}

export interface ServiceSettlement {
  externalOrderCode: string;
  customerPin?: string;
  serviceCompanyCode?: string;
  serviceCompanyName?: string;
  skuList: ReadonlyArray<{
    skuCode: string;
    skuName?: string;
    skuQuantity?: number;
    normalPrice?: Amount;
    mainImage?: string;
  }>;
  invoice: ServiceInvoice;
  receiverAddress: ContractAddress & { customerName?: string; customerMobile?: string; address?: string };
}

export interface PayWay {
  /** One of `servicePayWayEnum`. */
  payCode: string;
  payName?: string;
  iconUrl?: string;
}

/** Where a transfer goes, or what the customer scans. */
export interface ServicePayInfo {
  tradeNum?: string;
  serviceSupplierName?: string;
  amount?: Amount;
  bankName?: string;
  bankAccount?: string;
  /** Tells the supplier which order the money is for. */
  remittanceIdentificaCode?: string;
  /** The text of the customer's QR code. */
  orCodeUrl?: string;
}

/** How far a payment is; of a transfer under way also where it goes. */
export interface ServicePayState extends ServicePayInfo {
  /** One of `ServiceGoodsOrderStatusEnum`. */
  payStatus?: number;
  payStatusDes?: string;
}

type OfOrder =
  | 'orderCreateTime'
  | 'orderPayTime'
  | 'shopName'
  | 'shopGuideName'
  | 'userName'
  | 'userPhone'
  | 'receiverName'
  | 'receiverPhone'
  | 'receiverAddress'
  | 'remark'
  | 'recycleFlag';

export interface ServiceOrderDetail extends Partial<Pick<MasterOrderDetail, OfOrder>> {
  orderId: string;
  /** One of `serviceOrderStatusEnum`. */
  orderState?: number;
  /** The contract that it belongs to. */
  externalOrderCode?: string;
  corporateTransferFlag?: boolean;
  waitPayAmount?: Amount;
  realPayFee?: Amount;
  paymentList?: ReadonlyArray<{ payWay?: string }> | null;
  customerPin?: string;
  skuList?: readonly ServiceLine[] | null;
  orderInvoice?: ServiceOrderInvoice | null;
}

interface ServiceLine {
  skuId: string;
  skuUuid?: string;
  skuName?: string;
  vexaPrice?: Amount;
  /** Agreed with the customer; 0 is a price, too. */
  intentPrice?: Amount;
  skuQuantity?: number;
  imgUrl?: string;
}

export interface ServiceOrderInvoice {
  /** 2: for value-added tax, 3: an electronic one. */
  invoiceType?: number;
  electronTitleName?: string | null;
  electronTaxpayerCode?: string | null;
  electronPhone?: string | null;
  electronEmail?: string | null;
  /** 0: names the services, 1: their categories. */
  electronContent?: number | null;
}
