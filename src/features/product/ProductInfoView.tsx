/*
 * Shows an address in a web view, either at once or, for own pages that need the login, after
 * swapping it for a signed-in one. In that case the effect shows the loading layer, asks
 * `signedInAddress`, and either stores the address, which mounts the web view, or shows a toast
 * and closes a second later. The header button, the web view and that timer share `close`, which
 * does its work once per mount.
 */
import { useEffect, useRef, useState } from 'react';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { PageContainer } from '#/components/page/PageContainer';
import { KivWebView } from '#/components/webView/KivWebView';
import { ownOriginOf } from '#/components/webView/ownPages';
import { signedInAddress } from '#/components/webView/signedInAddress';
import { clearPageCookies } from '#/host/network';
import { t } from '#/i18n/i18n';
import { useClosePage } from '#/shell/closePage';
import { AppLog } from '#/shell/log';
import { useSteady } from '#/shell/useSteady';

interface Props {
  viewName: string;
  viewUrl: string;
  /** Opens the page with the login. Only our own pages get it. */
  needRequestJumpToken?: boolean;
}

/** A web page under a title, such as the help of a service. */
export default function ProductInfoView({ viewName, viewUrl, needRequestJumpToken = false }: Props) {
  // Both must hold: a foreign address opens as it is, even when the caller asks for the login.
  const needsLogin = needRequestJumpToken && Boolean(ownOriginOf(viewUrl));
  const [targetUrl, setTargetUrl] = useState(needsLogin ? '' : viewUrl);
  const isClosing = useRef(false);
  const closePage = useClosePage();

  const close = useSteady(async () => {
    if (isClosing.current) return;
    // Set before the wait below, so a second tap or the timer can't pop another page while the
    // cookies are being cleared.
    isClosing.current = true;
    if (needsLogin) await clearPageCookies('ProductInfo');
    closePage();
  });

  useEffect(() => {
    if (!needsLogin) return;
    let isGone = false;
    let end: ReturnType<typeof setTimeout> | undefined;
    const open = async () => {
      // A rejection becomes an answer without an address, so it takes the same way out as a
      // refusal.
      const { address, answer } = await signedInAddress(viewUrl).catch((error) => ({
        address: undefined,
        answer: { message: String(error) },
      }));
      // After unmount or a change of address, a late answer must not hide a loading layer that
      // something else has shown, nor start a timer.
      if (isGone) return;
      KivLoading.hide();
      if (address) {
        AppLog.i('ProductInfoView 打通h5的url', viewUrl);
        setTargetUrl(address);
        return;
      }
      AppLog.w('ProductInfoView 登录态获取失败', JSON.stringify(answer));
      toast(t('loginStateFailed'), 2000);
      end = setTimeout(close, 1000);
    };
    KivLoading.show({ preventPress: true });
    void open();
    return () => {
      isGone = true;
      clearTimeout(end);
      KivLoading.hide();
    };
  }, [needsLogin, viewUrl, close]);

  return (
    <PageContainer title={viewName} leftFunc={close}>
      {targetUrl !== '' && <KivWebView source={{ uri: targetUrl }} androidPhysicalBack onClose={close} />}
    </PageContainer>
  );
}
