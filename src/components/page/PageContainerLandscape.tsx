/*
 * Lays out a landscape page: a ground, over it an optional bar, and a body that fills the rest.
 * The bar is a row of back control, middle and right content; `BackControl` and `Middle` are
 * handed all props of the frame and pick their own. The height of the system's bottom bar comes
 * from the store and becomes padding of the body, unless a tab bar stands below.
 */
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { useSelect } from '#/shell/store';
import { KivTouchableOpacity } from '../button/KivTouchableOpacity';
import { LandscapeGround } from '../images/LandscapeGround';
import { Picture, type PictureSource } from '../images/Picture';
import { makeStyles, useColors } from '../styles';

interface Props {
  hideNavigationBar?: boolean;
  navigationBarStyle?: StyleProp<ViewStyle>;
  /** Runs in place of leaving the page. */
  leftFunc?: () => void;
  leftIcon?: PictureSource;
  /** Stands beside the back arrow. */
  leftTxt?: string;
  leftTxtStyle?: StyleProp<TextStyle>;
  /** The bar lies over the top of the body. */
  immerse?: boolean;
  /**
   * Read only with `immerse`. It is merged after `navigationBarStyle`, so it replaces a background
   * given there; without it the bar is transparent.
   */
  immerseBackgroundColor?: string;
  title?: string;
  /**
   * Takes precedence over `title` and `middleCon`.
   */
  titleView?: ReactNode;
  titleStyle?: StyleProp<TextStyle>;
  titlePosition?: 'left' | 'middle';
  /**
   * Shown only when there is neither a `titleView` nor a `title`.
   */
  middleCon?: ReactNode;
  /**
   * Without it an empty view is the third child of the row. `space-between` would otherwise push
   * `middleCon` to the right edge.
   */
  rightCon?: ReactNode;
  hasBottomTabBar?: boolean;
  /**
   * Merged after the room for the bottom bar, so a `paddingBottom` in it replaces that room.
   */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The frame of the landscape pages of tablets and large screens. */
export function PageContainerLandscape(props: Props) {
  const s = useStyles();
  const bottomBarHeight = useSelect((state) => state.commonModelStyles.bottomBarHeight);
  return (
    <View style={s.flex1}>
      <LandscapeGround />
      {!props.hideNavigationBar && (
        <View
          style={[
            s.bar,
            s.bgColorWhite,
            props.navigationBarStyle,
            props.immerse && [s.immersed, { backgroundColor: props.immerseBackgroundColor ?? 'transparent' }],
          ]}
        >
          <View style={s.row}>
            <BackControl {...props} />
            <Middle {...props} />
            {props.rightCon ?? <View />}
          </View>
        </View>
      )}
      <View style={[s.flex1, { paddingBottom: props.hasBottomTabBar ? 0 : bottomBarHeight }, props.style]}>
        {props.children}
      </View>
    </View>
  );
}

/**
 * Draws the arrow and, if there is one, the text beside it, which also serves as the button's
 * label. A `leftFunc` replaces `Actions.pop()`, so a page that passes one has to leave by itself.
 */
function BackControl({ leftFunc, leftIcon = ChevronLeft, leftTxt, leftTxtStyle, immerse, navigationBarStyle }: Props) {
  const s = useStyles();
  const colors = useColors();
  // White on the dark ground; the plain bar is white itself.
  const onGround = immerse || StyleSheet.flatten(navigationBarStyle)?.backgroundColor !== undefined;
  // A bar style may be a nested list, hence the flattening above. `[{ padding: 4 }, {
  // backgroundColor: 'red' }]` gives `onAction`, `[{ padding: 4 }]` gives `text`. `leftTxtStyle`
  // comes later and can recolour the words, but not the arrow.
  const color = onGround ? colors.onAction : colors.text;
  return (
    <KivTouchableOpacity
      role="button"
      aria-label={leftTxt ?? t('back')}
      timeOut={500}
      hitSlop={6}
      style={s.rowJustifyLeftCenter}
      onPress={() => (leftFunc ? leftFunc() : Actions.pop())}
    >
      <View style={s.arrow}>
        <Picture source={leftIcon} size={22} color={color} />
      </View>
      {leftTxt ? <Text style={[s.fontWhite22, { color }, leftTxtStyle]}>{leftTxt}</Text> : null}
    </KivTouchableOpacity>
  );
}

function Middle({ titleView, title, titleStyle, titlePosition = 'left', middleCon }: Props) {
  const s = useStyles();
  // An empty title counts as none, so `middleCon` gets its turn.
  if (titleView || !title) return titleView ?? middleCon;
  return (
    <View style={[s.titleBox, titlePosition === 'left' ? s.leftTitle : s.middleTitle]}>
      <Text role="heading" numberOfLines={1} style={[s.fontTitle24, s.fontBold, s.maxWidth800, titleStyle]}>
        {title}
      </Text>
    </View>
  );
}

/**
 * The bar is 96 high: a row of 32 with margins of 32 above and below. `immersed` takes it out of
 * the flow, so the body starts at the top, and its `zIndex` keeps it above that body, which is
 * drawn later. A middle title spans the whole row to be centred on it; -1 puts it beneath the back
 * control, which it would otherwise cover.
 */
const useStyles = makeStyles(() => ({
  bar: { width: '100%' },
  immersed: { position: 'absolute', zIndex: 5 },
  row: {
    height: 32,
    marginLeft: 24,
    marginRight: 32,
    marginVertical: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  arrow: { margin: 8 },
  titleBox: { height: '100%', justifyContent: 'center' },
  leftTitle: { flex: 1, marginLeft: 27 },
  middleTitle: { position: 'absolute', left: 0, right: 0, alignItems: 'center', zIndex: -1 },
  maxWidth800: { maxWidth: 800 },
}));
