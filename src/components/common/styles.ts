import {
  Dimensions,
  type ImageStyle,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  type ViewStyle,
} from 'react-native';
import { type ColorTheme, useColorTheme } from '#/kit/theme';
import { type Colors, colorsOf } from './colors';

const DESIGN_WIDTH = 390;
/** From 468 wide a screen shows more instead of larger parts. */
const LARGEST_SCALE = 1.2;

const scaleOf = (windowWidth: number) => Math.min(windowWidth / DESIGN_WIDTH, LARGEST_SCALE);

function scaled(size: number, scale: number): number {
  const whole = Math.trunc(size * scale);
  // A line of 1 stays visible on a narrow terminal.
  return whole === 0 && size !== 0 ? Math.sign(size) : whole;
}

/** Turns a design size (on a screen 390 wide) into a layout size of this screen. */
export function px2dp(size: number): number {
  return scaled(size, scaleOf(Dimensions.get('window').width));
}

export type Style = ViewStyle & TextStyle & ImageStyle;
type Sheet = Record<string, Style>;

const SCALED =
  /^(width|height|minWidth|minHeight|maxWidth|maxHeight|fontSize|lineHeight|gap|rowGap|columnGap|top|left|right|bottom|margin.*|padding.*|border.*Radius)$/;

function scaledStyle(style: Style, window: { width: number; height: number }): Style {
  const scale = scaleOf(window.width);
  return Object.fromEntries(
    Object.entries(style).map(([name, value]) => {
      const spansWindow =
        (name === 'width' && value === window.width) || (name === 'height' && value === window.height);
      return [name, typeof value === 'number' && SCALED.test(name) && !spansWindow ? scaled(value, scale) : value];
    }),
  ) as Style;
}

/** Line heights that belong to the type sizes. */
const lineHeights: Record<number, number> = {
  10: 14,
  11: 16,
  12: 18,
  14: 20,
  16: 24,
  18: 26,
  20: 28,
  22: 30,
  24: 32,
  28: 36,
};

const fixedStyles = (c: Colors) =>
  ({
    flex1: { flex: 1 },
    row: { flexDirection: 'row' },
    rowJustifyCenter: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center' },
    rowJustifyLeftCenter: { flexDirection: 'row', justifyContent: 'flex-start', alignItems: 'center' },
    rowJustifyBetween: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
    columnJustifyCenter: { justifyContent: 'center', alignItems: 'center' },
    fontMedium: { fontWeight: '500' },
    fontBold: { fontWeight: '600' },
    textCenter: { textAlign: 'center' },
    bgColorWhite: { backgroundColor: c.card },
    bgColorGray: { backgroundColor: c.page },
    bgColorF5: { backgroundColor: c.field },
    bgColorGrayCC: { backgroundColor: c.outline },
    bgColorRed: { backgroundColor: c.action },
    bgColorRedLight2: { backgroundColor: c.tint },
    borderLine: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: c.line },
    borderAllRed: { borderWidth: 1, borderColor: c.action },
    borderAllGray: { borderWidth: 1, borderColor: c.outline },
  }) satisfies Record<string, Style>;

const spaces: Record<string, keyof Style> = {
  mt: 'marginTop',
  mb: 'marginBottom',
  ml: 'marginLeft',
  mr: 'marginRight',
  mh: 'marginHorizontal',
  mv: 'marginVertical',
  pt: 'paddingTop',
  pb: 'paddingBottom',
  pl: 'paddingLeft',
  pr: 'paddingRight',
  ph: 'paddingHorizontal',
  pv: 'paddingVertical',
  borderRadius: 'borderRadius',
};

type SpaceName =
  'mt' | 'mb' | 'ml' | 'mr' | 'mh' | 'mv' | 'pt' | 'pb' | 'pl' | 'pr' | 'ph' | 'pv' | 'borderRadius' | 'img';
type FontName = 'fontTitle' | 'fontSubtitle' | 'fontRed' | 'fontWhite';

/**
 * Styles that every sheet has, named by their effect: `mt24` is a top margin of 24, `ph12` a horizontal padding,
 * `img16` a square of 16, `fontRed16` red text of size 16 with its line height. Any number will do.
 */
export type CommonStyles = { readonly [name in `${SpaceName | FontName}${number}`]: Style } & Readonly<
  Record<keyof ReturnType<typeof fixedStyles>, Style>
>;

function commonStyle(name: string, c: Colors): Style | undefined {
  const [, kind = '', digits = ''] = /^([a-zA-Z]+?)(\d+)$/.exec(name) ?? [];
  const size = Number(digits);
  const space = spaces[kind];
  if (space) return { [space]: size };
  if (kind === 'img') return { width: size, height: size };
  const color = { fontTitle: c.text, fontSubtitle: c.text2, fontRed: c.action, fontWhite: c.onAction }[kind];
  return color ? { color, fontSize: size, lineHeight: lineHeights[size] ?? Math.round(size * 1.4) } : undefined;
}

/**
 * One style sheet that holds the given entries and, behind them, the common ones. Numbers are design sizes:
 * they pass through `px2dp` here, so that a screen never does it itself.
 */
export function cStyles<S extends Sheet>(
  own: S,
  theme: ColorTheme = 'light',
): Readonly<Record<keyof S, Style>> & CommonStyles {
  const colors = colorsOf[theme];
  const window = Dimensions.get('window');
  const fixed: Sheet = fixedStyles(colors);
  const made: Sheet = {};
  // Common entries are made when first read: a sheet costs only what its screen uses.
  return new Proxy(made, {
    get(_, name) {
      if (typeof name !== 'string') return undefined;
      if (!(name in made)) {
        const style = own[name] ?? fixed[name] ?? commonStyle(name, colors);
        if (style) made[name] = StyleSheet.create({ style: scaledStyle(style, window) }).style;
      }
      return made[name];
    },
  }) as Readonly<Record<keyof S, Style>> & CommonStyles;
}

/**
 * A screen's styles as a hook, in the colours of the current theme and the scale of the current window:
 *
 *   const useStyles = makeStyles((c) => ({ total: { padding: 12, backgroundColor: c.card } }));
 *   const s = useStyles(); // s.total, and s.mt24, s.fontRed16, ...
 */
export function makeStyles<S extends Sheet>(own: (colors: Colors) => S) {
  const made = new Map<string, Readonly<Record<keyof S, Style>> & CommonStyles>();
  return () => {
    const theme = useColorTheme();
    const { width, height } = useWindowDimensions();
    const key = `${theme} ${width} ${height}`;
    const styles = made.get(key) ?? cStyles(own(colorsOf[theme]), theme);
    made.set(key, styles);
    return styles;
  };
}

/** The common styles alone, for a piece without a sheet of its own. */
export const useCommonStyles = makeStyles(() => ({}));

/** Colours for what takes no style: icons, placeholders. */
export const useColors = (): Colors => colorsOf[useColorTheme()];
