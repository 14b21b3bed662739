import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';

interface Props {
  topSpacing?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The white ground of a section, which in a column of its own reaches to the column's edges. */
export function Card({ topSpacing = 0, style, children }: Props) {
  const s = useStyles();
  const isWide = useColumns() > 1;
  return <View style={[s.card, !isWide && s.inset, { marginTop: topSpacing }, style]}>{children}</View>;
}

const useStyles = makeStyles((c) => ({
  card: { borderRadius: 8, overflow: 'hidden', backgroundColor: c.card },
  inset: { marginHorizontal: 12 },
}));
