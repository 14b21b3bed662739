import { t } from '#/i18n/i18n';
import type { CustomerAddress } from './addressRecords';

type Reach = Pick<CustomerAddress, 'effectiveFlag'>;

/** Whether goods can be delivered to an address, or why not. */
export function checkAddressAvailableByTenant(address?: Reach | null): { available: boolean; reason: string | null } {
  const available = address?.effectiveFlag === true;
  return { available, reason: available || !address ? null : t('addressNotAvailableForDelivery') };
}

/** Those that goods can't be delivered to come last. */
export function sortAddressByAvailability<A extends Reach>(addresses?: readonly A[] | null): A[] {
  const isAvailable = (address: A) => checkAddressAvailableByTenant(address).available;
  const list = addresses ?? [];
  return [...list.filter(isAvailable), ...list.filter((address) => !isAvailable(address))];
}

/** A maximum of 0 is none. */
export const isAddressCountExceeded = (count: number, max?: number | null): boolean => !!max && max > 0 && count >= max;
