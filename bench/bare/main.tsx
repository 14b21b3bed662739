/*
 * Registers and starts a small app of two screens in a native stack: a login form and the home
 * screen that follows it. A press on the login button runs signIn, which waits through a chain of
 * timers and then loads the home module. Only then does the form navigate to "Home", where the
 * stack reads the component that signIn has put into the shared variable. That order matters,
 * because the variable holds an empty placeholder until the import is done.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import i18next from 'i18next';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Eye from 'lucide-react-native/icons/eye';
import Languages from 'lucide-react-native/icons/languages';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import Smartphone from 'lucide-react-native/icons/smartphone';
import { type ReactNode, useEffect, useState, useSyncExternalStore } from 'react';
import {
  AppRegistry,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  TextInput,
  type TextInputProps,
  View,
} from 'react-native';
import { legacy_createStore } from 'redux';
import { LoginGoods } from '#/components/images/LoginGoods';

/**
 * What any page made of these libraries costs: the login's screen, and nothing of the application behind it.
 * The libraries are taken as they come. One belongs here once the application's first screen uses it, and not before.
 */
const store = legacy_createStore((state = { version: '3.15.0' }) => state);
// The texts are passed in directly, so no backend has to load them before the form asks for
// "login". The key under resources has to equal lng, or the lookup finds nothing.
i18next.init({ lng: 'zh_CN', resources: { zh_CN: { translation: { login: '登录' } } } });

/**
 * Created once at module level: a stack made during a render would be a new component type each
 * time, and its screens would lose their state.
 */
const Stack = createNativeStackNavigator();

/** The state of the account, the login, its rights, the person's position, their figures: each needs the answer before it. */
const QUESTIONS = 5;

/**
 * Draws nothing until signIn replaces it. It is a let because the component arrives by a later
 * import.
 */
let Home: () => ReactNode = () => null;

/**
 * Imitates the time a sign-in takes and doesn't look at what was typed. It resolves once Home is
 * set, which is what the caller's navigation relies on.
 */
async function signIn(): Promise<void> {
  // Milliseconds for each answer, from the page's address. Without the parameter get gives null,
  // which Number turns into 0, so the timers wait for next to nothing.
  const answer = Number(new URLSearchParams(location.search).get('slow'));
  // Awaited one by one, so the waits add up: slow=500 makes at least 5 × 500 = 2500 ms. Started
  // together they would take only about 500.
  for (let i = 0; i < QUESTIONS; i += 1) await new Promise((done) => setTimeout(done, answer));
  // The import starts after the last answer, so loading the module adds to the wait instead of
  // hiding in it. The outer parentheses make this an assignment; without them the brace would open
  // a block.
  ({ Home } = await import('./Home'));
}

/**
 * Children land beside the input, as the button with the eye does for the password. The style
 * comes after the spread, so a style passed in by a caller is overridden.
 */
const Field = ({ children, ...input }: TextInputProps) => (
  <View style={styles.field}>
    <TextInput {...input} style={styles.input} />
    {children}
  </View>
);

/**
 * The name stands below the circle, outside its border.
 */
const Way = ({ name, children }: { name: string; children: ReactNode }) => (
  <Pressable accessibilityRole="button" style={styles.way}>
    <View style={styles.circle}>{children}</View>
    <Text>{name}</Text>
  </Pressable>
);

/**
 * The login button stays disabled until account and password are non-empty and the box is ticked:
 * an account and a password without the tick aren't enough.
 */
function Screen({ navigation }: { navigation: { navigate: (name: string) => void } }) {
  // The snapshot is the version string itself, which compares equal on every read. A selector that
  // built a new object each time would make React render again and again.
  const version = useSyncExternalStore(store.subscribe, () => (store.getState() as { version: string }).version);
  const [language, setLanguage] = useState('简体中文');
  const [account, setAccount] = useState('');
  const [password, setPassword] = useState('');
  const [agrees, setAgrees] = useState(false);
  // Runs once after the first render, so the default language shows until storage answers, and
  // stays if nothing is stored. The void keeps the promise from being returned, since React would
  // take a returned value for a cleanup function.
  useEffect(() => void AsyncStorage.getItem('language').then((stored) => stored && setLanguage(stored)), []);
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.head}>
        <Pressable accessibilityRole="button" style={styles.language}>
          <Languages size={16} />
          <Text>{language}</Text>
          <ChevronDown size={16} />
        </Pressable>
        <View style={styles.goods}>
          <LoginGoods />
        </View>
      </View>
      <View style={styles.form}>
        <Text style={styles.title}>登录 Selvo</Text>
        <Text>用门店分配的账号登录，开始今天的接待</Text>
        <Field placeholder="请输入手机号或账号" value={account} onChangeText={setAccount} />
        <Field placeholder="请输入密码" secureTextEntry value={password} onChangeText={setPassword}>
          <Pressable accessibilityRole="button">
            <Eye size={20} />
          </Pressable>
        </Field>
        <Pressable accessibilityRole="checkbox" style={styles.language} onPress={() => setAgrees(!agrees)}>
          <View style={styles.check} />
          <Text>
            已阅读并同意<Text>《隐私政策》</Text>
            <Text>《用户协议》</Text>
          </Text>
        </Pressable>
        <Pressable
          accessibilityRole="button"
          disabled={!account || !password || !agrees}
          style={styles.button}
          onPress={() => signIn().then(() => navigation.navigate('Home'))}
        >
          <Text>{i18next.t('login')}</Text>
        </Pressable>
      </View>
      <View style={styles.language}>
        <View style={styles.line} />
        <Text>其他登录方式</Text>
        <View style={styles.line} />
      </View>
      <View style={styles.ways}>
        <Way name="手机号登录">
          <Smartphone size={20} />
        </Way>
        <Way name="授权登录">
          <ShieldCheck size={20} />
        </Way>
      </View>
      <Text>版本 {version}</Text>
      <Pressable accessibilityRole="link" style={styles.language}>
        <Text>备案号：沪ICP备00000000号-1A</Text>
        <ChevronRight size={10} />
      </Pressable>
    </ScrollView>
  );
}

/**
 * The style "language" serves four rows, not just the language button, so a change to it moves
 * them all. A circle measures 20 + 2 × 12 + 2 × 1 = 46 across, so a radius of 24 rounds it fully.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 16 },
  head: { height: 170, alignSelf: 'stretch', backgroundColor: '#302E2E' },
  goods: { position: 'absolute', right: 0, bottom: 0, width: 194, height: 104 },
  language: { flexDirection: 'row', alignItems: 'center', gap: 8, margin: 12 },
  form: { alignSelf: 'stretch', padding: 24, gap: 24 },
  title: { fontSize: 24 },
  field: { flexDirection: 'row', borderBottomWidth: 1, height: 50 },
  input: { flex: 1 },
  check: { width: 14, height: 14, borderWidth: 1 },
  button: { height: 48, alignItems: 'center', justifyContent: 'center', backgroundColor: '#E1240B' },
  line: { width: 72, height: 1, backgroundColor: '#E5E5E5' },
  ways: { flexDirection: 'row', gap: 60 },
  way: { alignItems: 'center' },
  circle: { padding: 12, borderWidth: 1, borderRadius: 24 },
});

// Home goes through getComponent, which is called when that screen is rendered. Passing
// component={Home} could hand over the placeholder that was current when the navigator was drawn.
AppRegistry.registerComponent('Bare', () => () => (
  <NavigationContainer>
    <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
      <Stack.Screen name="Screen" component={Screen} />
      <Stack.Screen name="Home" getComponent={() => Home} />
    </Stack.Navigator>
  </NavigationContainer>
));
// The name has to match the one registered above, and the registration has to come first.
AppRegistry.runApplication('Bare', { rootTag: document.getElementById('root') });
