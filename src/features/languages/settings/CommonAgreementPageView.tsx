/*
 * Shows one agreement as a web page under its title, picked by the current country and language
 * from the state. If no country is settled yet, the page starts with the defaults and asks the
 * model for the country; once that arrives, the selectors and the memo give the final address.
 */
import { useEffect, useMemo } from 'react';
import { PageContainer } from '#/components/page/PageContainer';
import { KivHtmlWebView } from '#/components/webView/KivHtmlWebView';
import { AgreementMap, type AgreementType, getAgreementTypeEnum } from '#/features/settings/agreement';
import { AppLog } from '#/shell/log';
import { dispatch, useSelect } from '#/shell/store';

interface Agreement {
  title: string;
  url?: string;
}

/** The agreement for a country and language; mainland China and Simplified Chinese stand in for what is missing. */
function findAgreement(key: AgreementType['key'], country = 'CN', language = 'zh_CN'): Agreement {
  const missing = (what: string) => AppLog.e('CommonAgreementPage', `${key}类型协议 ${what}未配置`);

  const title = getAgreementTypeEnum()[key]?.title;
  if (!title) {
    missing('getAgreementTypeEnum ');
    return { title: '' };
  }
  const countries = AgreementMap[key];
  // Country and language fall back separately. For HK with en_US, a missing English page leads to
  // HK's own zh_CN page, not to the English one of CN.
  const languages = countries?.[country] ?? countries?.CN;
  const page = languages?.[language] ?? languages?.zh_CN;
  if (!countries) missing('AgreementMap ');
  else if (!languages) missing('AgreementMap 的中国大陆');
  else if (!page) missing('AgreementMap 的中国大陆-简体中文 ');
  // The title stays even when no page was found; the view then shows an empty page under it.
  return { title, url: page?.url };
}

export default function CommonAgreementPageView({ agreementType }: { agreementType: AgreementType }) {
  // Undefined until settled, which makes the default parameters of `findAgreement` apply.
  const country = useSelect((s) => s.Internationalization.currentCountry.code);
  const language = useSelect((s) => s.Internationalization.currentLanguage.code);
  const { title, url } = useMemo(
    () => findAgreement(agreementType.key, country, language),
    [agreementType.key, country, language],
  );

  useEffect(() => {
    if (!country) dispatch({ type: 'Internationalization/getStorageCountry' });
  }, [country]);

  return (
    <PageContainer title={title}>
      {/* The web view reads its source only once. */}
      {url && <KivHtmlWebView key={url} source={{ uri: url }} />}
    </PageContainer>
  );
}
