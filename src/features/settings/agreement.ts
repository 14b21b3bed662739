import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { staticHost } from '#/shell/config';

export type AgreementKey = 'privacy' | 'userUse' | 'userRegisterByVexaHK';

export interface AgreementType {
  key: AgreementKey;
  title: string;
}

/** The agreements, with titles in the current language. */
export const getAgreementTypeEnum = (): { [key in AgreementKey]: AgreementType } => ({
  privacy: { key: 'privacy', title: t('vexaPrivacyAgreement') },
  userUse: { key: 'userUse', title: t('userAgreement') },
  userRegisterByVexaHK: { key: 'userRegisterByVexaHK', title: t('customerRegisterPolicy') },
});

type PagesByLanguage = Partial<Record<string, { url: string }>>;

const pages = (folder: string): PagesByLanguage =>
  Object.fromEntries(
    ['zh_CN', 'zh_HK', 'en_US'].map((language) => [
      language,
      { url: `${staticHost}/selvo/agreement/${folder}/${language}.html` },
    ]),
  );

const registration = pages('userRegister/HK');

/** Agreement pages by agreement, country and language. */
export const AgreementMap: Record<AgreementKey, Partial<Record<string, PagesByLanguage>>> = {
  privacy: { CN: pages('privacy/CN'), HK: pages('privacy/HK') },
  userUse: { CN: pages('userUse/CN'), HK: pages('userUse/HK') },
  userRegisterByVexaHK: { CN: registration, HK: registration },
};

export function jumpToCommonAgreementPage(agreementType: AgreementType): void {
  Actions.push({ routeName: 'CommonAgreementPage', props: { agreementType } });
}
