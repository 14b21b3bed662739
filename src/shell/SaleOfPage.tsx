import { type ReactNode, useState } from 'react';
import { getStore, PageSale } from './store';

/** Stands around a page. Its sale is the one that is under way when it opens. */
export function SaleOfPage({ children }: { children: ReactNode }) {
  const [sale] = useState(() => getStore().getSale());
  return <PageSale value={sale}>{children}</PageSale>;
}
