import { stored } from '../../core/store';
import { postOf } from './staff';

/** A store, or a franchise store below it. */
interface Workplace {
  shopId?: number;
  bStoreId?: string;
}

/** Stores that staff work for instead of their own, by pin and tenant. Headquarters have none of their own. */
const chosen = stored<Record<string, Workplace>>('chosenStores', () => ({
  'shen_ruolan F0': { shopId: 1002 },
  'he_jianing F0': { shopId: 1001 },
}));

/** Where someone works now; nowhere for headquarters that have chosen no store. */
export function workplaceOf(pin: string | undefined, tenant: string): Workplace {
  const { shopId, bStoreId } = chosen.value[`${pin} ${tenant}`] ?? postOf(pin, tenant) ?? {};
  return { shopId, bStoreId };
}

/** Without a store someone goes back to their own, if they have one. */
export const chooseStore = (pin: string | undefined, tenant: string, store?: Workplace): void =>
  chosen.change((all) => {
    if (store) all[`${pin} ${tenant}`] = store;
    else delete all[`${pin} ${tenant}`];
  });
