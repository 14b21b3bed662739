import type { Effects } from '#/shell/store';
import type { AddressBook, CustomerAddress } from './addressRecords';
import { getAddress as queryAddress } from './addressService';

type Tools = Effects;

/** Everyone without a name shares the store's own account: the addresses in it are strangers'. */
const isSharedAccount = (pin: string, { select }: Tools): boolean =>
  select(({ Common }) => pin === Common.publicPin || (Common.isPublicPin && pin === Common.currentCpin));

const emptyBook: { success: boolean; data: AddressBook } = { success: true, data: { addAddressPermission: true } };

/** Stores what a customer's address book holds. Nothing is given when it can't be had, or isn't wanted any more. */
async function readBook(pin: string, tools: Tools): Promise<readonly CustomerAddress[] | undefined> {
  const { put, select } = tools;
  const servedCustomer = () => select((s) => s.Common.currentCpin);
  const served = servedCustomer();
  const question = { pin, status: 'loading' as const };
  put({ type: 'address/setQuestion', question });
  const { success, data } = isSharedAccount(pin, tools) ? emptyBook : await queryAddress({ pin });
  if (select((s) => s.address.question) !== question) return undefined;
  const now = servedCustomer();
  const isLoaded = success && (now === served || now === pin);
  put({ type: 'address/setQuestion', question: { pin, status: isLoaded ? 'loaded' : 'failed' } });
  if (!isLoaded) return undefined;
  const address = data?.addressList ?? [];
  put({ type: 'address/setAddress', address });
  put({ type: 'address/setAddAddressPermission', addAddressPermission: data?.addAddressPermission ?? false });
  put({ type: 'address/setMaxNum', maxNum: data?.maxNum ?? 0 });
  return address;
}

export async function getAddress({ params }: { params: { pin: string } }, tools: Effects): Promise<void> {
  await readBook(params.pin, tools);
}

interface AddressQuery<T> {
  callBack?: (addresses: readonly CustomerAddress[], shipmentType?: T) => void;
  /** Delivers to the customer's default address. */
  isInitAddress?: boolean;
  shipmentType?: T;
  /** Counts only while nobody is served. */
  customerPin?: string;
}

/** The addresses of the customer who is served. */
export async function getNewAddress<T = unknown>(
  { callBack, isInitAddress, shipmentType, customerPin = '' }: AddressQuery<T>,
  tools: Effects,
): Promise<void> {
  const addresses = await readBook(tools.select((s) => s.Common.currentCpin) || customerPin, tools);
  if (!addresses) return;
  if (isInitAddress && addresses.length) {
    const usual = addresses.find(({ addressDefault, effectiveFlag }) => addressDefault && effectiveFlag === true);
    tools.put({ type: 'Common/setRegionalAddress', address: usual ?? null });
  }
  callBack?.(addresses, shipmentType);
}
