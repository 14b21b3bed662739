import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, cleanup, render } from '@testing-library/react';
import type { ComponentType } from 'react';
import { NativeModules } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { laterFeatures } from '#/app/laterFeatures';
import type { CommonState } from '#/features/session/common/commonModel';
import { Global } from '#/shell/Global';
import { isRecord } from '#/shell/utils/records';
import { openStore } from '../../gateway/store';
import { freshApp } from '../freshApp';
import { playRouter } from '../playedRouter';
import { ask, customer } from './demo';

const sale = {
  userInfo: { pin: 'lin_xia', shopId: 1001 },
  shopInfo: { id: 1001 },
  ...{ businessType: 'normal', currentCpin: customer, customerInfo: { pin: customer } },
} as Partial<CommonState>;

type Change = (value: unknown, key: string) => unknown;
const asItIs: Change = (value) => value;

/** What all fields of an answer become. */
function changed(value: unknown, change: Change, key = ''): unknown {
  if (Array.isArray(value))
    return change(
      value.map((item) => changed(item, change, key)),
      key,
    );
  if (!isRecord(value)) return change(value, key);
  return Object.fromEntries(Object.entries(value).map(([name, field]) => [name, changed(field, change, name)]));
}

export const withoutProps = async () => ({});

/** A screen, what it is opened with, and the tab on show in the list of orders. */
export type Opened = [routeName: string, props?: () => Promise<object>, orderTye?: number];

const Stack = createNativeStackNavigator();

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
  for (let same = 0; same < 10; ) {
    await pause();
    const now = texts();
    same = given && !underWay && now.join() === last.join() ? same + 1 : 0;
    last = now;
  }
  return last;
}

async function show(routeName: string, props: object, orderTye: number, change: Change): Promise<void> {
  cleanup();
  openStore();
  given = 0;
  const answer = (functionId: string) => async (params: object) => {
    underWay += 1;
    const body = await ask(functionId, params);
    setTimeout(() => {
      underWay -= 1;
      given += 1;
    });
    return { ...body, data: changed(body.data, change) };
  };
  const KivNativeUtil = { ...NativeModules.KivNativeUtil, requestPermission: async () => ({ code: 0 }) };
  const app = freshApp({
    host: { KivNativeUtil },
    answers: new Proxy({}, { get: (_, functionId) => answer(String(functionId)) }),
  });
  Global.identityInfo.currTenant = 'F0';
  playRouter('home', routeName);
  app.dispatch({ type: 'Common/updateState', payload: sale });
  app.dispatch({ type: 'SmartComfortHome/setSmartQuickPayInfo', smartQuickPayInfo: { batchCode: 'FW10010003' } });
  app.dispatch({ type: 'OrderManage/setOrderTye', orderTye });
  const { default: Content } = await screenOf(routeName).load();
  render(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name={routeName}>{() => <Content {...props} />}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

/** Numbers as texts, and lists with holes. */
const strange: Change = (value) => {
  if (Array.isArray(value)) return [null, ...value, null];
  return typeof value === 'number' ? String(value) : value;
};
const namesSomething = /(id|code|pin|key|no|state|type|flag|time|date|token|str)$/i;
const withoutTexts: Change = (value, key) => (typeof value === 'string' && !namesSomething.test(key) ? null : value);

/** Opens each with the demo company's answers, and with what services make of them. */
export function testScreens(screens: readonly Opened[]): void {
  beforeEach(() => {
    vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-02T10:00:00') });
  });
  test.each<Opened>(screens)(
    '%s takes numbers as texts, lists with holes, and does without texts',
    async (name, load = withoutProps, tab = 0) => {
      const props = await load();
      await show(name, props, tab, withoutTexts);
      expect((await settled()).filter((text) => /null|undefined|NaN/.test(text))).toEqual([]);
      await show(name, props, tab, asItIs);
      const usual = await settled();
      expect(usual.length).toBeGreaterThan(5);
      await show(name, props, tab, strange);
      await vi.waitFor(async () => {
        await pause();
        expect(texts()).toEqual(usual);
      }, 3000);
    },
  );
}
