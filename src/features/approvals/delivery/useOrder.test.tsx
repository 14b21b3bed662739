/*
 * Checks that a products page gets its own category and cart back after a second one, for another
 * category, was opened above it. Both views run in a real stack navigator over a fresh store, with
 * the goods request answered by an empty list.
 */
import { NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { navigation, router } from '#/app/router';
import { setActions } from '#/shell/Actions';
import { dispatch } from '#/shell/store';
import InternalDeliveryApplyDetailView from './InternalDeliveryApplyDetailView';
import InternalDeliveryProductsView from './InternalDeliveryProductsView';
import { order } from './orderLines';

/**
 * Another id than the current one empties the cart, so a category has to be chosen before goods
 * are ordered.
 */
const choose = (id: string) =>
  dispatch({ type: 'InternalDelivery/setCatoryItem', catoryItem: { id, name: `group ${id}` } });

test('goods that were chosen stay chosen while another group is looked at above them', async () => {
  const app = freshApp({
    answers: { 'app.internalAllo.findSkuDtoPageInfo': { data: { list: [], pages: 1 } } },
  });
  setActions(router);
  choose('1');
  order({ id: 'a', skuId: 'a', skuPlanNum: 2 });
  const Stack = createNativeStackNavigator();
  // useOrder takes its category at the first render, so group 1 and goods a must be in the store
  // by now.
  render(
    <NavigationContainer ref={navigation} initialState={{ routes: [{ name: 'InternalDeliveryProducts' }] }}>
      <Stack.Navigator>
        <Stack.Screen name="InternalDeliveryProducts" component={InternalDeliveryProductsView} />
        <Stack.Screen name="InternalDeliveryApplyDetail" component={InternalDeliveryApplyDetailView} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const chosen = () => app.getState().InternalDelivery.cart.map(({ id }) => id);
  const goBack = () => act(async () => navigation.dispatch(StackActions.pop()));
  // The products page stays mounted beneath the page that opens here, and so keeps what it
  // remembers of group 1.
  await press(await screen.findByText('去提交'));
  // This empties the shared cart. The page below must not take the empty cart for its own, since
  // the category is no longer its category.
  act(() => void choose('2'));
  await act(async () => navigation.dispatch(StackActions.push('InternalDeliveryProducts')));
  act(() => void order({ id: 'b', skuId: 'b', skuPlanNum: 1 }));
  expect(chosen()).toEqual(['b']);
  await goBack();
  // One pop leads back to the application page. Group 1 and its goods must be there already, not
  // just on the products page beneath.
  expect([chosen(), app.getState().InternalDelivery.catoryItem.id]).toEqual([['a'], '1']);
  await goBack();
  expect(chosen()).toEqual(['a']);
});
