import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type EventMapBase,
  type ParamListBase,
  type StackNavigationState,
  StackRouter,
  useNavigationBuilder,
  useTheme,
} from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

type Props = DefaultNavigatorOptions<
  ParamListBase,
  string | undefined,
  StackNavigationState<ParamListBase>,
  object,
  EventMapBase,
  unknown
>;

/** Screens above each other, of which the top one shows. The native stack brings headers and moves that a browser never draws. */
function ScreenStack(props: Props) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, props);
  const backgroundColor = useTheme().colors.background;
  return render(
    <View style={styles.whole}>
      {state.routes.map((route, i) => (
        <View
          key={route.key}
          style={[StyleSheet.absoluteFill, { backgroundColor }, i !== state.index && styles.covered]}
        >
          {descriptors[route.key]?.render()}
        </View>
      ))}
    </View>,
  );
}

export const Stack = createNavigatorFactory(ScreenStack)();

const styles = StyleSheet.create({ whole: { flex: 1 }, covered: { display: 'none' } });
