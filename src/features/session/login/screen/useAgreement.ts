/*
 * Keeps the consent of one visit, the two dialogs that ask for it and the action that waits for
 * it. A caller without consent hands its action to showAgreePrivacyDialog; onAgree records the
 * consent and then runs it.
 */
import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { KivLoading } from '#/components/dialog/KivLoading';
import { Privacy } from '#/host/Privacy';
import { Global } from '#/shell/Global';
import { recall, remember } from '#/shell/storage';
import { useSteady } from '#/shell/useSteady';

const FIRST_INSTALL_AGREE = 'isFirstInstallAgree';

/** The consent of the login screen. Every visit begins without it. */
export function useAgreement() {
  const [agreeFlag, setAgreeFlag] = useState(false);
  const [showPrivacyDialog, setShowPrivacyDialog] = useState(false);
  const [showFirstInstallPrivacyDialog, setShowFirstInstallPrivacyDialog] = useState(false);
  /** What waits for the consent. */
  const privacyDialogConfirmCallback = useRef(() => {});

  // Screen, host and Global each hold the flag, so every change goes through here to keep the
  // three equal.
  const changeAgreeFlag = (flag: boolean) => {
    setAgreeFlag(flag);
    Privacy.setAcceptPrivacy(flag);
    Global.isAgreePrivacy = flag;
  };

  return {
    agreeFlag,
    showPrivacyDialog,
    showFirstInstallPrivacyDialog,
    changeAgreeFlag,
    switchAgree: useSteady(() => {
      Keyboard.dismiss();
      changeAgreeFlag(!agreeFlag);
    }),
    showAgreePrivacyDialog(callback = () => {}) {
      // Replaces an action left over from a reminder that was declined.
      privacyDialogConfirmCallback.current = callback;
      setShowPrivacyDialog(true);
    },
    closeDialogs: useSteady(() => {
      setShowPrivacyDialog(false);
      setShowFirstInstallPrivacyDialog(false);
    }),
    onAgree: useSteady(() => {
      changeAgreeFlag(true);
      // Only agreeing in a dialog is remembered on the device; ticking the box is not.
      void remember(FIRST_INSTALL_AGREE, '1');
      Keyboard.dismiss();
      KivLoading.hide();
      // The action is taken out before it runs, so it runs once, and one that it registers itself
      // is not wiped afterwards.
      const confirmed = privacyDialogConfirmCallback.current;
      privacyDialogConfirmCallback.current = () => {};
      confirmed();
    }),
    /** Asks at once when nobody has agreed or signed in on this device yet. */
    async firstInstallHandler() {
      // Either a stored login time or a stored agreement is enough to stay silent.
      const lastLoginTime = await recall('newLastLoginTime');
      const isAgreed = (await recall(FIRST_INSTALL_AGREE)) === '1';
      if (!lastLoginTime && !isAgreed) setShowFirstInstallPrivacyDialog(true);
    },
  };
}
