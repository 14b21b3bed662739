/*
 * Draws a row of buttons under a stack of panes and shows the pane whose place matches the
 * selected button. `KivTabBar` reads the selection from `isSelected` in its props and keeps the
 * last one in state, so an update that selects nothing leaves it where it was. A press goes to the
 * button's own `onPress`, and the bar moves once its owner sends new props. Panes are mounted when
 * first selected and hidden afterwards.
 */
import { Children, type ReactNode, useState } from 'react';
import {
  type ColorValue,
  ImageBackground,
  type ImageSourcePropType,
  type ImageStyle,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Picture, type PictureSource } from '../images/Picture';
import { makeStyles, px2dp } from '../styles';
import { KivDot, type KivDotProps } from './KivDot';

export interface TabButton {
  /** Tells it from the others, too. */
  title: string;
  /** A picture, or an element with `IconsCustom`. */
  icon?: PictureSource | ReactNode;
  iconSelected?: PictureSource | ReactNode;
  iconStyle?: StyleProp<ImageStyle>;
  /**
   * If several buttons say so, the last of them wins.
   */
  isSelected?: boolean;
  /** Counts until a button is selected. */
  defaultSelect?: boolean;
  /** Without it there is no badge. */
  dotText?: string;
  cornerMarkView?: ReactNode;
  titleStyle?: StyleProp<TextStyle>;
  tabButtonItemViewStyle?: StyleProp<ViewStyle>;
  onPress?: () => void;
}

interface KivTabBarProps {
  tabButtons: readonly TabButton[];
  /**
   * A numeric height in here becomes the height of the bar and is taken off the panes.
   */
  tabButtonsStyle?: StyleProp<ViewStyle>;
  width: number;
  /**
   * Panes and bar together.
   */
  height: number;
  backgroundImage?: ImageSourcePropType;
  backgroundColor?: ColorValue;
  /** How much of a button shows under the finger; without it, all. */
  touchOpacity?: number;
  IconsCustom?: boolean;
  selectButtonTextStyle?: StyleProp<TextStyle>;
  dotStyle?: StyleProp<ViewStyle>;
  titleType?: KivDotProps['titleType'];
  dotTextStyle?: StyleProp<TextStyle>;
  rootStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  /** One pane for each button. */
  children?: ReactNode;
}

/**
 * What `findLastIndex` returns when no button matches.
 */
const NONE = -1;

/** Buttons at the foot, with a pane above for each. Its owner says which one is selected; a press only reports. */
export function KivTabBar(props: KivTabBarProps) {
  const { tabButtons, width, height, backgroundImage, backgroundColor } = props;
  const s = useStyles();
  // Runs at the first render, so a later change of `defaultSelect` moves nothing. Of two defaults
  // the last one counts.
  const [selected, setSelected] = useState(() => tabButtons.findLastIndex(({ defaultSelect }) => defaultSelect));
  const asked = tabButtons.findLastIndex(({ isSelected }) => isSelected);
  // Setting state while rendering makes React render again before it goes on to the children, so
  // the old pane isn't drawn in between. The comparison ends the repetition: without it each
  // render would ask for another.
  if (asked !== NONE && asked !== selected) setSelected(asked);
  /** Panes that have been on show keep what was done in them. */
  const [shown, setShown] = useState<readonly number[]>([]);
  if (selected !== NONE && !shown.includes(selected)) setShown([...shown, selected]);

  const { height: given } = StyleSheet.flatten(props.tabButtonsStyle) ?? {};
  // A height can be subtracted only as a number. With a `height` of 200 and a bar of 50 the panes
  // get 150.
  const barHeight = typeof given === 'number' ? given : px2dp(60);
  const room = { width, height: height - barHeight };
  // `tabButtonsStyle` comes last and so overrides what stands before it.
  const bar = [s.bar, { width, height: barHeight }, !backgroundImage && { backgroundColor }, props.tabButtonsStyle];
  // Titles serve as keys, so they must differ. Order matters too: the third button belongs to the
  // third child, and a null child still takes up its place.
  const buttons = tabButtons.map((button, place) => (
    <Button key={button.title} {...props} button={button} isOn={place === selected} />
  ));
  return (
    <View style={[{ width, height }, props.rootStyle]}>
      <View style={[room, props.contentStyle]}>
        {Children.map(props.children, (pane, place) => (
          <View style={[room, place !== selected && s.hidden]}>{shown.includes(place) && pane}</View>
        ))}
      </View>
      {backgroundImage ? (
        <ImageBackground role="tablist" source={backgroundImage} style={bar}>
          {buttons}
        </ImageBackground>
      ) : (
        <View role="tablist" style={bar}>
          {buttons}
        </View>
      )}
    </View>
  );
}

interface ButtonProps extends KivTabBarProps {
  button: TabButton;
  isOn: boolean;
}

/**
 * `look` is what remains of the bar's props; badge and selected title take their styles from it. A
 * `touchOpacity` of 0 counts as not given, because `||` passes on to 1.
 */
function Button({ button, isOn, touchOpacity, IconsCustom, ...look }: ButtonProps) {
  const s = useStyles();
  const { title, dotText } = button;
  const icon = button.isSelected ? button.iconSelected : button.icon;
  return (
    <Pressable
      role="tab"
      aria-selected={isOn}
      style={({ pressed }) => [s.button, pressed && { opacity: touchOpacity || 1 }]}
      onPress={() => button.onPress?.()}
    >
      <View style={[s.column, button.tabButtonItemViewStyle]}>
        {IconsCustom
          ? (icon as ReactNode)
          : icon && <Picture source={icon as PictureSource} style={button.iconStyle} />}
        <KivDot
          visible={Boolean(dotText)}
          title={dotText}
          titleType={look.titleType}
          titleStyle={look.dotTextStyle}
          viewStyle={[s.dot, look.dotStyle]}
        />
        {button.cornerMarkView}
        <Text numberOfLines={1} style={[s.title, button.titleStyle, isOn && look.selectButtonTextStyle]}>
          {title}
        </Text>
      </View>
    </Pressable>
  );
}

const useStyles = makeStyles((c) => ({
  hidden: { display: 'none' },
  bar: { flexDirection: 'row' },
  button: { flex: 1 },
  column: { flex: 1, marginVertical: 4, alignItems: 'center', justifyContent: 'center' },
  dot: { top: 0, left: 56 },
  title: { fontSize: 12, lineHeight: 18, color: c.text },
}));
