/*
 * Checks which text wins when the host's language data offers several or none, and that the engine
 * follows the application's language.
 */
import { expect, it } from 'vitest';
import { Global } from '#/features/miniapp/sdk/Global';
import { hostConfig } from '#/features/miniapp/sdk/hostConfig';
import { addTexts, i18n } from '#/i18n/i18n';
import { getOstraMiniAppUpdateI18nString, getUpdateI18nString } from './updateTexts';

// Each row gives the key, the host's language data and the expected text. A blank text is passed
// over, and the plain name in the first segment beats the prefixed one in the second.
it.each<[string, unknown, string | undefined]>([
  ['cancel', undefined, '取消'],
  ['cancel', { ostraKivMiniAppUpdate: 'none' }, '取消'],
  ['cancel', { ostraKivMiniAppUpdate: { 'ostra-cancel': ' ', cancel: 'No' } }, 'No'],
  ['cancel', { ostraKivMiniAppUpdate: { cancel: 'No' }, kivMiniAppUpdate: { 'ostra-cancel': 'Never' } }, 'No'],
  ['coldDownloadInProgress', { kivMiniAppUpdate: { updateInProgress: 'Busy' } }, 'Busy'],
  ['updateInProgress', { kivMiniAppUpdate: { coldDownloadInProgress: 'Busy' } }, 'Busy'],
  ['unknown', {}, undefined],
])('says %s with %o as %s', (key, langData, text) => {
  expect(getOstraMiniAppUpdateI18nString(key, langData)).toBe(text);
});

it('speaks the language of the application', () => {
  const before = [i18n.language, Global.getInternationalData] as const;
  addTexts('en_US', { 'ostra-updateLater': 'Later' });
  i18n.changeLanguage('en_US');
  Global.getInternationalData = hostConfig().getInternationalData;
  expect(getUpdateI18nString('updateLater')).toBe('Later');
  // A lookup that throws must give the built-in text, even though the language is still en_US.
  Global.getInternationalData = () => {
    throw new Error('not yet');
  };
  expect(getUpdateI18nString('updateLater')).toBe('稍后更新');
  i18n.changeLanguage(before[0]);
  Global.getInternationalData = before[1];
});
