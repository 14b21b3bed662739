/*
 * Tests the way from a phone number to a served customer, and the rules for numbers beneath it.
 * Each case that needs the app starts a fresh one with played answers, then sets the tenant, since
 * that decides whether the phone tab is offered. The tables at the end call the number rules
 * directly and the effect for a lost answer through the store.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { pause, press } from '#/../tests/press';
import { KivDialog } from '#/components/dialog/KivDialog';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { dispatch } from '#/shell/store';
import { CustomerAuthModeSwitchByTenant } from '../tenant/CustomerAuthModeSwitchByTenant';
import { PhoneAuthView } from '../tenant/PhoneAuthView';
import { isSamePhone, validateMobile } from './phoneRules';

// All three conditions must hold at once. The scene is compared strictly, so the string "4"
// doesn't pass for the number 4.
it.each<[string, boolean, unknown, boolean]>([
  // tenant, terminal, scene, whether a phone number will do
  ['T4', false, 4, true],
  ['T4', true, 4, false],
  ['T4', false, 5, false],
  ['T4', false, '4', false],
  ['F0', false, 4, false],
  ['', false, 4, false],
])('tenant "%s", terminal: %s, scene %j: by phone %s', (tenant, isPosDevice, authorizedScene, hasPhone) => {
  freshApp();
  Global.identityInfo.currTenant = tenant;
  Global.isPosDevice = isPosDevice;
  render(
    <CustomerAuthModeSwitchByTenant scene={{ authorizedScene: authorizedScene as number }} dispatch={dispatch}>
      <Text>code</Text>
    </CustomerAuthModeSwitchByTenant>,
  );
  // Either two tabs with the code hidden behind the phone form, or no tabs and the code itself.
  expect([screen.queryAllByRole('tab').length, screen.queryByText('code') === null]).toEqual([
    hasPhone ? 2 : 0,
    hasPhone,
  ]);
});

it('a customer agrees by the code sent to their phone; without an account none is on its way', async () => {
  const open = playRouter('ProductList', 'CustomerAuth');
  // The answer is a function that reads this on each call, so one app can refuse first and send
  // later.
  let hasAccount = false;
  const app = freshApp({
    answers: {
      'app.mobile.applyCaptcha': () => (hasAccount ? { data: true } : { success: false, resCode: 'X20602' }),
      'app.mobile.verifyCaptcha': { data: 'ho_ka_yan' },
    },
  });
  Global.identityInfo.currTenant = 'T4';
  const callback = vi.fn();
  const onPhoneInfoChange = vi.fn();
  render(
    <CustomerAuthModeSwitchByTenant scene={{ authorizedScene: 4 }} {...{ dispatch, callback, onPhoneInfoChange }}>
      <Text>code</Text>
    </CustomerAuthModeSwitchByTenant>,
  );
  const [mobile, captcha] = screen.getAllByRole('textbox');
  // A space and a ninth digit: the first is dropped, the second cut off.
  fireEvent.change(mobile as HTMLElement, { target: { value: '6123 0101 9' } });
  expect(onPhoneInfoChange).toHaveBeenLastCalledWith({ areaCode: '0852', mobile: '61230101' });
  await press('获取验证码');
  await vi.waitFor(() => expect(app.calls).toHaveLength(1));
  // The refusal started no wait, so the same label is there to press again.
  expect(screen.queryByText('获取验证码')).not.toBeNull();

  hasAccount = true;
  await press('获取验证码');
  await screen.findByText(/秒后重发/);
  // A look at the code to scan loses neither the number nor the wait.
  for (const tab of ['扫码授权', '手机号授权']) fireEvent.click(screen.getByRole('tab', { name: tab }));
  // `captcha` was looked up before the tabs were switched. It still works only because the phone
  // form stays mounted behind the other tab.
  fireEvent.change(captcha as HTMLElement, { target: { value: '123456' } });
  await press('授权');
  await vi.waitFor(() => expect(callback.mock.calls).toEqual([['ho_ka_yan']]));
  expect(app.calls.find(({ functionId }) => functionId === 'app.mobile.verifyCaptcha')?.params).toEqual({
    sceneType: 1,
    areaCode: '0852',
    mobile: '61230101',
    captcha: '123456',
  });
  // The customer is served as well as reported to the callback.
  expect(app.getState().Common.currentCpin).toBe('ho_ka_yan');
  expect(open).toEqual(['ProductList', 'CustomerAuth']);
});

it.each([false, true])(
  'offers to register a phone without an account, unless the page is left (%s) meanwhile',
  async (isLeft) => {
    playRouter('ProductList', 'CustomerAuth');
    freshApp({
      answers: {
        'app.mobile.applyCaptcha': () => {
          // Leaves while the answer is being made, so after the press but before the view hears of
          // the refusal.
          if (isLeft) Actions.pop();
          return { success: false, resCode: 'X20602' };
        },
      },
    });
    Global.identityInfo.currTenant = 'T4';
    // Replaces the dialog, so the offer is counted and not shown.
    const offer = vi.spyOn(KivDialog, 'showCommon').mockReturnValue();
    render(<PhoneAuthView dispatch={dispatch} />);
    fireEvent.change(screen.getAllByRole('textbox')[0] as HTMLElement, { target: { value: '61230101' } });
    await press('获取验证码');
    // Gives a late offer time to appear; without it, zero calls would prove nothing.
    await pause();
    expect(offer).toHaveBeenCalledTimes(isLeft ? 0 : 1);
  },
);

// "86" fails by length: only the exact "0086" allows 11 digits, any other code wants 8. "0001"
// shows that the leading 1 is asked of mainland numbers alone.
it.each([
  ['13900000101', '0086', true],
  ['23900000101', '0086', false],
  ['13900000101', '86', false],
  ['61230101', '0852', true],
  ['61230101', '0001', true],
  ['6123010', '0852', false],
])('phone number %s of %s: %s', (mobile, areaCode, isValid) => expect(validateMobile(mobile, areaCode)).toBe(isValid));

// "61****01" is split into "61" and "01", which must start and end the sent number. Without a star
// the two must be equal, and a missing number matches nothing.
it.each([
  ['61****01', '61230101', true],
  ['61****01', '61230102', false],
  ['139****0101', '13900000101', true],
  ['139****0101', '13700000101', false],
  ['61230101', '61230101', true],
  ['61230101', '612301', false],
  [undefined, '61230101', false],
])('%s can be the number %s: %s', (masked, sent, isSame) => expect(isSamePhone(masked, sent)).toBe(isSame));

// Only a single match is served. Two customers with the same masked number can't be told apart, so
// nobody is chosen.
it.each([
  [['61****01'], 'of 61****01'],
  [['61****01', '61****01'], null],
  [['62****01'], null],
])('after a lost answer, %j in the list serve %s', async (phones, expected) => {
  playRouter('ProductList', 'CustomerAuth');
  const content = phones.map((customerMobilePhone) => ({
    customerPin: `of ${customerMobilePhone}`,
    customerMobilePhone,
  }));
  const { dispatch } = freshApp({
    answers: {
      'app.mobile.verifyCaptcha'() {
        // Thrown, not answered: whether the code was accepted stays unknown, and the list of
        // customers has to decide.
        throw new Error('no connection');
      },
      'app.authorize.getEffectiveCustomerList': { data: { content, totalPages: 1 } },
    },
  });
  const payload = { sceneType: 1, areaCode: '0852', mobile: '61230101', captcha: phones.join() } as const;
  expect(await dispatch({ type: 'CustomerAuth/verifyPhoneCaptchaAndAuth', payload })).toBe(expected);
});
