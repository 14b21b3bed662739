import { PageContainer } from '#/components/page/PageContainer';
import { useColors } from '#/components/styles';
import { KivHtmlWebView } from '#/components/webView/KivHtmlWebView';
import { backHomePage } from '#/features/home/shared/homeNavigation';
import { ActionType } from '#/features/permissions/shared/permissions';
import { t } from '#/i18n/i18n';
import { staticHost } from '#/shell/config/hosts';

const leave = () => backHomePage(ActionType.replace);
const source = { uri: `${staticHost}/selvo/tradeinTransactionAgreement.html` };

/** The agreement under which old machines are collected. */
export default function Compass3() {
  const { card } = useColors();
  return (
    <PageContainer title={t('oldMachineRecycleServiceAgreement')} style={{ backgroundColor: card }}>
      <KivHtmlWebView source={source} javaScriptEnabled onContentProcessDidTerminate={leave} />
    </PageContainer>
  );
}
