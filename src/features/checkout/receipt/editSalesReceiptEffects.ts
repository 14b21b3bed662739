/*
 * Loads a customer's receipt into the store and saves edits to it. initPage resets the model and
 * then runs fetchReceiptInfo, which queries the masked record, has its encrypted values decrypted
 * and hydrates the form with the result. submitReceiptInfo sends the update it is given and makes
 * the form the new snapshot. Both compare the state's `load` object before they write a receipt or
 * a snapshot, so a late answer can't overwrite a newer load.
 */
import { toast } from '#/components/dialog/KivToast';
import { type EncryptedInfo, sensitiveInfoDecrypt } from '#/features/customer/auth/sensitiveInfo';
import { type MessageKey, t } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';
import type { Effects } from '#/shell/store';
import { covered } from '../model/operate';
import { querySalesReceiptInfo, updateSalesReceiptInfo } from '../receiptService';
import { createInitialForm, type LoadedReceipt } from './editSalesReceiptModel';
import type { ReceiptForm, ReceiptUpdate, SalesReceipt } from './receiptRecords';
import { DEFAULT_AREA_CODE, normalizePhoneCode } from './receiptRules';

type Answered<T> = (answer: { success: true; data: T } | { success: false; message: string }) => void;

/** The walk-in customer (by `serving`) whose receipt was saved last. */
let savedFor: object | undefined;

export async function initPage(
  { payload }: { payload: { autoFetchParams?: { customerPin: string } | null } },
  { put }: Effects,
): Promise<void> {
  // Goes first, so that nothing of the previous customer stays. It also puts a new `load` object
  // in the state, which makes a load still under way unwanted even when no fetch follows.
  put({ type: 'EditSalesReceipt/resetState' });
  const { autoFetchParams } = payload;
  // Awaited, so that the promise of initPage settles only when the fetch has ended; useReceiptData
  // hands that promise out as `loaded`.
  if (autoFetchParams) await put({ type: 'EditSalesReceipt/fetchReceiptInfo', payload: autoFetchParams });
}

/** A customer without a receipt begins with an empty one. */
function normalizeReceiptInfo(receipt: SalesReceipt | null | undefined): LoadedReceipt {
  const { code, areaCode, name, phone, email, nameEncrypt, phoneEncrypt, emailEncrypt } = receipt ?? {};
  const phoneAreaCode = normalizePhoneCode(areaCode) || DEFAULT_AREA_CODE;
  return {
    form: { ...createInitialForm(), code: code || '', phoneAreaCode, emailEncrypt: emailEncrypt || '' },
    maskedReceipt: { customerName: name || '', phoneNumber: phone || '', phoneAreaCode, email: email || '' },
    encryptInfo: {
      nameEncrypt: nameEncrypt || '',
      phoneEncrypt: phoneEncrypt || '',
      emailEncrypt: emailEncrypt || '',
    },
  };
}

/** The values that the masked ones stand for. Empty when they can't be had. */
async function plainValues({ encryptInfo }: LoadedReceipt): Promise<Partial<ReceiptForm>> {
  const { nameEncrypt, phoneEncrypt, emailEncrypt } = encryptInfo;
  const params: EncryptedInfo = {
    ...(nameEncrypt && { customerNameEncrypt: nameEncrypt }),
    ...(phoneEncrypt && { customerPhoneEncrypt: phoneEncrypt }),
    ...(emailEncrypt && { emailEncrypt }),
  };
  if (!Object.keys(params).length) return {};
  const { success, data } = await sensitiveInfoDecrypt(params);
  // Not treated as an error: the form keeps its empty strings, and the masked values are still
  // there to be shown.
  if (!success || !data) return {};
  return { customerName: data.customerName || '', phoneNumber: data.customerPhone || '', email: data.email || '' };
}

const reasonOf = ({ resCodeToMessage, message }: ServiceResult, otherwise: MessageKey): string =>
  resCodeToMessage || message || t(otherwise);

function tellFailure(message: string, { put }: Effects): void {
  put({ type: 'EditSalesReceipt/setError', payload: message });
  toast(message);
}

export async function fetchReceiptInfo(
  { payload, callback }: { payload: { customerPin: string }; callback?: Answered<ReceiptForm> },
  tools: Effects,
): Promise<void> {
  const { put, select } = tools;
  const load = {};
  put({ type: 'EditSalesReceipt/updateState', payload: { load } });
  // Compares by identity: another load or a reset in the meantime has put a different object
  // there.
  const isWanted = () => select((s) => s.EditSalesReceipt.load) === load;
  put({ type: 'EditSalesReceipt/setLoading', payload: true });
  const answer = await querySalesReceiptInfo(payload);
  if (!answer.success) {
    // Worked out for an outdated load too, since its callback is still told; only the state and
    // the toast are left alone.
    const message = reasonOf(answer, 'requestFailed');
    if (isWanted()) {
      tellFailure(message, tools);
      put({ type: 'EditSalesReceipt/setLoading', payload: false });
    }
    callback?.({ success: false, message });
    return;
  }
  const { isPublicPin, serving } = select((s) => s.Common);
  // Walk-in customers share one account, whose receipt is that of whoever saved one last.
  const isStrangers = isPublicPin && savedFor !== serving;
  // Without the encrypted values plainValues has nothing to decrypt and sends no request. The code
  // is kept, so the form still names the record.
  const receipt = normalizeReceiptInfo(isStrangers ? { code: answer.data?.code } : answer.data);
  const form = { ...receipt.form, ...(await plainValues(receipt)) };
  if (isWanted()) {
    // Has to come before setLoading: this merges what was entered and sets hasFetched, upon which
    // setLoading empties `entered`.
    put({ type: 'EditSalesReceipt/hydrateReceipt', payload: { ...receipt, form } });
    put({ type: 'EditSalesReceipt/setLoading', payload: false });
  }
  callback?.({ success: true, data: form });
}

export async function submitReceiptInfo(
  { payload, callback }: { payload: ReceiptUpdate; callback?: Answered<unknown> },
  tools: Effects,
): Promise<void> {
  const { put, select } = tools;
  // Taken before the request, as typing or another load may change the state while it runs. The
  // snapshot gets the form as it was submitted, so later typing still counts as a change.
  const { receiptForm: form, load } = select((s) => s.EditSalesReceipt);
  const { isPublicPin, serving } = select((s) => s.Common);
  put({ type: 'EditSalesReceipt/setSaving', payload: true });
  const answer = await covered(() => updateSalesReceiptInfo(payload));
  put({ type: 'EditSalesReceipt/setSaving', payload: false });
  if (!answer.success) {
    const message = reasonOf(answer, 'submitFailed');
    tellFailure(message, tools);
    callback?.({ success: false, message });
    return;
  }
  // Reached only after a successful save. A customer with an account of their own leaves the mark
  // as it is.
  if (isPublicPin) savedFor = serving;
  if (select((s) => s.EditSalesReceipt.load) === load)
    put({ type: 'EditSalesReceipt/setInitialSnapshot', payload: form });
  callback?.({ success: true, data: answer.data });
}
