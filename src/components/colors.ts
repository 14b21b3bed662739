import type { ColorTheme } from '#/kit/VexaAppearance';

/** The colours of one theme. Names say what a colour is for, so that both themes read the same code. */
export interface Colors {
  page: string;
  card: string;
  field: string;
  line: string;
  outline: string;
  text: string;
  text2: string;
  /** Arrows, clear marks, empty check marks; never words. */
  text3: string;
  off: string;
  ink: string;
  /** A chosen chip and its words. */
  chosen: string;
  onChosen: string;
  action: string;
  actionPressed: string;
  /** Red words on card. */
  actionText: string;
  /** Red words on tint or page. */
  deep: string;
  mark: string;
  tint: string;
  onAction: string;
  search: string;
  done: string;
  doneText: string;
  doneTint: string;
  attention: string;
  attentionText: string;
  attentionTint: string;
  notice: string;
  noticeText: string;
  noticeTint: string;
  /** Figures of sales over the counter. */
  posText: string;
  /** The ground of the reader's own row among those of others. */
  ownRow: string;
  mask: string;
}

const light: Colors = {
  page: '#F2F2F2',
  card: '#FFFFFF',
  field: '#F5F5F5',
  line: '#E8E8E8',
  outline: '#CCCCCC',
  text: '#262626',
  text2: '#666666',
  text3: '#8C8C8C',
  off: '#A6A6A6',
  ink: '#302E2E',
  chosen: '#302E2E',
  onChosen: '#FFFFFF',
  action: '#E1240B',
  actionPressed: '#BF1D08',
  actionText: '#E1240B',
  deep: '#BF1D08',
  mark: '#F2270C',
  tint: '#FFF4F0',
  onAction: '#FFFFFF',
  search: '#F0F2F5',
  done: '#21D99B',
  doneText: '#0A7A52',
  doneTint: '#E6FFF2',
  attention: '#FF5D0D',
  attentionText: '#B34700',
  attentionTint: '#FFF7F0',
  notice: '#4965F2',
  noticeText: '#3A53D0',
  noticeTint: '#F0F5FF',
  posText: '#7A5C00',
  ownRow: '#F4F0EA',
  mask: 'rgba(0,0,0,0.5)',
};

const dark: Colors = {
  page: '#141212',
  card: '#1D1B1B',
  field: '#302E2E',
  line: '#302E2E',
  outline: '#555353',
  text: '#ECECEC',
  text2: '#A8A6A6',
  text3: '#848383',
  off: '#6B6969',
  ink: '#302E2E',
  chosen: '#ECECEC',
  onChosen: '#1D1B1B',
  action: '#C81F0A',
  actionPressed: '#A81907',
  actionText: '#FF6B57',
  deep: '#FF6B57',
  mark: '#FF2D19',
  tint: '#3A211D',
  onAction: '#FFFFFF',
  search: '#302E2E',
  done: '#21D99B',
  doneText: '#21D99B',
  doneTint: '#16352A',
  attention: '#FF5D0D',
  attentionText: '#FF8A4D',
  attentionTint: '#3A2418',
  notice: '#4965F2',
  noticeText: '#8C9EFF',
  noticeTint: '#20264A',
  posText: '#D4A92A',
  ownRow: '#302E2E',
  mask: 'rgba(0,0,0,0.6)',
};

export const colorsOf: Record<ColorTheme, Colors> = { light, dark };
