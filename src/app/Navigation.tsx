/*
 * Holds the screens of all features in one stack and draws around them what outlives a single
 * screen: watermark, foot bar and overlays. StackFrame wraps the stack and turns its state into a
 * route name, which sets the status bar and tells FootBar whether a bar is needed. The bar's code
 * is loaded on demand and kept in a module variable. On every change of state the container emits
 * `moved` and then calls makeMoves, which it also calls once it is ready.
 */
import { BaseNavigationContainer, DefaultTheme, type NavigationState } from '@react-navigation/native';
import { type ReactNode, useEffect, useLayoutEffect, useReducer } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { KivWatermarkView } from '#/components/page/KivWatermarkView';
import { px2dp, useColors } from '#/components/styles';
import { OverlayHost } from '#/kit/Portal';
import { useColorTheme } from '#/kit/theme';
import { isPrdEnv } from '#/shell/config';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { type OverlayLayer, overlayLayers } from '#/shell/feature';
import { Global } from '#/shell/Global';
import { isANDROID } from '#/shell/platform';
import { useSelect } from '#/shell/store';
import { listenToBackKey } from './backKey';
import { ErrorBoundary } from './ErrorBoundary';
import { routesOf, useFeatures } from './features';
import type { NavigationBar } from './NavigationBar';
import { makeMoves, navigation, router } from './router';
import { ScreenHost } from './ScreenHost';
import { Stack } from './Stack';
import { isSwipeFelt, SwipeBack } from './SwipeBack';
import { isTab, lightContentRoutes } from './tabRoutes';

/** Terminals have no room for assistants and panels. */
const notOnPos: readonly OverlayLayer[] = ['aiEntry', 'aiAgent', 'halfMiniApp', 'aiAssistant'];

function Overlays() {
  const features = useFeatures();
  const pin = useSelect((state) => state.Common.userInfo.pin);
  // The pin comes through useSelect, so aiEntry appears when the store gets one and goes when it
  // is emptied.
  const isShown = (layer: OverlayLayer) =>
    !(Global.isPosDevice && notOnPos.includes(layer)) &&
    !(layer === 'aiEntry' && !pin) &&
    !(layer === 'debugTools' && isPrdEnv);
  // Layers are the outer loop, so the overlays stand in the order of overlayLayers, whichever
  // feature brings them. A feature without an overlay for a layer yields undefined, which React
  // skips. The key is the layer alone, which counts on one feature for each layer. Each overlay
  // has its own boundary, so one that fails leaves the others standing.
  return overlayLayers
    .filter(isShown)
    .flatMap((layer) => features.map((feature) => ({ layer, Overlay: feature.overlays?.[layer] })))
    .map(
      ({ layer, Overlay }) =>
        Overlay && (
          <ErrorBoundary key={layer} name={layer}>
            <Overlay />
          </ErrorBoundary>
        ),
    );
}

function StackFrame({ state, children }: { state: NavigationState; children: ReactNode }) {
  const routeName = state.routes[state.index]?.name ?? '';
  // The dark theme gives light signs on every route, the light theme only on those listed.
  const hasDarkHead = useColorTheme() === 'dark' || lightContentRoutes.includes(routeName);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the page before may have set signs of its own
  useLayoutEffect(() => {
    StatusBar.setBarStyle(hasDarkHead ? 'light-content' : 'dark-content');
  }, [routeName, hasDarkHead]);
  return (
    <View style={styles.whole}>
      <View style={styles.whole}>{children}</View>
      <FootBar routeName={routeName} state={state} />
    </View>
  );
}

/**
 * Lives outside the component, so that one load serves every later mount of FootBar.
 */
let Bar: typeof NavigationBar | undefined;

/** The bar comes with the first home: the sign-in has none. */
function FootBar({ routeName, state }: { routeName: string; state: NavigationState }) {
  // React does not notice an assignment to Bar; counting up forces the render that picks it up.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const isNeeded = isTab(routeName);
  useLayoutEffect(() => {
    // Runs again when isNeeded changes, but does nothing once the bar is there.
    if (!isNeeded || Bar) return;
    let again: ReturnType<typeof setTimeout>;
    const load = () =>
      import('./NavigationBar').then(
        ({ NavigationBar }) => {
          Bar = NavigationBar;
          redraw();
        },
        () => {
          // A failed load is tried again after two seconds, with no limit on the number of tries.
          again = setTimeout(load, 2000);
        },
      );
    void load();
    // Clears a retry that is waiting. An import already under way still finishes and fills Bar for
    // the next home. Without a failure `again` is undefined, which clearTimeout ignores.
    return () => clearTimeout(again);
  }, [isNeeded]);
  // Once loaded, the bar stays mounted on screens without a footer too; NavigationBar itself
  // returns null there.
  return Bar && <Bar router={router} navState={state} />;
}

/** The root: every screen in one stack, the bar at its foot, and what floats above. */
export function Navigation() {
  const c = useColors();
  // With `||` an empty vexaErp falls through to accountName as well, which `??` would not do.
  const name = useSelect(({ Common: { userInfo } }) => userInfo.vexaErp || userInfo.accountName);
  const routes = routesOf(useFeatures());
  // What listenToBackKey returns becomes the cleanup of the effect; elsewhere than on Android
  // nothing is set up.
  useEffect(() => (isANDROID ? listenToBackKey() : undefined), []);
  return (
    <KivWatermarkView
      style={styles.whole}
      watermark={name || ''}
      watermarkTextStyle={{ fontSize: px2dp(18), fontWeight: '600' }}
    >
      {/* Without the links and paths of the usual container: addresses open no screens here. */}
      <BaseNavigationContainer
        ref={navigation}
        theme={{ ...DefaultTheme, colors: { ...DefaultTheme.colors, background: c.page } }}
        onReady={makeMoves}
        onStateChange={() => {
          EventEmitter.emit(eventNameList.moved, undefined);
          makeMoves();
        }}
      >
        <Stack.Navigator
          initialRouteName="Loading"
          layout={StackFrame}
          screenOptions={{ headerShown: false, animation: 'none' }}
        >
          {routes.map(([name, screen]) => (
            <Stack.Screen key={name} name={name} options={{ gestureEnabled: isSwipeFelt(screen) }}>
              {({ route }) => (
                <SwipeBack screen={screen}>
                  <ScreenHost name={name} screen={screen} params={route.params} />
                </SwipeBack>
              )}
            </Stack.Screen>
          ))}
        </Stack.Navigator>
      </BaseNavigationContainer>
      <Overlays />
      <OverlayHost />
    </KivWatermarkView>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
