import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, cleanup, render } from '@testing-library/react';
import type { ComponentType } from 'react';
import { NativeModules } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { laterFeatures } from '#/app/laterFeatures';
import type { CommonState } from '#/features/session/commonState';
import { Global } from '#/shell/Global';
import { openStore } from '../../gateway/core/store';
import { staff } from '../../gateway/session/data/staff';
import { freshApp } from '../freshApp';
import { playRouter } from '../playedRouter';
import { answerText, asItIs, type Change, strange, withoutTexts } from './changes';
import { ask, customer } from './demo';

const sale = {
  userInfo: { pin: 'lin_xia', shopId: 1001 },
  shopInfo: { id: 1001 },
  businessType: 'normal',
  currentCpin: customer,
  customerInfo: { pin: customer },
} as Partial<CommonState>;

export const withoutProps = async () => ({});

/** A screen, what it is opened with, and the tab on show in the list of orders. */
export type Opened = [routeName: string, props?: () => Promise<object>, orderTye?: number];

const Stack = createNativeStackNavigator();

/**
 * The cast hides that no feature may have the route: a wrong name only fails in `draw`, when
 * `load` is called on undefined.
 */
const screenOf = (routeName: string) =>
  laterFeatures.map(({ routes }) => routes?.[routeName as never]).find(Boolean) as unknown as {
    load: () => Promise<{ default: ComponentType }>;
  };

/** Everything that the page says. */
const texts = (): string[] =>
  [...document.querySelectorAll('*')].flatMap((one) => (one.childElementCount ? [] : one.textContent || []));

const pause = () => act(() => new Promise((resolve) => setTimeout(resolve, 30)));

/** Answers that the screen has got, and those that it waits for. */
let [given, underWay] = [0, 0];

/** The same once nothing more comes. */
async function settled(): Promise<string[]> {
  let last = texts();
  // Ten equal readings in a row, some 300 ms, count as settled; any change or an answer under way
  // starts again from 0. Without `given`, a screen that hasn't asked yet would look complete. One
  // that never asks goes on until the test's time is up.
  for (let same = 0; same < 10; ) {
    await pause();
    const now = texts();
    same = given && !underWay && now.join() === last.join() ? same + 1 : 0;
    last = now;
  }
  return last;
}

/** The application on a device whose host holds the login of one of the staff. */
function start(change: Change, pin?: string) {
  cleanup();
  openStore();
  // `underWay` is left alone: an answer the previous page still waits for takes itself off later.
  // Set to 0 here, it would drop to -1, and `settled` would not see it as done.
  given = 0;
  const answer = (functionId: string) => async (params: object) => {
    underWay += 1;
    // `show` passes no pin, so the default of `ask` applies.
    const body = await ask(functionId, params, pin);
    // Counted in a later task, so that the returned text is on its way to the screen before
    // `settled` may find nothing under way.
    setTimeout(() => {
      underWay -= 1;
      given += 1;
    });
    return answerText(body, change);
  };
  const done = async () => ({ code: 0 });
  const getVexaLoginInfo = async () => ({ code: 0, data: { pin, a2: 'a2' } });
  return freshApp({
    host: {
      KivNativeUtil: { ...NativeModules.KivNativeUtil, requestPermission: done },
      KivVexaLoginModule: { initSDK: done, updateUnionFingerprintId: done, getVexaLoginInfo },
    },
    answers: new Proxy({}, { get: (_, functionId) => answer(String(functionId)) }),
  });
}

async function draw(routeName: string, props: object): Promise<void> {
  const { default: Content } = await screenOf(routeName).load();
  render(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name={routeName}>{() => <Content {...props} />}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

async function show(routeName: string, props: object, orderTye: number, change: Change): Promise<void> {
  const app = start(change);
  Global.identityInfo.currTenant = 'F0';
  playRouter('home', routeName);
  // The state has to stand before `draw`, so that the screen finds customer, shop and tab in its
  // first render.
  app.dispatch({ type: 'Common/updateState', payload: sale });
  app.dispatch({ type: 'SmartComfortHome/setSmartQuickPayInfo', smartQuickPayInfo: { batchCode: 'FW10010003' } });
  app.dispatch({ type: 'OrderManage/setOrderTye', orderTye });
  await draw(routeName, props);
}

/** Shows where the sign-in leads. */
async function signIn(pin: string, change: Change): Promise<void> {
  const app = start(change, pin);
  const open = playRouter('Loading');
  await app.dispatch({ type: 'login/initApp' });
  // `initApp` may be done before the application has moved on. `playRouter` gives a list whose
  // first entry changes with the route, and that entry is what gets drawn.
  while (open[0] === 'Loading') await pause();
  await draw(open[0] ?? '', {});
}

/** Opens a page with the demo company's answers, and with what services make of them. */
async function tryAnswers(open: (change: Change) => Promise<void>): Promise<void> {
  await open(withoutTexts);
  expect((await settled()).filter((text) => /null|undefined|NaN/.test(text))).toEqual([]);
  await open(asItIs);
  let usual = await settled();
  // Otherwise two pages that are both nearly empty would pass as equal.
  expect(usual.length).toBeGreaterThan(4);
  await open(strange);
  // Waits for the usual texts instead of for quiet, and stops as soon as they match. The page
  // before can't be mistaken for this one, as `start` has cleaned it up.
  for (let tries = 0; tries < 60 && texts().join() !== usual.join(); tries++) await pause();
  const found = texts();
  if (found.join() !== usual.join()) {
    // On a busy machine the first page may have been read before its last part was there.
    await open(asItIs);
    usual = await settled();
  }
  expect(found).toEqual(usual);
}

/**
 * Only `Date` is faked: `pause` and the counting of answers need real timers.
 */
const setDate = () => void vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-02T10:00:00') });
const what = 'takes numbers as texts and the other way round, lists with holes, and does without texts';

export function testScreens(screens: readonly Opened[]): void {
  beforeEach(setDate);
  test.each<Opened>(screens)(`%s ${what}`, async (name, load = withoutProps, tab = 0) => {
    // Loaded once, from unchanged answers, so that all openings get the same props.
    const props = await load();
    await tryAnswers((change) => show(name, props, tab, change));
  });
}

/** Each signs in and sees their home. */
export function testHomes(accounts: readonly string[]): void {
  beforeEach(setDate);
  test.each(staff.filter(({ account }) => accounts.includes(account)))(`the home of $account ${what}`, ({ pin }) =>
    tryAnswers((change) => signIn(pin, change)),
  );
}
