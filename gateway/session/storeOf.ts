/*
 * Resolves the pin and tenant of a call to the current store, or to the role and workplace whose
 * figures apply.
 */
import type { Call } from '../core/types';
import type { Worker } from '../home/data/figures';
import { type Store, storeById } from './data/company';
import { postOf } from './data/staff';
import { workplaceOf } from './data/workplaces';

/** The store that someone works for now. */
export const storeOf = ({ pin, tenant }: Call): Store | undefined => storeById(workplaceOf(pin, tenant).shopId);

/** Whose figures someone sees. */
export function workerOf({ pin = '', tenant }: Call): Worker | undefined {
  const post = postOf(pin, tenant);
  // Undefined without a post. Headquarters without a chosen store still get a worker, with an
  // undefined `shopId`.
  return post && { role: post.role, pin, ...workplaceOf(pin, tenant) };
}
