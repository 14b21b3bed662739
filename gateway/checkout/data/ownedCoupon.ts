/** A coupon that a customer has. */
export interface OwnedCoupon {
  id: string;
  title: string;
  worth: number;
  /** The sum of fitting goods from which it counts. */
  quota: number;
  /** Beginnings of the kinds of goods that it is for; without them, for all. */
  kinds?: readonly string[];
  /** Takes a share instead: 0.95 leaves 95 %, and takes `worth` at most. */
  rate?: number;
  /** Paid ahead (YUCUN), or granted for coming back: to a package (MF_TF), to a single product (MF_DF). */
  label?: 'YUCUN' | 'MF_TF' | 'MF_DF';
  /** Paid ahead: so much of it comes from the customer's prestore. */
  prepaid?: number;
}
