import { useState } from 'react';
import { SelectPanel } from '#/components/common/SelectPanel';
import { changeLanguage } from '#/features/languages/changeLanguage';
import { t } from '#/i18n/i18n';
import { AppLog } from '#/shell/log';
import { dispatch, useSelect } from '#/shell/store';

/** The panels for language and phone code, and what opens them. */
export function useLoginPanels() {
  const [showLangSelectPanel, setShowLangSelectPanel] = useState(false);
  const [showPhoneAreaCodeSelectPanel, setShowPhoneAreaCodeSelectPanel] = useState(false);
  return {
    showLangSelectPanel,
    showPhoneAreaCodeSelectPanel,
    closePanels() {
      setShowLangSelectPanel(false);
      setShowPhoneAreaCodeSelectPanel(false);
    },
    openSelectLangPanel() {
      dispatch({
        type: 'Internationalization/queryLanguageList',
        params: {},
        failCallBack: () => AppLog.w('国际化', '查询语言列表失败'),
        successCallBack: () => setShowLangSelectPanel(true),
      });
    },
    async openSelectPhoneCodePanel() {
      const failCallBack = () => AppLog.w('国际化', '查询区号列表失败');
      await dispatch({ type: 'Internationalization/queryCountryList', params: {}, failCallBack });
      await dispatch({ type: 'Internationalization/getPhoneCodeList' });
      setShowPhoneAreaCodeSelectPanel(true);
    },
  };
}

export function LoginPanels({ panels }: { panels: ReturnType<typeof useLoginPanels> }) {
  const commonModelStyles = useSelect((state) => state.commonModelStyles);
  const { languageListInfo, currentLanguage, phoneCodeInfoList, currentPhoneCodeInfo } = useSelect(
    (state) => state.Internationalization,
  );
  const languages = languageListInfo.supportLangList.map(({ langCode: code, langName: name }) => ({ code, name }));
  const phoneCodes = phoneCodeInfoList.map((country) => ({
    code: country.countryCode,
    name: `${country.countryName} +${country.phoneCode}`,
    url: country.nationalFlagUrl,
    country,
  }));
  return (
    <>
      <SelectPanel
        visible={panels.showLangSelectPanel}
        commonModelStyles={commonModelStyles}
        title={t('language')}
        list={languages}
        currentSelect={languages.find(({ code }) => code === currentLanguage.code)}
        onClose={panels.closePanels}
        onConfirm={({ code }) => {
          panels.closePanels();
          void changeLanguage(code);
        }}
      />
      <SelectPanel
        visible={panels.showPhoneAreaCodeSelectPanel}
        commonModelStyles={commonModelStyles}
        title={t('selectPhoneCode')}
        list={phoneCodes}
        currentSelect={phoneCodes.find(({ code }) => code === currentPhoneCodeInfo.countryCode)}
        onClose={panels.closePanels}
        onConfirm={({ country }) => {
          panels.closePanels();
          dispatch({ type: 'Internationalization/setCurrentPhoneCodeInfo', currentPhoneCodeInfo: country });
        }}
      />
    </>
  );
}
