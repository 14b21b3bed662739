/*
 * Checks that a page which ends late closes itself and not the page opened above it. Two pages of
 * the same kind are put on a real navigation stack, while the simulation inside them is replaced
 * by a stub that only hands out its `Ending`. The tests then call `leave` on the lower or upper
 * page and read the remaining routes.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { navigation, router } from '#/app/router';
import { Actions, setActions } from '#/shell/Actions';
import type { Ending } from './ending';
import LiveSimulationExam from './LiveSimulationExam';
import LiveSimulationPractice from './LiveSimulationPractice';

/** How the pages end that are open, by what they are about. */
const endings = vi.hoisted(() => new Map<string | undefined, Ending>());
// `vi.mock` is lifted above the imports, and `vi.hoisted` lifts the map along with it. Each render
// stores the latest `Ending` under its scenario code.
vi.mock('./LiveSimulation', () => ({
  LiveSimulation({ ending }: { ending: Ending }) {
    endings.set(ending.scenarioCode, ending);
    return null;
  },
}));

let app: App;
beforeEach(() => {
  app = freshApp();
  setActions(router);
});

const Stack = createNativeStackNavigator();
async function open(name: 'LiveSimulationExam' | 'LiveSimulationPractice'): Promise<void> {
  // Item and scenario share one code, so that a page's `Ending` and its route can be matched by
  // it.
  const pageOf = (code: string) => ({ name, params: { paperCode: 'P', itemCode: code, scenarioCode: code } });
  render(
    <NavigationContainer ref={navigation} initialState={{ routes: [{ name: 'Home' }, pageOf('1'), pageOf('2')] }}>
      <Stack.Navigator>
        <Stack.Screen name="Home">{() => null}</Stack.Screen>
        <Stack.Screen name="LiveSimulationExam">{({ route }) => <LiveSimulationExam {...route.params} />}</Stack.Screen>
        <Stack.Screen name="LiveSimulationPractice">
          {({ route }) => <LiveSimulationPractice {...route.params} />}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Lets pending effects and promises settle before a test looks at the routes.
  await act(async () => {});
}
/**
 * From the bottom of the stack to its top; Home has no code and gives `undefined`.
 */
const codes = () => Actions.getCurrentRoutes().map(({ params }) => params.scenarioCode);

test('a practice that ends late leaves the one above it open', async () => {
  await open('LiveSimulationPractice');
  await act(async () => endings.get('1')?.leave());
  expect(codes()).toEqual([undefined, '2']);
});

test('an item of an exam that ends late neither closes nor ends the one above it', async () => {
  await open('LiveSimulationExam');
  const onExit = vi.fn();
  const paperDetail = { assessPaperItemList: [{ itemCode: '1' }, { itemCode: '2' }] };
  // The paper stands at its second item, so only the end of '2' may end the exam.
  app.dispatch({ type: 'AISimulationAssess/savePaper', payload: { paperCode: 'P', paperDetail, currentItemIndex: 1 } });
  app.dispatch({ type: 'AISimulationAssess/setAssessBridgeCallbacks', payload: { onExit } });
  await act(async () => endings.get('1')?.leave());
  expect([codes(), onExit.mock.calls.length]).toEqual([[undefined, '2'], 0]);
  await act(async () => endings.get('2')?.leave());
  // Polled, because the route and the callback may change only after `act` has returned.
  await vi.waitFor(() => expect([codes(), onExit.mock.calls.length]).toEqual([[undefined], 1]));
});
