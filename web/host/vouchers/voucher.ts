/** What a customer shows at the counter: a code to scan, and below it the number to type. */
export interface Voucher {
  name: string;
  code: string;
  number?: string;
  /** Bars, as on a card, in place of a square. */
  isBarCode?: boolean;
}
