/*
 * Draws a page's top bar: a left side, a title and a right side. The left side is the caller's or
 * a back button that calls goBack of the nearest RouterContext. Props that the bar doesn't use
 * itself travel on to NavMoreButton, which is drawn only with showMoreNav. The theme comes in from
 * withColorTheme around the bar and picks the dark entries of both style sheets.
 */
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import { Children, type ReactNode, use } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { VexaDevice } from '../device';
import { BG_DARK_2, CT_DARK_1, CT_DARK_3 } from '../palette';
import { t } from '../texts';
import { mergeStyle, type ThemedProps, withColorTheme } from '../theme';
import { VexaThemeText } from '../VexaThemeText';
import { VexaTouchable } from '../VexaTouchable';
import { NavMoreButton, type NavMoreButtonProps } from './NavMoreButton';
import { RouterContext } from './RouterContext';

interface NavigationBarProps extends NavMoreButtonProps {
  /** A function draws what stands in the middle. */
  Title?: string | (() => ReactNode);
  /**
   * Applies to a text only; a Title that is a function styles itself.
   */
  titleStyle?: StyleProp<TextStyle>;
  /**
   * Colours the whole bar, not just the title, and in both themes.
   */
  titleBgColor?: string;
  /**
   * Comes last in the bar's style, so it wins over the theme and titleBgColor.
   */
  navStyle?: StyleProp<ViewStyle>;
  /** Draws what stands in place of the back button. */
  LeftButton?: () => ReactNode;
  /**
   * Without effect once LeftButton is given.
   */
  leftBgColor?: string;
  /** Draws one or several buttons. */
  RightButton?: () => ReactNode;
  /** Whether the more button stands behind them. */
  showMoreNav?: boolean;
}

/** The bar at the top of a page. */
function Bar(props: NavigationBarProps & ThemedProps) {
  const { Title, titleStyle, titleBgColor, navStyle, LeftButton, leftBgColor, RightButton, showMoreNav, ...rest } =
    props;
  // What is left goes to NavMoreButton, so a prop added there passes through without a change
  // here; colorTheme is held back, as that button reads the theme itself.
  const { colorTheme, ...more } = rest;
  const router = use(RouterContext);
  return (
    <View
      style={[mergeStyle(styles, 'bar', colorTheme), titleBgColor ? { backgroundColor: titleBgColor } : null, navStyle]}
    >
      <View style={[styles.side, styles.left]}>
        {LeftButton ? (
          LeftButton()
        ) : (
          <VexaTouchable
            aria-label={t('back_btn')}
            style={[styles.back, { backgroundColor: leftBgColor }]}
            contentContainerStyle={styles.middle}
            onPress={() => router.goBack()}
          >
            {/* Its lines are 10 wide and 17 high. */}
            <ChevronLeft size={30} strokeWidth={1.6} color={colorTheme === 'dark' ? CT_DARK_1 : '#232326'} />
          </VexaTouchable>
        )}
      </View>
      <View style={styles.title}>
        {typeof Title === 'function' ? (
          Title()
        ) : (
          <VexaThemeText role="heading" numberOfLines={1} style={[mergeStyle(words, 'title', colorTheme), titleStyle]}>
            {Title}
          </VexaThemeText>
        )}
      </View>
      <View style={[styles.side, styles.right]}>
        {Children.toArray(RightButton?.())}
        {showMoreNav && <NavMoreButton {...more} />}
      </View>
    </View>
  );
}

export const NavigationBar = withColorTheme({ forwardRef: true })(Bar);

/**
 * The sides lie over the bar and take no room in its row, so the title stays centred whatever
 * number of buttons they hold.
 */
const styles = StyleSheet.create({
  bar: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: VexaDevice.getDpx(1),
    borderBottomColor: 'rgb(203,203,203)',
    backgroundColor: '#FFF',
  },
  barDark: { borderBottomColor: CT_DARK_3, backgroundColor: BG_DARK_2 },
  side: { position: 'absolute', top: 0, bottom: 1, flexDirection: 'row', alignItems: 'center', zIndex: 1 },
  left: { left: 0 },
  right: { right: 0 },
  back: { width: 44, height: 43 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { width: '100%', alignItems: 'center' },
});

/**
 * Apart from the sheet above, where title names the box around this text; mergeStyle finds
 * titleDark by exactly that ending.
 */
const words = StyleSheet.create({
  // Clear of the buttons at both ends.
  title: { paddingHorizontal: 44, fontSize: VexaDevice.getFontSize(36), color: '#232326', textAlign: 'center' },
  titleDark: { color: CT_DARK_1 },
});
