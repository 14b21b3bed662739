import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import MessageCenterView from './MessageCenterView';

const SUMMARY = 'app.message.groupSummary';

test('loads again with the application, also after another one was opened above it', async () => {
  playRouter('MessageCenter');
  const app = freshApp({ answers: { [SUMMARY]: { data: [] } } });
  const Stack = createNativeStackNavigator();
  const navigation = createNavigationContainerRef();
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Messages" component={MessageCenterView} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const loads = () => app.calls.filter(({ functionId }) => functionId === SUMMARY).length;
  await vi.waitFor(() => expect(loads()).toBe(1));
  await act(async () => navigation.dispatch(StackActions.push('Messages')));
  await vi.waitFor(() => expect(loads()).toBe(2));
  await act(async () => navigation.dispatch(StackActions.pop()));
  await act(async () => app.dispatch({ type: 'messageCenter/appActive' }));
  await vi.waitFor(() => expect(loads()).toBe(3));
});
