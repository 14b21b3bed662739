/*
 * Holds the state and actions of the identity card form. The entered person, the photos and what
 * was read from them live in the store, while the tick for the agreement and the opening for a
 * change are local to the component. Taking a photo first sets the side and then has it
 * recognised; sending checks the form, then the name, and only then dispatches the filing.
 */
import { useState } from 'react';
import { KivDialog } from '#/components/dialog/KivDialog';
import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { reloadIdentity, SHOWN } from '../model/ownIdentity';
import type { Person } from '../payOutRecords';
import { type Returned, usePhoto } from '../photo/usePhoto';
import { acceptsInput, problemOf } from './filingRules';

export type Side = 'front' | 'back';

/**
 * Reads the store at the moment it is called, not the values of a render, so side and photo are
 * the ones that stand there by then.
 */
function recognise(): void {
  const { IdentityAuthentication: form, Common } = getStore().getState();
  const isFront = form.idIsBoF === 'front';
  const payload = {
    base64Str: isFront ? form.idCardfrontImg : form.idCardBackImg,
    pin: Common.userInfo.pin ?? '',
    fileName: t(isFront ? 'IDCardFrontJpg' : 'IDCardBackJpg'),
    cardSide: isFront ? 'FRONT' : 'BACK',
  } as const;
  void dispatch({ type: 'IdentityAuthentication/toIdCardDiscern', payload });
}

const sayOtherName = (userName = '') =>
  KivDialog.showCommonOnlyConfirm({
    title: t('otherNameTitle'),
    content: t('otherName', [userName]),
    confirm: t('gotIt'),
    onConfirm: KivDialog.hide,
  });

/** The filing of an identity card. */
export function useIdCardForm(returned: Returned) {
  const form = useSelect((state) => state.IdentityAuthentication);
  const { userName } = useSelect((state) => state.Common.userInfo);
  const [isSelected, setSelected] = useState(false);
  const [editable, setEditable] = useState(false);
  const { promotionInfo, currentManInfo, frontImgInfo, backImgInfo } = form;
  const isOpen = acceptsInput(promotionInfo, editable);
  const photograph = usePhoto(returned, recognise);

  // The reducer replaces the whole person, so the other fields are copied along. It also marks the
  // person as entered, which keeps a record that arrives later from overwriting the input.
  const changeCardInfo = (field: keyof Person, value: string) =>
    dispatch({
      type: 'IdentityAuthentication/setCurrentManInfo',
      currentManInfo: { ...currentManInfo, [field]: value },
    });

  async function toRealNameVerify(): Promise<void> {
    const problem = problemOf({ isSelected, frontImgInfo, backImgInfo, currentManInfo });
    if (problem) return toast(t(problem), SHOWN);
    const { name, certificateNo, birthDate, address } = currentManInfo;
    // The card must bear exactly the name of the user who is signed in; a difference even in
    // spacing stops here.
    if (name !== userName) return sayOtherName(userName);
    // problemOf has turned away a side without an imageId, so the empty fallbacks below only
    // satisfy the type.
    await dispatch({
      type: 'IdentityAuthentication/toRealNameVerify',
      payload: {
        name,
        certificateNo,
        birthDate,
        address,
        memberProtocolDTOList: [
          { fileType: 0, fileName: t('IDCardFrontPNG'), imageId: frontImgInfo.imageId ?? '' },
          { fileType: 1, fileName: t('idCardBackPNG'), imageId: backImgInfo.imageId ?? '' },
        ],
      },
      callback: reloadIdentity,
    });
  }

  return {
    form,
    /** Whether something can be entered. */
    isOpen,
    openEditable: () => setEditable(true),
    uploadIdCard(idIsBoF: Side): void {
      // Must come before the photo: recognise picks image, file name and card side by this value.
      dispatch({ type: 'IdentityAuthentication/setIdIsBoF', idIsBoF });
      photograph('idCard');
    },
    changeCardInfo,
    isSelected,
    onSelect(): void {
      if (form.isRead) setSelected(!isSelected);
      else toast(t('readAgreementFirst'), SHOWN);
    },
    toRealNameVerify,
  };
}
