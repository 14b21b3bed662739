import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';
import type { ComponentType } from 'react';
import { navigation } from '#/app/router';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { SaleOfPage } from '#/shell/SaleOfPage';

const Stack = createNativeStackNavigator();

/** Draws pages above one another, each with the sale in which it opened. `screens` are those that may follow. */
export async function openRoutes(
  // biome-ignore lint/suspicious/noExplicitAny: each screen takes props of its own
  screens: Readonly<Record<string, ComponentType<any>>>,
  ...routes: { name: string; params?: object }[]
): Promise<void> {
  render(
    <NavigationContainer
      ref={navigation}
      initialState={{ routes }}
      onStateChange={() => EventEmitter.emit(eventNameList.moved, undefined)}
    >
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        {Object.entries(screens).map(([name, View]) => (
          <Stack.Screen key={name} name={name}>
            {({ route }) => (
              <SaleOfPage>
                <View {...route.params} />
              </SaleOfPage>
            )}
          </Stack.Screen>
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(async () => {});
}
