/*
 * Runs the collection page in a real navigator over a faked service and checks mostly the requests
 * it sends. `beforeEach` builds an app whose answers read `groups` and `move` when called, so a
 * test can change them halfway. `openCollection` waits for the group's name to appear, and `asked`
 * gives the parameters of the calls to one function, in order.
 */
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { Actions } from '#/shell/Actions';
import ProductCollectionView from './ProductCollectionView';

const QUERY = 'app.collect.product.query';
const MOVE = 'app.collect.product.moveGroup';

let app: App;
let groups: object[];
let move: object;

beforeEach(() => {
  groups = [{ id: 7, groupName: '新居' }];
  move = {};
  app = freshApp({
    answers: {
      // One page that is also the last, so opening sends a single query, which the counts below
      // rely on.
      [QUERY]: () => ({ data: { content: [{ skuId: 'A', skuName: '水壶' }], totalPages: 1, last: true } }),
      'app.collect.product.group.query': () => ({ data: groups }),
      [MOVE]: () => move,
    },
  });
  playRouter('HomeView', 'ProductCollection');
  vi.spyOn(HTMLElement.prototype, 'clientHeight', 'get').mockReturnValue(600);
});

const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef<ParamListBase>();

async function openCollection() {
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="ProductCollection" component={ProductCollectionView} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await screen.findByText('新居');
}

const asked = (functionId: string) =>
  app.calls.filter((call) => call.functionId === functionId).map(({ params }) => params);

test('a typed word waits until it is sent, and goes with the next tab', async () => {
  await openCollection();
  const box = screen.getByRole('searchbox');
  fireEvent.change(box, { target: { value: '壶' } });
  // Still the one query from opening: typing alone sends nothing.
  expect(asked(QUERY)).toHaveLength(1);
  fireEvent.keyDown(box, { key: 'Enter' });
  await waitFor(() => expect(asked(QUERY)).toHaveLength(2));
  await press('新居');
  await waitFor(() => expect(asked(QUERY).at(-1)).toMatchObject({ page: 1, groupIdList: [7], skuSearchParam: '壶' }));
  fireEvent.change(box, { target: { value: '' } });
  // Emptying the box sends at once, without Enter, and stays in group 7.
  await waitFor(() => expect(asked(QUERY).at(-1)).toMatchObject({ groupIdList: [7], skuSearchParam: '' }));
});

test('whoever comes back from a product finds as many rows as before', async () => {
  const many = { content: [{ skuId: 'A', skuName: '水壶', skuPrice: '1' }], totalPages: 3, last: false };
  // This app takes the place of the one from `beforeEach`. Its answer says there are more pages,
  // so the list goes on loading up to page 3.
  app = freshApp({ answers: { [QUERY]: { data: many }, 'app.collect.product.group.query': { data: groups } } });
  const push = vi.spyOn(Actions, 'push');
  await openCollection();
  await waitFor(() => expect(asked(QUERY).at(-1)).toMatchObject({ page: 3, size: 10 }));
  await press('水壶');
  const detail = push.mock.lastCall?.[0].props as { ProductCollectionCallBack: () => void } | undefined;
  await act(async () => detail?.ProductCollectionCallBack());
  // Index 3 is the fourth query: pages 1, 2 and 3 of size 10 came first. Now one request asks for
  // 3 × 10 = 30 rows.
  expect(asked(QUERY)[3]).toMatchObject({ page: 1, size: 30 });
});

test('a group that a colleague has deleted takes no products, and leaves the panel', async () => {
  await openCollection();
  await press((await screen.findAllByLabelText('更多操作'))[0] as HTMLElement);
  await press('加入分组');
  await press(await screen.findByRole('radio'));
  // From here on the service no longer has the group, while the open panel still shows it.
  groups = [];
  move = { success: false, message: '分组不存在' };
  await press(screen.getAllByText('加入分组').at(-1) as HTMLElement);
  expect(asked(MOVE)).toMatchObject([{ skuIdList: ['A'], groupId: 7 }]);
  await screen.findByText('暂无分组');
  expect(screen.queryByText('新居')).toBeNull();
});

test('a list that another one above has emptied is there again, in its tab', async () => {
  await openCollection();
  await press('新居');
  await waitFor(() => expect(asked(QUERY)).toHaveLength(2));
  // The second copy uses the same store, so its query without a group replaces the rows of the
  // first.
  await act(async () => navigation.dispatch(StackActions.push('ProductCollection')));
  await waitFor(() => expect(asked(QUERY).at(-1)).toMatchObject({ groupIdList: [] }));
  await act(async () => navigation.goBack());
  // The first copy has kept its own tab and asks for group 7 again.
  await waitFor(() => expect(asked(QUERY).at(-1)).toMatchObject({ groupIdList: [7] }));
  await waitFor(() => expect(app.getState().ProductCollection.collectionList).toHaveLength(1));
});
