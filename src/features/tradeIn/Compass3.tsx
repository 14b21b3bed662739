/*
 * Shows the collection agreement, a page from the static host, in a web view.
 */
import { PageContainer } from '#/components/page/PageContainer';
import { useColors } from '#/components/styles';
import { KivHtmlWebView } from '#/components/webView/KivHtmlWebView';
import { t } from '#/i18n/i18n';
import { staticHost } from '#/shell/config/hosts';
import { backToWork } from '#/shell/openHome';

/**
 * Made once on loading the module, so the web view gets the same object on every render.
 */
const source = { uri: `${staticHost}/selvo/tradeinTransactionAgreement.html` };

/** The agreement under which old machines are collected. */
export default function Compass3() {
  const { card } = useColors();
  // If the system ends the web content's process, backToWork is called.
  return (
    <PageContainer title={t('oldMachineRecycleServiceAgreement')} style={{ backgroundColor: card }}>
      <KivHtmlWebView source={source} javaScriptEnabled onContentProcessDidTerminate={backToWork} />
    </PageContainer>
  );
}
