import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import { useSelect } from '#/shell/store';
import { useCommonStyles } from '../styles';
import { NavigationBar, type NavigationBarProps } from './NavigationBar';

export interface PageContainerProps extends NavigationBarProps {
  hideNavigationBar?: boolean;
  /** The body scrolls as one piece. Long lists scroll by themselves and leave this out. */
  needScroll?: boolean;
  /** The shell's bottom tab bar stands below: no room is left for the system's bottom bar. */
  hasBottomTabBar?: boolean;
  /** Style of the body; its background also colours the page behind the bar. */
  style?: StyleProp<ViewStyle>;
  /** Laid on the page's root. */
  colorTheme?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The frame of a screen: a navigation bar, and below it the body with room for the system's bottom bar. */
export function PageContainer(props: PageContainerProps) {
  const { hideNavigationBar, needScroll, hasBottomTabBar, style, colorTheme, children, ...bar } = props;
  const s = useCommonStyles();
  const bottomBarHeight = useSelect((state) => state.commonModelStyles.bottomBarHeight);
  const room = { paddingBottom: hasBottomTabBar ? 0 : bottomBarHeight };
  const body = <View style={[s.flex1, room, style]}>{children}</View>;
  return (
    <View style={[s.flex1, colorTheme, { backgroundColor: ownBackground(style) }]}>
      {!hideNavigationBar && <NavigationBar {...bar} />}
      {needScroll ? (
        <ScrollView
          style={s.flex1}
          contentContainerStyle={{ flexGrow: 1 }}
          showsVerticalScrollIndicator={false}
          showsHorizontalScrollIndicator={false}
          nestedScrollEnabled
        >
          {body}
        </ScrollView>
      ) : (
        body
      )}
    </View>
  );
}

const ownBackground = (style: StyleProp<ViewStyle>) =>
  style && typeof style === 'object' && 'backgroundColor' in style ? style.backgroundColor : undefined;
