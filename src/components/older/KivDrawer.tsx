import { type ReactNode, useState } from 'react';
import {
  Animated,
  Easing,
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useColors } from '../styles';
import { useUpdates } from './useUpdates';

interface KivDrawerProps {
  visible?: boolean;
  /** What the panel holds. */
  container?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  /** Of the layer that holds everything. */
  kivDrawStyles?: StyleProp<ViewStyle>;
  /** A handle at the panel's left side. */
  icon?: ReactNode;
  iconStyle?: StyleProp<ViewStyle>;
  canPressBlankClose?: boolean;
  /** In place of the drawer's own closing. */
  onPressBlankClose?: () => void;
  /** Width of the strip that stays free; like the duration, in ms, read once. */
  edge?: number;
  duration?: number;
}

const HANDLE = { width: 25, height: 50 };

/** A panel that slides in over its parent from the right. Each update of the owner opens or closes it. */
export function KivDrawer(props: KivDrawerProps) {
  const { visible = false, icon } = props;
  const { card } = useColors();
  const { width, height } = useWindowDimensions();
  const [{ edge, duration, transX }] = useState(() => {
    const edge = props.edge || 70;
    return { edge, duration: props.duration || 100, transX: new Animated.Value(visible ? 0 : width - edge) };
  });
  const [isShow, setShow] = useState(visible);

  const slide = (toValue: number, onStop?: () => void) =>
    Animated.timing(transX, { toValue, duration, easing: Easing.linear, useNativeDriver: true }).start(onStop);
  const close = () => slide(width - edge, () => setShow(false));
  useUpdates(props, () => {
    if (visible === isShow) return;
    if (!visible) return close();
    setShow(true);
    slide(0);
  });

  if (!isShow) return <View />;
  const shift = { transform: [{ translateX: transX }] };
  return (
    <View style={[StyleSheet.absoluteFill, props.kivDrawStyles]}>
      <Pressable
        testID="drawerMask"
        style={[StyleSheet.absoluteFill, styles.mask]}
        onPress={() => props.canPressBlankClose && (props.onPressBlankClose ?? close)()}
      />
      {icon && (
        <Animated.View
          style={[
            styles.handle,
            { left: edge - HANDLE.width, top: (height - HANDLE.height) / 2, backgroundColor: card },
            shift,
            props.iconStyle,
          ]}
        >
          {icon}
        </Animated.View>
      )}
      <Animated.View
        style={[styles.panel, { width: width - edge, backgroundColor: card }, shift, props.containerStyle]}
      >
        {props.container}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  mask: { backgroundColor: 'black', opacity: 0.5 },
  handle: { ...HANDLE, position: 'absolute' },
  panel: { position: 'absolute', top: 0, bottom: 0, right: 0, flexDirection: 'row' },
});
