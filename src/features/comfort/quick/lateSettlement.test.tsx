/*
 * Orders from one settlement while a second page of the same name is pushed above it, and checks
 * which of the two closes. A real navigation container holds the stack, so route keys can tell the
 * two pages apart where their names can't. The order's answer is a promise that the test resolves
 * itself, after the push.
 */
import { NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { navigation, router } from '#/app/router';
import { startInvoice } from '#/features/checkout/model/invoice';
import { Actions, setActions } from '#/shell/Actions';
import { handleInvoiceInfo } from '../serviceOrders/serviceInvoice';
import { useQuickServices } from './useQuickServices';

const SUBMIT = 'app.sch.serviceProduct.submit';
const PAGE = 'QuickServicesOrderCheckout';

let settlement: ReturnType<typeof useQuickServices>;
function Settlement() {
  const shown = useQuickServices();
  // Kept only while the stack is two deep, so the third page's own render doesn't replace the hook
  // result that the test presses.
  if (navigation.getRootState()?.routes.length === 2) settlement = shown;
  return null;
}

test('services that are ordered late close their own settlement, and not the one above it', async () => {
  let come = () => {};
  // The submission stays under way until `come` is called, which leaves time to push the second
  // settlement.
  const ordered = new Promise<object>((done) => {
    come = () => done({});
  });
  const serviceProductItemDTOList = [{ productCode: 'a', price: 1, quantity: 1 }];
  const app = freshApp({
    answers: {
      'app.sch.serviceProduct.query': { data: { serviceProductItemDTOList, addressId: '5' } },
      'app.cart.address.queryAddress': { data: { addressList: [{ addressId: '5' }] } },
      'app.sch.stagingBatch.check': {},
      [SUBMIT]: ordered,
    },
  });
  setActions(router);
  app.dispatch({ type: 'SmartComfortHome/setSmartQuickPayInfo', smartQuickPayInfo: { batchCode: 'b' } });
  const Stack = createNativeStackNavigator();
  render(
    <NavigationContainer ref={navigation} initialState={{ routes: [{ name: 'Home' }, { name: PAGE }] }}>
      <Stack.Navigator>
        <Stack.Screen name="Home">{() => null}</Stack.Screen>
        <Stack.Screen name={PAGE} component={Settlement} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // `confirm` refuses without an address, so the press has to wait for it.
  await vi.waitFor(() => expect(settlement.address).toBeTruthy());
  act(() => settlement.confirm(handleInvoiceInfo(startInvoice)));
  await vi.waitFor(() => expect(app.calls.at(-1)?.functionId).toBe(SUBMIT));
  await act(async () => navigation.dispatch(StackActions.push(PAGE)));
  const keys = () => Actions.getCurrentRoutes().map(({ key }) => key);
  // Of the three keys the middle one, the settlement that ordered, is skipped: it is the one
  // expected to go.
  const [home, , above] = keys();
  await act(async () => come());
  await vi.waitFor(() => expect(keys()).toEqual([home, above]));
});
