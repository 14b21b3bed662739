import AsyncStorage from '@react-native-async-storage/async-storage';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import i18next from 'i18next';
import Store from 'lucide-react-native/icons/store';
import { useEffect, useState, useSyncExternalStore } from 'react';
import { AppRegistry, Pressable, ScrollView, Text, TextInput } from 'react-native';
import { legacy_createStore } from 'redux';

/**
 * What any page made of these libraries costs: one screen with two fields, an icon and a button, and nothing of the
 * application. A library belongs here once the first screen of the application uses it, and not before.
 */
const store = legacy_createStore((state = { name: 'Selvo' }) => state);
i18next.init({ lng: 'zh_CN', resources: { zh_CN: { translation: { login: '登录' } } } });
const Stack = createNativeStackNavigator();

function Screen() {
  const name = useSyncExternalStore(store.subscribe, () => (store.getState() as { name: string }).name);
  const [account, setAccount] = useState('');
  useEffect(() => void AsyncStorage.getItem('account').then((stored) => setAccount(stored ?? '')), []);
  return (
    <ScrollView contentContainerStyle={{ padding: 24 }}>
      <Store size={24} />
      <Text>{name}</Text>
      <TextInput placeholder="name" value={account} onChangeText={setAccount} />
      <TextInput placeholder="password" secureTextEntry />
      <Pressable accessibilityRole="button" onPress={() => fetch('/', { method: 'POST' })}>
        <Text>{i18next.t('login')}</Text>
      </Pressable>
    </ScrollView>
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
void import('../../web/fonts');
