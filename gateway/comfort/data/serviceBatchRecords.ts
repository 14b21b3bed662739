/** One of `homeServices`, as a customer wants it. */
export interface BatchService {
  productCode: string;
  quantity: number;
  isTicked: boolean;
  /** The kind of goods for which it was chosen, where that isn't its own. */
  category?: string;
}

/** What was settled together: goods, which are a quotation of their own, services, or both. */
export interface BatchPaper {
  quotationCode?: string;
  services: readonly BatchService[];
}

/** What a submitted batch has become. */
export interface BatchOutcome {
  sceneType: 'unrequired' | 'save' | 'submit';
  /** Orders to pay. */
  externalCodes: readonly string[];
  contractCode?: string;
}

/** All about one customer's quick sale. */
export interface ServiceBatch {
  code: string;
  tenant: string;
  shopId: number;
  /** Who serves the customer now. */
  staffPin: string;
  userPin: string;
  /** One of `serviceCustomerStatusEnum`. */
  status: number;
  createTime: string;
  /** The services in the customer's quick cart. */
  services: BatchService[];
  papers: BatchPaper[];
  /** Where everything goes, once it is chosen. */
  addressId?: string;
  floorHeight?: number | string | null;
  totalArea?: number | string | null;
  roomNum?: number;
  hallNum?: number;
  kitchenNum?: number;
  toiletNum?: number;
  /** "YYYY-MM-DD". */
  plannedCommenceDate?: string;
  outcome?: BatchOutcome;
}
