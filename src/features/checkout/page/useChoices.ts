import { useMemo, useState } from 'react';
import { getExternalOrderCode } from '#/features/cart/settle/smartComfort';
import { getStore } from '#/shell/store';
import type { PlaceOrderConfig } from '../thirdPayRecords';

/** What staff choose on the page and no settlement holds: it goes out with the order. */
export interface Choices {
  /** By sku: it is to be rebuilt for the customer's home. */
  remodel: Readonly<Record<string, boolean>>;
  /** 1: the customer's old goods are taken back, 2: not. */
  recycleFlag: 1 | 2;
  isTermsAgreed: boolean;
  isCorporateTransfer: boolean;
  /** Its code in another system. */
  externalOrderCode: string;
  /** What the chosen way to pay demands of the order. */
  thirdPayConfigs?: PlaceOrderConfig;
}

export interface CheckoutChoices {
  choices: Choices;
  choose: (changes: Partial<Choices>) => void;
}

export function useChoices(): CheckoutChoices {
  const [choices, setChoices] = useState<Choices>(() => ({
    remodel: {},
    recycleFlag: 2,
    isTermsAgreed: false,
    isCorporateTransfer: false,
    externalOrderCode: getExternalOrderCode(getStore().getState().Common) ?? '',
  }));
  return useMemo(
    () => ({ choices, choose: (changes) => setChoices((before) => ({ ...before, ...changes })) }),
    [choices],
  );
}
