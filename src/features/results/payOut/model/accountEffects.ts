/*
 * Reads, saves and loads the bank account that receives pay-outs. Both ways of saving hand
 * writeOnce the write, a look-up and a test of whether the look-up shows the new account, then
 * share save for the message and the callback. Reading a card and loading the account on file end
 * in setBankInfo, which marks the account form as entered.
 */
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { type MessageKey, t } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';
import { writeOnce } from '#/net/writeOnce';
import type { Effects } from '#/shell/store';
import {
  getBankCard,
  modifyCommisPayInfo,
  queryBankCardInfo,
  queryStaffPayItem,
  saveBankCardInfo,
} from '../../commissionService';
import { type BankAccount, payOutStateEnum } from '../payOutRecords';
import { findIdentity, keepOwn, SHOWN, shopDepartment } from './ownIdentity';

/** Reads a bank card's number off its photo. Its bank and branch are to be chosen anew. */
export async function toGetBankCard(
  { payload }: { payload: { imageBase64: string } },
  { put, select }: Effects,
): Promise<void> {
  const answer = await KivLoading.during(() => getBankCard(payload));
  // The form has begun anew.
  if (select((state) => state.IdentityAuthentication.bankCardBase64) !== payload.imageBase64) return;
  const bankCardNo = answer.success && answer.data?.cardNo;
  if (!bankCardNo) return sayFailure(answer, 'bankCardRecognitionFailed', SHOWN);
  // Taken after the wait, so what was entered in the meantime stays. Only the number, bank and
  // branch change; the region is kept.
  const account = select((state) => state.IdentityAuthentication.bankInfo);
  const bankInfo = { ...account, bankCardNo, bankAccount: '', bankName: '', bankUnionNo: '' };
  put({ type: 'IdentityAuthentication/setBankInfo', payload: { bankInfo } });
}

interface Save<A> {
  bankInfo: A;
  /** It is saved. */
  callBack: (isSaved: true) => void;
}

async function save(work: Promise<ServiceResult>, done: MessageKey, callBack: Save<object>['callBack']): Promise<void> {
  // Taken before the wait, so that it can tell afterwards whether the answer still belongs to
  // whoever asked. If not, neither a message nor the callback follows.
  const isOwn = keepOwn();
  const answer = await work;
  if (!isOwn()) return;
  if (!answer.success) return sayFailure(answer, undefined, SHOWN);
  toast(t(done), SHOWN);
  callBack(true);
}

/**
 * Card number and branch number decide; names and region may differ between what was sent and what
 * is on file.
 */
const isSameAccount = (one: BankAccount | undefined, other: BankAccount) =>
  one?.bankCardNo === other.bankCardNo && one?.bankUnionNo === other.bankUnionNo;

/** Saves the account for all pay-outs to come. */
export function toSaveBankCardInfo({ bankInfo, callBack }: Save<BankAccount>, { select }: Effects): Promise<void> {
  const { userName: name } = select((state) => state.Common.userInfo);
  const { certificateNo } = select((state) => state.IdentityAuthentication.promotionInfo);
  const saving = writeOnce({
    place: 'pay-out account',
    content: bankInfo,
    write: () => saveBankCardInfo({ ...bankInfo, name, certificateNo }),
    look: async () => findIdentity(select, (await shopDepartment(select)).code),
    // Only the first record that the look-up returns is compared.
    isDone: ({ data }) => isSameAccount(data?.data?.[0], bankInfo),
  });
  return save(saving, 'saveSuccess', callBack);
}

/** Sends one pay-out to another account. */
export function toModifyCommisPayInfo({
  bankInfo,
  callBack,
}: Save<BankAccount & { requestId: string }>): Promise<void> {
  const { requestId } = bankInfo;
  const saving = writeOnce({
    place: `pay-out ${requestId}`,
    content: bankInfo,
    write: () => modifyCommisPayInfo(bankInfo),
    look: () => queryStaffPayItem({}),
    isDone({ data }) {
      // A pay-out that isn't in the list counts as not changed. One that the bank refused doesn't
      // count either, even with the same account: it may have been refused on that very account
      // before this write.
      const payOut = data?.find((one) => one.requestId === requestId);
      return (
        payOut !== undefined && payOut.state !== payOutStateEnum.REFUSED_BY_BANK && isSameAccount(payOut, bankInfo)
      );
    },
  });
  return save(saving, 'updateSuccess', callBack);
}

/** Takes the account on file into the form. */
export async function getBankCardInfo(_: object, { put }: Effects): Promise<void> {
  const { success, data } = await queryBankCardInfo({ certificateNo: '' });
  // A failed look-up leaves the form as it is and says nothing. After a successful one the account
  // counts as entered, so takeIdentity no longer replaces it until beginAccount.
  if (success && data) put({ type: 'IdentityAuthentication/setBankInfo', payload: { bankInfo: data } });
}
