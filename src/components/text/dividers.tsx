/*
 * Draws two kinds of separating line, one as the border of an empty view and one as a filled view.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useCommonStyles } from '../styles';

interface SpliteLineProps {
  lineHeight?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
}

/** The thin line between the menu groups of a home screen. */
export const SpliteLine = memo(function SpliteLine(props: SpliteLineProps) {
  // The line is the top border of a view of height 0, so `lineHeight` is its thickness. `style`
  // lies over the line itself, `contentStyle` on the view around it.
  const { lineHeight = StyleSheet.hairlineWidth, color = '#e7ebef', style, contentStyle } = props;
  return (
    <View style={contentStyle}>
      <View style={[styles.line, { borderTopWidth: lineHeight, borderTopColor: color }, style]} />
    </View>
  );
});

interface KivSplitLineProps {
  horizontal?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A grey line, upright unless `horizontal`. */
export function KivSplitLine({ horizontal = false, style }: KivSplitLineProps) {
  const s = useCommonStyles();
  return <View style={[s.bgColorGrayCC, horizontal ? styles.horizontal : styles.vertical, style]} />;
}

/**
 * A plain StyleSheet, not `makeStyles`: the 1 of a split line stays 1 and isn't scaled with the
 * window.
 */
const styles = StyleSheet.create({
  line: { height: 0, opacity: 0.7, margin: StyleSheet.hairlineWidth },
  horizontal: { width: '100%', height: 1 },
  vertical: { width: 1, height: '100%' },
});
