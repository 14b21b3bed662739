/*
 * Finishes the binding of an affiliate account: cuts the sealed parameter out of the address, has
 * the service decrypt it and puts the pid into the store. Of the returns here, only the one after
 * a changed login shows no toast.
 */
import { toast } from '#/components/dialog/KivToast';
import { whyFailed } from '#/components/dialog/sayFailure';
import { loggable } from '#/components/webView/loggable';
import { decoded } from '#/components/webView/pageAddress';
import { t } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import { AppLog } from '#/shell/log';
import { dispatch } from '#/shell/store';
import { unionDecrypt } from './cpsAuthService';
import { CPS_AUTH_CHANNEL } from './programme';

const TAG = 'CpsAuthH5';

/** Takes what the platform hands back in the address of its last page, and says what came of it. */
export async function takeBinding(address: string): Promise<void> {
  AppLog.i(TAG, `Intercepted auth callback URL: ${loggable(address)}`);
  // Takes p from the query or the fragment, up to the next & or #: "?a=1&p=x%2By#top" gives
  // "x%2By", still encoded. No match and an empty p both end as an empty string.
  const [, sealed = ''] = /[?#&]p=([^&#]*)/.exec(address) ?? [];
  if (!sealed) {
    AppLog.w(TAG, 'No encrypt param found in callback URL');
    toast(t('cpsAuthCallbackInvalid'), 3000);
    return;
  }
  AppLog.i(TAG, 'Start decrypt');
  const login = Global.vexaLoginInfo;
  const answer = await unionDecrypt({ ...CPS_AUTH_CHANNEL, encryptBody: decoded(sealed) });
  // It says nothing about whoever has signed in since.
  if (login !== Global.vexaLoginInfo) return;
  // A success without a pid counts as a failure, so an empty one isn't stored from here.
  const pid = answer.success && answer.data?.pid;
  if (!pid) {
    AppLog.w(TAG, `Decrypt failed: ${answer.message || 'unknown'}`);
    toast(whyFailed(answer, 'cpsAuthFailed'), 3000);
    return;
  }
  AppLog.i(TAG, `Decrypt success, pid: ${pid}`);
  dispatch({ type: 'CpsAuthorize/updateState', payload: { pid } });
  toast(t('cpsAuthSucceeded'), 2000);
}
