import { useEffect, useState } from 'react';
import { signedInAddress } from '#/components/webView/signedInAddress';
import { appendResCode, type KivVexaPayResult } from '#/host/KivVexaPay';
import { clearPageCookies } from '#/host/network';
import { handleCatchError } from '#/net/errors';
import { cashierPage } from '#/shell/config';
import { Global } from '#/shell/Global';
import { AppLog } from '#/shell/log';
import { dispatch, getStore, type RootState } from '#/shell/store';
import { useRouteClosed } from '#/shell/useRouteClosed';

const TAG = 'PayH5';
const CANCELLED = 1;

async function openAddress(): Promise<string | undefined> {
  try {
    return (await signedInAddress(cashierPage)).address;
  } catch (error) {
    handleCatchError(TAG, error);
    return undefined;
  }
}

/** Tells who asked for the money how it went, unless they have signed out since. */
function answerPayer(data: KivVexaPayResult, { callback, multiTerminalLoginToken }: RootState['Pay']): void {
  if (Global.token === multiTerminalLoginToken)
    void dispatch({ type: 'Pay/responsePayResult', payload: { data }, callback });
  else if (callback === getStore().getState().Pay.callback)
    dispatch({ type: 'Pay/updateState', payload: { callback: null } });
}

/** The cashier's page with the login in its address. Whichever way the screen closes, the payer hears of it once. */
export function useCashierPage() {
  const [url, setUrl] = useState('');
  const [showReLoginDialog, setShowReLoginDialog] = useState(false);
  /** Until the order is known to be paid, the payment counts as left. */
  const [end] = useState<{ code: number }>(() => ({ code: CANCELLED }));

  useEffect(() => {
    let isGone = false;
    AppLog.i(TAG, '进入支付h5');
    void openAddress().then((address) => {
      if (isGone) return;
      if (address) setUrl(address);
      else setShowReLoginDialog(true);
    });
    return () => {
      isGone = true;
    };
  }, []);
  /** As it was handed on: by the end, another payment above this one may have taken its place in the model. */
  const [payment] = useState(() => getStore().getState().Pay);
  useRouteClosed(() => {
    void clearPageCookies(TAG);
    answerPayer(appendResCode({ code: end.code, msg: '' }), payment);
  });

  return {
    url,
    showReLoginDialog,
    hideReLoginDialog: () => setShowReLoginDialog(false),
    /** 0 once the order is paid. */
    endWith(code: number) {
      end.code = code;
    },
  };
}
