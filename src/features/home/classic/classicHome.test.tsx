/*
 * Tests the classic homes against a fresh app whose server answers and host functions are played.
 * The first test renders the whole home as a terminal in both modes, the second drives the loading
 * hook alone through a failed look-up and a permission left unanswered, and the last checks how
 * single figures are written and coloured. The helpers at the top build the menus, the signed-in
 * app and the navigator that the screens need around them.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, type Fresh, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { handleModuleGroups } from '#/features/permissions/powerInfoAdapter';
import { Global } from '#/shell/Global';
import HomeView from '../HomeView';
import { DailyFigureText } from './ManagerArea';
import { useClassicHome } from './useClassicHome';

const codes = Array.from({ length: 12 }, (_, place) => `M${place + 1}`);
const menu = (moduleCode: string, menuRouter = 'OrderList') => ({
  moduleCode,
  moduleName: `功能${moduleCode}`,
  menuRouter,
  moduleSource: 2,
});
/**
 * The second group differs by its router. The terminal test expects neither its title nor its menu
 * on the screen.
 */
const groups = [
  { groupCode: 'sale', groupName: '开单', moduleAppList: codes.map((code) => menu(code)) },
  { groupCode: 'rights', groupName: '通用', moduleAppList: [menu('G', 'TYQXCDPZ')] },
];

/**
 * The routes opened so far, beginning with the home; renewed before each test.
 */
let open: readonly string[];
beforeEach(() => {
  open = playRouter('HomeView');
});

/**
 * A test's own answers are spread last and so win over the favourites given here. Menus and user
 * are in the store before anything is rendered.
 */
function start(fresh: Fresh): App {
  const favourites = { 'app.homepage.queryUsualModules': { data: { moduleAppCodes: codes } } };
  const app = freshApp({ ...fresh, answers: { ...favourites, ...fresh.answers } });
  app.dispatch({ type: 'PowerInfo/setPowerInfoList', payload: { powerInfoList: handleModuleGroups(groups) } });
  app.dispatch({ type: 'Common/setUserInfo', userInfo: { pin: 'p', internal: true } });
  return app;
}

const Stack = createNativeStackNavigator();
const show = (Screen: () => React.ReactNode) =>
  render(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="HomeView">{() => <Screen />}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
/**
 * The names of all menu tiles in the order of the page; titles and the edit tile don't begin with
 * these characters.
 */
const tiles = () => screen.getAllByText(/^功能/).map(({ textContent }) => textContent);
const names = codes.map((code) => `功能${code}`);

// Expert mode shows the first 8 of the 12 favourites, the default mode all of them.
test.each([
  { expertMode: false, favourites: names, edit: '编辑' },
  { expertMode: true, favourites: names.slice(0, 8), edit: '添加常用' },
])('a terminal shows its menus, $edit leads to the favourites', async ({ expertMode, favourites, edit }) => {
  const app = start({});
  Global.isPosDevice = true;
  app.dispatch({ type: 'PersonalCenter/updateState', payload: { expertMode } });
  show(HomeView);
  await press(edit);
  expect(open).toEqual(['HomeView', 'EditHome']);
  // Favourites come first and the full list after them: 12 + 12 tiles by default, 8 + 12 for
  // experts. The waiting is for the favourites, which are loaded.
  await vi.waitFor(() => expect(tiles()).toEqual([...favourites, ...names]));
  expect(screen.queryByText('通用')).toBeNull();
  // A terminal asks for its favourites once and for no figures at all.
  expect(app.calls.map(({ functionId }) => functionId)).toEqual(['app.homepage.queryUsualModules']);
});

test('a pull ends though the question for the place stays open; a failed look-up of the position is made again', async () => {
  // Handed out one by one: the first look-up fails, the second finds position 2.
  const positions = [{ success: false }, { data: { positionCode: '2' } }];
  // Replaced by the promise's own resolver as soon as permission is asked for; until it is called,
  // that question stays open.
  let allow = (_: boolean): void => {};
  const app = start({
    host: {
      KivTencentLbs: {
        checkLocationAuth: async () => true,
        requestLocationAuth: () =>
          new Promise<boolean>((answer) => {
            allow = answer;
          }),
        requestLocationInfo: async () => ({ code: 0, data: { lon: 116.3, lat: 39.9 } }),
      },
    },
    answers: {
      'app.homepage.getPersonPosition': () => positions.shift() ?? {},
      'app.homepage.getHomeData': { data: {} },
      'app.homepage.getWeather': { data: { temperature: 0 } },
    },
  });
  // Set again with each render, so the test calls the functions of the latest one.
  let home: ReturnType<typeof useClassicHome> | undefined;
  show(() => {
    home = useClassicHome();
    return null;
  });
  const asked = (functionId: string) =>
    app.calls.filter((call) => call.functionId === functionId).map(({ params }) => params);
  await vi.waitFor(() => expect(asked('app.homepage.getHomeData')).toEqual([{}]));
  // Awaiting the refresh is itself a check: if it waited for the open question, the test would
  // never get past this line.
  await act(async () => home?.refresh());
  await act(async () => home?.refresh());
  // The first load went without a position because its look-up had failed. The first pull looks it
  // up again, and the second reuses it, which leaves two look-ups for three loads.
  expect(asked('app.homepage.getHomeData')).toEqual([{}, { positionCode: '2' }, { positionCode: '2' }]);
  expect(asked('app.homepage.getPersonPosition').length).toBe(2);

  allow(true);
  await vi.waitFor(() => expect(app.getState().Weather.weatherInfo).toEqual({ temperature: 0 }));
  // Longitude comes first, and both numbers are written with six decimals.
  expect(asked('app.homepage.getWeather')).toEqual([{ location: '116.300000,39.900000' }]);
});

/**
 * Neither entry has a colour of its own, so the sign or the plain grey decides.
 */
const rate = { field: 'a', style: { fontSize: 10 }, unit: '%', isRate: true };
const sum = { field: 'b', style: { fontSize: 10 }, unit: '万元' };
test.each([
  [-3.5, '-3.5%', rate, 'rgb(225, 36, 11)'],
  ['0', '+0%', rate, 'rgb(10, 122, 82)'],
  [12, '12万元', sum, 'rgb(128, 128, 128)'],
  ['-', '--', rate, undefined],
  ['NaN', '--', sum, undefined],
])('shows %j of the day as %s', (value, text, entry, color) => {
  freshApp();
  render(<DailyFigureText value={value} entry={entry} />);
  const shown = screen.getByText(text);
  // The rows for "--" name no colour and check the text only.
  if (color) expect(getComputedStyle(shown).color).toBe(color);
});
