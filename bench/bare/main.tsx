import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import i18next from 'i18next';
import { useSyncExternalStore } from 'react';
import { AppRegistry, Pressable, Text, TextInput, View } from 'react-native';
import { legacy_createStore } from 'redux';

/** What any page made of these libraries costs: one screen with two fields and a button, and nothing of the application. */
const store = legacy_createStore((state = { name: 'Selvo' }) => state);
i18next.init({ lng: 'zh_CN', resources: { zh_CN: { translation: { login: '登录' } } } });
const Stack = createNativeStackNavigator();

function Screen() {
  const name = useSyncExternalStore(store.subscribe, () => (store.getState() as { name: string }).name);
  return (
    <View style={{ flex: 1, padding: 24 }}>
      <Text>{name}</Text>
      <TextInput placeholder="name" />
      <TextInput placeholder="password" secureTextEntry />
      <Pressable accessibilityRole="button" onPress={() => fetch('/', { method: 'POST' })}>
        <Text>{i18next.t('login')}</Text>
      </Pressable>
    </View>
  );
}

AppRegistry.registerComponent('Bare', () => () => (
  <NavigationContainer>
    <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
      <Stack.Screen name="Screen" component={Screen} />
    </Stack.Navigator>
  </NavigationContainer>
));
AppRegistry.runApplication('Bare', { rootTag: document.getElementById('root') });
