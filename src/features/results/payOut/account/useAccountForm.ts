/*
 * Holds the form for the bank card, whose entries live in the shared store and not in the
 * component. Opening it begins an account and asks for the provinces; typing, a chosen bank or
 * branch and a confirmed region then change that store. Banks and branches are chosen on another
 * page, which comes back with `selectedItem`. Saving joins the entries with the confirmed region,
 * checks them, and sends them either as the user's own account or as a correction to one pay-out.
 */
import { useEffect, useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { Actions, idOf, ownPlaceOf } from '#/shell/Actions';
import { pageCloser, useClosePage } from '#/shell/closePage';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { noRegion } from '../model/identityModel';
import { reloadIdentity, SHOWN } from '../model/ownIdentity';
import type { BankAccount, Region } from '../payOutRecords';
import { type Returned, usePhoto } from '../photo/usePhoto';
import { accountProblem } from './accountRules';

/** A bank, or one of its branches, as it was chosen. */
export type ChosenBank =
  | { selectBankType: 'main'; bankName: string; bankCode: string }
  | { selectBankType: 'branch'; opBankName: string; bankUnionNo: string };

/**
 * `selectedItem` arrives later than the rest, when the page for choosing a bank returns here with
 * new props.
 */
export interface AccountFormProps extends Returned {
  /** "handout": the account is for one pay-out. */
  pagetype?: string;
  requestId?: string;
  selectedItem?: ChosenBank;
}

/**
 * Merges into the `bankInfo` of this moment, read from the store and not from a render, so two
 * changes in a row don't undo each other.
 */
const change = (part: Partial<BankAccount>) => {
  const { bankInfo } = getStore().getState().IdentityAuthentication;
  dispatch({ type: 'IdentityAuthentication/setBankInfo', payload: { bankInfo: { ...bankInfo, ...part } } });
};
const noBranch = { bankName: '', bankUnionNo: '' };

/** Another bank, or an account elsewhere, has other branches. */
function take(chosen: ChosenBank): void {
  // A main bank also empties the branch and its union number, as they belonged to the bank before.
  // A branch leaves the bank as it is.
  if (chosen.selectBankType === 'main') {
    change({ bankAccount: chosen.bankName, bankAccountCode: chosen.bankCode, ...noBranch });
  } else change({ bankName: chosen.opBankName, bankUnionNo: chosen.bankUnionNo });
}

function confirmRegion(selectedProvince: Region, selectedCity: Region): void {
  // Has to be read before the dispatches below replace the city it is compared with.
  const before = getStore().getState().IdentityAuthentication.selectedCity;
  // Going from city 3301 to 3306 empties the branch; confirming 3301 again keeps it.
  if (before.code !== selectedCity.code) change(noBranch);
  dispatch({ type: 'IdentityAuthentication/setSelectedProvince', selectedProvince });
  dispatch({ type: 'IdentityAuthentication/setSelectedCity', selectedCity });
}

/** Nothing stays confirmed. */
function cancleRegion(): void {
  dispatch({ type: 'IdentityAuthentication/setSelectedProvince', selectedProvince: noRegion });
  dispatch({ type: 'IdentityAuthentication/setSelectedCity', selectedCity: noRegion });
}

/**
 * Runs once a photo is taken, and reads the picture from the store, so it needs no argument.
 */
const recognise = () => {
  const { bankCardBase64: imageBase64 } = getStore().getState().IdentityAuthentication;
  void dispatch({ type: 'IdentityAuthentication/toGetBankCard', payload: { imageBase64 } });
};

/** The bank card to which commission goes. */
export function useAccountForm({ pagetype, requestId, selectedItem, ...returned }: AccountFormProps) {
  const form = useSelect((state) => state.IdentityAuthentication);
  // Fixed at the first render, so props that come later, such as a chosen bank, cannot turn a
  // pay-out's form into the other kind. "handout" without a `requestId` still gives an object
  // here.
  const [payOut] = useState(() => (pagetype === 'handout' ? { requestId } : undefined));
  // A pay-out's account is there to be corrected, so its form is open from the start.
  const [allowEditable, setAllowEditable] = useState(payOut !== undefined);
  const openCameraForBank = usePhoto(returned, recognise);
  const closePage = useClosePage();
  const { bankInfo, selectedProvince, selectedCity } = form;

  useEffect(() => {
    dispatch({ type: 'IdentityAuthentication/beginAccount' });
    void dispatch({ type: 'IdentityAuthentication/getAllProvinces', payload: {} });
  }, []);

  // Depends on the item itself, so renders with the same one don't apply it again over later
  // changes.
  useEffect(() => {
    if (selectedItem) take(selectedItem);
  }, [selectedItem]);

  function chooseAccountsBank(type: 'AccountsBank' | 'AccountsBankBranch'): void {
    const fromKey = 'BankCardInfo';
    if (type === 'AccountsBank') {
      Actions.push({ routeName: 'ChooseAccountsBank', props: { selectBankType: 'main', fromKey } });
    } else if (selectedCity.code && bankInfo.bankAccount) {
      // Branches are looked up by region and bank name, hence the demand for both before the page
      // is opened.
      const region = { provinceCode: selectedProvince.code, cityCode: selectedCity.code };
      const props = { selectBankType: 'branch', fromKey, ...region, opBankName: bankInfo.bankAccount } as const;
      Actions.push({ routeName: 'ChooseAccountsBank', props });
    } else toast(t('bankProvinceCityMismatch'), SHOWN);
  }

  async function saveBankInfo(): Promise<void> {
    const { code: provinceCode, name: provinceName } = selectedProvince;
    const { code: cityCode, name: cityName } = selectedCity;
    // The region comes last in the object, so what is confirmed in the wheel wins over region
    // fields that `bankInfo` may hold.
    const account = { ...bankInfo, provinceCode, provinceName, cityCode, cityName };
    const problem = accountProblem(account);
    // Just the first problem is told, and nothing is sent.
    if (problem) return toast(t(problem), SHOWN);
    // Whoever asked for another account goes on with the pay-out.
    const opener = payOut && Actions.getCurrentRoutes()[ownPlaceOf('IdentityAuthentication')];
    // Looked up before the save, so that it names the page that was open when the button was
    // pressed.
    const closeOpener = opener && pageCloser(idOf(opener));
    // Handed over as a callback, so the save decides when the pages close. This page goes first,
    // then the opener, if there is one.
    const leave = () => {
      closePage();
      closeOpener?.();
    };
    // Without a `requestId` there is no pay-out to correct, and the account is saved as the user's
    // own further down.
    if (payOut?.requestId) {
      await dispatch({
        type: 'IdentityAuthentication/toModifyCommisPayInfo',
        bankInfo: { ...account, requestId: payOut.requestId },
        callBack: leave,
      });
      return;
    }
    await dispatch({
      type: 'IdentityAuthentication/toSaveBankCardInfo',
      bankInfo: account,
      // The identity is loaded anew before leaving, because the account on file has changed.
      callBack() {
        reloadIdentity();
        leave();
      },
    });
  }

  // Judged by the record on file and not by the entries, so typing a card number doesn't lock the
  // form.
  const isVerified = Boolean(form.promotionInfo.bankCardNo);
  return {
    form,
    /** A card that is on file stays as it is until it is to be changed. */
    isOpen: !isVerified || allowEditable,
    allowEdit: () => setAllowEditable(true),
    changeBankInput: (bankCardNo: string) => change({ bankCardNo }),
    openCameraForBank: () => openCameraForBank('bankCard'),
    chooseAccountsBank,
    confirmRegion,
    cancleRegion,
    saveBankInfo,
  };
}
