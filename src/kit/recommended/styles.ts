/*
 * Holds the looks of the whole recommended block, from the head and the product cells to the
 * footer. Components take a style directly, or by its name through `mergeStyle` together with the
 * colour theme. The entries ending in "Dark" carry colours alone, so sizes and layout stay in the
 * base entry of the same name. Most sizes are scaled by `rpx` and `fpt`.
 */
import { StyleSheet } from 'react-native';
import { VexaDevice } from '../device';
import { BG_DARK_1, BG_DARK_2, CT_DARK_1, CT_DARK_2, RED_DARK } from '../palette';

/**
 * Both are called without their object. The sizes made with them are worked out once, when the
 * module loads, while the cells take their width from the window on each render.
 */
const { getRpx: rpx, getFontSize: fpt } = VexaDevice;

/** The line between two products, and below each. */
export const GAP = rpx(6);

/**
 * Shared by the spacer, the cells' lower border, the head and the footer, so that the gaps look
 * like one surface behind the products.
 */
const GROUND = '#f0f2f5';

/**
 * Two entries depend on their numbers. `notch` has no size of its own: its transparent upper and
 * lower borders cut the right one into a triangle pointing left. `aboveHomeBar` adds 34 to both
 * the height and the lower padding of `footer`, so the room for the text stays 18: 38 - 10 - 10,
 * and 72 - 10 - 44.
 */
export const styles = StyleSheet.create({
  row: { flexDirection: 'row', width: '100%' },
  spacer: { width: GAP, backgroundColor: GROUND },
  spacerDark: { backgroundColor: BG_DARK_1 },
  cell: { alignSelf: 'stretch', backgroundColor: '#fff', borderBottomWidth: GAP, borderBottomColor: GROUND },
  cellDark: { backgroundColor: BG_DARK_2, borderBottomColor: BG_DARK_1 },
  names: { height: rpx(96), paddingTop: rpx(12), paddingHorizontal: rpx(8) },
  name: { marginBottom: rpx(5), fontSize: rpx(26), lineHeight: rpx(36), color: '#232326' },
  nameDark: { color: CT_DARK_1 },
  price: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'flex-start',
    marginTop: rpx(10),
    marginHorizontal: rpx(8),
    marginBottom: rpx(20),
  },
  red: { color: '#F23030' },
  redDark: { color: RED_DARK },
  words: { fontSize: rpx(36) },
  small: { fontSize: fpt(26) },
  large: { fontSize: fpt(36) },

  second: { flexDirection: 'row', alignItems: 'flex-end' },
  secondPrice: { marginLeft: rpx(18), bottom: rpx(1), fontSize: rpx(26), color: '#232326' },
  secondPriceDark: { color: '#ECECEC' },
  label: { width: rpx(64), height: rpx(22), marginLeft: rpx(3), left: rpx(5), bottom: rpx(7) },

  stages: {
    flexDirection: 'row',
    alignItems: 'center',
    height: rpx(40),
    marginBottom: rpx(7),
    flexShrink: 1,
    overflow: 'hidden',
  },
  stage: { fontSize: fpt(22) },
  period: { marginLeft: rpx(2) },
  rise: { marginLeft: rpx(11), fontSize: fpt(22), color: '#686868' },
  riseDark: { color: CT_DARK_2 },
  tag: { flexDirection: 'row', alignItems: 'center', marginLeft: rpx(20), bottom: rpx(1) },
  /** Points at the price. */
  notch: {
    borderTopWidth: fpt(7) / 2,
    borderBottomWidth: fpt(7) / 2,
    borderRightWidth: rpx(6),
    borderTopColor: 'transparent',
    borderBottomColor: 'transparent',
    borderRightColor: '#f02323',
  },
  notchDark: { borderRightColor: RED_DARK },
  tagBox: {
    height: rpx(26),
    justifyContent: 'center',
    paddingLeft: rpx(4),
    paddingRight: rpx(3),
    paddingVertical: rpx(2),
    backgroundColor: '#f02323',
  },
  tagBoxDark: { backgroundColor: RED_DARK },
  tagText: { fontSize: fpt(20), lineHeight: rpx(22), color: '#FFF' },
  tagTextDark: { color: CT_DARK_1 },
  unit: { flexShrink: 1, marginLeft: rpx(8), bottom: rpx(4), fontSize: fpt(22) },

  head: { height: rpx(70), alignItems: 'center', justifyContent: 'center', backgroundColor: GROUND },
  headDark: { backgroundColor: BG_DARK_1 },
  headPicture: { width: rpx(224), height: rpx(30) },

  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: 38,
    paddingTop: 10,
    paddingBottom: 10,
    backgroundColor: GROUND,
  },
  footerDark: { backgroundColor: BG_DARK_1 },
  aboveHomeBar: { height: 72, paddingBottom: 44 },
  footerText: { fontSize: fpt(26), color: '#81838e' },
  footerTextDark: { color: CT_DARK_2 },
});
