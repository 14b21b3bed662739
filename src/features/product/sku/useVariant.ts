import { useRef, useState } from 'react';
import type { ProductDetail } from '../detail/productRecords';
import { isSku, isVariantOf, type PropertyValues, skuOf, valuesOf } from './variants';

interface Marks {
  values: PropertyValues;
  /** The sku that they stand for, while it loads. */
  asked?: string;
}

/** Which variant is marked, and whether it is the one on show: another one counts only once it has loaded. */
export function useVariant(product: Partial<ProductDetail>, searchProduct?: (skuId: string) => Promise<unknown>) {
  const [marks, setMarks] = useState<Marks>();
  const [shown, setShown] = useState(product.skuId);
  const newest = useRef<Marks>(undefined);
  if (shown !== product.skuId) {
    setShown(product.skuId);
    // One that was asked for earlier may show by now: what is marked since then stays.
    const isOlder = marks?.asked ? !isSku(marks.asked, product.skuId) : isVariantOf(product, shown);
    if (!isOlder) setMarks(undefined);
  }

  async function choose(name: string, value: string): Promise<void> {
    const values = { ...(marks?.values ?? valuesOf(product)), [name]: value };
    const asked = skuOf(product, values);
    const chosen = { values, asked };
    newest.current = chosen;
    if (asked && isSku(asked, product.skuId) && !marks?.asked) return setMarks(undefined);
    setMarks(chosen);
    if (!asked) return;
    try {
      await searchProduct?.(asked);
    } finally {
      // What could not be loaded is not marked any more.
      if (newest.current === chosen) setMarks(undefined);
    }
  }

  return {
    values: marks?.values ?? valuesOf(product),
    isLoading: Boolean(marks?.asked),
    isShowTip: Boolean(marks && !marks.asked),
    choose,
    reset: () => setMarks((current) => (current?.asked ? current : undefined)),
  };
}
