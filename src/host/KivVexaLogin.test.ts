/*
 * Checks the login wrapper: how the host's codes become result codes, how often a listener hears
 * of the verification, and which language the SDK gets. The first two cases start from `freshApp`,
 * and the host's events are emitted by hand.
 */
import { DeviceEventEmitter } from 'react-native';
import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { KivVexaLogin, type LoginParams, type MessageCodeParams } from './KivVexaLogin';
import { getAndroidLanguage, getIOSLanguage } from './loginLanguage';

// The reply code matters for some codes only: -1003 gives 880137 with 0x6 and 880105 with the
// unlisted 0x99, while -1070 gives 880140 with both of its replies. A code that isn't listed gives
// 880101.
it.each([
  [0, '0x6', '880000'],
  [-1003, '0x6', '880137'],
  [-1003, '0x76', '880141'],
  [-1003, '0x99', '880105'],
  [-1003, 'label', '880105'],
  [-1070, '0x1f', '880140'],
  [-1070, '0xc9', '880140'],
  [-9999, undefined, '880101'],
])('gives code %s with reply code %s the result code %s', async (code, replyCode, resCode) => {
  const answer = async () => ({ code, data: { replyCode } });
  freshApp({ host: { KivVexaLoginModule: { vexaLogin: answer, getVexaMsgCode: answer } } });
  const expected = { code, resCode, resCodeToMessage: expect.stringMatching(/./) };
  expect(await KivVexaLogin.vexaLogin({} as LoginParams)).toMatchObject(expected);
  expect(await KivVexaLogin.getVexaMsgCode({} as MessageCodeParams)).toMatchObject(expected);
});

it('tells the latest listener once that the verification shows', () => {
  freshApp();
  const [earlier, later] = [vi.fn(), vi.fn()];
  KivVexaLogin.onReceiveVerifyMessage(earlier);
  KivVexaLogin.onReceiveVerifyMessage(later);
  DeviceEventEmitter.emit('onVerifyEvent', { shown: true });
  // The second event shows that the listener is gone after the first.
  DeviceEventEmitter.emit('onVerifyEvent', { shown: true });
  expect(earlier).not.toHaveBeenCalled();
  expect(later.mock.calls).toEqual([[{ shown: true }]]);
});

it('speaks the default language where the SDK has no other', () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  expect(getAndroidLanguage('fr-FR')).toEqual(getAndroidLanguage('zh_CN'));
  expect(getIOSLanguage('fr-FR')).toEqual(getIOSLanguage('zh_CN'));
  // Without this line, a lookup that gave the default for everything would pass.
  expect(getAndroidLanguage('zh-HK')).not.toEqual(getAndroidLanguage('zh_CN'));
  expect([KivVexaLogin.formatLangCode('zh-HK'), KivVexaLogin.formatLangCode('')]).toEqual(['zh_HK', '']);
});
