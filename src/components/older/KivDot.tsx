/*
 * Draws an absolutely positioned badge, placed by its owner through `viewStyle`: a small point, or
 * a larger circle holding one line of text.
 */
import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { makeStyles } from '../styles';

export interface KivDotProps {
  visible?: boolean;
  /** "text" shows the title; anything else is a plain point. */
  titleType?: string;
  title?: string;
  viewStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

/** A badge over the corner of something. */
export function KivDot({ visible, titleType, title, viewStyle, titleStyle }: KivDotProps) {
  const s = useStyles();
  // A missing `visible` counts as hidden, so an owner has to switch the badge on.
  if (!visible) return null;
  // Only the exact value 'text' leads to the circle, so a `title` passed without it is ignored and
  // the point is drawn.
  if (titleType !== 'text') return <View style={[s.badge, s.point, viewStyle]} />;
  return (
    <View style={[s.badge, s.round, viewStyle]}>
      <Text numberOfLines={1} style={[s.text, titleStyle]}>
        {title}
      </Text>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  badge: { position: 'absolute', backgroundColor: c.action },
  round: { width: 23, height: 23, borderRadius: 15, alignItems: 'center', justifyContent: 'center' },
  point: { width: 8, height: 8, borderRadius: 8 },
  text: { fontSize: 10, lineHeight: 14, color: c.onAction },
}));
