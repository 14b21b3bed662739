import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  Animated,
  BackHandler,
  Platform,
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { t } from '#/i18n/i18n';
import { mergeStyle, useColorTheme } from '#/kit/theme';
import { useFocusTrap } from '#/kit/useFocusTrap';
import { VexaDrawerLayout } from '#/kit/VexaDrawerLayout';
import { curve, isMotionReduced } from '../motion';
import { PageOverlay } from '../page/PageOverlay';
import { px2dp } from '../styles';

const { left: Left, right: Right } = VexaDrawerLayout.DrawerPosition;
/** The side on which the panel stands, as the direction of the row that holds it. */
const DrawerPosition = { Left, Right } as const;

interface KivDrawerLayoutProps {
  visible?: boolean;
  /** What a screen reader calls the panel; without it, its first heading. */
  title?: string;
  /** Of the panel; without it the panel is as wide as its content. */
  drawerWidth?: number;
  drawerPosition?: typeof Left | typeof Right;
  /** Of the way in and out, in ms. */
  duration?: number;
  /** A press beside the panel has closed the drawer: `visible` has to follow. */
  onDrawerClose: () => void;
  onDrawerOpen?: () => void;
  overlayStyle?: StyleProp<ViewStyle>;
  /** Style of the panel. */
  bodyStyle?: StyleProp<ViewStyle>;
  /** Style of the row that holds the dimmed rest and the panel. */
  style?: StyleProp<ViewStyle>;
  touchStyle?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  children?: ReactNode;
}

/** A panel that slides in from the side over the dimmed screen. One may open another from within. */
export function KivDrawerLayout({ visible = false, ...rest }: KivDrawerLayoutProps) {
  if (!visible) return null;
  return (
    <PageOverlay>
      <Drawer {...rest} />
    </PageOverlay>
  );
}
KivDrawerLayout.DrawerPosition = DrawerPosition;

function Drawer(props: KivDrawerLayoutProps) {
  const { drawerWidth, drawerPosition = Right, duration = 200, onDrawerClose, onDrawerOpen } = props;
  const theme = useColorTheme();
  const window = useWindowDimensions();
  const box = useRef<View>(null);
  const [measured, setMeasured] = useState(0);
  /** 0 closed, 1 open. */
  const [openness] = useState(() => new Animated.Value(isMotionReduced() ? 1 : 0));
  useFocusTrap(box);

  const move = (toValue: 0 | 1, onStop?: () => void) =>
    Animated.timing(openness, {
      toValue,
      duration: isMotionReduced() ? 0 : duration,
      easing: curve,
      useNativeDriver: Platform.OS !== 'web',
    }).start(() => onStop?.());
  const open = useEffectEvent(() => move(1, onDrawerOpen));
  useEffect(() => {
    open();
    // The back key leaves the drawer open, and the page below it too.
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => true);
    return () => subscription.remove();
  }, []);

  const way = (drawerWidth || measured || window.width) * (drawerPosition === Left ? -1 : 1);
  const translateX = openness.interpolate({ inputRange: [0, 1], outputRange: [way, 0] });
  return (
    <View
      ref={box}
      role="dialog"
      aria-modal
      aria-label={props.title}
      tabIndex={-1}
      style={[styles.wrapper, { flexDirection: drawerPosition }, props.style]}
    >
      <Pressable
        role="button"
        aria-label={props.accessibilityLabel ?? t('back')}
        style={[StyleSheet.absoluteFill, props.touchStyle]}
        onPress={() => move(0, onDrawerClose)}
      >
        <Animated.View
          style={[styles.whole, mergeStyle(styles, 'overlay', theme), { opacity: openness }, props.overlayStyle]}
        />
      </Pressable>
      <Animated.View
        onLayout={({ nativeEvent }) => setMeasured(nativeEvent.layout.width)}
        style={[
          mergeStyle(styles, 'content', theme),
          { borderTopLeftRadius: px2dp(8), transform: [{ translateX }] },
          drawerWidth ? { width: drawerWidth } : null,
          props.bodyStyle,
        ]}
      >
        {props.children}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  wrapper: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', overflow: 'hidden', outlineWidth: 0 },
  whole: { flex: 1 },
  overlay: { backgroundColor: 'rgba(0,0,0,0.5)' },
  overlayDark: { backgroundColor: 'rgba(0,0,0,0.9)' },
  content: { backgroundColor: '#FFF', overflow: 'hidden' },
  contentDark: { backgroundColor: '#1D1B1B' },
});
