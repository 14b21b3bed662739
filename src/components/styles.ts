import {
  Dimensions,
  type ImageStyle,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  type ViewStyle,
} from 'react-native';
import { px2dp, scaled, scaleOf } from '#/kit/scale';
import { useColorTheme } from '#/kit/theme';
import type { ColorTheme } from '#/kit/VexaAppearance';
import { type Colors, colorsOf } from './colors';

export { px2dp };

type Style = ViewStyle & TextStyle & ImageStyle;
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
    /** In the middle, and on large screens no wider than what is filled in or read line by line. */
    formWidth: { width: '100%', maxWidth: 560, alignSelf: 'center' },
    row: { flexDirection: 'row' },
    column: { flexDirection: 'column' },
    columnStretchTop: { flexDirection: 'column', alignItems: 'stretch', justifyContent: 'flex-start' },
    rowJustifyCenter: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center' },
    rowJustifyLeftCenter: { flexDirection: 'row', justifyContent: 'flex-start', alignItems: 'center' },
    rowJustifyRightCenter: { flexDirection: 'row', justifyContent: 'flex-end', alignItems: 'center' },
    rowJustifyLeftRightCenter: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
    columnJustifyCenter: { justifyContent: 'center', alignItems: 'center' },
    fontMedium: { fontWeight: '500' },
    fontBold: { fontWeight: '600' },
    fontUnderLine: { textDecorationLine: 'underline' },
    textCenter: { textAlign: 'center' },
    bgColorWhite: { backgroundColor: c.card },
    bgColorGray: { backgroundColor: c.page },
    bgColorF5: { backgroundColor: c.field },
    bgColorGrayCC: { backgroundColor: c.outline },
    bgColorRed: { backgroundColor: c.action },
    bgColorRedLight2: { backgroundColor: c.tint },
    bgColorSemiTransparent: { backgroundColor: c.mask },
    borderLine: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: c.line },
    borderTopLine: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: c.line },
    borderT_lightGray: { borderTopWidth: 1, borderTopColor: c.line },
    borderR_lightGray: { borderRightWidth: 1, borderRightColor: c.line },
    borderAllRed: { borderWidth: 1, borderColor: c.action },
    borderAllGray: { borderWidth: 1, borderColor: c.outline },
  }) satisfies Record<string, Style>;

const measures: Record<string, keyof Style> = {
  width: 'width',
  height: 'height',
  lHeight: 'lineHeight',
  mt: 'marginTop',
  mb: 'marginBottom',
  ml: 'marginLeft',
  mr: 'marginRight',
  mh: 'marginHorizontal',
  mv: 'marginVertical',
  p: 'padding',
  pt: 'paddingTop',
  pb: 'paddingBottom',
  pl: 'paddingLeft',
  pr: 'paddingRight',
  ph: 'paddingHorizontal',
  pv: 'paddingVertical',
  borderRadius: 'borderRadius',
};

type MeasureName =
  | ('width' | 'height' | 'lHeight' | 'img' | 'borderRadius')
  | ('mt' | 'mb' | 'ml' | 'mr' | 'mh' | 'mv')
  | ('p' | 'pt' | 'pb' | 'pl' | 'pr' | 'ph' | 'pv');
type FontName = 'fontTitle' | 'fontSubtitle' | 'fontRed' | 'fontWhite';

/**
 * Styles that every sheet has, named by their effect: `mt24` is a top margin of 24, `ph12` a horizontal padding,
 * `img16` a square of 16, `fontRed16` red text of size 16 with its line height. Any number will do.
 */
export type CommonStyles = { readonly [name in `${MeasureName | FontName}${number}`]: Style } & Readonly<
  Record<keyof ReturnType<typeof fixedStyles>, Style>
>;

function commonStyle(name: string, c: Colors): Style | undefined {
  const [, kind = '', digits = ''] = /^([a-zA-Z]+?)(\d+)$/.exec(name) ?? [];
  const size = Number(digits);
  const measure = measures[kind];
  if (measure) return { [measure]: size };
  if (kind === 'img') return { width: size, height: size };
  const color = { fontTitle: c.text, fontSubtitle: c.text2, fontRed: c.actionText, fontWhite: c.onAction }[kind];
  return color ? { color, fontSize: size, lineHeight: lineHeights[size] ?? Math.round(size * 1.4) } : undefined;
}

/**
 * One style sheet that holds the given entries and, behind them, the common ones. Numbers are design sizes:
 * they pass through `px2dp` here, so that a screen never does it itself.
 */
function cStyles<S extends Sheet>(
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
  type Made = { width: number; height: number; sheet: Readonly<Record<keyof S, Style>> & CommonStyles };
  const made: Partial<Record<ColorTheme, Made>> = {};
  return () => {
    const theme = useColorTheme();
    const { width, height } = useWindowDimensions();
    let current = made[theme];
    if (current?.width !== width || current.height !== height) {
      current = { width, height, sheet: cStyles(own(colorsOf[theme]), theme) };
      made[theme] = current;
    }
    return current.sheet;
  };
}

/** The common styles alone, for a piece without a sheet of its own. */
export const useCommonStyles = makeStyles(() => ({}));

/** Colours for what takes no style: icons, placeholders. */
export const useColors = (): Colors => colorsOf[useColorTheme()];
