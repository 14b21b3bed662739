/*
 * Names the agreements, builds the addresses of their pages and opens the screen that shows one.
 * An address is found by agreement key, then country, then language; the tables are built once at
 * load, while titles are made at each call.
 */
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { staticHost } from '#/shell/config';

type AgreementKey = 'privacy' | 'userUse' | 'userRegisterByVexaHK';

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

/**
 * Partial, because a language without a page yields undefined, which readers must handle.
 */
type PagesByLanguage = Partial<Record<string, { url: string }>>;

/** The pages of an agreement, which lie in a folder of its own. */
export const agreementPages = (folder: string): PagesByLanguage =>
  Object.fromEntries(
    ['zh_CN', 'zh_HK', 'en_US'].map((language) => [
      language,
      { url: `${staticHost}/selvo/agreement/${folder}/${language}.html` },
    ]),
  );

/**
 * One set of pages serves both countries, so CN readers get the HK registration text.
 */
const registration = agreementPages('userRegister/HK');

/** Agreement pages by agreement, country and language. */
export const AgreementMap: Record<AgreementKey, Partial<Record<string, PagesByLanguage>>> = {
  privacy: { CN: agreementPages('privacy/CN'), HK: agreementPages('privacy/HK') },
  userUse: { CN: agreementPages('userUse/CN'), HK: agreementPages('userUse/HK') },
  userRegisterByVexaHK: { CN: registration, HK: registration },
};

/**
 * Hands over the whole object, so its title stays in the language of the moment it was made.
 */
export function jumpToCommonAgreementPage(agreementType: AgreementType): void {
  Actions.push({ routeName: 'CommonAgreementPage', props: { agreementType } });
}
