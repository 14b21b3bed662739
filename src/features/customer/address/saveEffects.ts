import { toast } from '#/components/dialog/KivToast';
import { sayFailure, whyFailed } from '#/components/dialog/sayFailure';
import { t } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';
import { writeOnce } from '#/net/writeOnce';
import type { Effects } from '#/shell/store';
import { isSamePhone } from '../phone/phoneRules';
import type { AddressBook, CustomerAddress, ReadAddress } from '../shared/address/addressRecords';
import { addAddress, analysizeAddress, getAddress, updateAddress } from '../shared/address/addressService';

interface Work<P, R> {
  params: P;
  callBack?: (result: R) => void;
  /** Runs in every case. */
  finishCallback?: () => void;
}
type Save = Work<CustomerAddress, CustomerAddress>;

/** The customer has as many addresses as they may have. */
const FULL = ['F001', '2010247'];

const isSame = (saved: CustomerAddress, sent: CustomerAddress): boolean =>
  saved.name === sent.name &&
  saved.addressDetail === sent.addressDetail &&
  String(saved.countyId) === String(sent.countyId) &&
  isSamePhone(saved.mobile, sent.mobile) &&
  (!sent.addressId || saved.addressId === sent.addressId);

async function save(
  call: (address: CustomerAddress) => Promise<ServiceResult<readonly CustomerAddress[]>>,
  { params, callBack, finishCallback }: Save,
  { put, select }: Effects,
): Promise<void> {
  const { serving } = select((s) => s.Common);
  try {
    const { success, code, data, resCodeToMessage } = await writeOnce<readonly CustomerAddress[], AddressBook>({
      place: `addresses of ${params.pin}`,
      content: params,
      write: () => call(params),
      look: () => getAddress({ pin: params.pin ?? '' }),
      isDone({ data }) {
        const saved = data?.addressList?.filter((one) => isSame(one, params));
        return saved?.length ? saved.slice(-1) : false;
      },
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
    if (question?.pin === params.pin) {
      const others = known.filter(({ addressId }) => addressId !== address.addressId);
      put({ type: 'address/setAddress', address: [...others, address] });
    }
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
    else sayFailure({ resCodeToMessage }, 'operationFailed');
  } finally {
    finishCallback?.();
  }
}
