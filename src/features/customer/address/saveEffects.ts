/*
 * Saves new and changed addresses and has pasted text read, reporting the outcome by toast or
 * callback. Both kinds of saving share `save`, which differs by how it writes and how it looks
 * again after a lost answer. A saved address goes into the store's list before `callBack` gets it,
 * and `finishCallback` comes last.
 */
import { toast } from '#/components/dialog/KivToast';
import { sayFailure, whyFailed } from '#/components/dialog/sayFailure';
import { t } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';
import { writeOnce } from '#/net/writeOnce';
import type { Effects } from '#/shell/store';
import { isSamePhone } from '../phone/phoneRules';
import type { CustomerAddress, ReadAddress } from './addressRecords';
import { addAddress, analysizeAddress, getAddress, updateAddress } from './addressService';

interface Work<P, R> {
  params: P;
  callBack?: (result: R) => void;
  /** Runs in every case. */
  finishCallback?: () => void;
}
type Save = Work<CustomerAddress, CustomerAddress>;

/** The customer has as many addresses as they may have. */
const FULL = ['F001', '2010247'];

/**
 * Ids may come as numbers or strings, so they are compared as text. A missing town equals 0:
 * undefined and '0' both become '0'.
 */
const isSame = (saved: CustomerAddress, sent: CustomerAddress): boolean =>
  saved.name === sent.name &&
  saved.addressDetail === sent.addressDetail &&
  String(saved.countyId) === String(sent.countyId) &&
  String(saved.townId || 0) === String(sent.townId || 0) &&
  isSamePhone(saved.mobile, sent.mobile);

type Saved = readonly CustomerAddress[];
type Call = (address: CustomerAddress) => Promise<ServiceResult<Saved>>;

/**
 * Looks for the address in the customer's list, for there is no id to go by yet. Of several equal
 * ones it takes the last; no match gives an empty list, which `isDone` does not accept.
 */
async function findAddress(sent: CustomerAddress): ReturnType<Call> {
  const { data, ...answer } = await getAddress({ pin: sent.pin ?? '' });
  return { ...answer, data: data?.addressList?.filter((one) => isSame(one, sent)).slice(-1) };
}

/** `look` follows a lost answer. */
async function save(
  call: Call,
  look: Call,
  { params, callBack, finishCallback }: Save,
  { put, select }: Effects,
): Promise<void> {
  // Noted before the write, to tell afterwards whether the same customer is still being served.
  const { serving } = select((s) => s.Common);
  try {
    const { success, code, data, resCodeToMessage } = await writeOnce<Saved, Saved>({
      place: `addresses of ${params.pin}`,
      content: params,
      write: () => call(params),
      look: () => look(params),
      // Success alone is not enough: without an address in the answer the write does not count as
      // done.
      isDone: ({ success, data }) => (success && data?.length ? data : false),
    });
    if (!success) {
      const isFull = FULL.includes(String(code));
      toast(isFull ? t('customerAddressExceedMaxLimit') : whyFailed({ resCodeToMessage }, 'operationFailed'));
      return;
    }
    const address = data?.[0];
    // The next order must not go to this customer's door.
    if (!address || !callBack || select((s) => s.Common.serving) !== serving) return;
    const { question, address: known } = select((s) => s.address);
    // The store may meanwhile hold the list of another customer, which must not receive this
    // address.
    if (question?.pin === params.pin) {
      // Dropping the same id first avoids a duplicate after a change; the changed address moves to
      // the end.
      const others = known.filter(({ addressId }) => addressId !== address.addressId);
      put({ type: 'address/setAddress', address: [...others, address] });
    }
    callBack(address);
  } finally {
    finishCallback?.();
  }
}

export const saveAddress = (action: Save, tools: Effects): Promise<void> =>
  save(addAddress, findAddress, action, tools);

/** Sent once more, a change does no harm. In the list the old address may pass for the new one. */
export const updateAddressInfo = (action: Save, tools: Effects): Promise<void> =>
  save(updateAddress, updateAddress, action, tools);

/** Reads name, phone and address out of a text that someone has pasted. */
export async function getAnalysizeAddress({
  params,
  callBack,
  finishCallback,
}: Work<{ address: string }, ReadAddress | null | undefined>): Promise<void> {
  try {
    const { success, data, resCodeToMessage } = await analysizeAddress(params);
    // Success may come without data. The callback still gets it and has to deal with null.
    if (success) callBack?.(data);
    else sayFailure({ resCodeToMessage }, 'operationFailed');
  } finally {
    finishCallback?.();
  }
}
