import { useSyncExternalStore } from 'react';
import type { Amount } from '#/shell/utils/amounts';

/** Something to choose in a sheet of products. */
export interface Choosable {
  skuId: string;
  skuName?: string;
  mainImage?: string;
  price?: Amount;
  /** It can be sold now; `unMarketableCause` says why not. */
  marketable?: boolean;
  unMarketableCause?: string | null;
}

interface Choice<P> {
  /** In the order in which they were chosen. */
  chosen: ReadonlyMap<string, P>;
  /** Quantities other than 1, also of what isn't chosen yet. */
  nums: ReadonlyMap<string, number>;
}

/** What is chosen in a list that may be long: only the rows that it is about draw again. */
export function newChoice<P extends Choosable>() {
  let choice: Choice<P> = { chosen: new Map(), nums: new Map() };
  const listeners = new Set<() => void>();
  const set = (change: Partial<Choice<P>>) => {
    choice = { ...choice, ...change };
    for (const listener of listeners) listener();
  };
  return {
    get: () => choice,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    toggle(product: P): void {
      const chosen = new Map(choice.chosen);
      if (!chosen.delete(product.skuId)) chosen.set(product.skuId, product);
      set({ chosen });
    },
    setNum: (skuId: string, num: number) => set({ nums: new Map(choice.nums).set(skuId, num) }),
  };
}

export type ChoiceStore<P extends Choosable> = ReturnType<typeof newChoice<P>>;

export const useChoice = <P extends Choosable, R>(store: ChoiceStore<P>, select: (choice: Choice<P>) => R): R =>
  useSyncExternalStore(store.subscribe, () => select(store.get()));
