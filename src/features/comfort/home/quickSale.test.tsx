/*
 * Tests the quick sale from the home page with a real store, played gateway answers and a played
 * router. `open` prepares all three, renders the page and returns what the tests look at. One test
 * covers going on with an existing customer while a second is tapped; the other covers a new quick
 * sale from the start button to the page that follows authorization.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import { letSell } from '#/../tests/letSell';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import type { CustomerAuthRequest } from '#/features/customer/openCustomerAuth';
import { Actions } from '#/shell/Actions';
import SmartComfortHomeView from './SmartComfortHomeView';

const Stack = createNativeStackNavigator();
/**
 * Anna and Ben are open and must be listed, Ben although his status comes as text. Cleo's status 3
 * is neither of the two open ones, so she must be left out.
 */
const batches = [
  { batchCode: 'FW1', customerPin: 'anna', customerNickName: 'Anna', status: 1 },
  { batchCode: 'FW2', customerPin: 'ben', customerNickName: 'Ben', status: '4' },
  { batchCode: 'FW3', customerPin: 'cleo', customerNickName: 'Cleo', status: 3 },
];

/**
 * Answers passed in are spread last and so replace the defaults for the same function.
 */
async function open(answers: Fresh['answers'] = {}) {
  const app = freshApp({
    answers: {
      'app.sch.stagingBatch.query': { data: batches },
      'app.authorize.customer.checkStatus': { data: { status: true } },
      ...answers,
    },
  });
  // Comes before rendering, because the page reads the staff member's pin and the shop from the
  // store.
  app.dispatch({ type: 'Common/setUserInfo', userInfo: { pin: 'guide', shopId: 1 } });
  letSell();
  const routes = playRouter('HomeView', 'SmartComfortHome');
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="SmartComfortHome" component={SmartComfortHomeView} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // The list arrives after the first render; without this wait the tests would look for rows that
  // aren't there yet.
  await screen.findByText('Ben');
  // A function, so that each call reads the store as it is then, not as it was when the page
  // opened.
  const sale = () => {
    const { Common, SmartComfortHome } = app.getState();
    return [Common.salesScene, Common.currentCpin, SmartComfortHome.smartQuickPayInfo.batchCode];
  };
  return { ...app, routes, sale };
}

test('of two customers tapped one after the other, the first is served with their own batch', async () => {
  // Replaced by the promise's `resolve` once the status check is asked. That keeps the first tap
  // waiting while the second one comes.
  let answer = (_: object) => {};
  const { routes, sale, calls } = await open({
    'app.authorize.customer.checkStatus': () =>
      new Promise((resolve) => {
        answer = resolve;
      }),
  });
  expect(screen.queryByText('Cleo')).toBeNull();
  await press(screen.getByLabelText('继续为Anna开单'));
  await press(screen.getByLabelText('继续为Ben开单'));
  // Answering before the check was asked would call the empty function above and leave the promise
  // open for good.
  await vi.waitFor(() => expect(calls.some(({ functionId }) => functionId.endsWith('checkStatus'))).toBe(true));
  answer({ data: { status: true } });
  await vi.waitFor(() => expect(routes).toEqual(['HomeView', 'SmartComfortHome', 'InformationFill']));
  expect(sale()).toEqual(['quickSales', 'anna', 'FW1']);
});

// Columns: the case, the gateway's answer, the page expected on top and the batch code expected in
// the store. Without a code nothing is stored but the page still changes; a refusal leaves the
// authorization page where it is.
test.each([
  ['new', { batchCode: 'FW9', newFlag: true }, 'ProductCartForQuick', 'FW9'],
  ['known', { batchCode: 'FW1', newFlag: false }, 'InformationFill', 'FW1'],
  ['new, without a code', { newFlag: true }, 'ProductCartForQuick', ''],
  ['refused', undefined, 'CustomerAuth', ''],
])('whoever agrees to a quick sale goes on where it stands: %s', async (_, data, page, batchCode) => {
  const { routes, sale, dispatch } = await open({ 'app.sch.stagingBatch.add': { success: Boolean(data), data } });
  // The spy is there to get hold of the props, since the test has to call the `callback` that the
  // authorization page would call.
  const push = vi.spyOn(Actions, 'push');
  await press('开始快速开单');
  const request = push.mock.lastCall?.[0].props as CustomerAuthRequest | undefined;
  const scene = { authorizedScene: 14, businessTypeCode: '1', content: '{"authorizedScene":14,"shopId":1}' };
  expect(request).toMatchObject({ isPersonal: true, scene });
  // Plays what happens on the authorization page: the customer is put into the store first, then
  // the callback gets the same pin.
  await dispatch({ type: 'CustomerAuth/setPinAndFetchUserInfo', num: 3, pin: 'dora' });
  request?.callback?.('dora');
  await vi.waitFor(() => expect([routes.at(-1), ...sale()]).toEqual([page, 'quickSales', 'dora', batchCode]));
});
