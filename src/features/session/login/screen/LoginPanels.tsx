import { memo, useState } from 'react';
import { KivLoading } from '#/components/dialog/KivLoading';
import { SelectPanel } from '#/components/sheet/SelectPanel';
import { changeLanguage } from '#/features/languages/changeLanguage';
import { t } from '#/i18n/i18n';
import { AppLog } from '#/shell/log';
import { dispatch, useSelect } from '#/shell/store';
import { useSteady } from '#/shell/useSteady';

/** The panels for language and phone code, and what opens them. */
export function useLoginPanels() {
  const [showLangSelectPanel, setShowLangSelectPanel] = useState(false);
  const [showPhoneAreaCodeSelectPanel, setShowPhoneAreaCodeSelectPanel] = useState(false);
  return {
    showLangSelectPanel,
    showPhoneAreaCodeSelectPanel,
    closePanels: useSteady(() => {
      setShowLangSelectPanel(false);
      setShowPhoneAreaCodeSelectPanel(false);
    }),
    openSelectLangPanel: useSteady(() => {
      dispatch({
        type: 'Internationalization/queryLanguageList',
        params: {},
        failCallBack: () => AppLog.w('国际化', '查询语言列表失败'),
        successCallBack: () => setShowLangSelectPanel(true),
      });
    }),
    async openSelectPhoneCodePanel() {
      const failCallBack = () => AppLog.w('国际化', '查询区号列表失败');
      await dispatch({ type: 'Internationalization/queryCountryList', params: {}, failCallBack });
      await dispatch({ type: 'Internationalization/getPhoneCodeList' });
      setShowPhoneAreaCodeSelectPanel(true);
    },
  };
}

interface Props {
  visible: boolean;
  onClose: () => void;
}

export const LanguagePanel = memo(({ visible, onClose }: Props) => {
  const commonModelStyles = useSelect((state) => state.commonModelStyles);
  const { supportLangList } = useSelect((state) => state.Internationalization.languageListInfo);
  const current = useSelect((state) => state.Internationalization.currentLanguage.code);
  const languages = supportLangList.map(({ langCode: code, langName: name }) => ({ code, name }));
  return (
    <SelectPanel
      visible={visible}
      commonModelStyles={commonModelStyles}
      title={t('language')}
      list={languages}
      currentSelect={languages.find(({ code }) => code === current)}
      onClose={onClose}
      onConfirm={({ code }) => {
        onClose();
        void KivLoading.during(() => changeLanguage(code));
      }}
    />
  );
});

export const PhoneCodePanel = memo(({ visible, onClose }: Props) => {
  const commonModelStyles = useSelect((state) => state.commonModelStyles);
  const countries = useSelect((state) => state.Internationalization.phoneCodeInfoList);
  const current = useSelect((state) => state.Internationalization.currentPhoneCodeInfo.countryCode);
  const phoneCodes = countries.map((country) => ({
    code: country.countryCode,
    name: `${country.countryName} +${country.phoneCode}`,
    url: country.nationalFlagUrl,
    country,
  }));
  return (
    <SelectPanel
      visible={visible}
      commonModelStyles={commonModelStyles}
      title={t('selectPhoneCode')}
      list={phoneCodes}
      currentSelect={phoneCodes.find(({ code }) => code === current)}
      onClose={onClose}
      onConfirm={({ country }) => {
        onClose();
        dispatch({ type: 'Internationalization/setCurrentPhoneCodeInfo', currentPhoneCodeInfo: country });
      }}
    />
  );
});
