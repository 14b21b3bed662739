import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSelect } from '#/shell/store';
import { makeStyles, px2dp } from './styles';

interface Props {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The bar at the foot of a page: side by side what things come to and what can be done, clear of the system's bottom bar. */
export function PageFoot({ style, children }: Props) {
  const s = useStyles();
  const bottomBarHeight = useSelect((state) => state.commonModelStyles.bottomBarHeight);
  return <View style={[s.foot, { paddingBottom: bottomBarHeight + px2dp(8) }, style]}>{children}</View>;
}

const useStyles = makeStyles((c) => ({
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingTop: 8,
    paddingHorizontal: 12,
    borderTopWidth: 1,
    borderTopColor: c.line,
    backgroundColor: c.card,
  },
}));
