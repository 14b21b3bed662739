import { toast } from '#/components/common/KivToast';
import { t } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';
import type { Effects } from '#/shell/store';
import { addAddress, analysizeAddress, updateAddress } from './addressService';
import type { CustomerAddress, ReadAddress } from './records';

interface Work<P, R> {
  params: P;
  callBack?: (result: R) => void;
  /** Runs in every case. */
  finishCallback?: () => void;
}
type Save = Work<CustomerAddress, CustomerAddress>;

/** The customer has as many addresses as they may have. */
const FULL = ['F001', '2010247'];

async function save(
  call: (address: CustomerAddress) => Promise<ServiceResult<readonly CustomerAddress[]>>,
  { params, callBack, finishCallback }: Save,
  { put, select }: Effects,
): Promise<void> {
  const served = select((s) => s.Common.currentCpin);
  try {
    const { success, code, data, resCodeToMessage } = await call(params);
    if (!success) {
      const isFull = FULL.includes(String(code));
      toast(isFull ? t('customerAddressExceedMaxLimit') : resCodeToMessage || t('operationFailed'));
      return;
    }
    const address = data?.[0];
    // The next order must not go to this customer's door.
    if (!address || !callBack || select((s) => s.Common.currentCpin) !== served) return;
    const { question, address: known } = select((s) => s.address);
    if (question?.pin === params.pin) {
      const others = known.filter(({ addressId }) => addressId !== address.addressId);
      put({ type: 'address/setAddress', address: [...others, address] });
    }
    put({ type: 'address/setUseAddress', address });
    callBack(address);
  } finally {
    finishCallback?.();
  }
}

export const saveAddress = (action: Save, tools: Effects): Promise<void> => save(addAddress, action, tools);

export const updateAddressInfo = (action: Save, tools: Effects): Promise<void> => save(updateAddress, action, tools);

/** Reads name, phone and address out of a text that someone has pasted. */
export async function getAnalysizeAddress({
  params,
  callBack,
  finishCallback,
}: Work<{ address: string }, ReadAddress | null | undefined>): Promise<void> {
  try {
    const { success, data, resCodeToMessage } = await analysizeAddress(params);
    if (success) callBack?.(data);
    else toast(resCodeToMessage || t('operationFailed'));
  } finally {
    finishCallback?.();
  }
}
