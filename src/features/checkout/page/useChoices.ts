import { useMemo, useState } from 'react';
import type { PlaceOrderConfig } from '../thirdPayRecords';

/** What staff choose on the page and no settlement holds: it goes out with the order. */
export interface Choices {
  /** By sku: it is to be rebuilt for the customer's home. */
  remodel: Readonly<Record<string, boolean>>;
  /** 1: the customer's old goods are taken back, 2: not. */
  recycleFlag: 1 | 2;
  isTermsAgreed: boolean;
  isCorporateTransfer: boolean;
  /** Its code in another system. Orders of a contract or an opportunity have that one's. */
  externalOrderCode: string;
  /** What the chosen way to pay demands of the order. */
  thirdPayConfigs?: PlaceOrderConfig;
}

export interface CheckoutChoices {
  choices: Choices;
  choose: (changes: Partial<Choices>) => void;
}

export function useChoices(): CheckoutChoices {
  const [choices, setChoices] = useState<Choices>({
    remodel: {},
    recycleFlag: 2,
    isTermsAgreed: false,
    isCorporateTransfer: false,
    externalOrderCode: '',
  });
  return useMemo(
    () => ({ choices, choose: (changes) => setChoices((before) => ({ ...before, ...changes })) }),
    [choices],
  );
}
