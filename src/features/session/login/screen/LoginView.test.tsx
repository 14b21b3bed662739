/*
 * Renders the login screen inside a navigation container and checks it by what is on the screen
 * and by which host calls were made. Before each test the mocks are emptied and freshApp receives
 * a fake host and a table of answers; show() then mounts the screen and waits. Texts are looked up
 * in Chinese, so the tests need that language to be current. The nested group stores a last login
 * time first, which keeps the first-start dialog out of its way.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { i18nFunctions } from '#/../gateway/languages/i18n';
import { freshApp } from '#/../tests/freshApp';
import { pause, press } from '#/../tests/press';
import { Global } from '#/shell/Global';
import LoginView from './LoginView';

const Stack = createNativeStackNavigator();
/**
 * Sign-in calls answer -1 where the country list answers 0, so the tests judge the calls that were
 * made and not a finished login.
 */
const wrong = async () => ({ code: -1 });
const login = { vexaLogin: vi.fn(wrong), getVexaMsgCode: vi.fn(wrong), loginWithVexaApp: vi.fn(wrong) };
const setAcceptPrivacy = vi.fn();

/**
 * The query sits in an object so that one test can replace it with vi.spyOn.
 */
const answers = {
  'app.i18n.country.query': (params: object) =>
    i18nFunctions['app.i18n.country.query']?.(params, { functionId: '', tenant: '', language: 'zh_CN' }) as object,
};

async function show() {
  render(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Login" component={LoginView} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await pause();
}

const type = (placeholder: string, text: string) =>
  fireEvent.change(screen.getByPlaceholderText(placeholder), { target: { value: text } });
/**
 * closest() starts at the text itself and climbs, so a disabled mark on the button around the text
 * is found too.
 */
const isEnabled = () => !screen.getByText('登录').closest('[aria-disabled=true]');

beforeEach(() => {
  vi.clearAllMocks();
  freshApp({
    host: {
      KivPrivacyModule: { setAcceptPrivacy },
      KivVexaLoginModule: {
        ...login,
        freeVerify: async () => {},
        checkVexaAppInstalled: async () => ({ isVexaAppInstalled: true, isVexaAppSupportAPI: true }),
        getCountryCodeList: async () => ({ code: 0, data: { all: [{ code: '86' }, { code: '852' }] } }),
      },
    },
    answers,
  });
});

it('asks for the consent at the first start only, and for a tick at every visit', async () => {
  await show();
  expect(setAcceptPrivacy).toHaveBeenLastCalledWith(false);
  await press('同意');
  expect(setAcceptPrivacy).toHaveBeenLastCalledWith(true);
  expect(Global.isAgreePrivacy).toBe(true);
  // Unmounting ends the visit. The stored agreement keeps the dialog away the second time, while
  // the tick starts empty again.
  cleanup();
  await show();
  expect(screen.queryByRole('dialog')).toBeNull();
  expect(screen.getByRole('checkbox').getAttribute('aria-checked')).toBe('false');
  expect(Global.isAgreePrivacy).toBe(false);
});

describe('later', () => {
  // Any stored login time is enough for firstInstallHandler to stay quiet.
  beforeEach(() => localStorage.setItem('newLastLoginTime', '1'));

  it('signs in once, with what was typed, for a burst of presses', async () => {
    await show();
    type('请输入手机号或账号', 'guide');
    type('请输入密码', 'secret');
    expect(isEnabled()).toBe(false);
    fireEvent.click(screen.getByRole('checkbox'));
    await pause();
    expect(isEnabled()).toBe(true);
    // The clicks follow each other without a wait, and still exactly one host call is expected
    // below.
    for (let presses = 0; presses < 5; presses++) fireEvent.click(screen.getByText('登录'));
    await vi.waitFor(() => expect(login.vexaLogin).toHaveBeenCalled());
    // Leaves time for a second call to show up before the list of calls is compared.
    await pause();
    expect(login.vexaLogin.mock.calls).toEqual([[{ type: 'PASSWORD', username: 'guide', password: 'secret' }]]);
  });

  it('keeps a pressed way to sign in until the consent is there, and remembers it', async () => {
    await show();
    await press('手机号登录');
    // Declining closes the reminder without running the kept change, so the password form is still
    // there.
    await press('再想想');
    expect(screen.getByPlaceholderText('请输入密码')).toBeTruthy();
    await press('手机号登录');
    await press('同意并继续');
    expect(screen.getByPlaceholderText('请输入短信验证码')).toBeTruthy();
    cleanup();
    await show();
    expect(screen.getByPlaceholderText('请输入短信验证码')).toBeTruthy();
  });

  it('sends a code only to a number that can have one, and wants six digits back, before the countries have come', async () => {
    // A promise that stays pending keeps the country list away; the expected country code 86 then
    // has to come from the default.
    vi.spyOn(answers, 'app.i18n.country.query').mockReturnValue(new Promise(() => {}));
    localStorage.setItem('currentLoginType', 'message');
    await show();
    await press('获取验证码');
    // The consent runs the kept request, but the number is still empty, so the host is not asked.
    await press('同意并继续');
    expect(login.getVexaMsgCode).not.toHaveBeenCalled();
    type('请输入手机号', '1380000');
    expect(screen.getByText('手机号格式不正确，请重新输入')).toBeTruthy();
    type('请输入手机号', '13800000001');
    expect(screen.queryByText('手机号格式不正确，请重新输入')).toBeNull();
    await press('获取验证码');
    expect(login.getVexaMsgCode.mock.calls).toEqual([
      [{ phone: '13800000001', type: 'MESSAGE_CODE', countryCode: '86' }],
    ]);
    expect(screen.getByText('重新发送')).toBeTruthy();
    // Each step types a code and reads the button straight away: five digits leave it off, six
    // turn it on, seven turn it off again.
    const enabled = ['12345', '123456', '1234567'].map((code) => {
      type('请输入短信验证码', code);
      return isEnabled();
    });
    expect(enabled).toEqual([false, true, false]);
  });

  it('goes on to the shopping app as soon as the consent is there', async () => {
    localStorage.setItem('currentLoginType', 'authorize');
    await show();
    await press('登录');
    expect(login.loginWithVexaApp).not.toHaveBeenCalled();
    await press('同意并继续');
    expect(login.loginWithVexaApp).toHaveBeenCalledTimes(1);
  });
});
