import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSelect } from '#/shell/store';
import { makeStyles, px2dp } from '../styles';

interface Props {
  /** The buttons are no wider than a form. */
  isNarrow?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The bar at the foot of a page: side by side what things come to and what can be done, clear of the system's bottom bar. */
export function PageFoot({ isNarrow, style, children }: Props) {
  const s = useStyles();
  const bottomBarHeight = useSelect((state) => state.commonModelStyles.bottomBarHeight);
  return (
    <View style={[s.foot, { paddingBottom: bottomBarHeight + px2dp(8) }, style]}>
      {isNarrow ? <View style={s.buttons}>{children}</View> : children}
    </View>
  );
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
  buttons: { flex: 1, maxWidth: 536, marginHorizontal: 'auto', flexDirection: 'row', gap: 8 },
}));
