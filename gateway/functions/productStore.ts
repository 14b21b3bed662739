/*
 * Finds the store and the worker for the caller of a function, going by their pin and tenant. A
 * caller without a post gives no worker.
 */
import { type Store, storeById } from '../data/company';
import type { Worker } from '../data/figures';
import { postOf } from '../data/staff';
import { workplaceOf } from '../data/workplaces';
import type { Call } from '../types';

/** The store that someone works for now. */
export const storeOf = ({ pin, tenant }: Call): Store | undefined => storeById(workplaceOf(pin, tenant).shopId);

/** Whose figures someone sees. */
export function workerOf({ pin = '', tenant }: Call): Worker | undefined {
  // The pin and post are looked up together with the tenant, so the role holds for that tenant
  // alone.
  const post = postOf(pin, tenant);
  return post && { role: post.role, pin, ...workplaceOf(pin, tenant) };
}
