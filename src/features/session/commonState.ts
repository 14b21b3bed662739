import type { Sale } from '#/shell/store';
import type { CustomerInfo, RegionalAddress, ShopInfo, UserInfo } from './sessionRecords';

/** Products by the name of their group. */
export type IntentionsListInfo = Readonly<Record<string, ReadonlyArray<{ sku: string; num?: number }>>>;

/** The customer of a contract, with what has been decrypted for the sale. */
interface ContractCustomer {
  pin?: string;
  name?: string;
  mobile?: string;
  customerName?: string;
  cumstomerPhone?: string;
  addressDetail?: object;
}

/** A sale that goes on once one of its pages is on top again. */
export interface WaitingSale {
  sale: Sale;
  /** Those that were open when it was put aside, bottom first. */
  pages: readonly string[];
  /** Nobody else goes on with it. */
  staff: Pick<UserInfo, 'pin' | 'shopId'>;
  /** Runs once its own staff go on with it. */
  onResumed?: () => void;
}

/** The sale in progress. */
export interface SaleState {
  /** Kind of sale that the menu has begun. */
  businessType: string;
  /** What the code of a tablet or large screen held. */
  scanResultInfo: { scanType?: string; source?: string; content?: { intentionId?: string } };
  intentionsListInfo: IntentionsListInfo;
  salesScene: '' | 'opportunitySales' | 'contractSales' | 'quickSales';
  smartContractInfo: { customerInfo?: ContractCustomer; externalOrderCode?: string };
  smartOpportunityInfo: { externalOrderCode?: string };
}

export const saleState: SaleState = {
  businessType: '',
  scanResultInfo: {},
  intentionsListInfo: {},
  salesScene: '',
  smartContractInfo: {},
  smartOpportunityInfo: {},
};

/** The staff member and their store. */
interface StaffState {
  userInfo: UserInfo;
  /** Empty while there is no store. */
  shopInfo: Partial<ShopInfo>;
  /** The store was looked up for the current staff record. */
  shopInfoLoadFinish: boolean;
  /** The store's own customer account, for sales without one. */
  publicPin: string;
  newHomeError: boolean;
  /** Whether products show the selling points of the AI. */
  isNewAIHelperFlag: boolean;
  /** The sales that are put aside, the newest last. */
  waitingSales: readonly WaitingSale[];
}

export const staffState: StaffState = {
  userInfo: {},
  shopInfo: {},
  shopInfoLoadFinish: false,
  publicPin: '',
  newHomeError: false,
  isNewAIHelperFlag: true,
  waitingSales: [],
};

/** Who is served, and the region that the sale delivers to. */
interface CustomerState {
  /** Customer of the sale in progress. */
  currentCpin: string | null;
  isPublicPin: boolean;
  regionalAddress: Partial<RegionalAddress>;
  customerInfo: Partial<CustomerInfo>;
  /** Stands for this one customer: strangers who share the store's own account differ by it alone. */
  serving: object;
}

export const customerState: CustomerState = {
  currentCpin: null,
  isPublicPin: false,
  regionalAddress: {},
  customerInfo: {},
  serving: {},
};

export interface CommonState extends StaffState, CustomerState, SaleState {}
