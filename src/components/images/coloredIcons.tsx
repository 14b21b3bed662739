/*
 * Wraps line icons so that each takes its colour from the current theme. The caller's props are
 * spread first and `color` is set after them, so a size passes through while a colour is replaced.
 * The colours come from hooks, so these must be rendered as components and not called as plain
 * functions outside a render.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark';
import ScanLine from 'lucide-react-native/icons/scan-line';
import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';
import { useColorTheme } from '#/kit/theme';
import { useColors } from '../styles';
import type { DrawingProps } from './Picture';

// Icons that have a colour of their own and keep it, whatever colour they are drawn with.

export const MoreGray = (props: DrawingProps) => <ChevronRight {...props} color={useColors().text3} />;
export const ArrowUpGray = (props: DrawingProps) => <ChevronUp {...props} color={useColors().text3} />;
export const ArrowDownGray = (props: DrawingProps) => <ChevronDown {...props} color={useColors().text3} />;
export const ScanRed = (props: DrawingProps) => <ScanLine {...props} color={useColors().actionText} />;
/**
 * Same glyph as `ScanRed`; only the colour tells the two apart.
 */
export const ScanBlue = (props: DrawingProps) => <ScanLine {...props} color={useColors().noticeText} />;
export const FilterRed = (props: DrawingProps) => <SlidersHorizontal {...props} color={useColors().actionText} />;
export const TipOrange = (props: DrawingProps) => <CircleAlert {...props} color={useColors().attentionText} />;
/**
 * Picks between two fixed purples by the theme's name: the lighter for `dark`, the deeper for
 * anything else.
 */
export const QuestionPurple = (props: DrawingProps) => (
  <CircleQuestionMark {...props} color={useColorTheme() === 'dark' ? '#B79CF5' : '#7446D1'} />
);
