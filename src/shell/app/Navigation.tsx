/*
 * Flattens the route tables of all features into one native stack, which starts at `Loading`. A
 * route's params are spread into its screen as props, so a screen never reads the navigator's
 * `route` object from here.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Suspense } from 'react';
import { features } from './features';

const Stack = createNativeStackNavigator();
/**
 * Built once, when the module loads; a feature without routes adds nothing. React Navigation
 * refuses two screens of one name, so names must be unique across features.
 */
const routes = features.flatMap((feature) => Object.entries(feature.routes ?? {}));

export function Navigation() {
  return (
    <NavigationContainer documentTitle={{ enabled: false }}>
      <Stack.Navigator initialRouteName="Loading" screenOptions={{ headerShown: false, animation: 'none' }}>
        {routes.map(([name, { component: Screen }]) => (
          <Stack.Screen key={name} name={name}>
            {({ route }) => (
              <Suspense fallback={null}>
                <Screen {...route.params} />
              </Suspense>
            )}
          </Stack.Screen>
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  );
}
