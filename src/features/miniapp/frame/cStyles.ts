/*
 * Makes the style sheets of the mini-app frame, turning design sizes into sizes for the current
 * window. `cStyles` scales a copy of the common styles and the caller's record, then joins both in
 * one sheet. The window is read when a sheet is made, so sheets made at module load, `baseStyles`
 * among them, keep their sizes when the window changes.
 */
import { Dimensions, type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

/**
 * The intersection lets one entry be passed to a view, a text or an image alike.
 */
type FrameStyle = ViewStyle & TextStyle & ImageStyle;
type Styles = Record<string, FrameStyle>;

export const ColorEnum = {
  White_FF: '#FFFFFF',
  Black_1A: '#1A1A1A',
  Gray_80: '#808080',
  Gray_F5: '#F5F5F5',
  Red_FA: '#FA2C19',
} as const;

const LayoutEnum = {
  ROW: 'row',
  COLUMN: 'column',
  CENTER: 'center',
  FLEX_START: 'flex-start',
  FLEX_END: 'flex-end',
  SPACE_BETWEEN: 'space-between',
  SPACE_AROUND: 'space-around',
  WRAP: 'wrap',
} as const;

const title = (fontSize: number) => ({ fontSize, color: ColorEnum.Black_1A });
const square = (side: number) => ({ width: side, height: side });
const { ROW, COLUMN, CENTER, FLEX_START, SPACE_BETWEEN, SPACE_AROUND, WRAP } = LayoutEnum;

/** In design sizes; every sheet that `cStyles` makes has them. */
const commonStyles = {
  bgColorWhite: { backgroundColor: ColorEnum.White_FF },
  bgColorGray: { backgroundColor: ColorEnum.Gray_80 },
  bgColorRed: { backgroundColor: ColorEnum.Red_FA },
  fontTitle16: title(16),
  fontTitle22: title(22),
  fontTitle24: title(24),
  fontBold: { fontWeight: 'bold', fontFamily: 'System' },
  img20: square(20),
  img24: square(24),
  img48: square(48),
  flex1: { flex: 1 },
  flexWrap: { flexWrap: WRAP },
  row: { flexDirection: ROW },
  rowLeftCenter: { flexDirection: ROW, justifyContent: FLEX_START, alignItems: CENTER },
  rowBetweenNull: { flexDirection: ROW, justifyContent: SPACE_BETWEEN },
  rowAroundNull: { flexDirection: ROW, justifyContent: SPACE_AROUND },
  rowCenterCenter: { flexDirection: ROW, justifyContent: CENTER, alignItems: CENTER },
  columnCenterNull: { flexDirection: COLUMN, alignItems: CENTER },
  columnCenterCenter: { flexDirection: COLUMN, justifyContent: CENTER, alignItems: CENTER },
  borderRadius12: { borderRadius: 12 },
  mt8: { marginTop: 8 },
  mt12: { marginTop: 12 },
  ml8: { marginLeft: 8 },
  m8: { margin: 8 },
  m12: { margin: 12 },
  ph12: { paddingHorizontal: 12 },
  pv12: { paddingVertical: 12 },
} as const satisfies Record<string, FrameStyle>;

/**
 * The window width at which sizes stay as written. At 780 a size of 12 becomes 24; at 375 it is
 * 11.54, cut to 11.
 */
const DESIGN_WIDTH = 390;
const SCALED =
  /^(width|height|fontSize|(margin|padding)(Left|Right|Top|Bottom|Vertical|Horizontal)|border((Top|Bottom)(Left|Right))?Radius)$/;

/** A design size as it is on this screen. */
export const px2dp = (size: number): number => Math.trunc((size * Dimensions.get('window').width) / DESIGN_WIDTH);

/** Scales the styles of a record in place; what spans the window stays as it is. */
function objPx2dp<T extends object>(styles: T): T {
  const window = Dimensions.get('window');
  for (const style of Object.values(styles) as Record<string, unknown>[]) {
    for (const [name, value] of Object.entries(style)) {
      // A width equal to the window's is already a real size: at 780 it would otherwise grow to
      // 1560.
      const spansWindow = (name === 'width' || name === 'height') && value === window[name];
      // The finite check passes over strings such as `100%` and `auto`.
      if (SCALED.test(name) && Number.isFinite(value) && !spansWindow) style[name] = px2dp(value as number);
    }
  }
  return styles;
}

/**
 * Copies each style because `objPx2dp` writes into it. Scaling the shared constants themselves
 * would add up from sheet to sheet: at a width of 780, 12 would become 24, then 48.
 */
const scaledCommonStyles = () =>
  objPx2dp(Object.fromEntries(Object.entries(commonStyles).map(([name, style]) => [name, { ...style }])));

type Sheet<T> = Record<keyof typeof commonStyles | keyof T, FrameStyle>;

/** The common styles and the given ones, for this screen. The given record is scaled in place: it serves once. */
export function cStyles<T extends Styles>(styles?: T): Sheet<T> {
  try {
    // The given styles come last, so one that shares a common name replaces that style whole; the
    // two aren't merged.
    return StyleSheet.create<Styles>({ ...scaledCommonStyles(), ...(styles && objPx2dp(styles)) }) as Sheet<T>;
  } catch {
    // If scaling or creating throws, the sheet holds the common styles only. They are copied and
    // scaled afresh, so nothing half done is carried over.
    return StyleSheet.create<Styles>(scaledCommonStyles()) as Sheet<T>;
  }
}

/** The common styles alone. */
export const baseStyles = cStyles({});
