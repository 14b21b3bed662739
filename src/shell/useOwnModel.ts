import { useState } from 'react';
import { getStore, type Sale } from './store';

/** By sale, or by store for what all sales share, and by model: the page whose things the model holds. */
const pages = new WeakMap<Sale, Map<string, object>>();

function pagesIn(sale: Sale): Map<string, object> {
  const held = pages.get(sale) ?? new Map<string, object>();
  pages.set(sale, held);
  return held;
}

interface OwnModel {
  /** Whether the model holds this page's things. */
  isOwn: () => boolean;
  /** From here on it does. Gives whether another open page had it. */
  take: () => boolean;
  /** The page has closed. Gives whether the model still was its own, and is to be emptied. */
  leave: () => boolean;
}

/**
 * For a page that keeps its things in a model: a notice may open another such page above it, and both share the model.
 * Where its state is of the sale, so is the model; `useSale` gives which.
 */
export function useOwnModel(model: string, sale: Sale = getStore()): OwnModel {
  const [own] = useState((): OwnModel => {
    const page = {};
    const held = pagesIn(sale);
    const isOwn = () => held.get(model) === page;
    return {
      isOwn,
      take() {
        const isOthers = held.has(model) && !isOwn();
        held.set(model, page);
        return isOthers;
      },
      leave: () => isOwn() && held.delete(model),
    };
  });
  return own;
}
