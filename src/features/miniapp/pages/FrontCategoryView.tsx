/*
 * Opens the tenant's site at an address that is made once and carries the login code only if the
 * site has an origin of the application's own. When the page closes, signsOut looks at the reason
 * first, and the screen is closed here only if it returns false. Of the messages that the web view
 * passes on, those named in a short list are answered through doCallback.
 */
import { useRef, useState } from 'react';
import { PageContainer } from '#/components/page/PageContainer';
import { useColors } from '#/components/styles';
import { KivWebView, type KivWebViewHandle } from '#/components/webView/KivWebView';
import { ownOriginOf } from '#/components/webView/ownPages';
import type { CloseReason } from '#/components/webView/pageMessages';
import { useClosePage } from '#/shell/closePage';
import { webApps } from '#/shell/config';
import { Global } from '#/shell/Global';
import { getStatusBarHeight } from '#/shell/utils';
import { parseRecord } from '#/shell/utils/records';
import { answerPage } from '../h5/answerPage';
import { signsOut } from './leaving';
import { queryOf } from './query';
import { useOnce } from './useOnce';

const answered = ['openAlbum', 'imgPath2Base64'];

function address(): string {
  // For a foreign site ownOriginOf gives a falsy value, so the spread adds no code and the token
  // stays out of the address.
  const login = ownOriginOf(webApps.frontCategory) && { code: Global.token };
  return `${webApps.frontCategory}?${queryOf({ ...login, source: 'Selvo', statusBarHeight: getStatusBarHeight() })}`;
}

/** Customers who come for large installations, on the tenant's own site. */
export default function FrontCategoryView() {
  const { card } = useColors();
  const page = useRef<KivWebViewHandle>(null);
  // The function is passed, not called, so it runs for the first render only. A later change of
  // the token or the bar height doesn't reload the page.
  const [uri] = useState(address);
  const closePage = useClosePage();
  const close = useOnce((reason?: CloseReason) => {
    if (!signsOut('FrontCategory', reason)) closePage();
  });
  return (
    <PageContainer hideNavigationBar style={{ backgroundColor: card }}>
      <KivWebView
        ref={page}
        source={{ uri }}
        androidPhysicalBack
        listenKeyboard
        onClose={close}
        onOtherMessage={({ nativeEvent: { data } }) => {
          // Text that isn't a record, or has no functionId, reads as '', which isn't in the list
          // and so gets no answer.
          const { functionId = '' } = parseRecord<{ functionId?: string }>(data) ?? {};
          if (answered.includes(functionId))
            void answerPage(data, {}, (...answer) => page.current?.doCallback(...answer));
        }}
      />
    </PageContainer>
  );
}
