/** A contract as it stands in lists. */
export interface ContractRow {
  id: string | number;
  code: string;
  customerName?: string;
  customerAddress?: string;
  customerMobileEncrypt?: string;
  /** One of `CONTRACT_STATUS_ENUM`. */
  statusCode?: number;
  statusName?: string;
  quotePrice?: string | number;
}

/** Goods or a service of a contract, as far as nobody has ordered them yet. */
export interface ContractSku {
  skuCode: string;
  skuName?: string;
  mainImage?: string;
  normalPrice?: string | number;
  /** Agreed with the customer. */
  intentPrice?: string | number;
  quantity?: number;
}

/** Where the contract's work is done. */
export interface ContractAddress {
  provinceCode?: string | number;
  provinceName?: string;
  cityCode?: string | number;
  cityName?: string;
  countyCode?: string | number;
  countyName?: string;
  townCode?: string | number;
  townName?: string;
}

export interface ContractCustomer {
  pin?: string;
  /** Masked, like the phone. */
  name?: string;
  mobile?: string;
  mobileEncrypt?: string;
  nameEncrypt?: string;
  addressEncrypt?: string;
  addressDetail?: ContractAddress | null;
}

export interface ContractDetail {
  code: string;
  /** How it stands and what it comes to, as in lists; not every gateway repeats that here. */
  statusCode?: number;
  statusName?: string;
  quotePrice?: string | number;
  /** "YYYY-MM-DD". */
  plannedCommenceDate?: string;
  /** Who does the work. */
  serviceCompanyCode?: string;
  serviceCompanyName?: string;
  pendingOrderServiceSkuList?: readonly ContractSku[];
  pendingOrderServiceSkuPrice?: string | number;
  pendingOrderSkuList?: readonly ContractSku[];
  customerInfo?: ContractCustomer | null;
}

/** The refund of a service, as it stands in lists. */
export interface RefundRow {
  id: string | number;
  refundServiceId: string;
  /** One of `REFUND_STATUS_ENUM`. */
  refundStatus?: number;
  refundName?: string;
  imgUrl?: string;
  skuId?: string;
  skuName?: string;
  refundSkuNum?: number;
  refundAmount?: string | number;
}

/** A branch that money can be sent to. */
export interface BankBranch {
  cnapsNo: string;
  bankName?: string;
  opBankName?: string;
}
