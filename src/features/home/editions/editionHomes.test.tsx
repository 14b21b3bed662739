/*
 * Renders whole edition homes in a real navigator against a played gateway, then checks which
 * requests went out and what appears on the screen. The show helper builds a fresh app, fills in
 * the menus and renders; the tests read the recorded calls through asked and the visited routes
 * through open. The route list is made anew before each test, so that presses in one don't count
 * in the next.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import type { Answers } from '#/../tests/playedGateway';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { handleModuleGroups } from '#/features/permissions/powerInfoAdapter';
import { Global } from '#/shell/Global';
import IndustrialHomeView from './IndustrialHomeView';
import OperateHomeView from './OperateHomeView';
import ShopkeeperHomeView from './ShopkeeperHomeView';

/**
 * The extra fields are spread last, so they can replace a default as well as add a flag.
 */
const menu = (moduleCode: string, more = {}) => ({
  moduleCode,
  moduleName: `功能${moduleCode}`,
  menuRouter: 'OrderList',
  moduleSource: 2,
  ...more,
});
/**
 * One ordinary group, one without menus and one whose only menu is hidden. The shopkeeper's home
 * must drop the second but keep the third.
 */
const groups = [
  { groupCode: 'sale', groupName: '开单', moduleAppList: [menu('A'), menu('B')] },
  { groupCode: 'none', groupName: '空', moduleAppList: [] },
  { groupCode: 'store', groupName: '门店', moduleAppList: [menu('C', { hiddenFlag: true })] },
];

let open: readonly string[];
beforeEach(() => {
  open = playRouter('home');
});

const Stack = createNativeStackNavigator();

/**
 * Answers given by a test are spread after the defaults and so replace them one function at a
 * time.
 */
function show(Home: () => React.ReactNode, { isTerminal = false, answers = {} as Answers } = {}): App {
  const app = freshApp({
    host: {
      KivTencentLbs: {
        checkLocationAuth: async () => true,
        requestLocationAuth: async () => true,
        // The weather request must carry these as longitude, then latitude, with six decimals:
        // 116.4 and 39.9 become '116.400000,39.900000'.
        requestLocationInfo: async () => ({ code: 0, data: { lon: 116.4, lat: 39.9 } }),
      },
    },
    answers: {
      'app.homepage.queryUsualModules': { data: { moduleAppCodes: ['B'] } },
      'app.homepage.getHomeData': { data: { unreadMessageNotice: false } },
      'app.homepage.getWeather': { data: { temperature: 0, weather: '晴' } },
      ...answers,
    },
  });
  // Has to be set before rendering, since ToolsHome reads it while it renders to choose its parts.
  Global.isPosDevice = isTerminal;
  // The menus are in the store before the first render, which lets a test look for the headings
  // without waiting.
  app.dispatch({ type: 'PowerInfo/setPowerInfoList', payload: { powerInfoList: handleModuleGroups(groups) } });
  render(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="home">{() => <Home />}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  return app;
}
/**
 * Sorted because the parts load side by side and their order isn't fixed. Calls outside the home
 * page's prefix are left out.
 */
const asked = ({ calls }: App) =>
  calls
    .map(({ functionId }) => functionId)
    .filter((id) => id.startsWith('app.homepage.'))
    .sort();

/**
 * In alphabetical order, to match what asked returns.
 */
const everything = ['app.homepage.getHomeData', 'app.homepage.getWeather', 'app.homepage.queryUsualModules'];
test.each([
  ['industrial', IndustrialHomeView, false, everything],
  ['industrial', IndustrialHomeView, true, ['app.homepage.queryUsualModules']],
  ['shopkeeper', ShopkeeperHomeView, true, ['app.homepage.getHomeData', 'app.homepage.getWeather']],
  ['operations', OperateHomeView, false, everything],
])('the %s home loads what it shows (terminal: %3$s)', async (_, Home, isTerminal, expected) => {
  const app = show(Home, { isTerminal });
  await vi.waitFor(() => expect(asked(app)).toEqual(expected));
  // Compares the array itself, not its contents: the rows that load everything share this one
  // constant.
  if (expected !== everything) return;
  await screen.findByText('暂无未读消息');
  await screen.findByText('0℃');
  const weather = app.calls.find(({ functionId }) => functionId === 'app.homepage.getWeather');
  expect(weather?.params).toEqual({ location: '116.400000,39.900000' });
});

test('a home that stays open overnight asks for the figures of the new day', async () => {
  // Only Date is faked, so real timers go on running and waitFor can poll.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-12-31T20:00:00') });
  const app = show(ShopkeeperHomeView, { isTerminal: true });
  const figures = () => asked(app).filter((id) => id === 'app.homepage.getHomeData').length;
  await vi.waitFor(() => expect(figures()).toBe(1));
  vi.setSystemTime(new Date('2027-01-01T09:00:00'));
  // The clock alone tells the page nothing; this event makes it look at the date again. The new
  // day then runs the load once more, taking the count from 1 to 2.
  document.dispatchEvent(new Event('visibilitychange'));
  await vi.waitFor(() => expect(figures()).toBe(2));
});

test('a home without a workbench shows also what that hides', async () => {
  show(ShopkeeperHomeView);
  await screen.findByText('功能C');
});

test('without an answer there is no message card, and the tools stay', async () => {
  const app = show(IndustrialHomeView, { answers: { 'app.homepage.getHomeData': { success: false } } });
  await screen.findByText('功能B');
  await vi.waitFor(() => expect(asked(app)).toEqual(everything));
  // Waits until nothing is loading any more. Otherwise the missing card below could merely mean
  // that the answer was still on its way.
  await vi.waitFor(() => expect(document.querySelector('[aria-busy]')).toBeNull());
  expect(screen.queryByText('最新消息')).toBeNull();
  await press('更多工具');
  expect(open).toEqual(['home', 'Workbenche']);
});

test('a shopkeeper finds every menu by its group, and opens it', async () => {
  show(ShopkeeperHomeView);
  const titles = screen.getAllByRole('heading', { level: 2 }).map(({ textContent }) => textContent);
  expect(titles).toEqual(['开单', '门店']);
  await press('功能C');
  expect(open).toEqual(['home', 'OrderList']);
});
