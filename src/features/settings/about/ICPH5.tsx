import X from 'lucide-react-native/icons/x';
import { useState } from 'react';
import { PageContainer } from '#/components/page/PageContainer';
import { PageContainerLandscape } from '#/components/page/PageContainerLandscape';
import { useCommonStyles } from '#/components/styles';
import { KivWebView } from '#/components/webView/KivWebView';
import { backHomePage } from '#/features/home/homeNavigation';
import { Actions } from '#/shell/Actions';
import { icpPage } from '#/shell/config';
import { Global } from '#/shell/Global';
import { openHome } from '#/shell/openHome';

/** The site gives phones another page, which wide screens can't use. */
const forWideScreens = {
  userAgent:
    'Mozilla/5.0 (Windows NT 10.0; Win64; x64) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/58.0.3029.110 Safari/537.3',
  cacheEnabled: false,
};

/** Before the login, and on large screens, there is no home to return to. */
const leave = () => (Actions.has(openHome()) ? backHomePage() : Actions.pop());

/** The public record of the application's filing. */
export default function ICPH5() {
  const s = useCommonStyles();
  const [title, setTitle] = useState('');
  const isWide = Global.isPadOrLargeScreenClient;
  const Frame = isWide ? PageContainerLandscape : PageContainer;
  return (
    <Frame leftIcon={X} title={title} titleStyle={[s.mr27, { maxWidth: undefined }]} style={s.bgColorWhite}>
      <KivWebView
        source={{ uri: icpPage }}
        {...(isWide && forWideScreens)}
        androidPhysicalBack
        onClose={() => Actions.pop()}
        onNavigationStateChange={({ title }) => {
          if (title && title !== 'about:blank') setTitle(title);
        }}
        onContentProcessDidTerminate={leave}
      />
    </Frame>
  );
}
