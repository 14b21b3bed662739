/*
 * Shows terms handed over as HTML in a web view, with a button to agree below it if the caller
 * passes onConfirm. Agreeing tells the caller first and then leaves the page; without the callback
 * the page is for reading only.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { HostWebView } from '#/components/webView/HostWebView';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';

interface Props {
  /** The terms, as a fragment of HTML. */
  htmlContent?: string | null;
  /** The customer agrees; without it there is nothing to agree to. */
  onConfirm?: () => void;
}

/**
 * Wraps the fragment in a full document that fits the screen's width. The terms go in as markup,
 * so '<p>x</p>' becomes a paragraph of the body.
 */
const documentOf = (terms: string) =>
  `<!DOCTYPE html><html><head><meta charset="UTF-8"><meta name="viewport" content="width=device-width, initial-scale=1.0, maximum-scale=1.0"><style></style></head><body>${terms}</body></html>`;

/** The terms under which a product's predecessor is collected. */
export function RecycleAgreementPage({ htmlContent, onConfirm }: Props) {
  const s = useStyles();
  const { card } = useColors();
  // The caller hears of the agreement before the page is popped. If onConfirm throws, the page
  // stays open.
  const confirm = () => {
    onConfirm?.();
    Actions.pop();
  };
  // Missing terms give a document with an empty body. The button lies outside the web view, so it
  // stays in sight however long the terms are.
  return (
    <PageContainer title={t('recycleTermsPageTitle')} style={{ backgroundColor: card }}>
      <HostWebView
        source={{ html: documentOf(htmlContent ?? '') }}
        originWhitelist={['*']}
        javaScriptEnabled
        scalesPageToFit={false}
        style={s.flex1}
      />
      {onConfirm && (
        <View style={s.foot}>
          <KivTouchableOpacity style={s.button} onPress={confirm}>
            <Text style={s.word}>{t('recycleTermsConfirmBtn')}</Text>
          </KivTouchableOpacity>
        </View>
      )}
    </PageContainer>
  );
}

/**
 * The same component under both kinds of export, so it can be imported by name or as a default.
 */
export default RecycleAgreementPage;

const useStyles = makeStyles((c) => ({
  foot: { padding: 12, borderTopWidth: 1, borderTopColor: c.line },
  button: { height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 4, backgroundColor: c.action },
  word: { fontSize: 15, lineHeight: 22, fontWeight: '500', color: c.onAction },
}));
