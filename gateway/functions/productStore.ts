import { type Store, storeById, stores } from '../data/company';
import { postOf } from '../data/staff';
import type { Call } from '../types';
import { chosenStores } from './session';

/** The store that someone works for now; for staff without one, the first of their tenant. */
export function storeOf({ pin, tenant }: Call): Store | undefined {
  const { shopId } = chosenStores.value[`${pin} ${tenant}`] ?? postOf(pin, tenant) ?? {};
  return storeById(shopId) ?? stores.find(({ tenantId }) => tenantId === tenant);
}
