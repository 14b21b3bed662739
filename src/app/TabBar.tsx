import type { ReactNode } from 'react';
import { View } from 'react-native';
import { makeStyles } from '#/components/styles';

interface Props {
  bottomBarHeight: number;
  /** Throws a shadow on the page, where a tab rises above it. */
  isRaised?: boolean;
  children: ReactNode;
}

/** The ground under the tabs, clear of the system's bottom bar. */
export function TabBar({ bottomBarHeight, isRaised, children }: Props) {
  const s = useStyles();
  return (
    <View role="tablist" style={[s.bar, isRaised ? s.raised : s.line, { paddingBottom: bottomBarHeight }]}>
      {children}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  bar: { flexDirection: 'row', justifyContent: 'center', backgroundColor: c.card },
  line: { borderTopWidth: 1, borderTopColor: c.line },
  raised: { boxShadow: '0 -4px 8px rgba(0,0,0,0.08)' },
}));
