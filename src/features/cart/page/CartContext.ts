import { createContext, useContext } from 'react';
import type { CartOperations } from './cartOperations';
import type { LineRules } from './lineRules';

interface CartPage {
  operations: CartOperations;
  rules: LineRules;
  /** The customer has asked for other prices: goods and quantities are theirs. */
  isNegotiation: boolean;
  /** Lines are being chosen for deletion. */
  isEdit: boolean;
  imgPrefix: string;
}

/** What every row of the cart needs to know of its page. */
export const CartContext = createContext<CartPage | undefined>(undefined);

export function useCartPage(): CartPage {
  const page = useContext(CartContext);
  if (!page) throw new Error('A row of the cart stands outside its page');
  return page;
}
