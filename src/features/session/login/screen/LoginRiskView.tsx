import { useEffect, useRef, useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { PageContainer } from '#/components/page/PageContainer';
import { HostWebView } from '#/components/webView/HostWebView';
import { KivVexaLogin, type LoginResult } from '#/host/KivVexaLogin';
import { clearPageCookies } from '#/host/network';
import { RISK_CALLBACK } from '#/host/riskCallback';
import { t } from '#/i18n/i18n';
import { handleCatchError } from '#/net/errors';
import { Actions, notePage } from '#/shell/Actions';
import { AppLog } from '#/shell/log';

interface Props {
  /** The maker's page that verifies a risky account. */
  url: string;
  riskCallBack?: (result: LoginResult) => void;
}

/** Has a risky account verified before it may sign in. */
export default function LoginRiskView({ url, riskCallBack }: Props) {
  const [title, setTitle] = useState('');
  const isAsking = useRef(false);
  useEffect(() => {
    AppLog.i('进入H5', t('enterRiskControlPage'));
    return () => void clearPageCookies('LoginRisk');
  }, []);

  /** The page ends by leading back to the SDK, which knows whether the account has passed. */
  const leave = async (address: string) => {
    const query = new URLSearchParams(address.replace(/^[^?]*\??/, ''));
    if (!query.get('status') || isAsking.current) return;
    isAsking.current = true;
    const isStillOnTop = notePage();
    try {
      const result = await KivVexaLogin.getLoginStateByRisk(query.get('safe_token') ?? '');
      await clearPageCookies('LoginRisk');
      if (!isStillOnTop()) return;
      Actions.pop();
      riskCallBack?.(result);
    } catch (error) {
      handleCatchError('LoginRisk', error);
      if (isStillOnTop()) toast(t('riskControlFailed'));
      isAsking.current = false;
    }
  };

  return (
    <PageContainer title={title}>
      <HostWebView
        source={{ uri: url }}
        textZoom={100}
        heldAddress={RISK_CALLBACK}
        onHeldLoad={({ nativeEvent }) => leave(nativeEvent.url)}
        onNavigationStateChange={({ nativeEvent }) => {
          if (!nativeEvent.loading && nativeEvent.title) setTitle(nativeEvent.title);
        }}
      />
    </PageContainer>
  );
}
