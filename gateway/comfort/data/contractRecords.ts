import type { KeptAddress } from '../../customer/data/customerAddresses';

/** Goods or a service that a contract holds. Both have the codes under which they are sold otherwise. */
export interface ContractLine {
  skuId: string;
  name: string;
  picture: string;
  /** Of one piece, in yuan. */
  price: number;
  /** Agreed with the customer, where it is another. */
  intentPrice?: number;
  /** So many were agreed on, and not taken off since. */
  num: number;
}

/** Where the work is done: an address of the customer's, or another. */
export type ContractPlace = Partial<KeptAddress> &
  Omit<KeptAddress, 'addressId' | 'name' | 'mobile' | 'areaCode' | 'addressDefault'>;

export interface Contract {
  code: string;
  tenant: string;
  shopId: number;
  /** Who made it, and who looks after the project. */
  staffPin: string;
  managerPin: string;
  userPin: string;
  /** "YYYY-MM-DD HH:mm:ss". */
  createTime: string;
  goods: ContractLine[];
  services: ContractLine[];
  address: ContractPlace;
  /** "YYYY-MM-DD". */
  plannedCommenceDate?: string;
  /** It waits for the customer's yes, or has it. What has been ordered since is told by the orders. */
  state: 'waiting' | 'agreed' | 'cancelled';
  /** Codes of the quotations that it was made of. */
  quotations?: readonly string[];
  /** What it says of its customer can't be read any more. */
  isDamaged?: boolean;
  /** How the orders of the first half of its services stand, where there were any before the demo began. */
  orderedServices?: 'unpaid' | 'transfer' | 'fulfilment' | 'completion' | 'completed' | 'cancelled';
  /** Goods that were ordered before the demo began: the first of them, or all. */
  orderedGoods?: 'first' | 'all';
}
